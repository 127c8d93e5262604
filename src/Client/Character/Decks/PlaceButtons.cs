namespace Game.Character;

/// <summary>The buttons at the upper corners of a selected place of a team.</summary>
public sealed class PlaceButtons : Component
{
    public InfoButton Info { get; private set; } = null!;
    public RemoveButton Remove { get; private set; } = null!;

    protected override void Build()
    {
        Info = Node.Add("ButtonInfo").At(0, 0, InfoButton.OnCorner, InfoButton.OnCorner).Add<InfoButton>();
        Remove = Node.Add("ButtonRemove").At(Node.Size.X, 0).Add<RemoveButton>();
    }

    protected override void OnEnabled()
    {
        Info.Node.DoPop(.5f, MenuUIBase.FadeTime);
        Remove.Node.DoPop(.5f, MenuUIBase.FadeTime);
    }
}
