using System.Numerics;
using Tavix.Engine;
using Tavix.Inputs;

namespace Tavix.Utility;

/// <summary>
/// Pages of which one is seen. A quick swipe turns to the next one; a slow drag only looks what is there, and springs back.
/// Of any number only those in view exist, and are filled anew as they come round. With <see cref="ListView.Loops"/> the first follows the last.
/// </summary>
public sealed class SwipePage : ListView
{
    const float Threshold = 50;
    const double SwipeTime = .5, TurnTime = .3;

    Button? previousButton, nextButton;

    /// <summary>The player has turned to another page.</summary>
    public event Action<int>? OnScreenChanged;

    public int CurrentScreen { get; private set; }
    public int ScreenNum { get; private set; }

    protected override void Build()
    {
        base.Build();
        (Axes, HasInertia, Spacing) = (Axes.Horizontal, false, 20);
    }

    /// <param name="onScreenLoadRequest">Fills a page that comes into view.</param>
    public void Set<T>(int screenNum, Action<T, int> onScreenLoadRequest) where T : ListCell, new()
    {
        ScreenNum = screenNum;
        Show(screenNum, Node.Size.X, onScreenLoadRequest);
        GoToScreen(Math.Clamp(CurrentScreen, 0, Math.Max(0, screenNum - 1)), true);
    }

    /// <summary>Buttons that turn pages, each hidden where it leads nowhere.</summary>
    public void SetButtons(Button previous, Button next)
    {
        (previousButton, nextButton) = (previous, next);
        previous.OnClickExt(() => Turn(-1), "ui_select_a");
        next.OnClickExt(() => Turn(1), "ui_select_a");
        ShowButtons();
    }

    public void GoToScreen(int screenNumber, bool immediate = false)
    {
        CurrentScreen = screenNumber;
        JumpTo(screenNumber, .5f, .5f, immediate ? 0 : TurnTime);
        ShowButtons();
    }

    bool IsWithinScreenCount(int screenNumber) => Loops && ScreenNum > 1 || screenNumber >= 0 && screenNumber < ScreenNum;

    void ShowButtons()
    {
        if (previousButton is not null) previousButton.Node.Active = IsWithinScreenCount(CurrentScreen - 1);
        if (nextButton is not null) nextButton.Node.Active = IsWithinScreenCount(CurrentScreen + 1);
    }

    void Turn(int by)
    {
        int next = CurrentScreen + by;
        if (!IsWithinScreenCount(next)) next = CurrentScreen;
        next = (next + ScreenNum) % ScreenNum;
        bool isOther = next != CurrentScreen;
        GoToScreen(next);
        if (isOther) OnScreenChanged?.Invoke(next);
    }

    protected override void OnDragEnded(Finger finger)
    {
        base.OnDragEnded(finger);
        var way = finger.At - finger.Start;
        bool isSwipe = Math.Abs(way.X) > Math.Max(Threshold, Math.Abs(way.Y)) && (Host.RealTime.Now - finger.Since).TotalSeconds < SwipeTime;
        Turn(isSwipe ? -Math.Sign(way.X) : 0);
    }

    protected override bool OnWheel(Vector2 at, float steps)
    {
        if (ScreenNum < 2) return false;
        Turn(-Math.Sign(steps));
        return true;
    }
}
