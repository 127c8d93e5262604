/*
 * Fills the page for one quest and lets the player pick a team, start the battle or use passes.
 * OnCreated wires the handlers once, and OnEntry stores the quest in record, which the handlers
 * read when they are clicked. Decks are sorted by id and shown one per page, so the current page
 * is also the index into decks. Scrolling moves the page through FollowPager, and the page
 * controller's event then updates items, power and arrows. Coming back through OnBack keeps the
 * quest and reloads the decks, which may have changed.
 */
using Game.Battle;
using Game.Battle.Results;
using Game.Character;
using Game.InGame.Battle;
using Game.Item;

namespace Game.Quest;

/// <summary>The last page before a battle: details of the quest, the player's team, and the choice between fighting and using passes.</summary>
public sealed partial class Preparation : PageTransition.IPage
{
    const double TurnTime = .3;

    /// <summary>
    /// Null until the first OnEntry. Refresh checks for that, while the click handlers rely on a
    /// quest having been set.
    /// </summary>
    IQuestRecord? record;
    DeckData[] decks = [];

    static QuestParameter Held => ParameterManager.Instance.QuestParameter;

    /// <summary>
    /// Indexes decks directly, so it needs at least one deck and a page within range.
    /// </summary>
    DeckData CurrentDeck => decks[pageController.CurrentPage];

    protected override string Title() => "";

    protected override void OnCreated()
    {
        btnStart.OnClickExt(() => Held.Start(record!, CurrentDeck.Id, DialogManager, CoreGameController.Open), UiSound.Select);
        btnSkip.OnClickExt(() => DialogManager.CreateDialog<DialogBattleSkip>(dialog => dialog.Setup(record!, SkipBattle)), UiSound.Select);
        btnInfo.OnClickExt(() => DialogManager.CreateDialog<DialogStageClearCondition>(dialog => dialog.Setup(record!)), UiSound.Select);
        // Passes the page's index, not the id of the deck, so the order of decks matters to this
        // command as well.
        btnEdit.OnClickExt(() => ParameterManager.Instance.JumpParameter.Exec($"[menu:deck:{pageController.CurrentPage}]"), UiSound.Select);
        btnPrevious.OnClickExt(() => TurnTeam(-1), UiSound.Select);
        btnNext.OnClickExt(() => TurnTeam(1), UiSound.Select);
        foreach (var drop in pickupDrops) drop.SetCallback(OnClickReward);
        foreach (var (i, item) in battleItems.Index())
        {
            item.SetCallback((_, _) => OnClickBattleItem(i));
            emptyBattleItems[i].OnClickExt(() => OnClickBattleItem(i));
        }
        pageController.Follow(scroller);
        pageController.OnPageChanged += _ => UpdateBattleItem();
        scroller.Scrolls.Listen(this, _ => FollowPager());
        Node.Add<AssetSlot<Sprite>>().Load(AssetAddress.Icon(Player.Tables.Core.General[Player.QuestComp.PassId]), pass => ticket.Symbol = pass);
        // Refresh is registered before any quest is known, which is why it returns early while
        // record is null.
        this.Follow(Refresh);
    }

    protected override void OnEntry(object? param)
    {
        btnStart.IgnoreHastyClicks(); // a double click on a quest must not start a battle
        var quest = record = (IQuestRecord)param!;
        areaBG.Show(AssetAddress.AreaBg(quest));
        stageName.Text = Localize(quest.NameId);
        questPower.Text = quest.QuestPower;
        questWave.Text = $"{quest.Wave}";
        ShowStars(QuestLooks.StarsOf(quest));
        Fill(monsterThumbs, GetMonsters(quest), (thumb, monster) => thumb.Setup(monster));
        Fill(pickupDrops, quest.DropItems, (icon, drop) => icon.Set(drop.Type, drop.Id));
        // Must come after the drops are filled: Fill switches on the first place exactly when
        // there is at least one drop.
        noDrops.Active = !pickupDrops[0].Node.Active;
        LayButtons(canSkip: quest.GetState(Player) == QuestState.Complete);
        ReloadDecks();
        // Needs the decks just loaded. FindIndex returns -1 if the stored deck is not among them,
        // and Max turns that into the first page.
        int page = Math.Max(0, Array.FindIndex(decks, deck => deck.Id == Player.BaseComp.QuestDeckId));
        scroller.JumpTo(page);
        // OnEntry does not call UpdateBattleItem itself. The items and the power of the team are
        // brought up to date through OnPageChanged.
        pageController.SetPage(page);
        Refresh();
        CommandStepService.Next(StepReport.PreparationShown);
    }

    /// <summary>
    /// Updates the page. The player returns from the team editor, where a new team may have been bought, or from the result after using passes.
    /// </summary>
    protected override void OnBack()
    {
        btnStart.IgnoreHastyClicks();
        ReloadDecks();
        // Called directly because the page may still be the same while the team behind it has
        // other members or items.
        UpdateBattleItem();
        SoundManager.Existing?.PlayBGM(Music.Quests);
        CommandStepService.Next(StepReport.PreparationShown);
    }

    /// <summary>Returns each kind of monster once, the rarest first.</summary>
    static IEnumerable<MonsterTableRecord> GetMonsters(IQuestRecord quest) => quest.Waves()
        .SelectMany(wave => Enumerable.Range(0, BattleUtility.MaxEnemy).Select(wave.GetMonsterSetting))
        .OfType<IMonsterSettingRecord>()
        .Select(setting => setting.GetMonsterTableRecord())
        .Distinct()
        .OrderByDescending(monster => monster.Rarity);

