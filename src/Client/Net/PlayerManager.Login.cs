using Game.Protocol;
using Tavix.Language;
using Tavix.Web;

namespace Game.Net;

/// <summary>How the game finds a server, logs in and returns to the title.</summary>
partial class PlayerManager
{
    static readonly TimeSpan MaxSearchTime = TimeSpan.FromSeconds(15);

    Routine? connecting;

    public KnownServers Servers { get; set; } = new();

    /// <summary>The server for the next connection.</summary>
    public ServerSettings ServerSettings { get => field ?? Servers.Default; set; }

    public LoginInfo LoginInfo { get; } = new();

    /// <summary>The result of the last log-in.</summary>
    public Result ConnectResult { get; private set; } = Result.ClientDisconnected;
    public string ConnectRtext { get; private set; } = "";

    /// <summary>Whether the garden was opened in another game. Logging in again would end that one, so the player decides when.</summary>
    public bool IsOpenElsewhere { get; private set; }

    /// <summary>Returns the name that the publisher uses for the game in the current language.</summary>
    public static string GetGameId() => LanguageManager.Instance.CurrentLanguage switch
    {
        AppLanguageType.En => "garden-en",
        AppLanguageType.ZhHans or AppLanguageType.ZhHant => "garden-zh",
        _ => "garden",
    };

    /// <summary>Finds the current address of the server, and with it that of the game's content and pages.</summary>
    public IEnumerator<Wait> Locate(Action<ServerAccess> onFound, Action<Exception>? onFailed = null)
    {
        var search = Task.Run(ServerSettings.Find).WaitAsync(MaxSearchTime, Host.RealTime);
        yield return search;
        if (search.Exception?.InnerException is { } fault)
        {
            LogConnectFailure(fault.Message);
            onFailed?.Invoke(fault);
            yield break;
        }
        string web = search.Result.WebAddress + "/";
        RemoteContent.Init(web);
        WebPages.Root = new(web + ContentHost.PagesFolder + "/");
        onFound(search.Result);
    }

    /// <summary>Logs in again, whatever the current state is.</summary>
    public Routine Login()
    {
        SavePlayerLocalData();
        connecting?.Stop();
        IsOpenElsewhere = false;
        Disconnect();
        player?.Forget();
        return Connect();
    }

    /// <summary>Connects and logs in, unless that is already in progress. ConnectResult then has the result.</summary>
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
            else LogConnectFailure(DescribeFailure(server));
        }
        GameEvent.Trigger(GameEventData.PlayerConnectEnded, (long)ConnectResult);
    }

    void LogConnectFailure(string reason) =>
        Host.Log.Warn($"player connect failed, zovId={player?.MaskedId ?? Masked.Secret}, reason={reason}");

    string DescribeFailure(ServerAccess server) => ConnectResult == Result.ConnectFailed
        ? $"connect to server failed, host={server.Host}, port={server.Port}, reason={ConnectRtext}"
        : $"login to server failed, host={server.Host}, port={server.Port}, code={ConnectResult}, text={ConnectRtext}";

    /// <summary>Returns to the title, where the game starts again.</summary>
    public void LogOut()
    {
        Turns.EndAll();
        Disconnect();
        StartRoutine(ReturnToTitle());
    }

    /// <summary>
    /// Tells the player that another game has logged in, and then returns to the title. Until the message has been read, no request may connect
    /// again, because that would disconnect the other game without asking.
    /// </summary>
    IEnumerator<Wait> OnLoggedInElsewhere()
    {
        localKey = null;
        Turns.EndAll();
        using var turn = Turns.Take();
        Disconnect();
        bool isRead = false;
        // If the scene ends, its message box is destroyed, and the next scene shows it again.
        while (!isRead)
        {
            yield return Wait.Until(() => turn.CanStart && !TransitionManager.Instance.IsLoadingScene);
            using var input = new InputOverride();
            var box = SceneController.Top.GetDialogManager().CreateDialog<DialogYesNoOk>();
            box.Set(DialogYesNoOk.Style.Ok, "", Localize("OpenElsewhere"), () => isRead = true);
            yield return Wait.Until(() => isRead || box.IsDestroyed);
        }
        IsOpenElsewhere = true;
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
}
