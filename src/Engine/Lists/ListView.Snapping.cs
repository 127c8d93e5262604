using System.Numerics;
using R3;

namespace Tavix.Engine;

partial class ListView
{
    const double SnapTime = .3;
    /// <summary>How far the list would glide from a speed of 1.</summary>
    const float GlideWay = .5f;
    /// <summary>A finger that is lifted at a higher speed moves the list by at least one cell, however short the swipe was.</summary>
    const float Flick = 300;

    readonly Subject<int> snapped = new();
    int pulledFrom;
    bool isCaught;

    /// <summary>The point of the view on which cells come to rest: 0 is its start, .5 its centre, 1 its end. Null switches snapping off.</summary>
    public float? SnapPoint { get; set; }

    /// <summary>
    /// The share of a cell by which a slow drag must move it to turn to the previous or next one. Without it, the nearest cell is chosen.
    /// </summary>
    public (float Back, float On)? SnapPull { get; set; }

    /// <summary>Emits the index on which the list has come to rest.</summary>
    public Observable<int> Snapped => snapped;

    protected internal override bool TakesPress(Finger finger)
    {
        isCaught = SnapPoint is not null;
        return base.TakesPress(finger);
    }

    /// <summary>Snaps to the nearest cell after a finger has stopped the moving list and was lifted without a drag.</summary>
    void SnapBack()
    {
        if (!isCaught || Host.Touches.Fingers.Count > 0) return;
        isCaught = false;
        if (SnapPoint is null || rows.Count == 0 || Host.Tweens.IsMoving(this)) return;
        int nearest = NearestRow(Along(Offset));
        if (Math.Abs(SnapOffset(nearest) - Along(Offset)) > 1) Snap(nearest);
    }

    protected internal override void OnDragBegan(Finger finger)
    {
        if (!IsDragged && SnapPoint is not null && rows.Count > 0) pulledFrom = NearestRow(Along(Offset));
        base.OnDragBegan(finger);
    }

    protected internal override void OnDragEnded(Finger finger)
    {
        base.OnDragEnded(finger);
        if (IsDragged || SnapPoint is null || rows.Count == 0) return;
        float speed = Along(Velocity), view = Along(Node.Size);
        int row = NearestRow(Along(Offset) + Math.Clamp(speed * GlideWay, -view, view));
        if (row == pulledFrom && Math.Abs(speed) > Flick) row += Math.Sign(speed);
        float size = rows[Locate(pulledFrom).Row].Size, pulled = (Along(Offset) - SnapOffset(pulledFrom)) / size;
        if (row == pulledFrom && SnapPull is { } least && (pulled > least.On || pulled < -least.Back)) row += Math.Sign(pulled);
        // Cells that fill the view are pages, and a swipe turns one page at most.
        if (size >= view) row = Math.Clamp(row, pulledFrom - 1, pulledFrom + 1);
        Snap(row);
    }

    protected internal override bool OnWheel(Vector2 at, float steps)
    {
        if (SnapPoint is null || rows.Count == 0) return base.OnWheel(at, steps);
        Snap(NearestRow(Along(Offset)) - Math.Sign(steps));
        return true;
    }

    /// <summary>Returns the offset at which a row lies on the snap point.</summary>
    float SnapOffset(int row)
    {
        var (number, round) = Locate(row);
        return rows[number].Start + round * Round + SnapPoint!.Value * (rows[number].Size - Along(Node.Size));
    }

    int NearestRow(float offset)
    {
        int near = RowAt(offset + SnapPoint!.Value * Along(Node.Size)), best = near;
        for (int row = near - 1; row <= near + 1; row++)
            if ((Loops || row >= 0 && row < rows.Count) && Math.Abs(SnapOffset(row) - offset) < Math.Abs(SnapOffset(best) - offset)) best = row;
        return best;
    }

    void Snap(int row)
    {
        if (!Loops) row = Math.Clamp(row, 0, rows.Count - 1);
        int index = rows[Locate(row).Row].First;
        ScrollTo(Way(SnapOffset(row), 0), SnapTime).OnComplete(() => snapped.OnNext(index));
    }
}
