using R3;
using Tavix.Engine;
using Tavix.Utility;

namespace Tavix.Dialog;

/// <summary>Covers a scene while the game waits. At first it is invisible and only blocks touches; its parts are shown as needed.</summary>
public sealed partial class DialogLoading : DialogBehaviour
{
    bool isBgDark;

    /// <summary>It stays open until the code that opened it closes it.</summary>
    public override bool Close() => false;

    protected override void SetBgDark()
    {
        if (isBgDark) base.SetBgDark();
    }

    protected internal override void SetBgBlur() { }
    protected internal override void FadeIn(Action onComplete) => onComplete();
    protected internal override void FadeOut(Action onComplete) => onComplete();

    public void EnableBgDark()
    {
        isBgDark = true;
        SetBgDark();
    }

    public void SetIsVisibleBg(bool isVisible) => Bg.Node.Active = isVisible;

    /// <summary>Shows or hides the loading sign. If the wait ends within the delay, the sign never appears.</summary>
    public void SetLoadingIcon(bool val, int delaySecond = 0)
    {
        if (val && delaySecond > 0) Observable.Timer(TimeSpan.FromSeconds(delaySecond), Host.RealTime).Listen(this, _ => SetLoadingIcon(true));
        else
        {
            ShowSign(val);
            EnableBgDark();
        }
    }

    public void InitProgress()
    {
        ShowSign(false);
        progress.Node.Active = true;
        EnableBgDark();
    }

    /// <param name="perct">From 0 to 1.</param>
    public void UpdateProgress(float perct)
    {
        progress.Value = perct;
        progress.Text = CommonFunc.FormatPercent(perct);
    }

    /// <summary>Covers the scene completely.</summary>
    public void EnableBlack() => black.Active = true;
}
