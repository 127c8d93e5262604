using Game.Master;
using Game.Players;
using Game.Protocol;
using Google.Protobuf;
using Msg;
using Tavix;
using Tavix.Engine;
using Tavix.Event;
using Tavix.Scene;
using Tavix.Storage;
using Tavix.Utility;

namespace Game.Net;

/// <summary>The player and his connection, for the whole run of the game. It tells all screens what happens to them.</summary>
public sealed class PlayerManager : SingletonBehaviour<PlayerManager>
{
    static readonly TimeSpan Look = TimeSpan.FromSeconds(.25);

    Player? player;
    ConnectionState known;
    Routine? connecting;
    (int Stamina, long? BoostEnd) seen;
    TimeSpan lookedAt;

    /// <summary>Finds the server. It is asked before every connection, since the server may have moved.</summary>
    public Func<Task<ServerAccess>> FindServer { get; set; } = () => throw new InvalidOperationException("Nobody has said where the server is.");

    public LoginInfo LoginInfo { get; } = new();
    internal RequestTurns Turns { get; } = new();
    /// <summary>As soon as the master data is there.</summary>
    public Player Player => player ??= Create();
    public PlayerState State => Player.State;
    public bool IsConnected => player?.Connection == ConnectionState.Connected;

    /// <summary>How the last log-in ended.</summary>
    public Result ConnectResult { get; private set; } = Result.ClientDisconnected;

    /// <summary>What this device remembers of the player. Whoever changes it does so through Remember.</summary>
    public LocalPlayerData LocalData { get; private set; } = new();

    string LocalKey => $"local_data_{LoginInfo.ZovId}";

    public void Remember(Action<LocalPlayerData> change)
    {
        change(LocalData);
        SaveLocalData();
    }

    /// <summary>The account begins anew, and so does all that this device remembers of it.</summary>
    public void ResetLocalData()
    {
        LocalData = new();
        SaveLocalData();
    }

    void SaveLocalData()
    {
        if (player == null) return;
        PlayerStorage.Set(LocalKey, LocalData);
        PlayerStorage.Save();
    }

    /// <summary>Logs in anew, whatever was before.</summary>
    public Routine Login()
    {
        SaveLocalData();
        connecting?.Stop();
        player?.Disconnect();
        player?.Forget();
        return Connect();
    }

    /// <summary>Connects and logs in, unless that is already going on. ConnectResult then tells how it went.</summary>
    public Routine Connect() => connecting is { IsDone: false } ? connecting : connecting = StartRoutine(LogIn());

    IEnumerator<Wait> LogIn()
    {
        GameEvent.Trigger(GameEventData.PlayerConnectStarted);
        var server = Task.Run(FindServer);
        yield return server;
        ConnectResult = Result.ConnectFailed;
        if (server.IsCompletedSuccessfully)
        {
            var access = server.Result;
            var login = Player.Connect(access.Address, new(access.Secrets.FrameKey), LoginInfo.CreateCmd(access.Secrets));
            yield return Wait.Until(() => login.IsDone);
            ConnectResult = login.Reply!.Rcode;
        }
        else Host.Log.Info($"No server is found: {server.Exception?.GetBaseException().Message}");
        if (ConnectResult == Result.Ok) LocalData = PlayerStorage.Get<LocalPlayerData>(LocalKey) ?? new();
        GameEvent.Trigger(GameEventData.PlayerConnectEnded, (long)ConnectResult);
    }

    /// <summary>Leaves the game for the title, where it begins anew.</summary>
    public void LogOut()
    {
        Turns.EndAll();
        player?.Disconnect();
        StartRoutine(ReturnToTitle());
    }

    static IEnumerator<Wait> ReturnToTitle()
    {
        var transition = TransitionManager.Instance;
        if (transition.IsLoadingScene) yield return Wait.Until(() => !transition.IsLoadingScene);
        transition.UnloadAdditive();
        transition.ChangeScene(SceneType.TitleScene, isReload: true);
    }

    Player Create()
    {
        var created = new Player(ServiceLocator<MasterManager>.Instance!.Tables, Host.RealTime, Host.Log.Info);
        created.Received += Tell;
        return created;
    }

    protected override void Init() => StartRoutine(Play());

    IEnumerator<Wait> Play()
    {
        while (true)
        {
            Host.Try(this, Update);
            yield return player?.News is { } news ? Wait.FrameOf(news) : Wait.Frame;
        }
    }

    void Update()
    {
        if (player == null) return;
        player.Update();
        var (before, now) = (known, player.Connection);
        known = now;
        if (now != before) GameEvent.Trigger(GameEventData.PlayerStateChanged, (long)now);
        if (before == ConnectionState.Connected && now == ConnectionState.Disconnected)
        {
            SaveLocalData();
            GameEvent.Trigger(GameEventData.LostConnectionWithGameServer);
        }
        if (Host.RealTime.Now - lookedAt >= Look) TellWhatTimeChanged();
    }

    /// <summary>Stamina comes back and boosts end without a message.</summary>
    void TellWhatTimeChanged()
    {
        lookedAt = Host.RealTime.Now;
        var now = (State.Quest.QuestStamina, State.GetNextBoostEndTime());
        if (now == seen) return;
        seen = now;
        GameEvent.Trigger(GameEventData.PlayerStateChanged);
    }

    void Tell(IMessage message, PlayerNews news)
    {
        if (news.HasFlag(PlayerNews.Tables)) ServiceLocator<MasterManager>.Instance!.ShouldUpdate = true;
        if (news.HasFlag(PlayerNews.Sync)) GameEvent.Trigger(GameEventData.PlayerSync);
        if (news.HasFlag(PlayerNews.Mail)) GameEvent.Trigger(GameEventData.NewMailComing);
        if (news.HasFlag(PlayerNews.Icon)) GameEvent.Trigger(GameEventData.PlayerIconChanged);
        if (news.HasFlag(PlayerNews.Chat)) GameEvent.Trigger(GameEventData.ChatDataUpdated, 0, message is BoardcastNewChatTask { Chat: { } line } ? [line] : State.Social.ChatDataList);
        if (message is IReply { Rcode: Result.Ok }) GameEvent.Trigger(GameEventData.PlayerStateChanged);
    }

    protected override void OnFocusLost() => SaveLocalData();
    protected override void OnGamePaused() => SaveLocalData();
    protected override void OnGameQuit() => SaveLocalData();
    protected override void OnDestroyed() => player?.Dispose();
}
