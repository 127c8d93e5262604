using Game.Boot;
using Game.Master;
using Msg;
using Tavix;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Utility;
using static Tavix.Language.StringLocalization;

namespace Game.Net;

/// <summary>
/// A screen's request on its way to the server and back. The player's input rests meanwhile. When the line breaks, it connects again and
/// repeats itself; when that does not help, the player decides whether to try once more or to go back to the title.
/// </summary>
public sealed class WebApiRequest<TReply> where TReply : class, IReply, new()
{
    const double ReconnectPause = .1;

    readonly ICmd<TReply> cmd;
    readonly DialogManager? dialogs;
    readonly Action<TReply>? onOk;
    readonly bool showsLoading;

    internal WebApiRequest(ICmd<TReply> cmd, DialogManager? dialogs, Action<TReply>? onOk, bool showsLoading)
    {
        (this.cmd, this.dialogs, this.onOk, this.showsLoading) = (cmd, dialogs, onOk, showsLoading);
        RoutineRunner.StartProcess(Run(), End);
    }

    public bool IsDone { get; private set; }
    public bool IsError => Result != Result.Ok;
    /// <summary>The way back to the title has begun: the screen that asked has nothing left to do.</summary>
    public bool IsLogout { get; private set; }
    public Result Result { get; private set; } = Result.ClientDisconnected;
    public string Rtext { get; private set; } = "";
    public TReply? ResponseData { get; private set; }

    /// <summary>For the routine of a screen.</summary>
    public Wait Wait() => Tavix.Engine.Wait.Until(() => IsDone);

    static PlayerManager Manager => PlayerManager.Instance;

    /// <summary>When the screen that asked has gone, the scene that the player is in shows what he must know.</summary>
    DialogManager Dialogs => dialogs.Alive ?? (GameHost.Current.Scenes.Active ?? GameHost.Current.Scenes.Persistent).Find<SceneController>()!.GetDialogManager();

    bool IsOfLine => Result is Result.RequestTimeout or Result.ClientDisconnected or Result.ConnectFailed;

    IEnumerator<Wait> Run()
    {
        using var block = new InputBlock();
        using var turn = Manager.Turns.Take();
        if (!turn.HasCome) yield return Tavix.Engine.Wait.Until(() => turn.HasCome);
        for (bool mayReconnect = true; !turn.IsOver; mayReconnect = false)
        {
            if (showsLoading) block.ShowLoading(Dialogs);
            yield return Manager.StartRoutine(Try());
            if (mayReconnect && IsOfLine)
            {
                yield return Tavix.Engine.Wait.RealSeconds(ReconnectPause);
                continue;
            }
            bool isForPlayer = IsOfLine || Result is Result.InternalError or Result.InvalidRequest or Result.ServiceTemporarilyUnavailable or Result.ServerTooBusy or Result.TokenExpired;
            if (!isForPlayer) yield break;

            GameHost.Current.Log.Info($"{cmd.Descriptor.Name} failed: {Result} {Rtext}");
            block.Release();
            bool? again = null;
            while (again == null)
            {
                if (TransitionManager.Instance.IsLoadingScene) yield return Tavix.Engine.Wait.Until(() => !TransitionManager.Instance.IsLoadingScene);
                var box = Result == Result.TokenExpired ? Tell(() => again = false) : Ask(answer => again = answer);
                // A scene that ends takes the question with it; then the next one asks.
                yield return Tavix.Engine.Wait.Until(() => again != null || box.IsDestroyed);
            }
            if (again == false) break;
            block.Take();
        }
        IsLogout = true;
        if (!turn.IsOver) Manager.LogOut();
    }

    DialogYesNoOk Tell(System.Action onOk) => Dialogs.CreateDialog<DialogYesNoOk>(box => box.Set(Result, onOk));

    DialogYesNoOk Ask(Action<bool> onAnswer) => Dialogs.CreateDialog<DialogYesNoOk>(box =>
    {
        box.Set(DialogYesNoOk.Style.YesNo, "", Localize(Result.ToString()), null, () => onAnswer(true), () => onAnswer(false));
        box.SetLabels(yesText: "Common_btn_retry", noText: "Common_btn_quit");
    });

    /// <summary>Connects if need be, loads newer tables if the server has some, and asks.</summary>
    IEnumerator<Wait> Try()
    {
        (Result, Rtext, ResponseData) = (Result.InternalError, "", null);
        if (!Manager.IsConnected)
        {
            yield return Manager.Connect();
            Result = Manager.ConnectResult;
            if (IsError) yield break;
        }
        if (ServiceLocator<MasterManager>.Instance!.ShouldUpdate)
        {
            Result = Result.ConnectFailed;
            bool isLoaded = false;
            yield return Manager.StartRoutine(MasterDownload.Download(null, null, fault => Rtext = fault, () => isLoaded = true));
            if (!isLoaded) yield break;
        }
        var request = Manager.Player.Send(cmd);
        if (!request.IsDone) yield return Tavix.Engine.Wait.Until(() => request.IsDone);
        ResponseData = request.Reply!;
        (Result, Rtext) = (ResponseData.Rcode, ResponseData.Rtext);
    }

    void End()
    {
        IsDone = true;
        if (IsLogout || onOk == null) return;
        if (IsError) Dialogs.CreateOkDialog(Result);
        else onOk(ResponseData!);
    }
}

public static class IMessageExtensions
{
    /// <summary>
    /// Sends a request of a screen. With an action it is complete: the action runs when the server has agreed, and whatever else it says is
    /// shown to the player. Without one the screen waits for the end and looks at the result itself.
    /// </summary>
    public static WebApiRequest<TReply> Request<TReply>(this ICmd<TReply> cmd, DialogManager? dialogs = null, Action<TReply>? onOk = null, bool showsLoading = true)
        where TReply : class, IReply, new() => new(cmd, dialogs, onOk, showsLoading);
}
