using System.Security.Cryptography;
using System.Text;
using Art;
using Game.Master;
using Tavix.Engine;

namespace Game.Pack;

/// <summary>Hashes of everything from which the packed files are made. While they do not change, nothing is packed again.</summary>
/// <param name="Pictures">The hash of the art library with its icons and fonts.</param>
/// <param name="Rest">The hash of the content folder and the code that reads it.</param>
sealed record SourceHashes(string Pictures, string Rest)
{
    public static SourceHashes Of(string content)
    {
        string program = AppContext.BaseDirectory;
        string[] art = [typeof(Drawn).Assembly.Location, .. FilesIn(Path.Combine(program, "icons")), .. FilesIn(Path.Combine(program, "fonts"))];
        string[] code = [typeof(Packer).Assembly.Location, typeof(MasterData).Assembly.Location, typeof(Bundle).Assembly.Location];
        return new($"{AssetFormat.Version} {HashOf(program, art)}", $"{HashOf(program, code)} {HashOf(content, FilesIn(content))}");
    }

    public static SourceHashes? Read(string file) =>
        File.Exists(file) && File.ReadAllLines(file) is [var pictures, var rest] ? new(pictures, rest) : null;

    public void Write(string file) => File.WriteAllLines(file, [Pictures, Rest]);

    /// <summary>Returns the files of a folder without hidden ones, which desktops and editors create. These must not cause a new run.</summary>
    static string[] FilesIn(string folder) =>
        [.. Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(file => !Path.GetFileName(file).StartsWith('.'))];

    static string HashOf(string folder, string[] files)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string file in files.Order(StringComparer.Ordinal))
        {
            hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(folder, file)));
            hash.AppendData(File.ReadAllBytes(file));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }
}
