namespace Game.Social;

/// <summary>A player's picture: the face of the hero that the player has chosen.</summary>
public sealed class FaceIcon : Component
{
    AssetSlot<Sprite> face = null!;
    Avatar imageIcon = null!;
    Node? goUsed;

    /// <summary>The hero's id.</summary>
    public int Id { get; private set; }

    /// <summary>The current player's picture: the chosen hero or, without a choice, the first one.</summary>
    public static int DefaultIcon => Player.BaseComp.Icon != 0 ? (int)Player.BaseComp.Icon : FirstHero;

    static int FirstHero => Player.CharaComp.CharaList.FirstOrDefault()?.MasterId ?? 0;

    protected override void Build()
    {
        face = Node.Add<AssetSlot<Sprite>>();
        imageIcon = Node.Add<Avatar>();
    }

    /// <param name="id">0 means the first hero of the current player.</param>
    /// <param name="checkUsed">Whether to mark the current player's own picture with a tick, and block presses on it.</param>
    public void Setup(long id, bool checkUsed = false)
    {
        Id = id != 0 ? (int)id : FirstHero;
        var hero = Player.Tables.Core.CharacterTable.Find(Id);
        face.Load(hero != null ? AssetAddress.CharacterIcon(hero) : [], imageIcon.Show);

        bool isUsed = checkUsed && Id == DefaultIcon;
        if (isUsed) goUsed ??= AddTick();
        goUsed?.Active = isUsed;
        Node.Interactable = !isUsed;
    }

    /// <summary>Makes it a button.</summary>
    public void SetCallback(Action onClick, string clipName = "") => Node.Add<PressArea>().OnClickExt(onClick, clipName);

    Node AddTick()
    {
        var tick = Node.Add("Used").FromTop(0, 0, Node.Size.X, Node.Size.Y);
        tick.AddSketch(SocialSymbols.Used);
        return tick;
    }
}
