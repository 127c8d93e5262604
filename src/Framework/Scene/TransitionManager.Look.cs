/*
 * Fades a cover over the scenes in real time, so that it also moves while the game is halted;
 * ChangeScene sets fadeTime before either fade starts.
 */
using Tavix.Engine;
using Tavix.Widgets;

namespace Tavix.Scene;

partial class TransitionManager
{
    Fill cover = null!;

    protected override void Build()
    {
        var node = Node.Add("Cover").CoverCanvas();
        node.Sorting = new(Layers.Cover);
        node.Active = false;
        cover = node.AddBackdrop(Look.Night);
    }

    void SetCover(float alpha)
    {
        cover.Node.Active = true;
        cover.Node.Alpha = alpha;
    }

    void ShowCover(Action onComplete)
    {
        SetCover(0);
        cover.Node.DoFade(1, fadeTime).InRealTime().OnComplete(onComplete);
    }

    /// <summary>
    /// The node is switched off before the callback, so the scene change continues with the cover
    /// gone.
    /// </summary>
    void HideCover(Action onComplete) => cover.Node.DoFade(0, fadeTime).InRealTime().OnComplete(() =>
    {
        RemoveCover();
        onComplete();
    });

    void RemoveCover() => cover.Node.Active = false;
}
