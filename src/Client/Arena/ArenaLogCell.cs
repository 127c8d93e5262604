/*
 * Shows one duel of the log with buttons for the opponent's profile and ranking. Build lays out
 * the controls and connects the buttons once; Setup then supplies the duel, the opponent and the
 * two callbacks, which the buttons read from the fields.
 */
using Game.Utility;

namespace Game.Arena;

/// <summary>A line of the log: the opponent, and how and when the duel ended.</summary>
public sealed class ArenaLogCell : ListCell
{
    public const float Height = 170;

    const float ButtonsMiddle = 104;

    PlayerInfo playerInfo = null!;
    Label outcome = null!;
    OtherPlayerInfo info = null!;
    Action<OtherPlayerInfo>? onClickProfile, onClickRanking;

    protected override void Build()
    {
        float width = Node.Size.X;
        Node.AddSketch(new Row());
        // The player ends at 34 + width - 456 = width - 422, which leaves 22 before the outcome,
        // whose left edge is at width - 400.
        playerInfo = Node.Add("Player").FromTop(34, 16, width - 456, PlayerInfo.Height).Add<PlayerInfo>();
        var btnProfile = Node.Add("ButtonProfile").At(width - 278, ButtonsMiddle, 244, GelButton.Small).AddButton(Role.Secondary, Localize("Label_profile"));
        // The handler reads the fields at the time of the click, so it passes on the opponent of
        // the latest Setup and does nothing while no callback is set.
        btnProfile.OnClickExt(() => onClickProfile?.Invoke(info), UiSound.Select);
        var btnRanking = IconButton.Make(Node, "ButtonRanking", Role.Tool, Symbols.Podium);
        btnRanking.Node.At(width - 80, ButtonsMiddle, Look.Touch, Look.Touch);
        btnRanking.OnClickExt(() => onClickRanking?.Invoke(info), UiSound.Select);
        outcome = Node.Add("Outcome").FromTop(width - 400, 10, 368, 44).AddLabel(Styles.SoftSmall.Right());
    }

    public void Setup(PvpLog duel, OtherPlayerInfo info, Action<OtherPlayerInfo> onClickProfile, Action<OtherPlayerInfo> onClickRanking)
    {
        this.info = info;
        this.onClickProfile = onClickProfile;
        this.onClickRanking = onClickRanking;
        playerInfo.Setup(info);
        outcome.Text = $"{Describe(duel.LogType)}  {DateTimeEx.FormatLocal(duel.LogTime, "yyyy/MM/dd")}";
    }

    /// <summary>
    /// A type without a case gives an empty text, so the line then shows just the date.
    /// </summary>
    static string Describe(PvpLogType type) => type switch
    {
        PvpLogType.RaidAndWin => TextTags.Colored(Localize("Label_arena_attack_won"), Look.Good),
        PvpLogType.RaidAndLose => TextTags.Colored(Localize("Label_arena_attack_lost"), Look.Bad),
        PvpLogType.DefenseAndWin => TextTags.Colored(Localize("Label_arena_defence_won"), Look.Good),
        PvpLogType.DefenseAndLose => TextTags.Colored(Localize("Label_arena_defence_lost"), Look.Bad),
        _ => "",
    };
}
