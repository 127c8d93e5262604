namespace Game.Battle.Results;

/// <summary>A hero on his shadow, as high as the node whatever he wears on his head.</summary>
public sealed class StandingHero : Component
{
    public void Show(int heroId, string clip)
    {
        float height = Node.Size.Y;
        Node.Add("Shadow").At(Node.Size.X / 2, height, height * .52f, height * .09f).Add<Sketch>().Drawing = new FootShadow();
        var view = Node.Add("Figure").At(Node.Size.X / 2, height).Add<FigureView>();
        view.Node.Add<AssetSlot<FigureData>>().Load(AssetAddress.CharacterModel(heroId), figure =>
        {
            if (figure is null) return;
            view.Figure = figure;
            view.Node.Scale = new(height / (figure.Points["Bottom"].Y - figure.Points["Top"].Y));
            view.Play(clip);
        });
    }
}
