namespace Game.Home;

/// <summary>
/// The arrow with which links and the tutorial point at a control. It is a child of its target and moves with it, but is drawn above the whole
/// screen, so that no list cuts it off. Any press closes it, unless it is forced or kept.
/// </summary>
public sealed class Attention : Component, IAttention
{
    /// <summary>The address under which chapters and links find the usual arrow.</summary>
    public const string Address = "Menu/City/Attention";

    /// <summary>
    /// The template of the usual arrow. The node has no size, so that a press on the target also counts as one outside the arrow, and closes it.
    /// </summary>
    public static readonly Template Usual = new(nameof(Attention) + "Arrow", node =>
    {
        node.Size = default;
        node.Add<Attention>();
    });

    /// <summary>The space that the arrow needs beside its target, and how far its tip overlaps the target.</summary>
    const float Length = 170, Overlap = 12;

    Node? root;
    AttentionDirection direction;
    bool isManualRelease;

    /// <summary>Creates an arrow that points at a target.</summary>
    /// <param name="template">A template to use instead of the usual arrow.</param>
    public static Attention Create(Node target, AttentionDirection direction = AttentionDirection.Up, Template? template = null)
    {
        var attention = (template ?? Usual).Make(target).Get<Attention>()!;
        attention.Focus(target, direction);
        return attention;
    }

    /// <summary>The visible arrow. Its position is that of the tip.</summary>
    public Node? Arrow => root.Alive;

    protected override void OnCreated() => Node.Add<PushOutside>().OnPushOutside += OnPush;

    /// <summary>Points at a target. If the screen has no space on that side, the arrow points from the opposite one.</summary>
    public void Focus(Node target, AttentionDirection direction)
    {
        this.direction = direction;
        FindControl(target)?.IgnoreClicks(0); // the player can see what it does
        Node.MoveTo(target);
        Node.Position = target.Middle;
        root?.Destroy();
        var screen = target.FindAbove<DialogBehaviour>()?.Node ?? target.FindAbove<MenuUIBase>()?.Node ?? target.FindAbove<SceneController>()?.Node ?? target;
        root = screen.Add("Pointer");
        root.Sorting = screen.Get<SceneController>() is null ? null : new(Layers.Menu - 1);
        root.Active = IsRunning;
        root.Add<Pointer>();
        root.DoPop(0, .2);
        Follow();
    }

    /// <summary>Makes the target's control the only one that reacts, until it is pressed.</summary>
    public void Forced(Node target)
    {
        if (FindControl(target) is not { } control) return;
        ButtonExtension.Target = control.Node;
        isManualRelease = true;
        AddHalo(target);
    }

    static Control? FindControl(Node target) => target.FindAbove<Toggle>() ?? (Control?)target.FindAbove<Button>();

    void AddHalo(Node target)
    {
        var halo = Node.Add("Halo");
        halo.Size = target.Size;
        halo.AddSketch(new Halo(Math.Min(Look.Space + Look.Gap, target.Size.Y * .3f)));
        halo.Alpha = .15f;
        halo.DoFade(.7f, .8).With(Eases.InOutSine).Swing();
    }

    public void SetManualRelease(bool isManual) => isManualRelease = isManual;

    public void Close() => Node.Destroy();

    void OnPush()
    {
        if (!isManualRelease) Close();
    }

    protected override void OnFrame() => Follow();
    protected override void OnEnabled() => Arrow?.Active = true;
    protected override void OnDisabled() => Arrow?.Active = false;
    protected override void OnDestroyed() => root?.Destroy();

    void Follow()
    {
        if (Arrow is not { } arrow || Node.Parent is not { } target) return;
        float turn = (int)direction * 45;
        var middle = target.ToCanvas(target.Middle);
        var half = Vector2.Max(Vector2.Abs(target.ToCanvas(target.Middle + target.Size / 2) - middle) - new Vector2(Overlap), Vector2.Zero);
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(turn));
        var pointing = new Vector2(-sine, cosine);
        var tail = middle - pointing * (half + new Vector2(Length));
        bool hasRoom = tail is { X: >= 0 and <= Canvas.Width, Y: >= 0 and <= Canvas.Height };
        arrow.CanvasPosition = hasRoom ? middle - pointing * half : middle + pointing * half;
        arrow.Turn = hasRoom ? turn + 180 : turn; // in the picture, the arrow points down
    }
}
