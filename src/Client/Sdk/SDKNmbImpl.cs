using Game.Protocol;
using Game.Sdk.Http;

namespace Game.Sdk;

/// <summary>Identifies the player when the game starts. It shows nothing, and does not repeat failed requests by itself.</summary>
/// <param name="dispatcher">Runs the tasks. When it is destroyed, they end.</param>
public sealed class SDKNmbImpl(NMBTaskDispatcher dispatcher, int deviceId)
{
    readonly AppLog log = dispatcher.Host.Log;
    readonly LocalStorage storage = new(GetAccountFolder(dispatcher.Host), dispatcher.Host.Log);
    NMBUserIdentification? identification;

    /// <summary>Where this device keeps its log-in.</summary>
    public string AccountFolder => GetAccountFolder(dispatcher.Host);

    /// <inheritdoc cref="UserIdentificationService.WantsNewGarden"/>
    public bool WantsNewGarden { get; set; }

    /// <summary>Finds the number of the player's account and passes it to the <see cref="NMBApplication"/>.</summary>
    /// <param name="asksAgain">Whether to ask the account service even if the number is known.</param>
    /// <param name="onError">Receives an <see cref="NMBException"/>, or an exception from reading or writing a file.</param>
    public IEnumerator<Wait> InitSdk(ServerAccess server, string gameId, bool asksAgain, Action onSuccess, Action<Exception> onError)
    {
        log.Debug("NimbelSDKMain init.");
        var udid = Task.Run(storage.GetUDID);
        yield return udid;
        if (udid.Exception?.InnerException is { } fault) Fail(fault);
        else
        {
            var configuration = new NMBConfiguration(DomainsConfiguration.Of(server), server.Secrets, udid.Result, dispatcher);
            log.Debug("NimbelSDKMain init finished.");
            identification = new(new(configuration, deviceId) { WantsNewGarden = WantsNewGarden }, configuration, storage);
            identification.Get(asksAgain, Succeed, error => Fail(new NMBException(error)));
        }

        void Succeed(int id)
        {
            log.Info($"NMBLogin ok, ZOVID={Masked.Id(id)}");
            NMBApplication.Instance.Initialize(gameId, id);
            onSuccess();
        }

        void Fail(Exception fault)
        {
            log.Warn(fault is NMBException ? $"NMB login error {fault.Message}" : $"NMBSDKMain init failed: {fault.Message}");
            onError(fault);
        }
    }

    static string GetAccountFolder(GameHost game) =>
        Path.GetFullPath(Path.Combine(game.DataFolder ?? throw new InvalidOperationException("There is no folder for the account."), "account"));

    /// <inheritdoc cref="NMBUserIdentification.BindDevice"/>
    public void BindDevice(int player) => identification?.BindDevice(player);
}
