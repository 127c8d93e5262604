namespace Game.Story;

/// <summary>The stage of a story that fills the screen: a place, and a hero at each side. The hero who is not speaking is darker.</summary>
public sealed class ScenarioStage : StoryStage
{
    const float FigureScale = 2.6f, Feet = 1670, FromEdge = 325, Entrance = 160;

    readonly Dictionary<bool, Actor> actorsByIsLeft = [];
    Node places = null!, actors = null!;

    protected override void Build()
    {
        base.Build();
        // Nothing behind a story can be touched, whatever its chapter contains.
        Node.Add<TouchArea>().FillsMargins = true;
        Node.AddBackdrop(Look.Night);
        places = AddLayer("Places");
        actors = AddLayer("Actors");
        Node.Add("Shade").FromTop(0, 1300, Canvas.Width, 620).AddBackdrop(new Sky(Look.Glass.WithAlpha(0), Look.Glass.WithAlpha(190), Look.Glass));
        AddWindow(Node, 1546, 320);
        PlaceName = AddLayer("PlaceName").Add<ScenixMainUI>();
        Controls = AddLayer("Controls").Add<ScenixScenarioUI>();
    }

    Node AddLayer(string name) => Node.Add(name).CoverCanvas();

    public override void ShowPlace(string address)
    {
        var before = places.Children.LastOrDefault();
        var place = places.Add("Place").At(Canvas.Width / 2, Canvas.Height / 2, Panorama.Width, Canvas.Height);
        var panorama = place.Add<Panorama>();
        panorama.IsWhole = true;
        panorama.Picture.FillsMargins = true; // so that rounding leaves no visible edge
        panorama.Picture.Show(address);
        if (before is null) return;
        PlaceName!.HidePlaceName();
        place.Alpha = 0;
        place.DoFade(1, 2 * FadeTime).InRealTime().OnComplete(before.Destroy);
    }

    /// <summary>Shows a hero at one side, in place of the previous one.</summary>
    public override void Enter(int heroId, bool isLeft, string face)
    {
        if (actorsByIsLeft.GetValueOrDefault(isLeft)?.HeroId != heroId)
        {
            Leave(heroId);
            if (actorsByIsLeft.TryGetValue(isLeft, out var other)) other.Leave();
            float direction = isLeft ? 1 : -1;
            var actor = actors.Add("Actor").At(isLeft ? FromEdge : Canvas.Width - FromEdge, Feet).Add<Actor>();
            actor.Enter(heroId, "talk", new(direction * FigureScale, FigureScale), from: new(-direction * Entrance, 0));
            actorsByIsLeft[isLeft] = actor;
        }
        actorsByIsLeft[isLeft].Show(face);
    }

    public override void Leave(int heroId)
    {
        foreach (var (side, actor) in actorsByIsLeft.Where(standing => standing.Value.HeroId == heroId).ToList())
        {
            actorsByIsLeft.Remove(side);
            actor.Leave();
        }
    }

    protected override void ShowSpeaker(int? heroId, string face)
    {
        foreach (var actor in actorsByIsLeft.Values)
        {
            actor.Dim(actor.HeroId != heroId);
            if (actor.HeroId != heroId) continue;
            actor.Show(face);
            actor.Node.MoveLast();
        }
    }
}