    /// <summary>Shows each thing in a place of its own, and hides the remaining places.</summary>
    static void Fill<TPlace, TThing>(TPlace[] places, IEnumerable<TThing> things, Action<TPlace, TThing> show) where TPlace : Component
    {
        // Copied to an array first, so that a lazy query such as GetMonsters runs once. With two
        // things and six places, places 0 and 1 are shown and 2 to 5 hidden; things beyond the
        // last place are left out.
        TThing[] shown = [.. things];
        foreach (var (i, place) in places.Index())
        {
            place.Node.Active = i < shown.Length;
            if (i < shown.Length) show(place, shown[i]);
        }
    }

    void ReloadDecks()
    {
        decks = [.. Player.CharaComp.DeckList.OrderBy(deck => deck.Id)];
        // During the tutorial the teams cannot be swiped. UpdateBattleItem reads the same flag to
        // hide the arrows.
        scroller.Node.Interactable = Player.BaseComp.IsTutorialFinished;
        scroller.Show<PreparationItem>(decks.Length, scroller.Node.Size.X, (cell, i) => cell.Setup(decks[i].Id));
    }

    /// <summary>
    /// Does not check the range itself: UpdateBattleItem hides the arrow that would lead past the
    /// first or last team.
    /// </summary>
    void TurnTeam(int by) => scroller.JumpTo(pageController.CurrentPage + by, .5f, .5f, TurnTime);

    /// <summary>The team that fills most of the view is the one that fights, even while the pages are still moving.</summary>
    void FollowPager()
    {
        // Takes the cell under the middle of the view. At an offset of 0.4 views the middle lies
        // at 0.9, still in the first team.
        int page = scroller.IndexAt(scroller.Offset.X + scroller.Node.Size.X / 2);
        if (page != pageController.CurrentPage) pageController.SetPage(page);
    }

    void Refresh()
    {
        if (record is null) return;
        int passes = Player.QuestComp.PassNum;
        // The quest's cost comes first and the player's stamina follows in brackets, so a cost of
        // 10 with 45 left reads 10(45).
        stamina.Text = $"{record.Stamina}({Player.QuestComp.QuestStamina})";
        ticket.Text = $"{passes}";
        btnSkip.Interactable = passes > 0;
    }

    void UpdateBattleItem()
    {
        if (decks.Length == 0) return;
        var deck = CurrentDeck;
        foreach (var (i, id) in deck.Items.Index())
        {
            // A count of 0 shows the empty place instead, even though the deck still names an item
            // for the slot.
            int count = Player.CharaComp.GetBattleItemMaxNum(id);
            battleItems[i].Node.Active = count > 0;
            emptyBattleItems[i].Node.Active = count <= 0;
            if (count > 0) battleItems[i].Set(ObjType.BattleItem, id, count);
        }
        btnPrevious.Node.Active = scroller.Node.Interactable && pageController.CurrentPage > 0;
        btnNext.Node.Active = scroller.Node.Interactable && pageController.CurrentPage < decks.Length - 1;
        deckNo.Text = $"DECK{deck.Id}";
        deckPower.Text = $"{CharacterUtility.CalcDeckSumPower(Player, deck)}";
    }

    void OnClickReward(ObjType type, int id)
    {
        if (!Player.BaseComp.IsTutorialFinished) return;
        SoundEffects.Play(UiSound.Select);
        ItemInfoUI.ShowItemDetail(DialogManager, type, id, withoutNum: true);
    }

    void OnClickBattleItem(int index)
    {
        if (!Player.BaseComp.IsTutorialFinished) return;
        SoundEffects.Play(UiSound.Select);
        // Adds the slot to the command of the edit button: the first slot on the third page gives
        // [menu:deck:2:0].
        ParameterManager.Instance.JumpParameter.Exec($"[menu:deck:{pageController.CurrentPage}:{index}]");
    }

    void SkipBattle(int count) => Held.QuickPass(record!, count, DialogManager, () => MenuUIManager.CreateMenuUi<BattleResultWin>(ShowSpoils));

    /// <summary>
    /// Shows the result after using passes, with a random hero of the player's teams. If all teams are empty, it is any of the player's heroes.
    /// </summary>
    void ShowSpoils(BattleResultWin result)
    {
        result.Set(BattleRewards.OfCurrentQuest());
        SoundManager.Existing?.PlayBGM(Music.Victory);
        // OfType drops the places for which no hero is found. A hero who is in two teams is listed
        // twice, and so is twice as likely to be drawn as one in a single team.
        CharaData[] inTeams = [.. decks.SelectMany(deck => deck.Charas).Select(Player.CharaComp.GetChara).OfType<CharaData>()];
        CharaData[] heroes = inTeams.Length > 0 ? inTeams : [.. Player.CharaComp.CharaList];
        // Without any hero the rewards and the music remain, but no character is set and no voice
        // is played.
        if (heroes.Length == 0) return;
        var hero = Player.Tables.Core.CharacterTable[heroes[Host.Random.Next(heroes.Length)].MasterId];
        result.SetCharacter(hero.Id);
        hero.PlayVoice(VoiceType.BattleClear);
    }
}
