namespace Game.Item;

/// <summary>Base of the questions about gems: a text, the price above what the player owns, and the buttons Cancel and OK.</summary>
public abstract class DialogGemQuestion : DialogBehaviour
{
    protected const float Middle = DialogPanel.Width / 2, Room = DialogPanel.Width - 2 * DialogPanel.Inset;

    /// <summary>The distances from the top of the price to the top of the first balance, and from one balance to the next.</summary>
    protected const float PriceStep = 104, BalanceStep = 68;

    GelButton noBtn = null!;

    protected DialogPanel Panel { get; private set; } = null!;
    protected GelButton OkBtn { get; private set; } = null!;

    /// <summary>Whether Cancel is the main answer.</summary>
    protected virtual bool PrefersCancel => false;

    protected override void Build()
    {
        base.Build();
        Panel = AddPanel();
        Panel.HasClose = true;
        if (PrefersCancel) OkBtn = AddOk(Role.Secondary);
        noBtn = Panel.AddButton("ButtonNo", PrefersCancel ? Role.Primary : Role.Secondary, Localize("Label_cancel"));
        if (!PrefersCancel) OkBtn = AddOk(Role.Primary);
        OkBtn.IgnoreHastyClicks();
    }

    GelButton AddOk(Role role) => Panel.AddButton("ButtonOk", role, Localize("Common_btn_ok"));

    protected override void Init()
    {
        OkBtn.OnClickExt(OnOkBtnClicked, UiSound.Select);
        noBtn.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
        Panel.Close.OnClickExt(OnCloseBtnClicked, UiSound.Cancel);
    }

    protected abstract void OnOkBtnClicked();
    protected virtual void OnCloseBtnClicked() => CloseDialog();

    protected static string Grouped(int num) => Localize(Words.GemCount, num);

    /// <summary>Adds the text, and returns its lower edge.</summary>
    protected float AddInfo(string text, TextStyle style, float top)
    {
        var infoText = Root.Add("Info").FromTop(DialogPanel.Inset, top, Room, 0).AddLabel(style, text);
        infoText.Wraps = true;
        infoText.Node.FromTop(DialogPanel.Inset, top, Room, infoText.PreferredHeight);
        return top + infoText.PreferredHeight + Look.Space;
    }

    /// <summary>Adds the price in gems and the gems that can pay for it. Returns the lower edge.</summary>
    protected float AddGems(float top, int gemNum, Func<int, string> format, bool countsFreeGems = true)
    {
        Balance.Add(Root, "Cost", top, isStrong: true).Show(Localize(Words.Price), Symbols.Gem, format(gemNum));
        top += PriceStep;
        Balance.Add(Root, "PaidGems", top).Show(Localize("Label_shop_paid_gems"), Symbols.Gem, format(Player.BaseComp.PaidGem));
        top += BalanceStep;
        if (!countsFreeGems) return top;
        Balance.Add(Root, "FreeGems", top).Show(Localize("Label_shop_free_gems"), Symbols.Gem, format(Player.BaseComp.FreeGem));
        return top + BalanceStep;
    }

    /// <summary>Makes the panel end below this height, with the buttons at the bottom.</summary>
    protected void EndAt(float bottom) => Fit(bottom + Look.Space + DialogPanel.Foot);
}
