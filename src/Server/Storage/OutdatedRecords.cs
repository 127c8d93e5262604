using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>
/// Removes from a loaded player the records that refer to something that is no longer in the tables. Their rows stay in the database, and are used
/// again if the tables have the entry again. A value that is only too high for its table, such as a level, is lowered to the highest that is left, and
/// saved like this when its record next changes.
/// </summary>
sealed class OutdatedRecords
{
    readonly PlayerState player;
    readonly List<string> leftOut = [];

    OutdatedRecords(PlayerState player) => this.player = player;

    CoreTables Core => player.Tables.Core;

    /// <summary>Removes the outdated records from a snapshot, and returns their names.</summary>
    /// <param name="player">The player who is about to load the snapshot.</param>
    public static List<string> Remove(PlayerLoginData snapshot, HiddenData hidden, PlayerState player)
    {
        // New records must not reuse the ids of ignored ones, since they would overwrite their rows.
        player.CharaComp.EquipmentList.ReserveIds(snapshot.EquipmentList.LastOrDefault()?.Id ?? 0);
        player.CityComp.BuildingList.ReserveIds(snapshot.BuildingList.LastOrDefault()?.Id ?? 0);
        player.OpDataComp.MailListEx.ReserveIds(snapshot.MailList.LastOrDefault()?.Id ?? 0);
        var outdated = new OutdatedRecords(player);
        outdated.RemoveGoods(snapshot);
        outdated.RemoveDraws(snapshot);
        outdated.RemoveFromGarden(snapshot);
        outdated.RemoveQuests(snapshot);
        outdated.CloseBattles(hidden);
        return outdated.leftOut;
    }

    void RemoveGoods(PlayerLoginData saved)
    {
        Keep(saved.CharaList, IsKnown, hero => $"hero {hero.MasterId}");
        Keep(saved.EquipmentList, IsKnown, piece => $"equipment {piece.MasterId}");
        Keep(saved.ObjList, IsKnown, item => $"{item.Type} {item.Id}");
        Keep(saved.MailList, letter => letter.GetAttachments().TrueForAll(IsKnown), letter => $"letter {letter.Id}");
        Keep(saved.BoostItemEffectList, boost => Core.General.Find(boost.SourceItemId) != null, boost => $"boost {boost.SourceItemId}");

        foreach (var deck in saved.DeckList)
        {
            (deck.Chara1, deck.Equipment1) = Place(deck.Chara1, deck.Equipment1);
            (deck.Chara2, deck.Equipment2) = Place(deck.Chara2, deck.Equipment2);
            (deck.Chara3, deck.Equipment3) = Place(deck.Chara3, deck.Equipment3);
            (deck.Chara4, deck.Equipment4) = Place(deck.Chara4, deck.Equipment4);
            (deck.Chara5, deck.Equipment5) = Place(deck.Chara5, deck.Equipment5);
            (deck.Item1, deck.Item2, deck.Item3, deck.Item4) = (Item(deck.Item1), Item(deck.Item2), Item(deck.Item3), Item(deck.Item4));
        }
        if (Core.CharacterTable.Find((int)saved.PlayerData.Icon) == null) saved.PlayerData.Icon = Core.PlayerInitialization.Attribute.AvatarId;

        (int Hero, int Piece) Place(int hero, int piece) =>
            Core.CharacterTable.Find(hero) == null ? (0, 0) : (hero, saved.EquipmentList.Any(owned => owned.Id == piece) ? piece : 0);

        int Item(int id) => Core.ItemSetting.Find(id) == null ? 0 : id;
    }

    /// <summary>An open redraw blocks all other draws, so it must be one that the player can still keep.</summary>
    void RemoveDraws(PlayerLoginData saved)
    {
        Keep(saved.GachaList, CanGoOn, record => $"redraw on banner {record.MasterId}");
        foreach (var record in saved.GachaList.Where(record => record.LastRedrawData != ""))
        {
            var cards = record.GetLastRedrawRewardData();
            Keep(cards, card => Core.CharacterTable.Find(card.Id) != null, card => $"drawn hero {card.Id}");
            record.SetLastRedrawRewardData(cards);
            if (cards.Count == 0) record.CurrentPlayCount = 0;
        }

        bool CanGoOn(GachaRecord record) => record.LastRedrawData == "" || player.Tables.Gacha.GachaConfig.Find(record.MasterId) is { RedrawNum: > 0 };
    }

