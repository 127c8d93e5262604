using R3;
using Tavix.Engine;
using Tavix.Utility;

namespace Tavix.Dialog;

/// <summary>Stands over a scene while the game waits. At first it only catches touches; what the player sees of it is turned on as needed.</summary>
public sealed partial class DialogLoading : DialogBehaviour
{
    bool isBgDark;

    /// <summary>It stays until those who opened it close it.</summary>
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

    /// <summary>Shows the sign of waiting. A short wait that ends within the delay shows nothing.</summary>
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

    /// <summary>Covers the scene wholly.</summary>
    public void EnableBlack() => black.Active = true;
}
