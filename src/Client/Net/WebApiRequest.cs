using static Tavix.Engine.Wait;

namespace Game.Net;

/// <summary>
/// A request of a screen. The player's input is blocked while it runs. If the connection is lost, the game connects again and repeats the request. If
/// that does not help, the player chooses between trying again and returning to the title.
/// </summary>
public sealed class WebApiRequest<TReply> where TReply : class, IReply, new()
{
    const double ReconnectPause = .1;
    /// <summary>A retry takes at least this many seconds, so that the player notices it.</summary>
    const double RetryPause = 1;
    /// <summary>If the reply arrives within this many seconds, no sign of waiting is shown.</summary>
    const int QuietSeconds = 1;

    readonly ICmd<TReply> cmd;
    readonly DialogManager? dialogs;
    readonly Action<TReply>? onOk;
    readonly string? lossTextId;
    readonly bool showsRefusal, showsLoading;
    /// <summary>Why newer tables could not be loaded, as a text for the player.</summary>
    string? downloadFault;

    internal WebApiRequest(ICmd<TReply> cmd, DialogManager? dialogs, Action<TReply>? onOk, bool showsRefusal,
        string? lossTextId = null, bool showsLoading = true)
    {
        this.cmd = cmd;
        this.dialogs = dialogs;
        this.onOk = onOk;
        this.showsRefusal = showsRefusal;
        this.lossTextId = lossTextId;
        this.showsLoading = showsLoading;
        RoutineRunner.StartProcess(OnRequestProcess(), End);
    }

    public bool IsDone { get; private set; }
    public bool IsError => Result != Result.Ok;
    /// <summary>Whether the game is returning to the title, so that the screen has nothing left to do.</summary>
    public bool IsLogout { get; private set; }
    public Result Result { get; private set; } = Result.ClientDisconnected;
    public string Rtext { get; private set; } = "";
    public TReply? ResponseData { get; private set; }

    /// <summary>Returns a wait for the end of the request, for a screen's routine.</summary>
    public Wait Wait() => Until(() => IsDone);

    /// <summary>
    /// Runs an action at the end of the request, whatever the result is. It does not run if the screen no longer exists, or the game is returning to
    /// the title.
    /// </summary>
    public void Finally(Component screen, Action<WebApiRequest<TReply>> action)
    {
        screen.StartRoutine(Follow());

        IEnumerator<Wait> Follow()
        {
            yield return Wait();
            if (!IsLogout) action(this);
        }
    }

    static PlayerManager Manager => PlayerManager.Instance;

    /// <summary>Where messages for the player appear. If the screen's dialogs no longer exist, it is the current scene.</summary>
    DialogManager Dialogs => dialogs.Alive ?? SceneController.Top.GetDialogManager();

    bool IsConnectionFault => Result is Result.RequestTimeout or Result.ClientDisconnected or Result.ConnectFailed;

    /// <summary>Whether the request itself shows the result to the player. All other results are for the screen.</summary>
    bool IsForPlayer => IsConnectionFault
        || Result is Result.InternalError or Result.InvalidRequest or Result.ServiceTemporarilyUnavailable or Result.ServerTooBusy or Result.TokenExpired;

    IEnumerator<Wait> OnRequestProcess()
    {
        using var turn = Manager.Turns.Take();
        if (!turn.CanStart) yield return Until(() => turn.CanStart);
        using var block = new InputBlock();
        bool retries = true;
        for (bool isRetry = false; retries && !turn.IsCancelled; isRetry = true)
        {
            yield return Manager.StartRoutine(Attempt(turn, block, isRetry));
            block.HideLoading();
            if (IsError) ResultText.LogRefusal(cmd, Result, Rtext);
            if (!IsForPlayer) yield break;
            if (!turn.IsCancelled) yield return Manager.StartRoutine(CreateRetryOrCancel(turn, answer => retries = answer));
        }
        IsLogout = true;
        if (!turn.IsCancelled) Manager.LogOut();
    }

