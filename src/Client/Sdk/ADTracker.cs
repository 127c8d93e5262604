/*
 * Splits the game's events between an analytics and an attribution service, both behind the
 * interface that this class implements too. Track chooses by name who gets an event and with which
 * details; names without a rule go unchanged to both. PlayerStorage keeps two things between
 * sessions: the mark that a sign-up was reported, and the installation's id.
 */
using System.Collections.ObjectModel;
using Tavix.Storage;

namespace Game.Sdk;

/// <summary>Passes each event on to the services that need it.</summary>
/// <param name="analytics">Counts what players do.</param>
/// <param name="attribution">Counts new and returning players.</param>
public sealed class ADTracker(IADTracker analytics, IADTracker attribution) : IADTracker
{
    public const string SignUp = "SIGN_UP", Launch = "ZOV_LAUNCH", Day2Retention = "DAY2_RETENTION";
    const string InstanceIdKey = "AnalyticsInstanceId";

    public void Init(string customerInfo)
    {
        analytics.Init(customerInfo);
        attribution.Init(customerInfo);
    }

    public void SetUserId(string id) => analytics.SetUserId(id);
    public void TrackUninstall(string token) => attribution.TrackUninstall(token);

    public void Track(string name, IReadOnlyDictionary<string, object> extraInfos)
    {
        switch (name)
        {
            case Launch:
                string id = GetAnalyticsInstanceId();
                GameHost.Current.Log.Debug($"task.IsCompleted id：{id}");
                // Works on a copy, so the caller's dictionary stays as it is. An entry that
                // already has this key is overwritten.
                attribution.Track(name, new Dictionary<string, object>(extraInfos) { ["ga4f_aiid"] = id });
                break;
            // Must stand before the next case, which would otherwise report a repeated sign-up.
            case SignUp when PlayerStorage.GetBool(SignUp):
                break;
            case SignUp or Day2Retention:
                analytics.Track(name, ReadOnlyDictionary<string, object>.Empty);
                attribution.Track(name, extraInfos);
                // Set after both calls, so that a sign-up is reported again later if one of them
                // throws. The event's name is also the storage key.
                if (name == SignUp) PlayerStorage.SetBool(SignUp, true);
                break;
            default:
                analytics.Track(name, extraInfos);
                attribution.Track(name, extraInfos);
                break;
        }
    }

    /// <summary>Returns the id of this installation for the analytics service.</summary>
    static string GetAnalyticsInstanceId()
    {
        // Created at the first request and then read back, so the id stays the same as long as the
        // storage does.
        if (!PlayerStorage.HasKey(InstanceIdKey)) PlayerStorage.SetString(InstanceIdKey, Guid.NewGuid().ToString("N"));
        return PlayerStorage.GetString(InstanceIdKey);
    }
}
