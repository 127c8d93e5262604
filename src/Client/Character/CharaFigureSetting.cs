namespace Game.Character;

public static class CharaFigureSetting
{
    /// <summary>Scales a loaded figure about its feet, so that it has this height whatever it wears on its head.</summary>
    public static void SetFacePosition(this FigureView view, float height)
    {
        if (view.Figure is { } figure) view.Node.Scale = new(height / (figure.Points["Bottom"].Y - figure.Points["Top"].Y));
    }

    /// <summary>Loads a hero in place of whoever stood there, and gives him this height.</summary>
    public static void ShowHero(this FigureView view, int heroId, float height, string clip = "idle") =>
        view.Slot<FigureData>().Load(AssetAddress.CharacterModel(heroId), figure =>
        {
            view.Figure = figure;
            view.SetFacePosition(height);
            if (figure is not null) view.Play(clip);
        });
}
