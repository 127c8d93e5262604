using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>The account service's reply for a device.</summary>
/// <param name="ExpireTime">In the service's own unit. It is stored, but nothing depends on it.</param>
public readonly record struct UserIdentification(int Id, long ExpireTime);

/// <summary>Asks the account service for the player of this device. For an unknown device, the service creates a new player.</summary>
/// <param name="deviceId">The number with which this device logs in to the game server. The service links the player to it.</param>
public sealed class UserIdentificationService(NMBConfiguration configuration, int deviceId)
    : SimpleServiceClient(configuration, configuration.Domains.Get(DomainsConfiguration.AccountKey) + "/client/", apiVersion: "2.0")
{
    /// <summary>Whether the player wants a new garden, although there is one that this device cannot open.</summary>
    public bool WantsNewGarden { get; init; }

    /// <param name="player">
    /// The player who has just logged in on this device. If the device id is unknown, the service links it to this player instead of a new one.
    /// </param>
    public void Get(int? player, Action<UserIdentification> onFound, Action<NMBError> onError) => Get("login/guest", parameters: null,
        new()
        {
            [ServerAccess.DeviceHeader] = deviceId.ToString(CultureInfo.InvariantCulture),
            [ServerAccess.PlayerHeader] = (player ?? 0).ToString(CultureInfo.InvariantCulture),
            [ServerAccess.NewGardenHeader] = WantsNewGarden ? "1" : "0",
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
