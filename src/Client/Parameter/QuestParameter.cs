using Game.InGame.Battle;
using Game.Master;
using Game.Net;
using Msg;
using Tavix.Dialog;

namespace Game.Parameter;

/// <summary>
/// The quest that is played, from its start until the player has seen what it brought. The battle that was started last is the one that is
/// played, so a quest takes the place of a duel.
/// </summary>
public sealed class QuestParameter
{
    readonly List<ObjData> drops = [];
    readonly Stack<List<ObjData>> rewardForEnemies = [];
    int deckId;

    public IQuestRecord? Record { get; private set; }
    public bool HasParam => Record != null;
    /// <summary>It was won with passes, without a battle.</summary>
    public bool IsQuickPass { get; private set; }

    public int Exp { get; private set; }
    public int Iron { get; private set; }
    public int Rice { get; private set; }
    /// <summary>Whatever else it brings.</summary>
    public IReadOnlyList<ObjData> Drops => drops;

    /// <summary>Begins a quest with one of the player's decks. What stands against it is told to him.</summary>
    public void Start(IQuestRecord record, int deckId, DialogManager dialogs, System.Action onEnd) =>
        new StartQuestBattleCmd { QuestType = record.QuestType, QuestId = record.Id, DeckId = deckId }.Request(dialogs, reply =>
        {
            Start(record, deckId, reply.Drop);
            onEnd();
        });

    public void Start(IQuestRecord record, int deckId, DropData? drop)
    {
        Hold(record, drop, isQuickPass: false);
        this.deckId = deckId;
        Share(record.Waves().Sum(wave => wave.MonsterCount()));
    }

    /// <summary>The same quest again, with the same deck.</summary>
    public void Retry(DialogManager dialogs, System.Action onEnd) => Start(Record!, deckId, dialogs, onEnd);

    /// <summary>Wins a quest some times at once.</summary>
    public void QuickPass(IQuestRecord record, int num, DialogManager dialogs, System.Action onEnd)
    {
        var pass = PlayerManager.Instance.State.Tables.Core.General.Records.Values.First(item => item.Type == (int)GeneralItemType.QuestPassToken);
        new QuickPassQuestBattleCmd { QuestType = record.QuestType, QuestId = record.Id, UsingItemId = pass.Id, UsingItemNum = num }.Request(dialogs, reply =>
        {
            Hold(record, reply.Drop, isQuickPass: true);
            onEnd();
        });
    }

    public void Reset()
    {
        (Record, Exp, Iron, Rice) = (null, 0, 0, 0);
        drops.Clear();
        rewardForEnemies.Clear();
    }

    /// <summary>The battle as it begins.</summary>
    public BattleStart GetBattle()
    {
        var player = PlayerManager.Instance.State.Chara;
        var team = player.GetTeam(player.GetDeck(deckId)!);
        return new(Random.Shared.Next(), Record!.CombatType, Record.Id, team.GetBattleHeroes(), team.GetBattleItems(), []);
    }

    /// <summary>
    /// What the next enemy shows when he falls. A thing without a kind stands for something that he drops; what it is, the result tells.
    /// </summary>
    public List<ObjData>? GetRewardForEnemy() => rewardForEnemies.TryPop(out var rewards) ? rewards : null;

    void Hold(IQuestRecord record, DropData? drop, bool isQuickPass)
    {
        Reset();
        ParameterManager.Instance.PvpParameter.Reset();
        (Record, IsQuickPass) = (record, isQuickPass);
        foreach (var thing in drop?.Objs ?? [])
            switch (thing.Type)
            {
                case ObjType.Exp: Exp = thing.Num; break;
                case ObjType.Iron: Iron = thing.Num; break;
                case ObjType.Rice: Rice = thing.Num; break;
                default: drops.Add(thing); break;
            }
    }

    void Share(int enemies)
    {
        if (enemies == 0) return;
        var shares = Enumerable.Range(0, enemies).Select(_ => new List<ObjData>()).ToArray();
        foreach (var (type, total) in new[] { (ObjType.Exp, Exp), (ObjType.Iron, Iron), (ObjType.Rice, Rice) })
            for (int i = 0; i < enemies; i++)
                if (total / enemies + (i < total % enemies ? 1 : 0) is > 0 and var num) shares[i].Add(new() { Type = type, Num = num });
        foreach (var _ in drops) shares[Random.Shared.Next(enemies)].Add(new());
        foreach (var share in shares) rewardForEnemies.Push(share);
    }
}
