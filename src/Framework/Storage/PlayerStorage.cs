using System.Numerics;
using Tavix.Engine;

namespace Tavix.Storage;

/// <summary>What this device keeps: options, marks and the players' own records. Every read names a default.</summary>
public static class PlayerStorage
{
    static Settings Settings => GameHost.Current.Settings;

    public static bool HasKey(string key) => Settings.Has(key);

    public static bool GetBool(string key, bool defaultValue = false) => Settings.Get(key, defaultValue);
    public static void SetBool(string key, bool value) => Settings.Set(key, value);
    public static int GetInt(string key, int defaultValue = 0) => Settings.Get(key, defaultValue);
    public static void SetInt(string key, int value) => Settings.Set(key, value);
    public static long GetLong(string key, long defaultValue = 0) => Settings.Get(key, defaultValue);
    public static void SetLong(string key, long value) => Settings.Set(key, value);
    public static float GetFloat(string key, float defaultValue = 0) => Settings.Get(key, defaultValue);
    public static void SetFloat(string key, float value) => Settings.Set(key, value);
    public static double GetDouble(string key, double defaultValue = 0) => Settings.Get(key, defaultValue);
    public static void SetDouble(string key, double value) => Settings.Set(key, value);
    public static string GetString(string key, string defaultValue = "") => Settings.Get(key, defaultValue)!;
    public static void SetString(string key, string value) => Settings.Set(key, value);
    public static Vector3 GetVector3(string key, Vector3 defaultValue) => Settings.Get(key, defaultValue);
    public static void SetVector3(string key, Vector3 value) => Settings.Set(key, value);

    /// <summary>A record, or nothing if there is none of this class.</summary>
    public static T? Get<T>(string key) where T : class => Settings.Get<T>(key);

    /// <summary>Keeps a record; nothing leaves what is there.</summary>
    public static void Set<T>(string key, T? obj) where T : class
    {
        if (obj is not null) Settings.Set(key, obj);
    }

    /// <summary>Makes all that was set so far outlast a crash. At pause and at the end the game does it by itself.</summary>
    public static void Save() => _ = Settings.Save();
}
