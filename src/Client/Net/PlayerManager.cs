using Game.Net.Transport;
using Game.Protocol;
using Game.Settings;
using Google.Protobuf;
using Tavix.Language;
using Tavix.Storage;
using Tavix.Web;

namespace Game.Net;

/// <summary>The player and his connection, for the whole run of the game. It tells all screens what happens to them.</summary>
public sealed class PlayerManager : SingletonBehaviour<PlayerManager>
{
    const float LossMessageSeconds = 4;

    static readonly TimeSpan CheckInterval = TimeSpan.FromSeconds(.25), LongestSearch = TimeSpan.FromSeconds(15);

    Player? player;
    Routine? connecting;
    /// <summary>The game has closed the connection itself, so its end is no news.</summary>
    bool isDisconnectWanted;
    /// <summary>Under which the local data is kept; null until it has been read, so that nothing empty is written over it.</summary>
    string? localKey;

    // What the screens were last told of.
    ConnectionState toldConnection;
    (int Stamina, long? BoostEnd) toldOfTime;
    IntervalTimer timeCheck = null!;

    public KnownServers Servers { get; set; } = new();

    /// <summary>The server of the next connection.</summary>
    public ServerSettings ServerSettings { get => field ?? Servers.Default; set; }

    public LoginInfo LoginInfo { get; } = new();
    internal RequestTurns Turns { get; } = new();

    /// <summary>As soon as the master data is there.</summary>
    public Player Player => player ??= Create();
    public PlayerState State => Player.State;
    public bool IsConnected => player?.Connection == ConnectionState.Connected;

    /// <summary>How the last log-in ended.</summary>
    public Result ConnectResult { get; private set; } = Result.ClientDisconnected;
    public string ConnectRtext { get; private set; } = "";

    /// <summary>What this device remembers of the player. Whoever changes it does so through Remember.</summary>
    public LocalPlayerData LocalData { get; private set; } = new();

    /// <summary>The name under which the publisher counts the players of the present language.</summary>
    public static string GetGameId() => LanguageManager.Instance.CurrentLanguage switch
    {
        AppLanguageType.En => "garden-en",
        AppLanguageType.ZhHans or AppLanguageType.ZhHant => "garden-zh",
        _ => "garden",
    };

    public void Remember(Action<LocalPlayerData> change)
    {
        change(LocalData);
        SavePlayerLocalData();
    }

    /// <summary>The account begins anew, and so does all that this device remembers of it.</summary>
    public void ResetLocalData()
    {
        LocalData = new();
        SavePlayerLocalData();
    }

    void SavePlayerLocalData()
    {
        if (localKey == null) return;
        Host.Log.Trace($"SavePlayerLocalData() called, zovId={player?.MaskedId}");
        PlayerStorage.Set(localKey, LocalData);
        PlayerStorage.Save();
    }

    /// <summary>After a lost connection the player is the same, and so is what is known of him.</summary>
    void LoadPlayerLocalData(long zovId)
    {
        string key = $"local_data_{zovId}";
        if (key == localKey) return;
        Host.Log.Trace($"LoadPlayerLocalData() called, zovId={Masked.Id(zovId)}");
        localKey = key;
        LocalData = PlayerStorage.Get<LocalPlayerData>(key) ?? new();
    }

    /// <summary>Looks where the server is now, and with it the game's content and pages.</summary>
    public IEnumerator<Wait> Locate(Action<ServerAccess> onFound, Action<Exception>? onFailed = null)
    {
        var search = Task.Run(ServerSettings.Find).WaitAsync(LongestSearch, Host.RealTime);
        yield return search;
        if (search.Exception?.InnerException is { } fault)
        {
            Host.Log.Warn($"No server is found: {fault.Message}");
            onFailed?.Invoke(fault);
            yield break;
        }
        string web = search.Result.WebAddress + "/";
        RemoteContent.Init(web);
        WebPages.Root = new(web + ContentHost.PagesFolder + "/");
        onFound(search.Result);
    }

    /// <summary>Logs in anew, whatever was before.</summary>
    public Routine Login()
    {
        SavePlayerLocalData();
        connecting?.Stop();
        Disconnect();
        player?.Forget();
        return Connect();
    }

    /// <summary>Connects and logs in, unless that is already going on. ConnectResult then tells how it went.</summary>
    public Routine Connect()
    {
        if (connecting == null || connecting.IsDone) connecting = StartRoutine(ConnectAndLogIn());
        return connecting;
    }

    IEnumerator<Wait> ConnectAndLogIn()
    {
        ConnectResult = Result.ConnectFailed;
        ConnectRtext = "";
        GameEvent.Trigger(GameEventData.PlayerConnectStarted);
        ServerAccess? server = null;
        yield return StartRoutine(Locate(found => server = found));
        if (server != null)
        {
            var cmd = LoginInfo.CreateCmd(server.Secrets);
            LoadPlayerLocalData(cmd.Zovid);
            var login = Player.Connect(server.Address, new(server.Secrets.FrameKey), cmd);
            while (!login.IsDone) yield return NextFrame;
            ConnectResult = login.Reply!.Rcode;
            ConnectRtext = login.Reply.Rtext;
            if (ConnectResult == Result.Ok) Host.Log.Debug($"player connected, zovId={Player.MaskedId}");
            else Host.Log.Warn($"player connect failed, zovId={Player.MaskedId}, reason={DescribeFailure(server)}");
        }
        GameEvent.Trigger(GameEventData.PlayerConnectEnded, (long)ConnectResult);
    }

