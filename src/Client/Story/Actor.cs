namespace Game.Story;

/// <summary>A hero in a story. The figure stands on its node, breathes, and has the expression that the chapter names.</summary>
sealed class Actor : Component
{
    const float MoveTime = .3f, DimTime = .18f, Hop = 26;

    static readonly SKColor Listening = new(150, 145, 190);

    FigureView figure = null!;
    Vector2 wayOut;

    public int HeroId { get; private set; }

    protected override void Build()
    {
        figure = Node.Add("Figure").Add<FigureView>();
        figure.Overflows = true;
    }

    /// <param name="scale">If x is negative, the hero looks to the left.</param>
    /// <param name="from">The point from which the hero enters and to which the hero leaves, relative to the node.</param>
    public void Enter(int heroId, string clip, Vector2 scale, Vector2 from)
    {
        HeroId = heroId;
        wayOut = from;
        figure.Node.Scale = scale;
        figure.Show(AssetAddress.CharacterModel(heroId), clip);
        Node.Alpha = 0;
        Node.Position += from;
        Node.DoMoveBy(-from, MoveTime).With(Eases.OutBack).InRealTime();
        Node.DoFade(1, MoveTime).InRealTime();
    }

    public void Leave()
    {
        Node.DoMoveBy(wayOut, MoveTime).InRealTime();
        Node.DoFade(0, MoveTime).InRealTime().OnComplete(Node.Destroy);
    }

    /// <summary>Changes the expression, with a small hop.</summary>
    public void Show(string face)
    {
        if (figure.Face != null && figure.Face != face) figure.Node.DoPunch(new(0, Hop), MoveTime, swings: 1).InRealTime();
        figure.Face = face;
    }

    public void Dim(bool isListening) => figure.DoTint(isListening ? Listening : SKColors.White, DimTime).InRealTime();
}
