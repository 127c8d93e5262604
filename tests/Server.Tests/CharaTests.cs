/*
 * Checks that upgrading heroes and equipment charges exact prices and respects locks. Each test
 * starts a Play of its own with developer rights, sends commands through it and then reads the
 * player's State. Prices come from the same tables that the game uses, so the tests hold when
 * prices change.
 */
using Game.Character;
using Msg;

namespace Game.Server.Tests;

public class CharaTests
{
    [Fact]
    public async Task Every_level_up_to_the_target_is_paid_and_counted()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        // The clone keeps the level from before the commands, which the later checks count from.
        var hero = me.CharaComp.CharaList.First().Clone();
        // A level's row holds the price of leaving it: from level 1 to 3, rows 1 and 2 are summed.
        var steps = Enumerable.Range(hero.Level, 2).Select(level => me.Tables.Core.LevelUpSetting[level]).ToArray();
        var left = (me.BaseComp.Rice - steps.Sum(step => step.Cost), me.BaseComp.Mana - steps.Sum(step => step.RequiredExp));

        Assert.Equal(Result.Ok, play.Send(new LevelUpCharaCmd { MasterId = hero.MasterId, TargetLevel = hero.Level + 2 }).Rcode);
        // This target costs more than is left. The balances below show that a refusal takes
        // nothing, not even for the levels that could be paid.
        Assert.Equal(Result.ResourcesNotEnough, play.Send(new LevelUpCharaCmd { MasterId = hero.MasterId, TargetLevel = me.GetCharaMaxLevel(hero) }).Rcode);

        Assert.Equal(left, (me.BaseComp.Rice, me.BaseComp.Mana));
        Assert.Equal(hero.Level + 2, me.CharaComp.GetChara(hero.MasterId)!.Level);
        // Levels are counted, not commands: one successful command makes 2.
        Assert.Equal((2, 2), (me.Profile.CharaLevelUpCount, me.MissionComp.GetDailyMissionNum(DailyMissionType.LevelUpCharaTimes)));
    }

    [Fact]
    public async Task Rank_and_stars_take_exactly_their_price()
    {
        await using var play = await Play.Start(dev: true);
        var me = play.State;
        int id = me.CharaComp.CharaList.First().MasterId, shards = me.Tables.Chara.GetRankUpRequiredShard(0);
        // Three shards more than the first rank costs, so 3 must remain after it.
        play.Send(new SendCheatCodeCmd { Type = CheatCodeType.SetChara, Param1 = id, Param2 = 1, Param5 = shards + 3 });
        var price = me.GetRarityUpInfo(me.CharaComp.GetChara(id)!)!;
        // Exactly the required number is given, so that 0 must be left afterwards.
        foreach (var item in price.RequiredItems) play.Cheat(CheatCodeType.AddItem, (int)AddObjType.Material, item.Id, item.Num);
        play.Cheat(CheatCodeType.AddResource, (int)ResourceType.Rice, price.RequiredRice);
        int rice = me.BaseComp.Rice;

        Assert.Equal(Result.Ok, play.Send(new RankUpCharaCmd { MasterId = id }).Rcode);
        Assert.Equal(Result.Ok, play.Send(new RarityUpCharaCmd { MasterId = id }).Rcode);

        var hero = me.CharaComp.GetChara(id)!;
        Assert.Equal((1, 3, 2, me.Tables.Core.CharaRarity.GetFirstLevel(2)), (hero.CharaRank, hero.ShardNum, hero.Rarity, hero.Level));
        Assert.Equal(rice - price.RequiredRice, me.BaseComp.Rice);
        Assert.All(price.RequiredItems, item => Assert.Equal(0, me.GetNum(item.Type, item.Id)));
        Assert.Equal((1, 1), (me.Profile.CharaRankUpCount, me.Profile.CharaRarityUpCount));
    }

    [Fact]
    public async Task A_protected_piece_is_no_material_until_its_lock_is_taken_off()
    {
        await using var play = await Play.Start(dev: true);
        // The cheat below numbers its two pieces in sequence, so they are known beforehand as id
        // and id + 1.
        int id = play.State.CharaComp.EquipmentList.NextId;
        play.Cheat(CheatCodeType.AddEquipment, 1, 2);
        var strengthen = new LevelUpEquipmentCmd { Id = id, UsedEquipmentIds = { id + 1 } };
        play.Send(new SetEquipmentsProtectedCmd { CheckedList = { id + 1 } });
        Assert.Equal(Result.EquipmentIsSetProtected, play.Send(strengthen).Rcode);
        play.Send(new SetEquipmentsProtectedCmd { UncheckedList = { id + 1 } });
        Assert.Equal(Result.Ok, play.Send(strengthen).Rcode);
    }
}
