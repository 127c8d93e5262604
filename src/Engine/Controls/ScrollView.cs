using System.Numerics;
using R3;

namespace Tavix.Engine;

[Flags]
public enum Axes { None = 0, Horizontal = 1, Vertical = 2, Both = 3 }

/// <summary>
/// Shows a part of a <see cref="Content"/> that is larger than its node. Offsets are measured from the content's upper left corner, with y down.
/// </summary>
public class ScrollView : TouchArea
{
    /// <summary>How far one step of the wheel scrolls, and in how many seconds.</summary>
    const float WheelStep = 160, WheelTime = .15f;
    /// <summary>How far the content follows a finger beyond its edges, as a share of the finger's way.</summary>
    const float Resistance = .5f;
    /// <summary>How quickly it springs back and slows down, as rates per second.</summary>
    const float SpringSpeed = 14, Friction = 2;
    /// <summary>
    /// Units per second: slower than the first, it stops. Only above the second does a release throw it, and a touch stop it without a click.
    /// </summary>
    const float StopSpeed = 12, ThrowSpeed = 100;
    /// <summary>The seconds over which the speed of a finger is measured.</summary>
    const float VelocityWindow = .06f;

    readonly Subject<ScrollView> scrolls = new();
    Finger? finger;
    Vector2 offset;
    /// <summary>The offset to which the finger has pulled it, as if there were no edges.</summary>
    Vector2 pulled;
    /// <summary>The offset in the last frame.</summary>
    Vector2 shown;
    /// <summary>The target of <see cref="ScrollTo"/>.</summary>
    Vector2 goal;

    /// <summary>The scrolled node: add the contents below it and set its size.</summary>
    public Node Content { get; private set; } = null!;

    public Axes Axes { get; set; } = Axes.Vertical;
    /// <summary>Whether it can be pulled beyond its edges and springs back, or stops there.</summary>
    public bool IsElastic { get; set; } = true;
    /// <summary>Whether it continues to scroll after the finger is lifted.</summary>
    public bool HasInertia { get; set; } = true;

