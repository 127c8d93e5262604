using System.Numerics;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Sound;

namespace Tavix.Controls;

/// <summary>
/// Shows one of several pages. A quick swipe turns to the next page; a slow drag only shows a part of it and springs back, unless it pulls the page
/// further than <see cref="ListView.SnapPull"/>. Only the pages in view exist, and they are reused. With <see cref="ListView.Loops"/> the first page
/// follows the last. The pages lie side by side, unless <see cref="ScrollView.Axes"/> is changed.
/// </summary>
public sealed class SwipePage : ListView
{
    /// <summary>A swipe is longer than this, and takes less time.</summary>
    const float SwipeDistance = 50, SwipeTime = .5f;
    const float TurnTime = .3f, PageGap = 20;

    Button? previousButton, nextButton;

    public event Action? OnScreenDragBegin;
    /// <summary>Raised when the player has turned to another page.</summary>
    public event Action<int>? OnScreenChanged;

    /// <summary>Whether fingers and the wheel turn pages. The buttons and the controls on the pages work in any case.</summary>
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

    /// <summary>Sets the buttons that turn pages. Each is hidden where there is no further page.</summary>
    public void SetButtons(Button previous, Button next)
    {
        previousButton = previous;
        nextButton = next;
        previous.OnClickExt(GoToPreviousScreen, UiSound.Select);
        next.OnClickExt(GoToNextScreen, UiSound.Select);
        ShowButtons();
    }

    /// <summary>Returns the cell of a page, or null if it is not in view.</summary>
    public ListCell? GetScreen(int pageNo) => Find(pageNo);

    public void GoToPreviousScreen() => Turn(-1);
    public void GoToNextScreen() => Turn(1);

    /// <summary>Goes to a page without raising <see cref="OnScreenChanged"/>. An invalid number is ignored.</summary>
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

    /// <summary>A tap does not stop moving pages; only a drag does.</summary>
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
        float pulled = forwards / (Axes == Axes.Horizontal ? Node.Size.X : Node.Size.Y);
        bool isPulled = SnapPull is { } least && (pulled > least.On || pulled < -least.Back);
        Turn(isSwipe || isPulled ? Math.Sign(forwards) : 0);
    }

    /// <summary>
    /// Turns one page for a movement of the wheel. A touch pad sends many small steps for one stroke, so steps are ignored while a page is turning.
    /// </summary>
    protected override bool OnWheel(Vector2 at, float steps)
    {
        if (!IsInteractable || ScreenNum < 2) return false;
        if (!Host.Tweens.IsMoving(this)) Turn(-Math.Sign(steps));
        return true;
    }
}
