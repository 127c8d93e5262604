/*
 * Fills the rows of a debug dialog from a battle description, and turns them back into one when
 * the developer confirms. Set stores the receiver and writes the fields, so it must run before
 * Confirm can deliver a battle. The chosen mode decides whether quests or opponents are shown, and
 * in which table a quest id is looked up. Confirm reads all input before it answers; the readers
 * throw a FormatException at the first invalid value, whose message is then shown in place of an
 * answer.
 */
using System.Globalization;
using Game.InGame.Battle;
using Game.UI;

namespace Game.Battle.Dialogs;

/// <summary>
/// Lets a developer set up a battle: its kind, any heroes, the quest with items or the opponents, and the seed. A row without an id stays empty.
/// </summary>
public sealed partial class DialogDebugCore : DialogBehaviour
{
    const int MaxRank = 5, MaxRarity = 5, MaxItemCount = 999;
    const int FirstHero = 10001, FirstQuest = 101;

    Action<BattleStart> onOk = null!;

    /// <summary>The first quest with the first five heroes, who are also the opponents in a duel.</summary>
    public static BattleStart DefaultBattle
    {
        get
        {
            static BattleRuntimeCharaData Beginner(int id) => new() { MasterId = id, Level = 1, Rarity = 1 };
            static BattleRuntimeItemData Ten(int id) => new() { MasterId = id, Count = 10 };
            // The ids are consecutive from 10001 on, so the hero table must contain each of them.
            // Both sides share this one array.
            var party = Enumerable.Range(FirstHero, Places).Select(Beginner).ToArray();
            return new(Seed: 0, CombatType.Quest, FirstQuest, party, [Ten(6), Ten(7), null, Ten(14)], party);
        }
    }

    static MasterSet Tables => Player.Tables;

    /// <summary>
    /// The selector's index is taken as the enum's number, and Set does the reverse, so the entries
    /// must be in the order of the CombatType values.
    /// </summary>
    CombatType Mode => (CombatType)mode.Selected;

    IEnumerable<IQuestRecord> Quests => Mode switch
    {
        CombatType.Quest => Tables.Core.NormalAreaQuest.Records.Values,
        CombatType.Dungeon => Tables.Core.DailyDungeonStage.Records.Values,
        CombatType.Event => Tables.Core.EventDungeonQuest.Records.Values,
        _ => [],
    };

    protected override void Init()
    {
        mode.OnSelected(_ => OnModeChange());
        questId.Changes.Listen(this, _ => ShowQuestName());
        btnRandom.OnClickExt(() => Write(seed, ParameterManager.GetTimeSeed()), UiSound.Select);
        ok.OnClickExt(_ => Confirm(), UiSound.Confirm);
    }

    /// <summary>Fills in everything about a battle except its seed.</summary>
    public void Set(BattleStart battle, Action<BattleStart> onOk)
    {
        this.onOk = onOk;
        // The mode goes before the quest id, because a mode change may replace an id that its
        // table lacks.
        mode.Selected = (int)battle.Type;
        Write(questId, battle.QuestId);
        // Rows and fighters are paired by place, up to the end of the shorter list. A null hero
        // leaves its row as it was.
        foreach (var (row, hero) in heroData.Zip(battle.Heroes).Concat(peerData.Zip(battle.Opponents)))
            if (hero != null) row.Show(hero.MasterId, hero.Level, hero.Rank, hero.Rarity);
        foreach (var (row, item) in itemData.Zip(battle.Items))
            if (item != null) row.Show(item.MasterId, item.Count);
    }

    /// <summary>The back key does not close the dialog, because everything entered would be lost.</summary>
    public override bool Close() => false;

    void OnModeChange()
    {
        peerBase.Active = Mode == CombatType.PvP;
        questBase.Active = !peerBase.Active;
        fault.Text = "";
        // An id that exists in the new mode's table is kept. PvP has no quests, so there the field
        // keeps its number.
        if (FindQuest() is null && Quests.FirstOrDefault() is { } first) Write(questId, first.Id);
        // The same id can belong to another quest in the new mode, so the name is refreshed even
        // if the field did not change.
        ShowQuestName();
    }

    IQuestRecord? FindQuest() => Quests.FirstOrDefault(quest => quest.Id == questId.Number);

    void Confirm()
    {
        try
        {
            var battle = ReadBattle();
            Answer(() => onOk(battle));
        }
        catch (FormatException wrong)
        {
            fault.Text = wrong.Message;
        }
    }

    /// <exception cref="FormatException">Says which input is invalid.</exception>
    BattleStart ReadBattle()
    {
        int chosenSeed = seed.Number ?? ParameterManager.GetTimeSeed();
        var heroes = ReadTeam(heroData, "Hero");
        // A duel returns before the quest lookup, so a leftover quest id cannot make it fail. Its
        // items are not read either.
        if (Mode == CombatType.PvP) return new(chosenSeed, Mode, 0, heroes, [], ReadTeam(peerData, "Opponent"));
        var quest = FindQuest() ?? throw new FormatException($"There is no {Mode.ToString().ToLowerInvariant()} \"{questId.Text}\".");
        return new(chosenSeed, Mode, quest.Id, heroes, [.. itemData.Select(ReadItem)], []);
    }

    static BattleRuntimeCharaData?[] ReadTeam(HeroRow[] rows, string who)
    {
        // Empty rows stay in the array as null, so that heroes keep their places: with only the
        // third row filled, the team starts with null, null, hero.
        BattleRuntimeCharaData?[] team = [.. rows.Select((row, place) => ReadHero(row, $"{who} {place + 1}"))];
        return team.Any(hero => hero != null) ? team : throw new FormatException($"At least one {who.ToLowerInvariant()} is needed.");
    }

    static BattleRuntimeCharaData? ReadHero(HeroRow row, string who)
    {
        if (row.MasterId.Number is not { } id) return null;
        if (Tables.Core.CharacterTable.Find(id) is null) throw new FormatException($"{who}: there is no hero {id}.");
        return new()
        {
            MasterId = id,
            Level = Read(row.Level, 1, Tables.Core.LevelUpSetting.Records.Keys.Max(), $"{who}: the level"),
            Rank = Read(row.Rank, 0, MaxRank, $"{who}: the rank"),
            Rarity = Read(row.Rarity, 1, MaxRarity, $"{who}: the rarity"),
        };
    }

    static BattleRuntimeItemData? ReadItem(ItemRow row, int place)
    {
        if (row.MasterId.Number is not { } id) return null;
        if (Tables.Core.ItemSetting.Find(id) is null) throw new FormatException($"Item {place + 1}: there is no item {id}.");
        return new() { MasterId = id, Count = Read(row.Num, 0, MaxItemCount, $"Item {place + 1}: the count") };
    }

    static int Read(InputField field, int min, int max, string what)
    {
        int? number = field.Number;
        // Comparing null gives false, so a field without a number is rejected like one out of
        // range. Both limits are allowed: a rank of 5 passes, while 6 gives "Hero 1: the rank must
        // be 0 to 5."
        return number >= min && number <= max ? number.Value : throw new FormatException($"{what} must be {min} to {max}.");
    }

    static void Write(InputField field, int number) => field.Text = number.ToString(CultureInfo.InvariantCulture);
}
