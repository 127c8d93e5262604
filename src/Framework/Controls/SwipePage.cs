using System.Numerics;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;

namespace Tavix.Controls;

/// <summary>
/// Pages of which one is seen. A quick swipe turns to the next one; a slow drag only looks what is there, and springs back.
/// Only those in view exist, and are filled anew as they come round. With <see cref="ListView.Loops"/> the first follows the last.
/// They lie side by side unless <see cref="ScrollView.Axes"/> says otherwise.
/// </summary>
public sealed class SwipePage : ListView
{
    /// <summary>A swipe goes further than this, and is over sooner.</summary>
    const float SwipeDistance = 50, SwipeTime = .5f;
    const float TurnTime = .3f, PageGap = 20;

    Button? previousButton, nextButton;

    public event Action? OnScreenDragBegin;
    /// <summary>The player has turned to another page.</summary>
    public event Action<int>? OnScreenChanged;

    /// <summary>Whether fingers and wheel turn pages. The buttons and the pages' own controls work all the same.</summary>
    public bool IsInteractable { get; set; } = true;

    public int CurrentScreen { get; private set; }
    public int ScreenNum { get; private set; }

    protected override void Build()
    {
        base.Build();
        Axes = Axes.Horizontal;
        HasInertia = false;
        Spacing = PageGap;
    }

    /// <param name="onScreenLoadRequest">Fills a page that comes into view.</param>
    public void Set<T>(int screenNum, Action<T, int> onScreenLoadRequest) where T : ListCell, new()
    {
        ScreenNum = screenNum;
        if (CurrentScreen >= screenNum) CurrentScreen = 0;
        Show(screenNum, Axes == Axes.Horizontal ? Node.Size.X : Node.Size.Y, onScreenLoadRequest);
        ShowCurrent(0);
    }

    /// <summary>Buttons that turn pages, each hidden where it leads nowhere.</summary>
    public void SetButtons(Button previous, Button next)
    {
        previousButton = previous;
        nextButton = next;
        previous.OnClickExt(GoToPreviousScreen, UiSound.Select);
        next.OnClickExt(GoToNextScreen, UiSound.Select);
        ShowButtons();
    }

    /// <summary>The cell that shows a page, while that is in view.</summary>
    public ListCell? GetScreen(int pageNo) => Find(pageNo);

    public void GoToPreviousScreen() => Turn(-1);
    public void GoToNextScreen() => Turn(1);

    /// <summary>Goes to a page without telling <see cref="OnScreenChanged"/>. One that is not there changes nothing.</summary>
    public void GoToScreen(int screenNumber, bool immediate = false)
    {
        if (!IsWithinScreenCount(screenNumber))
        {
            Host.Log.Error(ToString(), new ArgumentException($"Invalid screen number '{screenNumber}'. Must be between 0 and {ScreenNum - 1}"));
            return;
        }
        int direction = Math.Sign(screenNumber - CurrentScreen);
        CurrentScreen = (screenNumber % ScreenNum + ScreenNum) % ScreenNum;
        ShowCurrent(immediate ? 0 : TurnTime, ScreenNum == 2 ? direction : 0);
    }

    bool IsWithinScreenCount(int screenNumber) => (Loops && ScreenNum > 1) || (screenNumber >= 0 && screenNumber < ScreenNum);

    void ShowCurrent(float seconds, int direction = 0)
    {
        JumpTo(CurrentScreen, .5f, .5f, seconds, direction: direction);
        ShowButtons();
    }

    void ShowButtons()
    {
        previousButton?.Node.Active = IsWithinScreenCount(CurrentScreen - 1);
        nextButton?.Node.Active = IsWithinScreenCount(CurrentScreen + 1);
    }

    void Turn(int by)
    {
        if (by == 0 || !IsWithinScreenCount(CurrentScreen + by))
        {
            ShowCurrent(TurnTime);
            return;
        }
        GoToScreen(CurrentScreen + by);
        OnScreenChanged?.Invoke(CurrentScreen);
    }

    /// <summary>A tap lets the pages slide on; only a drag takes them.</summary>
    protected override bool TakesPress(Finger finger) => false;

    protected override bool TakesDrag(Finger finger) => IsInteractable && ScreenNum > 1 && base.TakesDrag(finger);

    protected override void OnDragBegan(Finger finger)
    {
        base.OnDragBegan(finger);
        OnScreenDragBegin?.Invoke();
    }

    protected override void OnDragEnded(Finger finger)
    {
        base.OnDragEnded(finger);
        var way = finger.At - finger.Start;
        float forwards = Axes == Axes.Horizontal ? -way.X : way.Y;
        float across = Axes == Axes.Horizontal ? way.Y : way.X;
        bool isQuick = (Host.RealTime.Now - finger.Since).TotalSeconds < SwipeTime;
        bool isSwipe = isQuick && Math.Abs(forwards) > Math.Max(SwipeDistance, Math.Abs(across));
        Turn(isSwipe ? Math.Sign(forwards) : 0);
    }

    /// <summary>A touch pad sends many small steps for one stroke: those that come while a page turns are dropped.</summary>
    protected override bool OnWheel(Vector2 at, float steps)
    {
        if (!IsInteractable || ScreenNum < 2) return false;
        if (!Host.Tweens.IsMoving(this)) Turn(-Math.Sign(steps));
        return true;
    }
}