    string DescribeFailure(ServerAccess server) => ConnectResult == Result.ConnectFailed
        ? $"connect to server failed, host={server.Host}, port={server.Port}, reason={ConnectResult}"
        : $"login to server failed, host={server.Host}, port={server.Port}, code={ConnectResult}, text={ConnectRtext}";

    /// <summary>Leaves the game for the title, where it begins anew.</summary>
    public void LogOut()
    {
        Turns.EndAll();
        Disconnect();
        StartRoutine(ReturnToTitle());
    }

    /// <summary>Until he has read why, no request may connect again: that would take the garden back from the other game unasked.</summary>
    IEnumerator<Wait> GiveWay()
    {
        Turns.EndAll();
        using var turn = Turns.Take();
        Disconnect();
        bool isRead = false;
        // A scene that ends takes the box with it; then the next one shows it.
        while (!isRead)
        {
            yield return Wait.Until(() => turn.HasCome && !TransitionManager.Instance.IsLoadingScene);
            using var input = new InputLoan();
            var box = SceneController.Top.GetDialogManager().CreateDialog<DialogYesNoOk>();
            box.Set(DialogYesNoOk.Style.Ok, "", Localize("OpenElsewhere"), () => isRead = true);
            yield return Wait.Until(() => isRead || box.IsDestroyed);
        }
        LogOut();
    }

    void Disconnect()
    {
        isDisconnectWanted = true;
        player?.Disconnect();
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
        var created = new Player(ServiceLocator<MasterManager>.Instance!.Tables, Host.RealTime, Host.Log);
        created.TracesMessages = Configs.Instance.IsDeveloper;
        created.Received += Tell;
        return created;
    }

    protected override void Init()
    {
        timeCheck = new(Host.RealTime, CheckInterval);
        StartRoutine(Play());
    }

    /// <summary>A routine, since only that can hold a played game's frame until the server has answered.</summary>
    IEnumerator<Wait> Play()
    {
        System.Action update = Update;
        while (true)
        {
            Host.Try(this, update);
            yield return NextFrame;
        }
    }

    Wait NextFrame => player?.News is { } news ? Wait.FrameOf(news) : Wait.Frame;

    void Update()
    {
        if (player == null) return;
        player.Update();
        if (player.Connection != toldConnection) TellConnection(player.Connection);
        if (timeCheck.IsTimeUp()) TellWhatTimeChanged();
    }

    void TellConnection(ConnectionState connection)
    {
        bool isLost = toldConnection == ConnectionState.Connected && connection == ConnectionState.Disconnected;
        toldConnection = connection;
        if (connection == ConnectionState.Connected) isDisconnectWanted = false;
        GameEvent.Trigger(GameEventData.PlayerStateChanged, (long)connection);
        if (!isLost) return;
        if (!isDisconnectWanted) Host.Log.Warn($"player lost connection with GameServer, zovId={Player.MaskedId}");
        SavePlayerLocalData();
        GameEvent.Trigger(GameEventData.LostConnectionWithGameServer);
        // A request speaks for itself. Without one the player plays on, and his next one connects again.
        if (Turns.IsIdle && !isDisconnectWanted) TipPopup.Instance.ShowDialogMessage(StringLocalization.Localize("ClientDisconnected"), LossMessageSeconds);
    }

    /// <summary>Stamina comes back and boosts end without a message.</summary>
    void TellWhatTimeChanged()
    {
        var now = (State.QuestComp.QuestStamina, State.GetNextBoostEndTime());
        if (now == toldOfTime) return;
        if (now.QuestStamina > Math.Max(toldOfTime.Stamina, State.BaseComp.QuestStamina))
        {
            string updateTime = MsgHelper.ToDateTimeString(State.QuestComp.QuestStaminaUpdateTime);
            Host.Log.Debug($"stamina recovery, type={StaminaType.Quest}, value={now.QuestStamina}, updateTime={updateTime}");
        }
        toldOfTime = now;
        GameEvent.Trigger(GameEventData.PlayerStateChanged);
    }

    void Tell(IMessage message, PlayerNews news)
    {
        if (message is LoginReply { Rtext: ReplyTexts.OpenElsewhere }) StartRoutine(GiveWay());
        if (news.HasFlag(PlayerNews.Tables)) ServiceLocator<MasterManager>.Instance!.ShouldUpdate = true;
        if (news.HasFlag(PlayerNews.Sync)) GameEvent.Trigger(GameEventData.PlayerSync);
        if (news.HasFlag(PlayerNews.Mail)) GameEvent.Trigger(GameEventData.NewMailComing);
        if (news.HasFlag(PlayerNews.Icon)) GameEvent.Trigger(GameEventData.PlayerIconChanged);
        if (news.HasFlag(PlayerNews.Chat))
            GameEvent.Trigger(GameEventData.ChatDataUpdated, 0, message is BoardcastNewChatTask one ? [one.Chat] : State.SocialComp.ChatDataList);
        if (MsgHelper.CheckIsReplyMsgResultOk(message)) GameEvent.Trigger(GameEventData.PlayerStateChanged);
    }

    protected override void OnFocusLost() => SavePlayerLocalData();
    protected override void OnGamePaused() => SavePlayerLocalData();
    protected override void OnGameQuit() => SavePlayerLocalData();
    protected override void OnDestroyed() => player?.Dispose();
}
