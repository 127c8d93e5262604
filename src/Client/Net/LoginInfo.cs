using Game.Protocol;
using Game.Sdk;
using Tavix.Language;
using Tavix.Storage;

namespace Game.Net;

/// <summary>Who logs in, and from where. A developer may set both numbers; 0 takes that back.</summary>
public sealed class LoginInfo
{
    const string DeviceKey = "Device_ID", PlayerKey = "ZOV_ID";

    /// <summary>Every version sends these numbers, until there are versions that servers must tell apart.</summary>
    const int GameId = 99999, ClientVersion = 999999;

    public int DeviceId { get => field > 0 ? field : Remember(DeviceKey); set; }

    /// <summary>As the account service has told it. A game that has asked none makes up a number.</summary>
    public int ZovId { get => field > 0 ? field : NMBApplication.Instance.ZovId ?? Remember(PlayerKey); set; }

    /// <summary>The step of the tutorial to which a developer wants to go at his next log-in.</summary>
    public int? TutorialFlag { get; set; }

    /// <summary>A number that is made once and kept on this device.</summary>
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
            ClientUtcOffsetSeconds = (int)TimeZoneInfo.Local.GetUtcOffset(DateTimeOffset.UtcNow).TotalSeconds,
        };
    }
}
