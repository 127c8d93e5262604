using System.Numerics;
using Tavix.Engine;

namespace Tavix.Storage;

/// <summary>The data on this device: options, flags and records of the players. Every read has a default value.</summary>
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

    /// <summary>Returns a record, or null if there is none of this class.</summary>
    public static T? Get<T>(string key) where T : class => Settings.Get<T>(key);

    /// <summary>Stores a record. Null is ignored.</summary>
    public static void Set<T>(string key, T? obj) where T : class
    {
        if (obj is not null) Settings.Set(key, obj);
    }

    /// <summary>Reads a record again, which another game with the same data folder may have changed.</summary>
    public static void Reload(string key) => Settings.Reload(key);

    /// <summary>
    /// Writes everything that was set so far to the disk, so that it survives a crash. The game does this itself when it pauses and when it ends.
    /// </summary>
    public static void Save() => _ = Settings.Save();
}
