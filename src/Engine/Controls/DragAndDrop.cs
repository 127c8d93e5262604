using R3;

namespace Tavix.Engine;

/// <summary>
/// Lets the player drag its node onto another one. It only reports the drag; listeners move whatever should follow the finger. Beside a button on the
/// same node, the button's press is cancelled when the drag begins.
/// </summary>
public sealed class DragAndDrop : TouchArea
{
    readonly Subject<Finger> begins = new(), drags = new(), ends = new();
    readonly Subject<DragAndDrop> drops = new();

    public bool CanBeDragged { get; set; } = true;
    public bool TakesDrops { get; set; } = true;

    public Observable<Finger> Begins => begins;
    public Observable<Finger> Drags => drags;
    public Observable<Finger> Ends => ends;
    /// <summary>Emits another element that was dropped on this one, before that element's <see cref="Ends"/>.</summary>
    public Observable<DragAndDrop> Drops => drops;

    protected internal override bool TakesDrag(Finger finger) => CanBeDragged;
    protected internal override void OnDragBegan(Finger finger) => begins.OnNext(finger);
    protected internal override void OnDragged(Finger finger) => drags.OnNext(finger);
    protected internal override void OnDragEnded(Finger finger) => ends.OnNext(finger);

    protected internal override bool OnDrop(TouchArea dragged)
    {
        if (!TakesDrops || dragged is not DragAndDrop other) return false;
        drops.OnNext(other);
        return true;
    }

    protected override void OnDestroyed()
    {
        begins.OnCompleted();
        drags.OnCompleted();
        ends.OnCompleted();
        drops.OnCompleted();
    }
}