    void RemoveFromGarden(PlayerLoginData saved)
    {
        Keep(saved.BuildingList, IsKnown, thing => $"{thing.Category} {thing.MasterId}");
        Keep(saved.BuildingTaskList, CanGoOn, task => $"{task.TaskType} {task.TargetId}");
        Keep(saved.ResearchList, research => StepsOf(research).Any(), research => $"research {research.ResearchId}");
        foreach (var research in saved.ResearchList) research.ResearchId = Lower(research.ResearchId, StepsOf(research), "research");
        foreach (var building in saved.BuildingList.Where(thing => thing.Category == BuildingCategoryType.Building))
            building.Level = Lower(building.Level, LevelsOf(building), $"Building {building.MasterId} level");
        saved.PlayerData.WallLevel = Lower(saved.PlayerData.WallLevel, Core.WallSetting.Records.Keys, "wall");

        IEnumerable<int> StepsOf(ResearchData research) => Core.BuildingAcademySetting.Records.Values
            .Where(step => step.GroupId == research.GroupId && step.Id <= research.ResearchId).Select(step => step.Id);

        IEnumerable<int> LevelsOf(BuildingData building) =>
            Core.BuildingUpgrade.Records.Values.Where(step => step.Type == building.MasterId).Select(step => step.Level);

        bool CanGoOn(BuildingTaskData task) =>
            player.CityComp.GetRecipe(task.TaskType, task.TargetId) != null && saved.BuildingList.Any(building => building.Id == task.Id);
    }

    /// <summary>
    /// The last quest won only marks the player's progress, so its id stays even if the quest no longer exists. A tutorial step that no longer exists
    /// is skipped.
    /// </summary>
    void RemoveQuests(PlayerLoginData saved)
    {
        Keep(saved.DungeonRecordList, won => player.Tables.Quest.GetQuestRecord(won.QuestType, won.QuestId) != null, won => $"dungeon {won.QuestId}");
        var me = saved.PlayerData;
        if (me.S1QuestId != 0 && Core.NormalAreaQuest.Find(me.S1QuestId) == null) leftOut.Add($"quest {me.S1QuestId}");
        if (me.IsTutorialFinished || me.TutorialId == 0 || Core.TutorialFlag.Find(me.TutorialId) != null) return;
        leftOut.Add($"tutorial step {me.TutorialId}");
        var steps = Core.TutorialFlag.Records.Keys;
        me.TutorialId = steps.Where(id => id > me.TutorialId).DefaultIfEmpty(steps.Max()).Min();
    }

    /// <summary>A battle that could not be replayed counts as given up.</summary>
    void CloseBattles(HiddenData hidden)
    {
        if (hidden.QuestBattle is { } quest
            && !(player.Tables.Quest.GetQuestRecord(quest.QuestType, quest.QuestId) != null && IsKnown(quest.Team) && quest.Drop.Objs.All(IsKnown)))
            hidden.QuestBattle = null;
        if (!IsKnown(hidden.PvpTarget?.Team)) hidden.PvpTarget = null;
        if (hidden.PvpBattle is { } duel && !(IsKnown(duel.MyTeam) && IsKnown(duel.PvpTargetData?.Team))) hidden.PvpBattle = null;
    }

    /// <summary>Returns the highest step in the tables up to the one that was reached.</summary>
    int Lower(int reached, IEnumerable<int> steps, string name)
    {
        int highest = steps.Where(step => step <= reached).DefaultIfEmpty(reached).Max();
        if (highest != reached) leftOut.Add($"{name} {reached}");
        return highest;
    }

    void Keep<T>(ICollection<T> records, Func<T, bool> isKnown, Func<T, string> name)
    {
        foreach (var record in records.Where(record => !isKnown(record)).ToArray())
        {
            records.Remove(record);
            leftOut.Add(name(record));
        }
    }

    bool IsKnown(CharaData? hero) => hero == null || Core.CharacterTable.Find(hero.MasterId) != null;
    bool IsKnown(BuildingData thing) => player.Tables.City.GetInfo(thing.Category, thing.MasterId) != null;
    bool IsKnown(EquipmentData? piece) => piece == null || Core.EquipmentTable.Find(piece.MasterId) != null;
    bool IsKnown(TeamData? team) => team == null || team.Charas.All(IsKnown) && team.Equipments.All(IsKnown) && team.Items.All(IsKnown);

    bool IsKnown(ObjData? thing) => thing?.Type switch
    {
        ObjType.Chara => Core.CharacterTable.Find(thing.Id) != null,
        ObjType.Equipment => Core.EquipmentTable.Find(thing.Id) != null,
        ObjType.Material => Core.ItemMaterial.Find(thing.Id) != null,
        ObjType.GeneralItem => Core.General.Find(thing.Id) != null,
        ObjType.BattleItem => Core.ItemSetting.Find(thing.Id) != null,
        _ => true,
    };
}
