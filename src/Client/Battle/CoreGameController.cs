using Game.Battle.Effects;
using Game.Battle.Playback;
using Game.Battle.Views;
using Game.InGame.Battle;
using Game.Story;
using Tavix.StateMachine;
using BattleResult = Game.InGame.Battle.BattleResult;
using Result = Game.Battle.Playback.Result;

namespace Game.Battle;

/// <summary>
/// The battle on screen. The rules compute each action at once, with all its consequences; the playback states then show it step by step.
/// </summary>
public sealed partial class CoreGameController : SceneController
{
    enum MenuType { PvE, PvP, Tutorial }

    /// <summary>The trigger of the help pages for the first battle.</summary>
    const int BattleGuide = 1;
    /// <summary>How much faster a cascade is shown that has no enemy left to hit.</summary>
    const float LeftoverSpeed = 2.5f;

    public override SceneType CurrScene => SceneType.CoreGame;

    public BattleCore BattleCore { get; private set; } = null!;
    /// <summary>The result of the player's latest action. The battle is saved before anything of it is shown.</summary>
    public BattleResult CurrentBattleResult
    {
        get;
        private set
        {
            field = value;
            Steps = new(value.MatchAndBoard);
            EnemySkills = new(value.EnemiesSkillResults);
            EnemyAttacks = new(value.EnemyAttackResults);
            Save();
        }
    } = new();
    /// <summary>The parts of the result that are still to be shown.</summary>
    public Queue<MatchBoard> Steps { get; private set; } = [];
    public Queue<BattleSkillResult> EnemySkills { get; private set; } = [];
    public Queue<BattleEnemyAttackResult> EnemyAttacks { get; private set; } = [];

    public SkillVfxBehavior SkillVfx { get; private set; } = null!;
    public StateBehaviour<CoreGameController, PlaybackState> Playback { get; private set; } = null!;
    public Dictionary<int, DisplayHero> HeroDict { get; } = [];
    public Dictionary<int, DisplayEnemy> EnemyDict { get; } = [];
    public Dictionary<int, DisplayItem> ItemDict { get; } = [];

    /// <summary>Whether the player cannot act at the moment, because something is being shown.</summary>
    public bool BlockInput { get; set; } = true;
    public bool IsAuto => autoToggle.IsOn;
    public bool IsBlocked => BlockInput || IsAuto;
    /// <summary>Whether the battle is decided and has been shown to its end. The player may still continue it.</summary>
    public bool IsOver => Playback?.CurrentState is PlaybackState.Result or PlaybackState.Continue;

    /// <summary>Whether the last enemy of a wave has fallen, and a cascade goes on until the next wave is announced or the battle ends.</summary>
    bool IsFieldCleared =>
        CurrentBattleResult.IsWaveSet && enemies.Children.Count == 0 && Playback.CurrentState is not (PlaybackState.Wave or PlaybackState.EnemiesAppear);

    public BattleCombat Combat => BattleCore.Combat;
    public int ComboCoefficient => Tables.SystemConst.Attribute.ComboCoefficient;
    static CoreTables Tables => ServiceLocator<MasterManager>.Instance!.Tables.Core;

    protected override void OnAwake()
    {
        if (GetCurrentBattle() is { } start) StartBattle(new(Tables, start));
    }

    protected override void OnStart()
    {
        LoadingTransitionController.Lift();
        if (BattleCore is null) OpenSetUp();
        else BeginBattle();
    }

    void BeginBattle()
    {
        Playback = new(this, autoUpdate: true);
        AddStates();
        btnRetire.OnClickExt(OnClickRetire, UiSound.Select);
        btnGameSpeed.OnClickExt(OnClickGameSpeed, UiSound.Select);
        autoToggle.OnValueChangedExt(_ => HideItemInfo(), UiSound.Select);
        SetGameSpeed();
        Playback.ChangeState(PlaybackState.InitBoard);
        ParameterManager.Instance.TutorialParameter.PlayTrigger(BattleGuide, GetDialogManager(), afterTutorial: false);
        ScenixRaycastReciever(false);
    }

    /// <summary>Sets whether the tutorial's speech bubbles keep touches from reaching the battle.</summary>
    public static void ScenixRaycastReciever(bool flag)
    {
        if (!Player.BaseComp.IsTutorialFinished) ScenarioManager.Instance.TutorialSpeech?.CatchesTouches = flag;
    }

