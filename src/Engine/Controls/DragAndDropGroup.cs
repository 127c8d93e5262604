using System.Numerics;

namespace Tavix.Engine;

/// <summary>Reports drags and drops of all <see cref="DragAndDrop"/>s that are below its node when it is added.</summary>
public sealed class DragAndDropGroup : Component
{
    DragAndDrop? currentDrag;

    public event Action<DragAndDrop>? OnBeginDragEvent;
    /// <summary>Raised while an element is dragged, with the finger's place on the canvas.</summary>
    public event Action<DragAndDrop, Vector2>? OnDragEvent;
    public event Action<DragAndDrop>? OnEndDragEvent;
    /// <summary>Raised with the dragged element and its target. Elements outside of the group are not reported.</summary>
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
