using Game.Item;

namespace Game.City;

/// <summary>A dialog of the garden. The back key closes it, unless an arrow forces the player to press a control.</summary>
public abstract class CityDialog : DialogBehaviour
{
    /// <summary>The highest position of the keeper. Behind a very tall panel the keeper stands lower, so that the hat stays on the screen.</summary>
    const float MaxKeeperHeight = 190;

    const float LineHeight = 44;

    Keeper? keeper;

    public override bool Close() => ButtonExtension.Target is null && CloseByBackKey();

    /// <summary>Adds the panel for the contents, with a cross to close it.</summary>
    protected DialogPanel AddClosablePanel()
    {
        var panel = AddPanel();
        panel.HasClose = true;
        return panel;
    }

    /// <summary>Adds the button that begins the work.</summary>
    protected static GelButton AddBeginButton(DialogPanel panel)
    {
        var button = panel.AddButton("ButtonBegin", Role.Primary);
        button.IgnoreHastyClicks();
        return button;
    }

    /// <summary>Adds the button that finishes at once for gems. The caller sets its text to the price.</summary>
    protected static GelButton AddQuickButton(DialogPanel panel)
    {
        var button = panel.AddButton("ButtonQuick", Role.Secondary);
        button.Symbol = Symbols.Gem;
        button.Caption = Localize("Label_garden_at_once");
        return button;
    }

    /// <summary>Adds the materials of a recipe, below a line that explains their two numbers.</summary>
    protected static CraftMaterial[] AddMaterials(DialogColumn column, int count)
    {
        if (count > 0) column.AddRow("Numbers", LineHeight).AddLabel(Styles.SoftSmall, Localize("Label_craft_numbers"));
        return column.AddSideBySide<CraftMaterial>("Material", count, Material.Width, Material.Height);
    }

    /// <summary>Shows a hero behind the panel, looking over its upper edge.</summary>
    protected void AddKeeper(int heroId)
    {
        keeper = Node.Add("Keeper").At(0, 0, DialogPanel.Width, Keeper.Height).Add<Keeper>();
        keeper.Node.Index = Root.Index;
        keeper.Show(heroId);
    }

    /// <summary>The keeper stands behind the panel and is not part of it, so the position and the fading have to be copied in every frame.</summary>
    protected override void OnFrame()
    {
        if (keeper is null) return;
        keeper.Node.At(Canvas.Width / 2f, Math.Max(MaxKeeperHeight, (Canvas.Height - Root.Size.Y - Keeper.Height) / 2 + Keeper.Behind));
        keeper.Node.Alpha = Root.Active ? Root.Alpha : 0;
    }

    /// <summary>Returns a price in gems for a button, in red if the player has too few.</summary>
    protected static string DescribeGems(int gems) =>
        Player.BaseComp.Gems >= gems ? CommonFunc.ConvertNumber(gems) : $"<color=#ff6464>{CommonFunc.ConvertNumber(gems)}</color>";

    /// <summary>Asks whether to finish something at once for gems, or says that the player has too few.</summary>
    /// <param name="hasResources">Whether the player has the resources. If not, the price in gems includes them.</param>
    protected void OfferQuickSkip(QuickSkipInfo price, string actionTextId, bool hasResources, Action onYes)
    {
        Host.Log.Debug($"The price of work that is done at once:{price}");
        int gems = price.TotalRequiredGem;
        if (Player.BaseComp.Gems < gems) Manager.CreateDialog<DialogLackGemConfirm>(dialog => dialog.Set(gems));
        else Manager.CreateDialog<DialogCityConfirm>(dialog => dialog.Set(gems, actionTextId, hasResources, onYes));
    }
}
