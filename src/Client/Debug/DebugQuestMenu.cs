using Game.Battle;

namespace Game.Debug;

/// <summary>Lets a developer start any quest, or a duel, with the player's own deck. The server hears of these battles as of any other.</summary>
public sealed partial class DebugQuestMenu : MenuUIBase
{
    enum View { Story, Dungeons, Duel }

    GetPvpTargetReply? opponent;

    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        btnOther.OnClickExt(() => FindOpponent(isAnother: true), UiSound.Select);
        btnDuel.OnClickExt(StartDuel, UiSound.Confirm);
        tabs.OnSelected(tab => Show((View)tab));
        tabs.Selected = (int)View.Story;
    }

    void Show(View view)
    {
        quests.Active = view != View.Duel;
        duel.Active = false;
        if (view == View.Duel)
        {
            FindOpponent(isAnother: false);
            return;
        }
        var tables = Player.Tables.Core;
        IEnumerable<IAreaRecord> areas = view == View.Story ? tables.NormalArea.Records.Values : tables.DailyDungeonArea.Records.Values;
        var source = new DebugQuestList(areas, Player, quest => StartQuest(quest, new(QuestCheats.For(quest, Player))));
        list.Source = source;
        list.Reload(at: 0);
        if (view == View.Story) list.JumpTo(source.IndexOf(Player.Tables.Quest.GetLastQuest(Player)), inView: .5f);
    }

    /// <summary>Sends the cheat codes one after the other, and then starts. A refusal is shown, and ends it.</summary>
    void StartQuest(IQuestRecord quest, Queue<SendCheatCodeCmd> cheats)
    {
        if (cheats.TryDequeue(out var cheat)) cheat.Request(DlgMgr, _ => StartQuest(quest, cheats));
        else ParameterManager.Instance.QuestParameter.Start(quest, Player.BaseComp.QuestDeckId, DlgMgr, CoreGameController.Open);
    }

    void FindOpponent(bool isAnother)
    {
        var cmd = new GetPvpTargetCmd { RollNewTarget = isAnother };
        if (cmd.Passes(DlgMgr)) cmd.Request(DlgMgr, Life.Bind<GetPvpTargetReply>(Meet));
    }

    void Meet(GetPvpTargetReply target)
    {
        opponent = target;
        if (tabs.Selected == (int)View.Duel) ShowDuel(target.TargetInfo);
    }

    void StartDuel() => ParameterManager.Instance.PvpParameter.Start(opponent!, Player.BaseComp.PvpDeckId, DlgMgr, CoreGameController.Open);
}