    void AddStates()
    {
        Playback.AddState(PlaybackState.InitBoard, new InitBoard());
        Playback.AddState(PlaybackState.Wave, new Wave());
        Playback.AddState(PlaybackState.EnemiesAppear, new EnemiesAppear());
        Playback.AddState(PlaybackState.Idle, new Idle());
        Playback.AddState(PlaybackState.BeginPlayback, new BeginPlayback());
        Playback.AddState(PlaybackState.EndPlayback, new EndPlayback());
        Playback.AddState(PlaybackState.Erased, new Erased());
        Playback.AddState(PlaybackState.PieceAttack, new PieceAttack());
        Playback.AddState(PlaybackState.RespawnSpawned, new RespawnSpawned());
        Playback.AddState(PlaybackState.SortAndRespawn, new SortAndRespawn());
        Playback.AddState(PlaybackState.Special, new Special());
        Playback.AddState(PlaybackState.Shuffle, new Shuffle());
        Playback.AddState(PlaybackState.EnemiesBehaviour, new EnemiesBehaviour());
        Playback.AddState(PlaybackState.EnemySkill, new EnemySkill());
        Playback.AddState(PlaybackState.EnemyAttack, new EnemyAttack());
        Playback.AddState(PlaybackState.HeroSkill, new HeroSkill());
        Playback.AddState(PlaybackState.Buff, new Buff());
        Playback.AddState(PlaybackState.UseBattleItem, new UseBattleItem());
        Playback.AddState(PlaybackState.Result, new Result());
        Playback.AddState(PlaybackState.Continue, new Continue());
    }

    /// <summary>Starts the battle behind the loading screen, which stays until the pictures are loaded.</summary>
    void StartBattle(BattleCore core)
    {
        BattleCore = core;
        Save();
        SkillVfx = new(this, Tables);
        bool isArena = Combat.Type == CombatType.PvP;
        background.Show(isArena ? AssetAddress.ArenaBg : AssetAddress.AreaBg(Combat.Quest!));
        SetupMenu(!Player.BaseComp.IsTutorialFinished ? MenuType.Tutorial : isArena ? MenuType.PvP : MenuType.PvE);
        BattlePreparation.Run(this);
        SoundManager.Existing?.PlayBGM(Combat.Quest?.Bgm is { Length: > 0 } music ? music : Music.Duel);
        foreach (var item in Combat.ItemInfos)
        {
            if (item is null) continue;
            items[item.Index].Bind(item, ShowItemInfo);
            ItemDict.Add(item.Index, items[item.Index]);
        }
    }

    /// <summary>
    /// Shows the controls that this kind of battle has. A duel has no items or rewards; the tutorial's battle cannot be left, sped up or automated.
    /// </summary>
    void SetupMenu(MenuType type)
    {
        itemBase.Active = Rewards.Node.Active = type != MenuType.PvP;
        btnRetire.Node.Active = btnGameSpeed.Node.Active = autoToggle.Node.Active = type != MenuType.Tutorial;
    }

    public void PlaySE(string key) => Sounds.Play(key);

    void OnClickGameSpeed()
    {
        HideItemInfo();
        var next = LocalData.CoreGameTimeScale == CoreGameSpeed.x1 ? CoreGameSpeed.x2 : CoreGameSpeed.x1;
        PlayerManager.Instance.Remember(data => data.CoreGameTimeScale = next);
        SetGameSpeed();
    }

    /// <summary>Applies the speed that the player has chosen to everything in the battle, except to what follows its end.</summary>
    public void SetGameSpeed()
    {
        Host.TimeScale = isStopped ? 0 : IsOver ? 1 : LocalData.GetCoreGameTimeScale() * (IsFieldCleared ? LeftoverSpeed : 1);
        btnGameSpeed.Text = $"{LocalData.CoreGameTimeScale}";
    }

    /// <summary>Removes all effects and enemies from the field.</summary>
    public void Cleanup()
    {
        VfxBehaviorManager.ClearAll();
        foreach (var enemy in EnemyDict.Values) enemy.Node.Destroy();
        EnemyDict.Clear();
    }

    protected override void OnFrame()
    {
        if (Playback is { CurrentState: not (PlaybackState.Idle or PlaybackState.Result) }) Host.KeepActive();
        Board.State = StateOfBoard;
    }

    /// <summary>The board's mood in the current state. A swap that is undone has no state of its own, as it is too short to dim the board.</summary>
    BoardState StateOfBoard => Playback?.CurrentState switch
    {
        PlaybackState.Idle => IsAuto ? BoardState.Busy : BoardState.Ready,
        PlaybackState.Special or PlaybackState.Erased or PlaybackState.PieceAttack or PlaybackState.RespawnSpawned or PlaybackState.SortAndRespawn
            or PlaybackState.Shuffle or PlaybackState.InitBoard => BoardState.Busy,
        _ => BoardState.Resting,
    };

    protected override void OnQuit()
    {
        Playback?.Dispose();
        Host.TimeScale = 1;
    }
}
