using System.Numerics;

namespace Tavix.Engine;

/// <summary>Reports for all <see cref="DragAndDrop"/>s that are below its node when it is added: which is dragged, and on which it is dropped.</summary>
public sealed class DragAndDropGroup : Component
{
    DragAndDrop? currentDrag;

    public event Action<DragAndDrop>? OnBeginDragEvent;
    /// <summary>With the finger's place on the canvas.</summary>
    public event Action<DragAndDrop, Vector2>? OnDragEvent;
    public event Action<DragAndDrop>? OnEndDragEvent;
    /// <summary>The dragged element and its target. Elements from outside the group are not reported.</summary>
    public event Action<DragAndDrop, DragAndDrop>? OnDropEvent;

    protected override void OnCreated() => Gather(Node);

    void Gather(Node node)
    {
        if (node.Get<DragAndDrop>() is { } element) Listen(element);
        foreach (var child in node.Children) Gather(child);
    }

    void Listen(DragAndDrop element)
    {
        element.Begins.Listen(this, _ =>
        {
            currentDrag = element;
            OnBeginDragEvent?.Invoke(element);
        });
        element.Drags.Listen(this, finger => OnDragEvent?.Invoke(element, finger.At));
        element.Ends.Listen(this, _ =>
        {
            OnEndDragEvent?.Invoke(element);
            currentDrag = null;
        });
        element.Drops.Listen(this, dragged =>
        {
            if (dragged == currentDrag) OnDropEvent?.Invoke(dragged, element);
        });
    }
}
