using Game.Protocol;
using Game.Sdk;
using Tavix.Language;
using Tavix.Storage;

namespace Game.Net;

/// <summary>The ids with which the game logs in. A developer can set both numbers; 0 restores the normal ones.</summary>
public sealed class LoginInfo
{
    const string DeviceKey = "Device_ID", PlayerKey = "ZOV_ID";

    /// <summary>All versions send these numbers, as long as servers do not have to tell versions apart.</summary>
    const int GameId = 99999, ClientVersion = 999999;

    public int DeviceId { get => field > 0 ? field : Remember(DeviceKey); set; }

    /// <summary>The player's id from the account service. A game that has not asked the service uses a random number.</summary>
    public int ZovId { get => field > 0 ? field : NMBApplication.Instance.ZovId ?? Remember(PlayerKey); set; }

    /// <summary>The step of the tutorial that a developer has chosen for the next log-in.</summary>
    public int? TutorialFlag { get; set; }

    /// <summary>Returns a number that is generated once and then stored on this device.</summary>
    static int Remember(string key)
    {
        int number = PlayerStorage.GetInt(key);
        if (number > 0) return number;
        number = Random.Shared.Next(1, int.MaxValue - 1);
        PlayerStorage.SetInt(key, number);
        PlayerStorage.Save();
        return number;
    }

    public LoginCmd CreateCmd(ServerSecrets secrets)
    {
        int zovId = ZovId;
        if (zovId == NMBApplication.Instance.ZovId) GameHost.Current.Log.Debug($"Parse NMBID: {Masked.Id(zovId)}");
        return new()
        {
            Zovid = zovId,
            AccessToken = secrets.AccessToken,
            GameId = GameId,
            DeviceId = DeviceId,
            ClientVersion = ClientVersion,
            Platform = AppPlatform.Android,
            AppLanguage = LanguageManager.Instance.CurrentLanguage,
            ClientUtcOffsetSeconds = (int)TimeProvider.System.GetLocalNow().Offset.TotalSeconds,
        };
    }
}
