using System.Numerics;
using R3;

namespace Tavix.Engine;

partial class ListView
{
    const double SnapTime = .3;
    /// <summary>How far it would glide from a speed of 1.</summary>
    const float GlideWay = .5f;
    /// <summary>A finger that leaves faster turns at least one cell, however short its way was.</summary>
    const float Flick = 300;

    readonly Subject<int> snapped = new();
    int pulledFrom;
    bool isCaught;

    /// <summary>Comes to rest with a cell on the same point of the view: 0 at its start, .5 in the middle, 1 at its end. Nothing for anywhere.</summary>
    public float? SnapPoint { get; set; }

    /// <summary>The share of a cell by which a slow finger must pull it to turn one cell back, or one on. Without it the nearest cell wins.</summary>
    public (float Back, float On)? SnapPull { get; set; }

    /// <summary>It came to rest on this index.</summary>
    public Observable<int> Snapped => snapped;

    protected internal override bool TakesPress(Finger finger)
    {
        isCaught = SnapPoint is not null;
        return base.TakesPress(finger);
    }

    /// <summary>A finger that stopped it on its way and left without a drag must not leave it between two cells.</summary>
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
        // Cells that fill the view are pages, and no swipe turns more than one of those.
        if (size >= view) row = Math.Clamp(row, pulledFrom - 1, pulledFrom + 1);
        Snap(row);
    }

    protected internal override bool OnWheel(Vector2 at, float steps)
    {
        if (SnapPoint is null || rows.Count == 0) return base.OnWheel(at, steps);
        Snap(NearestRow(Along(Offset)) - Math.Sign(steps));
        return true;
    }

    /// <summary>The offset at which a row lies on the snap point.</summary>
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
