namespace Game.Story;

/// <summary>Somebody in a story. The figure stands on its node, breathes, and has the expression that the chapter names.</summary>
sealed class Actor : Component
{
    const float MoveTime = .3f, DimTime = .18f, Hop = 26;

    static readonly SKColor Listening = new(150, 145, 190);

    FigureView figure = null!;
    Vector2 wayOut;

    /// <summary>The name in the chapter.</summary>
    public string Name { get; private set; } = "";

    protected override void Build()
    {
        figure = Node.Add("Figure").Add<FigureView>();
        figure.Overflows = true;
    }

    /// <param name="scale">If x is negative, the figure looks to the left.</param>
    /// <param name="from">The point from which the figure enters and to which it leaves, relative to the node.</param>
    public void Enter(string name, string clip, Vector2 scale, Vector2 from)
    {
        Name = name;
        wayOut = from;
        figure.Node.Scale = scale;
        figure.Show(StoryNames.FindFigure(name)!, clip);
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

    /// <summary>Changes the expression, with a small hop. Some figures also move differently with each expression.</summary>
    public void Show(string face)
    {
        if (figure.Face != null && figure.Face != face) figure.Node.DoPunch(new(0, Hop), MoveTime, swings: 1).InRealTime();
        if (figure.Face != face && figure.Figure?.Clips.ContainsKey(face) == true) figure.Play(face);
        figure.Face = face;
    }

    public void Dim(bool isListening) => figure.DoTint(isListening ? Listening : SKColors.White, DimTime).InRealTime();
}
