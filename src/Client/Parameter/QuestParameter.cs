using Game.Character;
using Game.InGame.Battle;
using Game.Sdk;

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

    /// <summary>The tab that the quest menu opens on. The menu clears it as it reads it.</summary>
    public QuestTab? ToggleType { get; set; }
    /// <summary>A locked area that the quest menu points at. The menu clears it as it reads it.</summary>
    public IAreaRecord? AreaRecord { get; set; }

    /// <summary>Opens the dialog that sells as much stamina as a quest needs. The start of the game sets it, since no screen is known here.</summary>
    public Action<DialogManager, int> OfferStamina { get; set; } = null!;

    public int Exp { get; private set; }
    public int Iron { get; private set; }
    public int Rice { get; private set; }
    /// <summary>Whatever else it brings.</summary>
    public IReadOnlyList<ObjData> Drops => drops;

    /// <summary>Begins a quest with one of the player's decks. What stands against it is told to him; stamina that he lacks is offered.</summary>
    public void Start(IQuestRecord record, int deckId, DialogManager dialogs, Action onEnd) => Ask(record, deckId, dialogs, () =>
    {
        int power = CharacterUtility.CalcDeckSumPower(Player, Player.CharaComp.GetDeck(deckId)!);
        NMBApplication.Instance.Track("Battle_Start", new() { ["mission"] = record.Id, ["power"] = power });
        onEnd();
        CommandStepService.Next(StepReport.BattleStarted);
    });

    /// <summary>The same quest again, with the same deck. It is neither tracked nor a step of the tutorial.</summary>
    public void Retry(DialogManager dialogs, Action onEnd) => Ask(Record!, deckId, dialogs, onEnd);

    void Ask(IQuestRecord record, int deckId, DialogManager dialogs, Action onEnd)
    {
        var cmd = new StartQuestBattleCmd { QuestType = record.QuestType, QuestId = record.Id, DeckId = deckId };
        if (cmd.Check(Player).ResultCode == Result.StaminaNotEnough)
        {
            OfferStamina(dialogs, record.Stamina);
            return;
        }
        if (!cmd.Passes(dialogs)) return;
        cmd.Request(dialogs, reply =>
        {
            Start(record, deckId, reply.Drop);
            onEnd();
        });
    }

    /// <summary>Holds a quest that the server has begun.</summary>
    public void Start(IQuestRecord record, int deckId, DropData? drop)
    {
        Hold(record, drop);
        this.deckId = deckId;
        ShareAmong(record.Waves().Sum(wave => wave.MonsterCount()));
    }

    /// <summary>Wins a quest some times at once.</summary>
    public void QuickPass(IQuestRecord record, int num, DialogManager dialogs, Action onEnd)
    {
        var cmd = new QuickPassQuestBattleCmd { QuestType = record.QuestType, QuestId = record.Id, UsingItemId = Player.QuestComp.PassId, UsingItemNum = num };
        if (!cmd.Passes(dialogs)) return;
        cmd.Request(dialogs, reply =>
        {
            Hold(record, reply.Drop);
            IsQuickPass = true;
            onEnd();
        });
    }

    /// <summary>Holds a quest without starting it, so that the quest menu opens at its area.</summary>
    public void Hold(IQuestRecord record) => Hold(record, drop: null);

    public void Reset()
    {
        Record = null;
        IsQuickPass = false;
        Exp = Iron = Rice = 0;
        drops.Clear();
        rewardForEnemies.Clear();
    }

    /// <summary>The battle as it begins.</summary>
    public BattleStart GetBattle()
    {
        var team = Player.CharaComp.GetTeam(Player.CharaComp.GetDeck(deckId)!);
        return BattleStart.OfQuest(ParameterManager.GetTimeSeed(), Record!, team);
    }

    /// <summary>
    /// What the next enemy shows when he falls. A thing without a kind stands for something that he drops; what it is, the result tells.
    /// </summary>
    public List<ObjData>? GetRewardForEnemy() => rewardForEnemies.TryPop(out var rewards) ? rewards : null;

    void Hold(IQuestRecord record, DropData? drop)
    {
        ParameterManager.Instance.ResetBattle();
        Record = record;
        foreach (var thing in drop?.Objs ?? [])
            switch (thing.Type)
            {
                case ObjType.Exp: Exp = thing.Num; break;
                case ObjType.Iron: Iron = thing.Num; break;
                case ObjType.Rice: Rice = thing.Num; break;
                default: drops.Add(thing); break;
            }
    }

    /// <summary>In equal parts; what cannot be divided goes to those who come last.</summary>
    void ShareAmong(int enemies)
    {
        if (enemies == 0) return;
        var shares = Enumerable.Range(0, enemies).Select(_ => new List<ObjData>()).ToArray();
        foreach (var (type, total) in new[] { (ObjType.Exp, Exp), (ObjType.Iron, Iron), (ObjType.Rice, Rice) })
            for (int i = 0; i < enemies; i++)
            {
                int num = total / enemies + (i < total % enemies ? 1 : 0);
                if (num > 0) shares[i].Add(new() { Type = type, Num = num });
            }
        foreach (var _ in drops) shares[GameHost.Current.Random.Next(enemies)].Add(new());
        foreach (var share in shares) rewardForEnemies.Push(share);
    }
}
