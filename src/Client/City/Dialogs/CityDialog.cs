using Game.Item;

namespace Game.City;

/// <summary>A dialog of the garden. The back key closes it, unless an arrow demands a press.</summary>
public abstract class CityDialog : DialogBehaviour
{
    /// <summary>Behind a very long paper the keeper ducks, so that his hat stays on the screen.</summary>
    const float HighestKeeper = 190;

    Keeper? keeper;

    public override bool Close() => ButtonExtension.Target is null && CloseByBackKey();

    /// <summary>Puts its contents on paper with a cross.</summary>
    protected DialogPanel AddClosablePanel()
    {
        var panel = AddPanel();
        panel.HasClose = true;
        return panel;
    }

    /// <summary>The answer that finishes at once for gems. Its text is to be the price.</summary>
    protected static GelButton AddQuickAnswer(DialogPanel panel)
    {
        var button = panel.AddAnswer("ButtonQuick", Role.Secondary);
        button.Symbol = Symbols.Gem;
        button.Caption = Localize("Label_garden_at_once");
        return button;
    }

    /// <summary>Lets a hero look over the upper edge.</summary>
    protected void AddKeeper(int heroId)
    {
        keeper = Node.Add("Keeper").At(0, 0, DialogPanel.Width, Keeper.Height).Add<Keeper>();
        keeper.Node.Index = Root.Index;
        keeper.Show(heroId);
    }

    /// <summary>The keeper stands behind the paper, so he is no part of it: he is told where its edge is, and how far it has faded in.</summary>
    protected override void OnFrame()
    {
        if (keeper is null) return;
        keeper.Node.At(Canvas.Width / 2f, Math.Max(HighestKeeper, (Canvas.Height - Root.Size.Y - Keeper.Height) / 2 + Keeper.Behind));
        keeper.Node.Alpha = Root.Active ? Root.Alpha : 0;
    }

    /// <summary>A price in gems for a button, in red if the player has too few.</summary>
    protected static string DescribeGems(int gems) =>
        Player.BaseComp.Gems >= gems ? CommonFunc.ConvertNumber(gems) : $"<color=#ff6464>{CommonFunc.ConvertNumber(gems)}</color>";

    /// <summary>Asks whether gems are to finish something at once, or says that the player has too few.</summary>
    /// <param name="hasResources">Without them, the gems buy those too.</param>
    protected void OfferQuickSkip(QuickSkipInfo price, string actionTextId, bool hasResources, Action onYes)
    {
        Host.Log.Debug($"The price of work that is done at once:{price}");
        int gems = price.TotalRequiredGem;
        if (Player.BaseComp.Gems < gems) Manager.CreateDialog<DialogLackGemConfirm>(dialog => dialog.Set(gems));
        else Manager.CreateDialog<DialogCityConfirm>(dialog => dialog.Set(gems, actionTextId, hasResources, onYes));
    }
}
