using Game.Master;
using Tavix.Inputs;
using static Tavix.Language.StringLocalization;

namespace Tavix.Dialog;

/// <summary>Replaces the world map, and says that it is not open yet.</summary>
public sealed class DialogShowWorldCBT : MessageDialog
{
    protected override void Init()
    {
        OkButton.OnClickExt(CloseDialog);
        Show(Localize(Words.WorldTitle), Localize(Words.WorldInfo), OkButton);
    }
}
