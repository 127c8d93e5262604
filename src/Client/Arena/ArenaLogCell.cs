namespace Game.Arena;

/// <summary>A line of the log. It shows the opponent, not the duel.</summary>
public sealed class ArenaLogCell : ListCell
{
    public const float Height = 170;

    PlayerInfo playerInfo = null!;
    OtherPlayerInfo info = null!;
    Action<OtherPlayerInfo>? onClickProfile, onClickRanking;

    protected override void Build()
    {
        float width = Node.Size.X;
        Node.AddSketch(new Row());
        playerInfo = Node.Add("Player").FromTop(34, 16, width - 456, PlayerInfo.Height).Add<PlayerInfo>();
        var btnProfile = Node.Add("ButtonProfile").FromTop(width - 400, 45, 244, GelButton.Small).AddButton(Role.Secondary, Localize("Label_profile"));
        btnProfile.OnClickExt(() => onClickProfile?.Invoke(info), UiSound.Select);
        var btnRanking = IconButton.Make(Node, "ButtonRanking", Role.Tool, Symbols.Podium);
        btnRanking.Node.At(width - 80, Height / 2, Look.Touch, Look.Touch);
        btnRanking.OnClickExt(() => onClickRanking?.Invoke(info), UiSound.Select);
    }

    public void Setup(OtherPlayerInfo info, Action<OtherPlayerInfo> onClickProfile, Action<OtherPlayerInfo> onClickRanking)
    {
        this.info = info;
        this.onClickProfile = onClickProfile;
        this.onClickRanking = onClickRanking;
        playerInfo.Setup(info);
    }
}
