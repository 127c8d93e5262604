namespace Game.Story;

/// <summary>A hero in a story. He stands on his node, breathes, and makes the face that the chapter names.</summary>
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

    /// <param name="scale">With a negative x he looks to the left.</param>
    /// <param name="from">Where he comes from and goes back to, seen from his place.</param>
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

    /// <summary>A new face comes with a little hop.</summary>
    public void Show(string face)
    {
        if (figure.Face != null && figure.Face != face) figure.Node.DoPunch(new(0, Hop), MoveTime, swings: 1).InRealTime();
        figure.Face = face;
    }

    public void Dim(bool isListening) => figure.DoTint(isListening ? Listening : SKColors.White, DimTime).InRealTime();
}
