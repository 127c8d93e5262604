/*
 * Builds the blur layer for the menus and fades it in and out.
 */
using Tavix.Engine;

namespace Tavix.Menu;

partial class MenuUIManager
{
    Node mask = null!;

    protected override void Build()
    {
        mask = Node.Add("Mask").CoverCanvas();
        mask.Add<BlurredGlass>();
        mask.Active = false;
        mask.Alpha = 0;
    }

    /// <summary>Blurs the scene while menus are open.</summary>
    void ShowMask(bool visible)
    {
        if (!visible && !mask.Active) return;
        mask.Active = true;
        // The stack is checked when the fade ends, so a menu opened during a fade-out keeps the
        // mask active.
        mask.DoFade(visible ? 1 : 0, MenuUIBase.FadeTime).OnComplete(() => mask.Active = uiStack.Count > 0);
    }
}
