using System.Globalization;
using Game.Account;
using SkiaSharp;
using Tavix;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Option;

/// <summary>The player's gems, and the way to begin anew.</summary>
public sealed class AccountModule : OptionModuleBase
{
    static readonly TextStyle NameStyle = new(28, Look.Soft, Align: SKTextAlign.Left), AmountStyle = new(32, Look.Dark, Align: SKTextAlign.Right);

    GelButton accountResetBtn = null!;

    protected override string TitleId => "Label_options_account";
    protected override Symbol Symbol => Symbols.Gem;
    protected override float BodyHeight => 218;

    protected override void Build()
    {
        base.Build();
        var player = ServiceLocator<IAccount>.Instance!.Player.Base;
        AddGems(0, "Shop_text_60", player.PaidGem);
        AddGems(1, "Shop_text_61", player.FreeGem);
        AddGems(2, "Label_options_total", player.Gems);
        accountResetBtn = AddButton("ButtonReset", Role.Danger, "Label_options_reset", 268, 120, 440);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        accountResetBtn.OnClickExt(() => Dialogs.CreateDialog<DialogAccountReset>(), "ui_select_a");
    }

    void AddGems(int column, string textId, int amount)
    {
        var tray = Body.Add(textId).FromTop(26 + column * 312, 26, 296, 72);
        tray.Add<Sketch>().Drawing = new Tray();
        tray.Add("Icon").At(40, 36, 62, 62).Add<Sketch>().Drawing = Symbols.Gem;
        var name = tray.Add("Name").FromTop(76, 0, 84, 72).Add<Label>();
        (name.Style, name.Text) = (NameStyle, Localize(textId));
        var number = tray.Add("Num").FromTop(166, 0, 116, 72).Add<Label>();
        (number.Style, number.Text) = (AmountStyle, amount.ToString("N0", CultureInfo.InvariantCulture));
    }
}
