using Game.Character;
using Game.City;
using Game.Home;
using static Game.Links.LinkCommands;
using static Game.Parameter.JumpParameter;

namespace Game.Links;

/// <summary>The command "menu". It sets what a menu is to show, and opens it.</summary>
static class MenuLink
{
    static ParameterManager Held => ParameterManager.Instance;
    static CoreTables Tables => Player.Tables.Core;
    static FooterPanel Footer => FooterPanel.Instance;

    public static void Open(Command command)
    {
        var resume = Held.JumpParameter.ResumeLater();
        var (_, name, first, second) = command;
        switch (name)
        {
            case "closeall": Footer.Node.FindAbove<SceneController>()!.MenuUIManager.CloseAllUi(); break;
            case "quest": OpenQuests(tab: first); break;
            case "stage": OpenStage(Number(first)); break;
            case "arena": Use(BuildingType.Arena, _ => Footer.OnClickArena()); break;
            case "chara": Footer.OnClickChara(); break;
            case "academy": Use(BuildingType.Academy, academy => OpenAcademy(academy, Number(first))); break;
            case "forge" when first == "2": Use(BuildingType.Forge, forge => forge.EquipAction(), isOpenDuringWork: true); break;
            case "forge": Use(BuildingType.Forge, forge => OpenForge(forge, Number(second))); break;
            case "factory": Use(BuildingType.Factory, factory => OpenFactory(factory, Number(first))); break;
            case "mission": OpenMissions(tab: first); break;
            case "chat": Footer.OnClickChat(); break;
            case "deck": OpenDeck(Number(first), Number(second)); break;
            case "gacha": TransitionManager.Instance.ChangeScene(SceneType.GachaScene); break;
            case "inventory": OpenInventory(tab: first); break;
            default: GameHost.Current.Log.Warn($"No link leads to the menu \"{name}\"."); break;
        }
        resume();
    }

    /// <summary>
    /// Opens the screen of a building. If the player has no such building, or it is closed for building work, another chain replaces the running one,
    /// and leads to the catalogue or to that work.
    /// </summary>
    /// <param name="isOpenDuringWork">Whether building work does not close the screen, as for the list of gear.</param>
    static void Use(BuildingType type, Action<CityBuilding> open, bool isOpenDuringWork = false)
    {
        var data = CityUtil.GetBuildingDataFromFirstType(Player, type, levelDescending: true);
        bool isOpen = data != null && (data.ActionStartTime == 0 || isOpenDuringWork);
        if (isOpen && CityController.Instance.GetCityBuilding(new(data!.X, data.Y)) is { } building) open(building);
        else Held.JumpParameter.Exec($"[menu:closeall][building:{type}]");
    }

    static void OpenQuests(string tab)
    {
        if (tab is not ("stage" or "daily")) return;
        Held.QuestParameter.ToggleType = tab == "stage" ? QuestTab.Main : QuestTab.Week;
        Footer.OnClickQuest();
    }

    /// <summary>
    /// Opens a quest or, without an id, the one with which the player continues. If the quest's area is locked, the area is shown instead.
    /// </summary>
    static void OpenStage(int? questId)
    {
        var quest = questId is { } id ? Find(Tables.NormalAreaQuest.Find(id)) : Player.Tables.Quest.GetLastQuest(Player);
        var area = quest.GetAreaRecord()!;
        Held.QuestParameter.Reset();
        if (questId == null || area.IsOpen(Player)) Held.QuestParameter.Hold(quest);
        else Held.QuestParameter.AreaRecord = area;
        Footer.OnClickQuest();
    }

    static void OpenAcademy(CityBuilding academy, int? researchId)
    {
        if (researchId is { } id)
        {
            var held = Held.AcademyParameter;
            held.Record = Find(Tables.BuildingAcademySetting.Find(id));
            (held.Tab, held.SubTab) = (ResearchCategory)held.Record.Category switch
            {
                ResearchCategory.BattleItem => (AcademyTab.BattleItem, null),
                ResearchCategory.Equipment => (AcademyTab.Equipment, null),
                ResearchCategory.Economic => (AcademyTab.Base, AcademySubTab.Economic),
                ResearchCategory.Military => (AcademyTab.Base, AcademySubTab.Military),
                _ => ((AcademyTab?)null, (AcademySubTab?)null),
            };
        }
        academy.ResearchAction();
    }

    static void OpenForge(CityBuilding forge, int? recipeId)
    {
        Held.ForgeParameter.Record = recipeId is { } id ? Tables.BuildingForgeSetting.Find(id) : null;
        forge.ForgeAction();
    }

    static void OpenFactory(CityBuilding factory, int? recipeId)
    {
        Held.FactoryParameter.Record = recipeId is { } id ? Tables.BuildingFactorySetting.Find(id) : null;
        factory.ForgeAction();
    }

    static void OpenMissions(string tab)
    {
        if (Enum.GetNames<MissionTab>().Contains(tab)) Held.MissionParameter.Tab = Enum.Parse<MissionTab>(tab);
        Footer.OnClickMission();
    }

    static void OpenDeck(int? page, int? itemSlot)
    {
        Held.DeckEditParameter.PageNo = page;
        Held.DeckEditParameter.ItemIndex = itemSlot;
        // The developers' hub shows the quests without a garden, and therefore without the footer.
        if (FooterPanel.Existing is { } footer) footer.OnClickDeckEdit();
        else SceneController.Top.MenuUIManager.CreateMenuUi<DeckEditMenu>();
    }

    static void OpenInventory(string tab)
    {
        Held.InventoryParameter.Tab = tab switch { "resource" => GeneralItemTabType.Resource, "booster" => GeneralItemTabType.Booster, _ => null };
        MenuPanel.Instance.OnInventory();
    }

    static T Find<T>(T? record) where T : class => record ?? throw new FormatException("the tables have no such record");
}
