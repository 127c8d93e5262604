namespace Game.Story;

/// <summary>
/// The stage of a story that fills the screen: a place, a hero at each side, and sometimes a large figure behind them. Those who are not speaking are
/// darker.
/// </summary>
public sealed class ScenarioStage : StoryStage
{
    const float FigureScale = 2.6f, Feet = 1670, FromEdge = 325, Entrance = 160;

    readonly Dictionary<StorySide, Actor> actorsBySide = [];
    Node places = null!, actors = null!;

    /// <summary>A large figure has its face where the answers usually stand, so they move down between it and the faces of the heroes.</summary>
    protected override float ChoicesMiddle => actorsBySide.ContainsKey(StorySide.Middle) ? 870 : base.ChoicesMiddle;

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

    /// <summary>Shows a figure at one side, in place of the previous one.</summary>
    public override void Enter(string name, StorySide side, string face)
    {
        if (actorsBySide.GetValueOrDefault(side)?.Name != name)
        {
            Leave(name);
            if (actorsBySide.TryGetValue(side, out var other)) other.Leave();
            var (x, direction, from) = side switch
            {
                StorySide.Left => (FromEdge, 1, new Vector2(-Entrance, 0)),
                StorySide.Right => (Canvas.Width - FromEdge, -1, new Vector2(Entrance, 0)),
                _ => (Canvas.Width / 2, 1, new Vector2(0, -Entrance)),
            };
            var actor = actors.Add("Actor").At(x, Feet).Add<Actor>();
            if (side == StorySide.Middle) actor.Node.MoveFirst();
            actor.Enter(name, "talk", new(direction * FigureScale, FigureScale), from);
            actorsBySide[side] = actor;
        }
        actorsBySide[side].Show(face);
    }

    public override void Leave(string name)
    {
        foreach (var (side, actor) in actorsBySide.Where(standing => standing.Value.Name == name).ToList())
        {
            actorsBySide.Remove(side);
            actor.Leave();
        }
    }

    protected override void ShowSpeaker(string? name, string face)
    {
        foreach (var (side, actor) in actorsBySide)
        {
            actor.Dim(actor.Name != name);
            if (actor.Name != name) continue;
            actor.Show(face);
            if (side != StorySide.Middle) actor.Node.MoveLast();
        }
    }
}
