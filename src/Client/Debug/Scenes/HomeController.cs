/*
 * Connects the hub's buttons to the game's screens once the player's data is loaded. Most go
 * through WireMenu, which opens a menu by its type and lets an optional callback fill it. The shop
 * is laid over the hub as an additional scene, while the gacha's top page replaces it. The results
 * of a battle and the skill cut-in get made-up values, all for the same sample hero, so no battle
 * has to run first.
 */
using Game.Battle.Results;
using Game.Battle.Views;
using Game.Character;
using Game.Gacha;
using Game.InGame.Battle;
using Game.Inventory;
using Game.Quest;
using Game.Ranking;
using Game.Social;

namespace Game.Debug;

/// <summary>The developers' hub. It opens the game's main screens one by one, without a garden or a battle.</summary>
public sealed partial class HomeController : ToolScene
{
    const int SampleHero = 10001;

    public override SceneType CurrScene => SceneType.Home;
    protected override string Title => "Hub";
    protected override Requirement Needs => Requirement.Player;

    protected override void OnReady()
    {
        WireMenu<DeckEditMenu>(deckEditBtn, UiSound.Select);
        WireMenu<CharaListTopMenu>(charaListBtn, UiSound.Select, menu => menu.Set("キャラクターリスト"));
        WireMenu<QuestUI>(questBtn, UiSound.Select);
        WireMenu<MailBoxMenu>(mailBtn, UiSound.Select);
        shopBtn.OnClickExt(() => TransitionManager.Instance.LoadAdditive(SceneType.ShopScene), UiSound.Select);
        WireMenu<InventoryMenu>(inventoryBtn, UiSound.Select);
        WireMenu<RankingSubMenu>(rankingBtn, UiSound.Select, menu => menu.Set(RankingCaetory.Player));
        webViewBtn.OnClickExt(() => GetDialogManager().CreateInfoWebView(), UiSound.Select);

        // The options are the animations' own names, because the chosen caption is handed to
        // PlayAnim as the key. The caption is read when the menu has loaded, not here, so a later
        // choice counts.
        gachaType.Options = [.. GachaAnimData.GachaAnimList.Select(anim => anim.Name)];
        WireMenu<GachaAnimViewerMenu>(gachaBtn, UiSound.Select, menu => menu.PlayAnim(gachaType.Caption, menu.CloseUi));
        WireMenu<GachaGetCharaMenu>(gachaResultBtn, "", menu => menu.SetTest(() => Host.Log.Info("Skipped")));
        gachaTopBtn.OnClickExt(() => TransitionManager.Instance.ChangeScene(SceneType.GachaScene));

        WireMenu<BattleResultWin>(winResultBtn, "", ShowWin);
        WireMenu<BattleResultLose>(loseResultBtn, "", ShowDefeat);
        WireMenu<BattleSkillCutin>(skillCutinBtn, "", ShowCutin);
        unmaskTestBtn.OnClickExt(() => unmaskObject.Active = !unmaskObject.Active, UiSound.Select);
    }

    /// <summary>
    /// A menu is created at the click and not in advance. Without onLoaded it opens as it is, which
    /// suits menus that fill themselves.
    /// </summary>
    void WireMenu<T>(Button button, string sound, Action<T>? onLoaded = null) where T : MenuUIBase, new() =>
        button.OnClickExt(() => MenuUIManager.CreateMenuUi(onLoaded), sound);

    static void ShowWin(BattleResultWin menu)
    {
        menu.Set(new(Stars: []));
        menu.SetCharacter(SampleHero);
    }

    /// <summary>Shows the screen for a defeat. It needs the button that tries again, which is the only way out of it during the tutorial.</summary>
    static void ShowDefeat(BattleResultLose menu)
    {
        menu.OfferRetry(menu.CloseUi);
        menu.SetCharacter(SampleHero);
    }

    /// <summary>
    /// The hero is built straight from the core tables at level 1 and rarity 1. The empty callback
    /// means that nothing follows the cut-in.
    /// </summary>
    static void ShowCutin(BattleSkillCutin cutin) =>
        cutin.Set(new BattleHero(0, Tables.Core, new() { MasterId = SampleHero, Level = 1, Rarity = 1 }), "AAA", () => { });
}