    /// <summary>Tries everything that is possible without asking the player.</summary>
    IEnumerator<Wait> Attempt(RequestQueue.Turn turn, InputBlock block, bool isRetry)
    {
        if (showsLoading || isRetry) block.ShowLoading(Dialogs, isRetry ? 0 : QuietSeconds);
        yield return Manager.StartRoutine(Send());
        if (isRetry && IsForPlayer) yield return RealSeconds(RetryPause);
        else if (IsConnectionFault)
        {
            yield return RealSeconds(ReconnectPause);
            if (!turn.IsCancelled) yield return Manager.StartRoutine(Send());
        }
    }

    /// <summary>Connects if necessary, loads newer tables if the server has some, and sends the request.</summary>
    IEnumerator<Wait> Send()
    {
        Rtext = "";
        ResponseData = null;
        downloadFault = null;
        if (!Manager.IsConnected)
        {
            yield return Manager.Connect();
            Result = Manager.ConnectResult;
            Rtext = Manager.ConnectRtext;
            if (IsError) yield break;
        }
        Result = Result.InternalError; // until a reply arrives
        if (ServiceLocator<MasterManager>.Instance!.ShouldUpdate)
        {
            GameHost.Current.Log.Debug("Update master before request");
            yield return Manager.StartRoutine(MasterDownload.Download(null, null, OnDownloadFailed, () => { }));
            if (downloadFault != null) yield break;
        }
        var request = Manager.Player.Send(cmd);
        yield return Until(() => request.IsDone);
        ResponseData = request.Reply!;
        Result = ResponseData.Rcode;
        Rtext = ResponseData.Rtext;
    }

    void OnDownloadFailed(string fault)
    {
        downloadFault = fault;
        GameHost.Current.Log.Warn($"Update master error {fault}");
    }

    /// <param name="onAnswer">Receives whether the player wants to try again.</param>
    IEnumerator<Wait> CreateRetryOrCancel(RequestQueue.Turn turn, Action<bool> onAnswer)
    {
        var transition = TransitionManager.Instance;
        bool? triesAgain = null;
        // If the scene ends, its question is destroyed, and the next scene asks again.
        while (triesAgain == null)
        {
            if (transition.IsLoadingScene) yield return Until(() => !transition.IsLoadingScene);
            if (turn.IsCancelled) yield break;
            using var input = new InputOverride();
            var box = Ask(SceneController.Top.GetDialogManager(), answer => triesAgain = answer);
            yield return Until(() => triesAgain != null || box.IsDestroyed);
        }
        onAnswer(triesAgain.Value);
    }

    DialogBehaviour Ask(DialogManager dialogs, Action<bool> onAnswer)
    {
        if (Result == Result.TokenExpired) return dialogs.CreateDialog<DialogYesNoOk>(box => box.Set(Result, () => onAnswer(false)));
        string title = IsConnectionFault ? Localize("Common_retry_title") : "", text = downloadFault ?? ResultText.Of(Result, Rtext);
        return dialogs.CreateRetryDialog(title, text, lossTextId, () => onAnswer(true), () => onAnswer(false), "Common_btn_quit");
    }

    void End()
    {
        IsDone = true;
        if (IsLogout) return;
        if (!IsError) onOk?.Invoke(ResponseData!);
        else if (showsRefusal) Dialogs.CreateOkDialog(Result);
    }
}

public static class IMessageExtensions
{
    /// <summary>Sends a request of a screen. The action runs if the server accepts it; a refusal is shown to the player.</summary>
    public static WebApiRequest<TReply> Request<TReply>(this ICmd<TReply> cmd, DialogManager? dialogs = null, Action<TReply>? onOk = null)
        where TReply : class, IReply, new() => new(cmd, dialogs, onOk, showsRefusal: true);

    /// <summary>Sends a request for a caller that waits for the end and checks the result itself. Refusals are not shown.</summary>
    /// <param name="lossTextId">
    /// The id of a text that says what the player loses by giving up the request. If there is one, the back key does not give it up.
    /// </param>
    public static WebApiRequest<TReply> RequestResult<TReply>(
        this ICmd<TReply> cmd, DialogManager? dialogs = null, string? lossTextId = null, bool showsLoading = true)
        where TReply : class, IReply, new() => new(cmd, dialogs, onOk: null, showsRefusal: false, lossTextId, showsLoading);
}
