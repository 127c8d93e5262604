using Game.Protocol;

namespace Game.Sdk;

/// <summary>The door through which the boot learns who the player is. It shows nothing, and repeats nothing by itself.</summary>
public sealed class SDKNmbImpl(GameHost game, int deviceId)
{
    readonly LocalStorage storage =
        new(Path.Combine(game.DataFolder ?? throw new InvalidOperationException("There is no folder for the account."), "account"));

    /// <summary>Finds the player's number and hands it to the <see cref="NMBApplication"/>.</summary>
    /// <param name="asksAnew">Whether the account service is asked even if the number is known.</param>
    /// <param name="onError">Gets an <see cref="NMBException"/>, or what the disk has thrown.</param>
    public IEnumerator<Wait> InitSdk(ServerAccess server, string gameId, bool asksAnew, Action onSuccess, Action<Exception> onError)
    {
        var http = game.Http;
        var lookup = Task.Run(() =>
        {
            var configuration = new NMBConfiguration(server.WebAddress, server.Secrets, storage.GetUDID());
            var service = new UserIdentificationService(http, configuration, game.RealTime) { DeviceId = deviceId };
            return new NMBUserIdentification(service, configuration, storage, game.Log).Get(asksAnew);
        });
        yield return lookup;
        if (lookup.Exception?.InnerException is { } fault)
        {
            game.Log.Warn($"NMB login error {fault.Message}");
            onError(fault);
            yield break;
        }
        int id = lookup.Result;
        game.Log.Info($"NMBLogin ok, ZOVID={Masked.Id(id)}");
        NMBApplication.Instance.Initialize(gameId, id);
        onSuccess();
    }
}
