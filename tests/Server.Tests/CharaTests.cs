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
        var hero = me.CharaComp.CharaList.First().Clone();
        var steps = Enumerable.Range(hero.Level, 2).Select(level => me.Tables.Core.LevelUpSetting[level]).ToArray();
        var left = (me.BaseComp.Rice - steps.Sum(step => step.Cost), me.BaseComp.Mana - steps.Sum(step => step.RequiredExp));

        Assert.Equal(Result.Ok, play.Ask(new LevelUpCharaCmd { MasterId = hero.MasterId, TargetLevel = hero.Level + 2 }).Rcode);
        Assert.Equal(Result.ResourcesNotEnough, play.Ask(new LevelUpCharaCmd { MasterId = hero.MasterId, TargetLevel = me.GetCharaMaxLevel(hero) }).Rcode);

        Assert.Equal(left, (me.BaseComp.Rice, me.BaseComp.Mana));
        Assert.Equal(hero.Level + 2, me.CharaComp.GetChara(hero.MasterId)!.Level);
        Assert.Equal((2, 2), (me.Profile.CharaLevelUpCount, me.MissionComp.GetDailyMissionNum(DailyMissionType.LevelUpCharaTimes)));
    }
}
