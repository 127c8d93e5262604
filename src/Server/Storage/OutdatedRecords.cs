using Game.Master;
using Game.Master.Core;
using Game.Players;
using Google.Protobuf.Collections;
using Msg;

namespace Game.Server;

/// <summary>
/// Takes out of a loaded player what the tables no longer have. Only what changes is ever saved, so those rows stay on the disk, and are
/// back in play if their tables return.
/// </summary>
sealed class OutdatedRecords
{
    readonly PlayerState player;
    readonly List<string> leftOut = [];

    OutdatedRecords(PlayerState player) => this.player = player;

    CoreTables Core => player.Tables.Core;

    /// <summary>Names all that was taken out of the snapshot.</summary>
    /// <param name="player">Who is about to load it.</param>
    public static List<string> LeaveOut(PlayerLoginData snapshot, HiddenData hidden, PlayerState player)
    {
        // A new record must not take the id, and with it the row, of one that is left out.
        player.CharaComp.EquipmentList.ReserveIds(snapshot.EquipmentList.LastOrDefault()?.Id ?? 0);
        player.CityComp.BuildingList.ReserveIds(snapshot.BuildingList.LastOrDefault()?.Id ?? 0);
        var outdated = new OutdatedRecords(player);
        outdated.SiftGoods(snapshot);
        outdated.SiftGarden(snapshot);
        outdated.SiftQuests(snapshot);
        outdated.CloseBattles(hidden);
        return outdated.leftOut;
    }

    void SiftGoods(PlayerLoginData saved)
    {
        Keep(saved.CharaList, IsKnown, hero => $"hero {hero.MasterId}");
        Keep(saved.EquipmentList, IsKnown, piece => $"equipment {piece.MasterId}");
        Keep(saved.ObjList, IsKnown, item => $"{item.Type} {item.Id}");
        Keep(saved.MailList, letter => letter.GetAttachments().TrueForAll(IsKnown), letter => $"letter {letter.Id}");
        if (leftOut.Count == 0) return;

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

    void SiftGarden(PlayerLoginData saved)
    {
        Keep(saved.BuildingList, IsKnown, thing => $"{thing.Category} {thing.MasterId}");
        Keep(saved.BuildingTaskList, CanGoOn, task => $"{task.TaskType} {task.TargetId}");
        Keep(saved.ResearchList, research => Core.BuildingAcademySetting.Find(research.ResearchId) != null, research => $"research {research.ResearchId}");

        bool CanGoOn(BuildingTaskData task) =>
            player.CityComp.GetRecipe(task.TaskType, task.TargetId) != null && saved.BuildingList.Any(building => building.Id == task.Id);
    }

    /// <summary>Whose last won quest is gone goes on from the one before it.</summary>
    void SiftQuests(PlayerLoginData saved)
    {
        Keep(saved.DungeonRecordList, won => player.Tables.Quest.GetQuestRecord(won.QuestType, won.QuestId) != null, won => $"dungeon {won.QuestId}");
        int reached = saved.PlayerData.S1QuestId;
        if (reached == 0 || Core.NormalAreaQuest.Find(reached) != null) return;
        leftOut.Add($"quest {reached}");
        saved.PlayerData.S1QuestId = Core.NormalAreaQuest.Records.Keys.Where(id => id < reached).DefaultIfEmpty().Max();
    }

    /// <summary>A battle that could not be played again counts as given up.</summary>
    void CloseBattles(HiddenData hidden)
    {
        if (hidden.QuestBattle is { } quest
            && !(player.Tables.Quest.GetQuestRecord(quest.QuestType, quest.QuestId) != null && IsKnown(quest.Team) && quest.Drop.Objs.All(IsKnown)))
            hidden.QuestBattle = null;
        if (!IsKnown(hidden.PvpTarget?.Team)) hidden.PvpTarget = null;
        if (hidden.PvpBattle is { } duel && !(IsKnown(duel.MyTeam) && IsKnown(duel.PvpTargetData?.Team))) hidden.PvpBattle = null;
    }

    void Keep<T>(RepeatedField<T> records, Func<T, bool> isKnown, Func<T, string> name)
    {
        foreach (var record in records.Where(record => !isKnown(record)).ToArray())
        {
            records.Remove(record);
            leftOut.Add(name(record));
        }
    }

    bool IsKnown(CharaData? hero) => hero == null || Core.CharacterTable.Find(hero.MasterId) != null;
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

    bool IsKnown(BuildingData thing) => thing.Category switch
    {
        BuildingCategoryType.Decoration => player.Tables.City.GetDecorationInfo(thing.MasterId) != null,
        BuildingCategoryType.Obstacle => player.Tables.City.GetObstacleInfo(thing.MasterId) != null,
        _ => player.Tables.City.GetBuildingInfo(thing.MasterId) != null,
    };
}
