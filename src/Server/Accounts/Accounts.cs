using System.Security.Cryptography;
using System.Text;
using Game.Protocol;
using Msg;

namespace Game.Server;

/// <summary>
/// Who may log in as whom. A player's number is no secret, since others see it; so he logs in only from the device with which he began.
/// </summary>
sealed class Accounts(Database database, ServerSecrets secrets, bool admitsAnyNumber)
{
    const int NoDevice = 0;

    /// <summary>Each player who has logged in since the server's start, with his device.</summary>
    readonly HashSet<(long Player, long Device)> admitted = [];

    /// <summary>
    /// The player of a device, by the secret name that it tells the account service; a new one for a new device.
    /// </summary>
    /// <param name="device">The number with which it will log in, if it tells. It may have lost the earlier one, and has just proved who it is.</param>
    /// <param name="player">
    /// As whom it says to have logged in with that number; 0 if it does not. It may have lost its name, and then a new one leads to the same player.
    /// </param>
    /// <returns>Null when there was no such log-in.</returns>
    public int? FindPlayer(string deviceName, long device, long player)
    {
        // The name opens the account like a password, so the disk holds only its digest.
        string digest = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(deviceName)));
        if (database.FindPlayer(digest) is { } known)
        {
            if (device != NoDevice) database.Bind(known, device);
            return (int)known;
        }
        if (player != 0)
        {
            if (!admitted.Contains((player, device)) || database.FindDevice(player) != device) return null;
            database.Rename(player, digest);
            return (int)player;
        }
        int newPlayer;
        do newPlayer = RandomNumberGenerator.GetInt32(1, int.MaxValue);
        while (database.FindDevice(newPlayer) != null);
        database.Register(newPlayer, digest, device);
        return newPlayer;
    }

    /// <summary>Refuses a log-in that may not pass. A device that has not told its number is bound by its first one, before which
    /// nobody else knows the player.</summary>
    public void Admit(LoginCmd cmd)
    {
        // Numbers beyond 32 bits are those of the simulated players.
        if (cmd.Zovid is <= 0 or > int.MaxValue || cmd.DeviceId == NoDevice) throw new Refusal(Result.InvalidRequest);
        if (!Secrets.AreSame(cmd.AccessToken, secrets.AccessToken)) throw new Refusal(Result.TokenExpired);
        long? device = database.FindDevice(cmd.Zovid);
        if (device == null && admitsAnyNumber) database.Register(cmd.Zovid, null, cmd.DeviceId);
        else if (device == NoDevice) database.Bind(cmd.Zovid, cmd.DeviceId);
        else if (device != cmd.DeviceId) throw new Refusal(Result.TokenExpired);
        admitted.Add((cmd.Zovid, cmd.DeviceId));
    }
}
