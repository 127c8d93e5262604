using R3;

namespace Tavix.Engine;

/// <summary>
/// Lets the player drag its node onto another one. It only tells what happens; moving something under the finger is up to those who listen.
/// It can stand beside a button on the same node: that then loses the press when the drag begins.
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
    /// <summary>Another one was dropped here. This comes before that one <see cref="Ends"/>.</summary>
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
