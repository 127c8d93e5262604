using Game.Battle;
using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.Battle.Views;
using Game.InGame.Battle;
using Google.Protobuf;
using Verdict = Msg.BattleResult;

namespace Game.Bots;

public enum BattleEnd { Won, Lost, Retired }

/// <summary>
/// A bot that goes from the garden into battles and back, in a game with developer tools. It plays with real touches, and throws if the screen
/// differs from the rules, if nothing happens any more, or if the server refuses a report.
/// </summary>
public sealed class BattleTour
{
    const int Deck = 1;
    /// <summary>Every nth battle of a tour is a duel, is given up, or is fought by a team that is much too weak.</summary>
    const int DuelEvery = 4, RetireEvery = 7, WeakEvery = 5;
    const int TurnsBeforeRetiring = 2, TurnsBetweenItems = 3;
    /// <summary>Seconds before the bot reacts to a new screen. Some screens ignore earlier clicks.</summary>
    const double ReadingTime = 1.1;

    readonly PlayedGame game;
    int accepted;

    public BattleTour(PlayedGame game)
    {
        this.game = game;
        game.Run(() => PlayerManager.Instance.Player.Received += (message, _) => OnReceived(message));
        game.WaitForScene(SceneType.CityScene);
        game.CloseEverything();
    }

    DialogManager Dialogs => game.Host.Scenes.Active!.Find<SceneController>()!.GetDialogManager();

    void OnReceived(IMessage message)
    {
        if (message is EndQuestBattleReply { Rcode: Result.Ok, BattleResult: not Verdict.Cheating }) accepted++;
        if (message is EndPvpBattleReply { Rcode: Result.Ok, BattleResult: not Verdict.Cheating }) accepted++;
    }

    /// <summary>Plays one battle of the tour, and returns to the garden. The tour leads through all quests of the story.</summary>
    /// <param name="number">The number of the battle, from 1.</param>
    public BattleEnd Play(int number)
    {
        var tables = game.Player.Tables.Core;
        var quests = tables.NormalAreaQuest.Records.Values.Where(quest => quest.AreaId != tables.NormalArea.Attribute.TutorialAreaId).ToArray();
        int place = (number - 1) % quests.Length;
        Train(level: number % WeakEvery == 0 ? 1 : place + 5);
        var battle = number % DuelEvery == 0 ? StartDuel() : StartQuest(quests[place].Id);
        int acceptedBefore = accepted;
        var end = number % RetireEvery == 0 ? PlayAndRetire(battle) : PlayToResult(battle);
        game.WaitForScene(SceneType.CityScene);
        Expect(accepted == acceptedBefore + 1, $"The server took {accepted - acceptedBefore} reports of battle {number}.");
        Expect(game.Host.TimeScale == 1 && game.Host.Root.Find<DisplayChara>() is null, "Something of the battle came along into the garden.");
        return end;
    }

    BattleEnd PlayAndRetire(CoreGameController battle)
    {
        Fight(battle, TurnsBeforeRetiring);
        if (battle.IsOver) return PlayToResult(battle);
        game.Tap("ButtonRetire");
        Answer<DialogCoreRetire>("ButtonNo");
        return BattleEnd.Retired;
    }

    /// <summary>Plays up to the result. A lost quest is continued once.</summary>
    BattleEnd PlayToResult(CoreGameController battle)
    {
        Fight(battle);
        if (!battle.IsWon && battle.Combat.Quest is not null)
        {
            game.Cheat(CheatCodeType.AddGem, game.Player.SystemConst.ContinueGem);
            Answer<DialogCoreContinue>("ButtonYes");
            game.WaitFor(() => !battle.BlockInput, "The continued battle");
            Fight(battle);
            if (!battle.IsWon) Answer<DialogCoreContinue>("ButtonNo");
        }
        Answer<ResultMenu>("ButtonOk");
        return battle.IsWon ? BattleEnd.Won : BattleEnd.Lost;
    }

    /// <summary>Gives all heroes of the team a level, and the stars that this needs.</summary>
    public void Train(int level)
    {
        var rarities = game.Player.Tables.Core.CharaRarity.Records.Values;
        var rarity = rarities.FirstOrDefault(rarity => rarity.MaxLevel >= level) ?? rarities.Last();
        foreach (int hero in game.Player.CharaComp.GetDeck(Deck)!.Charas)
            game.Cheat(CheatCodeType.SetChara, hero, rarity.Id, Math.Min(level, rarity.MaxLevel));
    }

