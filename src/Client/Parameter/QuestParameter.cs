using Game.Character;
using Game.InGame.Battle;
using Game.Sdk;
using Google.Protobuf;

namespace Game.Parameter;

/// <summary>
/// The quest that is being played, from its start until the player has seen the result. Starting it clears the duel, so only the battle that was
/// started last is stored.
/// </summary>
public sealed class QuestParameter
{
    readonly List<ObjData> drops = [];
    DropData? allDrops;
    readonly Stack<List<ObjData>> rewardForEnemies = [];
    int deckId;
    /// <summary>Decides which enemies drop the things of this quest. It is saved with the battle, so that the same ones still do when it goes on.</summary>
    int dropSeed;

    public IQuestRecord? Record { get; private set; }
    public bool HasParam => Record != null;
    /// <summary>Whether it was won with passes, without a battle.</summary>
    public bool IsQuickPass { get; private set; }

    /// <summary>The tab on which the quest menu opens. The menu clears this when it reads it.</summary>
    public QuestTab? ToggleType { get; set; }
    /// <summary>A locked area at which the quest menu points. The menu clears this when it reads it.</summary>
    public IAreaRecord? AreaRecord { get; set; }

    /// <summary>
    /// Opens the dialog that offers the stamina a quest needs. It is set when the game starts, because this class does not know any screens.
    /// </summary>
    public Action<DialogManager, int> OfferStamina { get; set; } = null!;

    public int Exp { get; private set; }
    public int Iron { get; private set; }
    public int Rice { get; private set; }
    /// <summary>Everything else that the quest brings.</summary>
    public IReadOnlyList<ObjData> Drops => drops;
    public Possessions? Before { get; private set; }

    /// <summary>
    /// Starts a quest with one of the player's teams. If it cannot start, shows the reason. If stamina is missing, offers to refill it.
    /// </summary>
    public void Start(IQuestRecord record, int deckId, DialogManager dialogs, Action onEnd) => Ask(record, deckId, dialogs, () =>
    {
        int power = CharacterUtility.CalcDeckSumPower(Player, Player.CharaComp.GetDeck(deckId)!);
        NMBApplication.Instance.Track("Battle_Start", new() { ["mission"] = record.Id, ["power"] = power });
        onEnd();
        CommandStepService.Next(StepReport.BattleStarted);
    });

    /// <summary>Starts the same quest again, with the same team. This is neither tracked nor a step of the tutorial.</summary>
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
            SetStarted(record, deckId, reply.Drop);
            onEnd();
        });
    }

    /// <summary>Stores a quest that the server has started.</summary>
    public void SetStarted(IQuestRecord record, int deckId, DropData? drop) =>
        SetStarted(record, deckId, drop, Possessions.Of(Player, record), GameHost.Current.Random.Next());

    void SetStarted(IQuestRecord record, int deckId, DropData? drop, Possessions before, int dropSeed)
    {
        Hold(record, drop, before);
        this.deckId = deckId;
        this.dropSeed = dropSeed;
        ShareAmong(record.Waves().Sum(wave => wave.MonsterCount()));
    }

    /// <summary>Wins a quest a number of times at once, with passes.</summary>
    public void QuickPass(IQuestRecord record, int num, DialogManager dialogs, Action onEnd)
    {
        var cmd = new QuickPassQuestBattleCmd { QuestType = record.QuestType, QuestId = record.Id, UsingItemId = Player.QuestComp.PassId, UsingItemNum = num };
        if (!cmd.Passes(dialogs)) return;
        var before = Possessions.Of(Player, record);
        cmd.Request(dialogs, reply =>
        {
            Hold(record, reply.Drop, before);
            IsQuickPass = true;
            onEnd();
        });
    }

    /// <summary>Stores a quest without starting it, so that the quest menu opens at its area.</summary>
    public void Hold(IQuestRecord record) => Hold(record, drop: null, before: null);

    public void Reset()
    {
        Record = null;
        Before = null;
        allDrops = null;
        IsQuickPass = false;
        Exp = Iron = Rice = 0;
        drops.Clear();
        rewardForEnemies.Clear();
    }

    /// <summary>Returns the start of the battle.</summary>
    public BattleStart GetBattle()
    {
        var team = Player.CharaComp.GetTeam(Player.CharaComp.GetDeck(deckId)!);
        return BattleStart.OfQuest(ParameterManager.GetTimeSeed(), Record!, team);
    }

    /// <summary>Adds what this quest needs to go on after the game has ended in the middle of it.</summary>
    public SavedBattle Save(SavedBattle battle) =>
        battle with { DeckId = deckId, Drop = (allDrops ?? new()).ToByteArray(), DropSeed = dropSeed, Before = Before };

    /// <summary>Stores the quest of a battle that goes on.</summary>
    public void Restore(SavedBattle battle, IQuestRecord record) =>
        SetStarted(record, battle.DeckId, DropData.Parser.ParseFrom(battle.Drop), battle.Before!, battle.DropSeed);

    /// <summary>
    /// Returns what the next enemy shows when it is beaten. A thing without a kind is an item that the enemy drops; the player sees which one on the
    /// result screen.
    /// </summary>
    public List<ObjData>? GetRewardForEnemy() => rewardForEnemies.TryPop(out var rewards) ? rewards : null;

    void Hold(IQuestRecord record, DropData? drop, Possessions? before)
    {
        ParameterManager.Instance.ResetBattle();
        Record = record;
        Before = before;
        allDrops = drop;
        foreach (var thing in drop?.Objs ?? [])
            switch (thing.Type)
            {
                case ObjType.Exp: Exp = thing.Num; break;
                case ObjType.Iron: Iron = thing.Num; break;
                case ObjType.Rice: Rice = thing.Num; break;
                default: drops.Add(thing); break;
            }
    }

    /// <summary>Divides the rewards equally among the enemies. The remainder goes to the last ones.</summary>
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
        var random = new Random(dropSeed);
        foreach (var _ in drops) shares[random.Next(enemies)].Add(new());
        foreach (var share in shares) rewardForEnemies.Push(share);
    }
}
