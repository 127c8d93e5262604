using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>
/// What leads to the player's account. Each text has a file of its own that only this user may read, apart from the game's settings: damage to
/// one of them loses nothing else.
/// </summary>
public sealed class LocalStorage(string folder, AppLog log)
{
    /// <summary>The copy is written once the account service knows the name.</summary>
    const string DeviceKey = "device-id", DeviceCopyKey = "device-id.copy";
    const int DeviceIdLength = 32, DigestLength = 8;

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

    /// <summary>Whether the account service knows the device's name, as far as this device can tell.</summary>
    public bool IsUDIDKnown => File.Exists(FileOf(DeviceCopyKey));

    /// <summary>
    /// The name of this device. It is on the disk before it is sent anywhere, since it leads back to the player when all else here is lost.
    /// </summary>
    public string GetUDID()
    {
        string? known = ReadUDID(DeviceCopyKey), first = ReadUDID(DeviceKey);
        string udid = known ?? first ?? RandomNumberGenerator.GetHexString(DeviceIdLength, lowercase: true);
        if (ReadString(DeviceKey) != Seal(udid)) WriteString(DeviceKey, Seal(udid));
        return udid;
    }

    /// <summary>Keeps the name a second time, so that damage to one file does not cost it.</summary>
    public void NoteUDIDKnown(string udid) => WriteString(DeviceCopyKey, Seal(udid));

    /// <summary>Null when the file is missing or damaged. A damaged one is set aside.</summary>
    string? ReadUDID(string key)
    {
        if (!File.Exists(FileOf(key))) return null;
        string text = ReadString(key), udid = text.Split(' ')[0];
        // Earlier versions wrote the name alone.
        if (udid.Length == DeviceIdLength && udid.All(char.IsAsciiHexDigit) && (text == udid || text == Seal(udid))) return udid;
        log.Warn($"{FileOf(key)} is damaged and was set aside.");
        File.Move(FileOf(key), FileOf(key) + ".damaged", overwrite: true);
        return null;
    }

    /// <summary>A changed digit would still look like a name, so a digest follows it.</summary>
    static string Seal(string udid) => $"{udid} {Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(udid)))[..DigestLength]}";

    string FileOf(string key) => Path.Combine(folder, key);
}