    /// <summary>Starts a quest of the story, and unlocks it first if necessary.</summary>
    public CoreGameController StartQuest(int id)
    {
        var quest = game.Player.Tables.Core.NormalAreaQuest[id];
        if (!quest.IsOpen(game.Player)) game.Cheat(CheatCodeType.SetS1OpenedQuest, id);
        return StartQuest(quest);
    }

    /// <summary>Starts an unlocked quest. It provides the stamina, and fills the item slots.</summary>
    public CoreGameController StartQuest(IQuestRecord quest)
    {
        game.Cheat(CheatCodeType.AddQuestStamina, quest.Stamina);
        foreach (int item in game.Player.CharaComp.GetDeck(Deck)!.Items.Where(item => item != 0))
            game.Cheat(CheatCodeType.AddItem, (int)AddObjType.BattleItem, item, 1);
        game.Run(() => ParameterManager.Instance.QuestParameter.Start(quest, Deck, Dialogs, CoreGameController.Open));
        return WaitForBattle();
    }

    public CoreGameController StartDuel()
    {
        var target = game.Send(new GetPvpTargetCmd());
        game.Run(() => ParameterManager.Instance.PvpParameter.Start(target, Deck, Dialogs, CoreGameController.Open));
        return WaitForBattle();
    }

    /// <summary>Waits until a battle that is being opened accepts input.</summary>
    public CoreGameController WaitForBattle()
    {
        game.WaitFor<LoadingTransitionController>();
        game.WaitForScene(SceneType.CoreGame);
        var battle = game.WaitFor<CoreGameController>();
        game.WaitForIdle(battle);
        return battle;
    }

    /// <summary>Plays until the battle is over, or for a number of turns.</summary>
    public void Fight(CoreGameController battle, int turns = int.MaxValue)
    {
        for (int turn = 1; turn <= turns && !battle.IsOver; turn++)
        {
            CheckViews(battle);
            if (turn % TurnsBetweenItems != 0 || !UseItem(battle)) game.Act(battle);
            game.WaitForIdle(battle);
        }
    }

    /// <summary>Uses the first available item on the first valid target.</summary>
    public bool UseItem(CoreGameController battle)
    {
        if (battle.Combat.ItemInfos.FirstOrDefault(item => item is { ItemCount: > 0 }) is not { } item) return false;
        IEnumerable<DisplayChara> side = item.TargetType.IsForAllies ? battle.HeroDict.Values : battle.EnemyDict.Values;
        if (side.FirstOrDefault(view => !view.Chara.IsKilled) is not { } target) return false;
        game.Tap(battle.ItemDict[item.Index].Node.CanvasPosition);
        game.Tap(target.Center);
        game.Step(BattleMoves.ClickPause);
        return true;
    }

    /// <summary>Throws if a battle that waits for the player shows something else than the rules say.</summary>
    public static void CheckViews(CoreGameController battle)
    {
        Expect(battle.Board.ShownPieces.ToHashSet().SetEquals(battle.BattleCore.Board.Pieces), "The board shows other pieces than the rules have.");
        var living = battle.Combat.Enemies.OfType<BattleChara>().Where(enemy => !enemy.IsKilled);
        Expect(living.ToHashSet().SetEquals(battle.EnemyDict.Values.Select(view => view.Chara)), "Other enemies are shown than are alive.");
        foreach (var view in battle.Fighters)
            Expect(view.HP == view.Chara.CalcCurrHp, $"{view} shows {view.HP} hit points in place of {view.Chara.CalcCurrHp}.");

        // A view that the battle no longer uses may still be visible while it moves or fades out.
        var known = battle.Board.Piecies.Values.Concat<Component>(battle.EnemyDict.Values).ToHashSet();
        var leftover = Shown.All<Component>(battle.Node)
            .Where(view => view is DisplayPiece or DisplayEnemy)
            .FirstOrDefault(view => view.IsRunning && !known.Contains(view) && !view.Host.Tweens.IsMoving(view.Node));
        Expect(leftover is null, $"{leftover} is left over.");
    }

    /// <summary>Waits for a dialog or a menu, and presses one of its buttons.</summary>
    public void Answer<T>(string button) where T : Component
    {
        var screen = game.WaitFor<T>();
        game.WaitFor(() => game.Host.Touches.Enabled, $"The input of {screen}");
        game.Step(ReadingTime);
        game.Tap(button);
        game.Step(DialogManager.FadeTime + .1);
    }

    static void Expect(bool isSound, string fault)
    {
        if (!isSound) throw new InvalidOperationException(fault);
    }
}
