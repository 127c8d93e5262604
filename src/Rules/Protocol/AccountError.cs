namespace Game.Protocol;

/// <summary>Why the account service has not returned a player. Its replies contain the number.</summary>
public enum AccountError
{
    None = 0,
    BadSignature = 1,
    BadDevice = 2,
    /// <summary>The player to whom the device wants to be linked has not logged in from it.</summary>
    NotLoggedIn = 3,
    /// <summary>The device is unknown, but somebody's garden is saved here. The service creates another player only if the device confirms it.</summary>
    GardenOfOtherDevice = 4,
}
