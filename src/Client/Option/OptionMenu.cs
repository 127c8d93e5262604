using Tavix.Inputs;
using Tavix.Menu;

namespace Game.Option;

/// All that the player can set, in sections that fold.
public sealed partial class OptionMenu : MenuUIBase
{
    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        page.Bar.Back.OnClickExt(CloseUi, "ui_cancel");
    }
}
