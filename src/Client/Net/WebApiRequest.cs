using static Tavix.Engine.Wait;

namespace Game.Net;

/// <summary>
/// A screen's request on its way to the server and back. The player's input rests meanwhile. When the connection breaks, it connects again and
/// repeats itself; when that does not help, the player decides whether to try once more or to go back to the title.
/// </summary>
public sealed class WebApiRequest<TReply> where TReply : class, IReply, new()
{
    const double ReconnectPause = .1;
    /// <summary>The player sees for this long that the game tries again, before he is asked once more.</summary>
    const double RetryPause = 1;
    /// <summary>An answer that comes within this many seconds needs no sign of waiting.</summary>
    const int QuietSeconds = 1;

    readonly ICmd<TReply> cmd;
    readonly DialogManager? dialogs;
    readonly Action<TReply>? onOk;
    readonly string? stake;
    readonly bool showsRefusal, showsLoading;
    /// <summary>Why newer tables could not be loaded, in the player's words.</summary>
    string? downloadFault;

    internal WebApiRequest(ICmd<TReply> cmd, DialogManager? dialogs, Action<TReply>? onOk, bool showsRefusal, string? stake = null, bool showsLoading = true)
    {
        this.cmd = cmd;
        this.dialogs = dialogs;
        this.onOk = onOk;
        this.showsRefusal = showsRefusal;
        this.stake = stake;
        this.showsLoading = showsLoading;
        RoutineRunner.StartProcess(OnRequestProcess(), End);
    }

    public bool IsDone { get; private set; }
    public bool IsError => Result != Result.Ok;
    /// <summary>The way back to the title has begun: the screen that asked has nothing left to do.</summary>
    public bool IsLogout { get; private set; }
    public Result Result { get; private set; } = Result.ClientDisconnected;
    public string Rtext { get; private set; } = "";
    public TReply? ResponseData { get; private set; }

    /// <summary>Lets a screen's routine wait for the end of the request.</summary>
    public Wait Wait() => Until(() => IsDone);

    /// <summary>Runs an action at its end, whatever the server has said, unless the screen has gone or the way to the title has begun.</summary>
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

    /// <summary>When the screen that asked has gone, the scene that the player has before him shows what he must know.</summary>
    DialogManager Dialogs => dialogs.Alive ?? SceneController.Top.GetDialogManager();

    bool IsConnectionFault => Result is Result.RequestTimeout or Result.ClientDisconnected or Result.ConnectFailed;

    /// <summary>All other outcomes are for the screen that asked.</summary>
    bool IsForPlayer => IsConnectionFault
        || Result is Result.InternalError or Result.InvalidRequest or Result.ServiceTemporarilyUnavailable or Result.ServerTooBusy or Result.TokenExpired;

    IEnumerator<Wait> OnRequestProcess()
    {
        using var turn = Manager.Turns.Take();
        if (!turn.HasCome) yield return Until(() => turn.HasCome);
        using var block = new InputBlock();
        bool goesOn = true;
        for (bool isRetry = false; goesOn && !turn.IsOver; isRetry = true)
        {
            yield return Manager.StartRoutine(Attempt(turn, block, isRetry));
            block.HideLoading();
            if (IsError) ResultText.LogRefusal(cmd, Result, Rtext);
            if (!IsForPlayer) yield break;
            if (!turn.IsOver) yield return Manager.StartRoutine(CreateRetryOrCancel(turn, answer => goesOn = answer));
        }
        IsLogout = true;
        if (!turn.IsOver) Manager.LogOut();
    }

    /// <summary>All that is tried without asking the player.</summary>
    IEnumerator<Wait> Attempt(RequestTurns.Turn turn, InputBlock block, bool isRetry)
    {
        if (showsLoading || isRetry) block.ShowLoading(Dialogs, isRetry ? 0 : QuietSeconds);
        yield return Manager.StartRoutine(Send());
        if (isRetry && IsForPlayer) yield return RealSeconds(RetryPause);
        else if (IsConnectionFault)
        {
            yield return RealSeconds(ReconnectPause);
            if (!turn.IsOver) yield return Manager.StartRoutine(Send());
        }
    }

    /// <summary>Connects if need be, loads newer tables if the server has some, and asks.</summary>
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
        Result = Result.InternalError; // unless a reply comes
        if (ServiceLocator<MasterManager>.Instance!.ShouldUpdate)
        {
            GameHost.Current.Log.Debug("Update master before request");
            yield return Manager.StartRoutine(MasterDownload.Download(null, null, NoteDownloadFault, () => { }));
            if (downloadFault != null) yield break;
        }
        var request = Manager.Player.Send(cmd);
        yield return Until(() => request.IsDone);
        ResponseData = request.Reply!;
        Result = ResponseData.Rcode;
        Rtext = ResponseData.Rtext;
    }

    void NoteDownloadFault(string fault)
    {
        downloadFault = fault;
        GameHost.Current.Log.Warn($"Update master error {fault}");
    }

    /// <param name="onAnswer">Hears whether he wants to try again.</param>
    IEnumerator<Wait> CreateRetryOrCancel(RequestTurns.Turn turn, Action<bool> onAnswer)
    {
        var transition = TransitionManager.Instance;
        bool? triesAgain = null;
        // A scene that ends takes the question with it; then the next one asks.
        while (triesAgain == null)
        {
            if (transition.IsLoadingScene) yield return Until(() => !transition.IsLoadingScene);
            if (turn.IsOver) yield break;
            using var input = new InputOverride();
            var box = SceneController.Top.GetDialogManager().CreateDialog<DialogYesNoOk>(opened => Fill(opened, answer => triesAgain = answer));
            yield return Until(() => triesAgain != null || box.IsDestroyed);
        }
        onAnswer(triesAgain.Value);
    }

    void Fill(DialogYesNoOk box, Action<bool> onAnswer)
    {
        if (Result == Result.TokenExpired)
        {
            box.Set(Result, () => onAnswer(false));
            return;
        }
        string title = IsConnectionFault ? Localize("Common_retry_title") : "";
        string text = downloadFault ?? ResultText.Of(Result, Rtext);
        if (stake != null) text += "\n\n" + Localize(stake);
        box.Set(DialogYesNoOk.Style.YesNo, title, text, null, () => onAnswer(true), () => onAnswer(false));
        box.HearsBackKey = stake == null;
        box.SetLabels(yesText: "Common_btn_retry", noText: "Common_btn_quit");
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
    /// <summary>Sends a request of a screen. The action runs when the server has agreed; a refusal is shown to the player.</summary>
    public static WebApiRequest<TReply> Request<TReply>(this ICmd<TReply> cmd, DialogManager? dialogs = null, Action<TReply>? onOk = null)
        where TReply : class, IReply, new() => new(cmd, dialogs, onOk, showsRefusal: true);

    /// <summary>The same for a caller that waits for the end and judges the result itself: no refusal is shown.</summary>
    /// <param name="stake">
    /// The id of a text that says what the player loses if he gives the request up. The back key then does not give it up for him.
    /// </param>
    public static WebApiRequest<TReply> RequestResult<TReply>(
        this ICmd<TReply> cmd, DialogManager? dialogs = null, string? stake = null, bool showsLoading = true)
        where TReply : class, IReply, new() => new(cmd, dialogs, onOk: null, showsRefusal: false, stake, showsLoading);
}
