using Tavix.Inputs;
using Tavix.Menu;

namespace Game.Option;

/// <summary>All that the player can set, in sections that fold.</summary>
public sealed partial class OptionMenu : MenuUIBase
{
    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        page.Bar.Back.OnClickExt(CloseUi, "ui_cancel");
    }
}
