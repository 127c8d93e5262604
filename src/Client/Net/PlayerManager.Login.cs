using Game.Protocol;
using Tavix.Language;
using Tavix.Web;

namespace Game.Net;

/// <summary>The ways to a server and back to the title.</summary>
partial class PlayerManager
{
    static readonly TimeSpan LongestSearch = TimeSpan.FromSeconds(15);

    Routine? connecting;

    public KnownServers Servers { get; set; } = new();

    /// <summary>The server of the next connection.</summary>
    public ServerSettings ServerSettings { get => field ?? Servers.Default; set; }

    public LoginInfo LoginInfo { get; } = new();

    /// <summary>How the last log-in ended.</summary>
    public Result ConnectResult { get; private set; } = Result.ClientDisconnected;
    public string ConnectRtext { get; private set; } = "";

    /// <summary>The name under which the publisher counts the players of the present language.</summary>
    public static string GetGameId() => LanguageManager.Instance.CurrentLanguage switch
    {
        AppLanguageType.En => "garden-en",
        AppLanguageType.ZhHans or AppLanguageType.ZhHant => "garden-zh",
        _ => "garden",
    };

    /// <summary>Looks where the server is now, and with it the game's content and pages.</summary>
    public IEnumerator<Wait> Locate(Action<ServerAccess> onFound, Action<Exception>? onFailed = null)
    {
        var search = Task.Run(ServerSettings.Find).WaitAsync(LongestSearch, Host.RealTime);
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
            else LogConnectFailure(DescribeFailure(server));
        }
        GameEvent.Trigger(GameEventData.PlayerConnectEnded, (long)ConnectResult);
    }

    void LogConnectFailure(string reason) =>
        Host.Log.Warn($"player connect failed, zovId={player?.MaskedId ?? Masked.Secret}, reason={reason}");

    string DescribeFailure(ServerAccess server) => ConnectResult == Result.ConnectFailed
        ? $"connect to server failed, host={server.Host}, port={server.Port}, reason={ConnectRtext}"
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
            using var input = new InputOverride();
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
}
