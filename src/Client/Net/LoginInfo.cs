using Game.Protocol;
using Msg;
using Tavix.Language;
using Tavix.Storage;

namespace Game.Net;

/// <summary>Who logs in, and from where. Both numbers are made once and kept on this device.</summary>
public sealed class LoginInfo
{
    const string DeviceKey = "Device_ID", PlayerKey = "ZOV_ID";

    /// <summary>Of every version until there are some that servers must tell apart.</summary>
    const int GameId = 99999, ClientVersion = 999999;

    public int DeviceId => Remember(DeviceKey);

    /// <summary>The account service's word counts, once it has been heard.</summary>
    public int ZovId { get => field > 0 ? field : Remember(PlayerKey); set; }

    static int Remember(string key)
    {
        if (PlayerStorage.GetInt(key) is > 0 and var known) return known;
        int made = Random.Shared.Next(1, int.MaxValue - 1);
        PlayerStorage.SetInt(key, made);
        PlayerStorage.Save();
        return made;
    }

    public LoginCmd CreateCmd(ServerSecrets secrets) => new()
    {
        Zovid = ZovId,
        AccessToken = secrets.AccessToken,
        GameId = GameId,
        DeviceId = DeviceId,
        ClientVersion = ClientVersion,
        Platform = AppPlatform.Android,
        AppLanguage = LanguageManager.Instance.CurrentLanguage,
        ClientUtcOffsetSeconds = (int)TimeZoneInfo.Local.GetUtcOffset(DateTimeOffset.UtcNow).TotalSeconds,
    };
}
