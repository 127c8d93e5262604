namespace Game.Character;

public static class CharaFigureSetting
{
    /// <summary>Scales a loaded figure from its feet, so that it has this height, including any hat.</summary>
    public static void SetFacePosition(this FigureView view, float height)
    {
        if (view.Figure is { } figure) view.Node.Scale = new(height / (figure.Points["Bottom"].Y - figure.Points["Top"].Y));
    }

    /// <summary>Loads a hero at this height, in place of the figure that was shown before.</summary>
    public static void ShowHero(this FigureView view, int heroId, float height, string clip = "idle") =>
        view.Slot<FigureData>().Load(AssetAddress.CharacterModel(heroId), figure =>
        {
            view.Figure = figure;
            view.SetFacePosition(height);
            if (figure is not null) view.Play(clip);
        });
}
