using System.Globalization;
using System.Security.Cryptography;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>
/// What leads to the player's account. Each text has a file of its own that only this user may read, apart from the game's settings: damage to
/// one of them loses nothing else.
/// </summary>
public sealed class LocalStorage(string folder)
{
    const string DeviceKey = "device-id";
    const int DeviceIdLength = 32;

    /// <summary>Empty when there is none.</summary>
    public string ReadString(string key) => File.Exists(FileOf(key)) ? File.ReadAllText(FileOf(key)).Trim() : "";

    public void WriteString(string key, string value)
    {
        Directory.CreateDirectory(folder);
        PrivateFile.Write(FileOf(key), value);
    }

    /// <summary>0 when there is none.</summary>
    public long ReadLong(string key) => long.TryParse(ReadString(key), CultureInfo.InvariantCulture, out long value) ? value : 0;

    public void WriteLong(string key, long value) => WriteString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>The name of this device. It is on the disk before anybody hears it, since nothing else leads back to its player.</summary>
    public string GetUDID()
    {
        string udid = ReadString(DeviceKey);
        if (udid.Length == DeviceIdLength && udid.All(char.IsAsciiHexDigit)) return udid;
        udid = RandomNumberGenerator.GetHexString(DeviceIdLength, lowercase: true);
        WriteString(DeviceKey, udid);
        return udid;
    }

    string FileOf(string key) => Path.Combine(folder, key);
}
