/*
 * Checks which requests move a new player's tutorial step on, by sending commands through Play and
 * reading TutorialId afterwards. A command may succeed in its own right and still leave the step
 * alone, so the reply and the step are checked separately.
 */
using Msg;

namespace Game.Server.Tests;

public class TutorialTests
{
    [Fact]
    public async Task Only_the_request_of_the_present_step_with_the_id_of_the_next_moves_the_tutorial_on()
    {
        await using var play = await Play.Start(playsTutorial: true);
        var me = play.State.BaseComp;
        Assert.Equal((false, 0), (me.IsTutorialFinished, me.S1QuestId));
        Assert.All(play.State.CharaComp.DeckList, deck => Assert.True(!deck.HasAnyChara && deck.Item1 != 0));

        // Right next id but the wrong request, then the right request with a wrong id: both are
        // carried out, and neither moves the step.
        Assert.Equal(Result.Ok, play.Send(new CollectResourceCmd { Resource = ResourceType.Rice, TutorialId = 2 }).Rcode);
        Assert.Equal(Result.Ok, play.Send(new ChangeNameCmd { Name = "Rosie", TutorialId = 9 }).Rcode);
        Assert.Equal(Result.InvalidRequest, play.Send(new ChangeNameCmd { Name = " ", TutorialId = 2 }).Rcode);
        Assert.Equal(Result.InvalidRequest, play.Send(new UpdateTutorialIdCmd { TutorialId = 9 }).Rcode);
        Assert.Equal(Result.InvalidRequest, play.Send(new FinishTutorialCmd()).Rcode);
        Assert.Equal(0, play.State.BaseComp.TutorialId);

        play.Send(new ChangeNameCmd { Name = "Rosi", TutorialId = 2 });
        Assert.Equal(2, play.State.BaseComp.TutorialId);
        // Two renames have succeeded by now, and neither has used up the free one.
        Assert.False(play.State.BaseComp.HasFlag(PlayerFlagsType.IsFreeChangeNameUsed));
    }

    [Fact]
    public async Task The_battles_step_is_passed_only_by_a_win_that_holds()
    {
        await using var play = await Play.Start(dev: true, playsTutorial: true);
        int[] heroes = [.. play.State.CharaComp.CharaList.Select(hero => hero.MasterId)];
        // The decks start without heroes in the tutorial, so one is placed before the battle.
        play.Send(new SetDeckCmd { UpdateDeckList = { new DeckData { Id = 1, Chara1 = heroes[0] } } });
        play.Send(new UpdateTutorialIdCmd { TutorialId = 5 });
        // A loss, then a claimed win whose record does not hold. Both are answered with Ok, but
        // the step stays at 5.
        foreach (var (record, isWin) in new[] { ("", false), ("invented", true) })
        {
            Assert.Equal(Result.Ok, play.Send(new StartQuestBattleCmd { QuestId = 101, DeckId = 1 }).Rcode);
            Assert.Equal(Result.Ok, play.Send(new EndQuestBattleCmd { QuestId = 101, ReplayData = record, IsWin = isWin, TutorialId = 6 }).Rcode);
            Assert.Equal(5, play.State.BaseComp.TutorialId);
        }
    }

    [Fact]
    public async Task A_developer_may_finish_early_and_then_has_a_team()
    {
        await using var play = await Play.Start(dev: true, playsTutorial: true);
        // The second round shows that finishing again is accepted too.
        for (int i = 0; i < 2; i++) Assert.Equal(Result.Ok, play.Send(new FinishTutorialCmd()).Rcode);
        Assert.True(play.State.BaseComp.IsTutorialFinished);
        // A 0 marks an empty place, so each deck must be full.
        Assert.All(play.State.CharaComp.DeckList, deck => Assert.DoesNotContain(0, deck.Charas));
    }
}
