using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>What the account service says of a device.</summary>
/// <param name="ExpireTime">In the service's own measure. It is kept, and decides nothing.</param>
public readonly record struct UserIdentification(int Id, long ExpireTime);

/// <summary>Asks the account service which player belongs to this device. It makes a new one for a device that it does not know.</summary>
/// <param name="deviceId">The number with which this device logs in to the game server; the service binds the player to it.</param>
public sealed class UserIdentificationService(NMBConfiguration configuration, int deviceId)
    : SimpleServiceClient(configuration, configuration.Domains.Get(DomainsConfiguration.AccountKey) + "/client/", apiVersion: "2.0")
{
    /// <param name="player">Who has just logged in from this device. An unknown name is bound to him in place of a new player.</param>
    public void Get(int? player, Action<UserIdentification> onFound, Action<NMBError> onError) => Get("login/guest", parameters: null,
        new()
        {
            [ServerAccess.DeviceHeader] = deviceId.ToString(CultureInfo.InvariantCulture),
            [ServerAccess.PlayerHeader] = (player ?? 0).ToString(CultureInfo.InvariantCulture),
        },
        new(reply => Read(reply, onFound, onError), code => onError(NMBError.Refused(code)), (code, cause) => onError(NMBError.Failed(code, cause))));

    void Read(JsonElement reply, Action<UserIdentification> onFound, Action<NMBError> onError)
    {
        UserIdentification found = default;
        NMBError? error = null;
        try
        {
            var data = reply.GetProperty("data");
            string uid = data.GetProperty("uid").ToString(), sign = data.GetProperty("sign").ToString();
            long expireTime = data.GetProperty("time").GetInt64();
            string expected = Sign(string.Create(CultureInfo.InvariantCulture, $"{uid}{expireTime}"));
            if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(sign), Encoding.UTF8.GetBytes(expected))) error = NMBError.WrongSign();
            else found = new(ParseId(uid) ?? throw new FormatException("The uid is no number that a game server takes."), expireTime);
        }
        catch (Exception e) when (IsUnreadable(e)) { error = NMBError.Failed(NMBError.NotReadable, e); }
        if (error == null) onFound(found);
        else onError(error);
    }

    internal static int? ParseId(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int id) && id > 0 ? id : null;
}
