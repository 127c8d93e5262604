using System.Security.Cryptography;
using System.Text;
using Game.Protocol;
using Msg;

namespace Game.Server;

/// <summary>What a device sends to the account service about itself.</summary>
/// <param name="Name">The device's secret name.</param>
/// <param name="Device">The device number for the next log-in, or 0. It may be a new one, because the device has just proved its identity by its name.
/// </param>
/// <param name="Player">The player as whom the device claims to have logged in with that number, or 0. If the device has lost its secret name, its new
/// name leads to the same player.</param>
/// <param name="WantsNewGarden">Whether the player has confirmed a new garden beside one that belongs to another device.</param>
readonly record struct DeviceClaim(string Name, long Device, long Player, bool WantsNewGarden);

/// <summary>
/// Decides which device may log in as which player. A player's id is not secret, since other players see it, so the player can log in only from the
/// device that is bound to the account.
/// </summary>
/// <param name="confirmsNewGardens">Whether a second device gets a player of its own only if its player confirms it.</param>
sealed class Accounts(Database database, ServerSecrets secrets, bool admitsAnyNumber, bool confirmsNewGardens)
{
    const int NoDevice = 0;

    /// <summary>The players who have logged in since the server's start, each with the device.</summary>
    readonly HashSet<(long Player, long Device)> admitted = [];

    /// <summary>Returns the player of a device, or the reason why there is none. Creates a player for a new device.</summary>
    public (int Player, AccountError Error) FindPlayer(DeviceClaim claim)
    {
        var (deviceName, device, player, wantsNewGarden) = claim;
        // The name gives access to the account like a password, so only its digest is saved.
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(deviceName)));
        if (database.FindPlayer(digest) is { } known)
        {
            if (device != NoDevice) database.Bind(known, device);
            return ((int)known, AccountError.None);
        }
        if (player != 0)
        {
            if (!admitted.Contains((player, device)) || database.FindDevice(player) != device) return (0, AccountError.NotLoggedIn);
            database.Rename(player, digest);
            return ((int)player, AccountError.None);
        }
        if (confirmsNewGardens && !wantsNewGarden && database.HasPlayers) return (0, AccountError.GardenOfOtherDevice);
        int newPlayer;
        do newPlayer = RandomNumberGenerator.GetInt32(1, int.MaxValue);
        while (database.FindDevice(newPlayer) != null);
        database.Register(newPlayer, digest, device);
        return (newPlayer, AccountError.None);
    }

    /// <summary>
    /// Refuses a log-in that is not allowed. An account without a device number is bound to the device of its first log-in; until then, no one else
    /// can know the player's id.
    /// </summary>
    public void CheckLogIn(LoginCmd cmd)
    {
        // Larger ids are those of the simulated players.
        if (cmd.Zovid is <= 0 or > int.MaxValue || cmd.DeviceId == NoDevice) throw new Refusal(Result.InvalidRequest);
        if (!Secrets.AreSame(cmd.AccessToken, secrets.AccessToken)) throw new Refusal(Result.TokenExpired);
        long? device = database.FindDevice(cmd.Zovid);
        if (device == null && admitsAnyNumber) database.Register(cmd.Zovid, null, cmd.DeviceId);
        else if (device == NoDevice) database.Bind(cmd.Zovid, cmd.DeviceId);
        else if (device != cmd.DeviceId) throw new Refusal(Result.TokenExpired);
        admitted.Add((cmd.Zovid, cmd.DeviceId));
    }
}
