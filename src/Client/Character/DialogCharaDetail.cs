namespace Game.Character;

public sealed class DialogCharaDetail : DialogBehaviour
{
    protected override void Build()
    {
        base.Build();
        AddPanel(600).HasClose = true;
    }

    /// <summary>The heroes among some rewards, each at its best for the stars that its number names.</summary>
    public void Set(IEnumerable<ObjData> entries, int defaultIndex = 0) { }

    public void Set(IReadOnlyList<CharaData> characters, int defaultIndex = 0) { }
}
