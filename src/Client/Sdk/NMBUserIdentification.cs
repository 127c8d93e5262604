using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Game.Sdk;

/// <summary>Provides the account number of this device's player. It asks the account service once, and stores the number encrypted.</summary>
public sealed class NMBUserIdentification(UserIdentificationService service, NMBConfiguration configuration, LocalStorage storage)
{
    const string UserIdKey = "nimbel.account.userid", ExpireTimeKey = "nimbel.account.exipretime";
    const string Tag = nameof(NMBUserIdentification);
    const int KeySize = 16;

    /// <param name="asksAgain">Whether to ask the service even if the number is known. The service then links the player to this device again.</param>
    public void Get(bool asksAgain, Action<int> onFound, Action<NMBError> onError)
    {
        UniformLogger.Info(Tag, $"now:{configuration.TaskDispatcher.Host.RealTime.GetUtcNow().ToUnixTimeSeconds()}");
        UniformLogger.Info(Tag, $"exipreTime:{RestoreExpireTime()}");
        if (!asksAgain && RestoreUserID() is { } known) onFound(known);
        else service.Get(
            player: null,
            found =>
            {
                SaveUserID(() =>
                {
                    storage.WriteString(UserIdKey, EncodeUserID(found.Id));
                    storage.WriteLong(ExpireTimeKey, found.ExpireTime);
                    storage.SaveDeviceIdCopy(configuration.Udid);
                });
                onFound(found.Id);
            },
            error =>
            {
                SaveUserID(() => storage.WriteLong(ExpireTimeKey, 0));
                onError(error);
            });
    }

    /// <summary>
    /// Links this device to the player after a log-in. It is needed if the device id was lost, because the device then has a new one.
    /// </summary>
    public void BindDevice(int player)
    {
        if (storage.IsUDIDKnown) return;
        service.Get(player, _ => SaveUserID(() => storage.SaveDeviceIdCopy(configuration.Udid)),
            error => UniformLogger.Error(Tag, $"The name of this device is not bound yet: {error.GetReadableUniqueCode()}"));
    }

    /// <summary>Saves the number. If the disk is full, the game continues, and asks the service again next time.</summary>
    static void SaveUserID(Action write)
    {
        try { write(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            UniformLogger.Exception(Tag, "The account service's reply is not kept, and it will be asked again", e);
        }
    }

    /// <summary>Returns the stored expiry time, or 0 if the file cannot be read. Nothing depends on it.</summary>
    long RestoreExpireTime()
    {
        try { return storage.ReadLong(ExpireTimeKey); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return 0; }
    }

    string EncodeUserID(int id)
    {
        using var cipher = CreateCipher();
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(id.ToString(CultureInfo.InvariantCulture)), PaddingMode.PKCS7));
    }

    int? RestoreUserID()
    {
        try
        {
            string stored = storage.ReadString(UserIdKey);
            if (stored == "") return null;
            using var cipher = CreateCipher();
            return UserIdentificationService.ParseId(Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(stored), PaddingMode.PKCS7)));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or IOException or UnauthorizedAccessException)
        {
            UniformLogger.Exception(Tag, "The kept account id cannot be read, is damaged or of another server, and is asked for again", e);
            return null;
        }
    }

    /// <summary>
    /// Creates the cipher. Its key is derived from the service's secret, so that a number from one server is never sent to another.
    /// </summary>
    Aes CreateCipher()
    {
        var cipher = Aes.Create();
        cipher.Key = HMACSHA256.HashData(Encoding.UTF8.GetBytes(configuration.Secrets.AppSecret), Encoding.UTF8.GetBytes(UserIdKey))[..KeySize];
        return cipher;
    }
}
