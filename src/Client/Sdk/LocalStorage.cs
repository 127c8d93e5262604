using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>
/// The data that leads to the player's account. Each text is in a file of its own that only this user can read, separate from the game's settings. If
/// one file is damaged, nothing else is lost.
/// </summary>
public sealed class LocalStorage(string folder, AppLog log)
{
    /// <summary>The copy is written once the account service knows the device id.</summary>
    const string DeviceKey = "device-id", DeviceCopyKey = "device-id.copy";
    const int DeviceIdLength = 32, DigestLength = 8;

    /// <summary>Returns an empty text if there is no file.</summary>
    public string ReadString(string key) => File.Exists(FileOf(key)) ? File.ReadAllText(FileOf(key)).Trim() : "";

    public void WriteString(string key, string value)
    {
        Directory.CreateDirectory(folder);
        PrivateFile.Write(FileOf(key), value);
    }

    /// <summary>Returns 0 if there is no file.</summary>
    public long ReadLong(string key) => long.TryParse(ReadString(key), CultureInfo.InvariantCulture, out long value) ? value : 0;

    public void WriteLong(string key, long value) => WriteString(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Whether the account service knows the device id, as far as this device can tell.</summary>
    public bool IsUDIDKnown => File.Exists(FileOf(DeviceCopyKey));

    /// <summary>
    /// Returns the id of this device. It is saved before it is sent anywhere, because it leads back to the player if everything else here is lost.
    /// </summary>
    public string GetUDID()
    {
        string? known = ReadUDID(DeviceCopyKey), first = ReadUDID(DeviceKey);
        string udid = known ?? first ?? RandomNumberGenerator.GetHexString(DeviceIdLength, lowercase: true);
        if (ReadString(DeviceKey) != Seal(udid)) WriteString(DeviceKey, Seal(udid));
        return udid;
    }

    /// <summary>Saves a second copy of the device id, so that it survives damage to one file.</summary>
    public void SaveDeviceIdCopy(string udid) => WriteString(DeviceCopyKey, Seal(udid));

    /// <summary>Returns null if the file is missing or damaged. A damaged file is renamed.</summary>
    string? ReadUDID(string key)
    {
        if (!File.Exists(FileOf(key))) return null;
        string text = ReadString(key), udid = text.Split(' ')[0];
        // Earlier versions saved the id without a digest.
        if (udid.Length == DeviceIdLength && udid.All(char.IsAsciiHexDigit) && (text == udid || text == Seal(udid))) return udid;
        log.Warn($"{FileOf(key)} is damaged and was set aside.");
        File.Move(FileOf(key), FileOf(key) + ".damaged", overwrite: true);
        return null;
    }

    /// <summary>Adds a digest to the device id. Without it, an id with a changed digit would still look valid.</summary>
    static string Seal(string udid) => $"{udid} {Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(udid)))[..DigestLength]}";

    string FileOf(string key) => Path.Combine(folder, key);
}