    /// <summary>How far it is scrolled, limited to the edges.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            Stop();
            Place(Within(value));
        }
    }

    /// <summary>How far the content can be scrolled: the part that does not fit into the view.</summary>
    public Vector2 Overflow => Vector2.Max(Content.Size - Node.Size, default);

    /// <summary>The first and the last offset at which it can stop.</summary>
    protected virtual (Vector2 First, Vector2 Last) Range => (default, Overflow);

    /// <summary>How far it is scrolled, from 0 at the start to 1 at the end.</summary>
    public Vector2 Normalized
    {
        get => offset / Vector2.Max(Overflow, Vector2.One);
        set => Offset = value * Overflow;
    }

    /// <summary>In units per second.</summary>
    public Vector2 Velocity { get; set; }
    public bool IsDragged => finger is not null;
    /// <summary>Emits when the offset has changed, at most once a frame.</summary>
    public Observable<ScrollView> Scrolls => scrolls;

    protected override void Build()
    {
        Node.Mask = new Mask();
        Content = Node.Add("Content");
        Content.Pivot = new(0, 1); // so that it can grow without moving
        Content.Size = Node.Size;
    }

    protected internal override void Arrange() => Place(offset);

    public void Stop()
    {
        Velocity = default;
        Host.Tweens.Kill(this);
    }

    /// <summary>Scrolls smoothly to an offset. A finger that touches it ends this.</summary>
    public Tween ScrollTo(Vector2 to, double seconds)
    {
        Stop();
        var from = offset;
        goal = Within(to);
        return Host.Tweens.Start(this, seconds, t => Place(Vector2.Lerp(from, goal, t))).InRealTime();
    }

    /// <summary>A finger that touches it while it is moving stops it, and clicks nothing.</summary>
    protected internal override bool TakesPress(Finger finger)
    {
        bool glides = Velocity.Length() > ThrowSpeed;
        Stop();
        return glides;
    }

    protected internal override bool TakesDrag(Finger finger)
    {
        var way = Vector2.Abs(finger.At - finger.Start);
        var axis = way.X > way.Y ? Axes.Horizontal : Axes.Vertical;
        var room = Range.Last - Range.First;
        return Axes.HasFlag(axis) && (axis == Axes.Horizontal ? room.X : room.Y) > 0;
    }

    protected internal override void OnDragBegan(Finger finger)
    {
        if (this.finger is not null) return;
        Stop();
        this.finger = finger;
        pulled = offset;
    }

    protected internal override void OnDragged(Finger finger)
    {
        if (finger != this.finger) return;
        var way = Node.FromCanvas(finger.At) - Node.FromCanvas(finger.At - finger.By);
        pulled -= Allowed(new(way.X, -way.Y));
        var inside = Within(pulled);
        Place(IsElastic ? inside + (pulled - inside) * Resistance : inside);
    }

    protected internal override void OnDragEnded(Finger finger)
    {
        if (finger != this.finger) return;
        this.finger = null;
        if (!HasInertia || Velocity.Length() < ThrowSpeed) Velocity = default;
    }

    protected internal override bool OnWheel(Vector2 at, float steps)
    {
        var way = new Vector2(Axes == Axes.Horizontal ? 1 : 0, Axes == Axes.Horizontal ? 0 : 1) * -steps * WheelStep;
        var from = Host.Tweens.IsMoving(this) ? goal : offset; // so that several quick steps of the wheel add up
        var to = Within(from + way);
        if (to == from) return to != offset;
        ScrollTo(to, WheelTime);
        return true;
    }

    protected override void OnFrame()
    {
        float passed = (float)Math.Min(Host.RealTime.Delta.TotalSeconds, .1);
        if (passed > 0)
        {
            if (finger is not null) Velocity = Vector2.Lerp((offset - shown) / passed, Velocity, MathF.Exp(-passed / VelocityWindow));
            else if (!Host.Tweens.IsMoving(this)) Glide(passed);
        }
        if (shown == offset) return;
        shown = offset;
        scrolls.OnNext(this);
    }

    void Glide(float passed)
    {
        Vector2 at = offset, speed = Velocity;
        var (first, last) = Range;
        Glide(ref at.X, ref speed.X, first.X, last.X, passed);
        Glide(ref at.Y, ref speed.Y, first.Y, last.Y, passed);
        Velocity = speed;
        Place(at);
    }

    void Glide(ref float at, ref float speed, float first, float last, float passed)
    {
        float edge = Math.Clamp(at, first, last), off = at - edge;
        if (off == 0)
        {
            at += speed * passed;
            speed *= MathF.Exp(-Friction * passed);
            if (Math.Abs(speed) < StopSpeed) speed = 0;
            if (IsElastic || at >= first && at <= last) return;
            at = Math.Clamp(at, first, last);
            speed = 0;
            return;
        }
        // A critically damped spring, which stops without swinging.
        float pull = speed + SpringSpeed * off, left = MathF.Exp(-SpringSpeed * passed);
        at = edge + (off + pull * passed) * left;
        speed = (speed - SpringSpeed * pull * passed) * left;
        if (Math.Abs(at - edge) >= .5f || Math.Abs(speed) >= StopSpeed) return;
        at = edge;
        speed = 0;
    }

    Vector2 Allowed(Vector2 way) => new(Axes.HasFlag(Axes.Horizontal) ? way.X : 0, Axes.HasFlag(Axes.Vertical) ? way.Y : 0);

    protected Vector2 Within(Vector2 offset) => Vector2.Clamp(offset, Range.First, Range.Last);

    /// <summary>Sets the offset without ending the motion.</summary>
    protected void Place(Vector2 to)
    {
        offset = to;
        Content.At(-to.X, -to.Y);
        OnPlaced();
    }

    /// <summary>Called when another part of the content may be visible.</summary>
    protected virtual void OnPlaced() { }

    protected override void OnDisabled()
    {
        finger = null;
        Velocity = default;
    }

    protected override void OnDestroyed() => scrolls.OnCompleted();
}
