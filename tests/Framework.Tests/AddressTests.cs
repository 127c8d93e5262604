/*
 * Searches the source of three projects for string literals that look like asset addresses, and
 * fails if one leads to nothing in the shipped or downloadable catalogs. The test reads the files
 * line by line, Asked turns each suitable literal into a regular expression, and one matching
 * known address is enough. A failure names the file, the line and the expression.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Game;
using Tavix.Engine;

namespace Framework.Tests;

/// <summary>What the code asks for by address must be in the packed content.</summary>
public partial class AddressTests
{
    /// <summary>
    /// A literal with a slash is checked only if its first part is listed here, so addresses in a
    /// new folder go unchecked until it is added.
    /// </summary>
    static readonly string[] Families = ["Character", "Core", "Gacha", "Guide", "Icons", "Map", "Monster", "Sound", "Stamp", "Story", "UI", "VFX"];

    [Fact]
    public void Every_address_in_the_code_leads_to_an_asset()
    {
        var catalogs = new[] { PackedContent.Shipped, PackedContent.Download };
        string[] known = [.. catalogs.SelectMany(c => c.Catalog.Bundles).SelectMany(b => b.Assets).Select(a => a.Address)];
        Assert.NotEmpty(known);
        var unknown =
            from file in new[] { "Framework", "Client", "Rules" }.SelectMany(p => Directory.GetFiles(Path.Combine(Source(), p), "*.cs", SearchOption.AllDirectories))
            from line in File.ReadLines(file).Index()
            from asked in Asked(line.Item)
            where !known.Any(asked.IsMatch)
            select $"{Path.GetRelativePath(Source(), file)}({line.Index + 1}): {asked}";
        Assert.Empty(unknown);
    }

    /// <summary>Addresses stand in the code whole, with holes, or as a beginning that ends with a slash; sounds also go by their names.</summary>
    static IEnumerable<Regex> Asked(string line) =>
        Literal.Matches(line).Select(m => m.Groups[1].Value).Where(text => Families.Contains(text.Split('/')[0]) && text.Contains('/') || SoundName.IsMatch(text))
            .Select(text => new Regex($"^{(text.Contains('/') ? "" : "Sound/")}{Hole.Replace(Regex.Escape(text), ".+")}{(text.EndsWith('/') ? "" : "$")}"));

    /// <summary>
    /// The compiler fills in the path of the calling source file, so the sources are found wherever
    /// the tests run from.
    /// </summary>
    static string Source([CallerFilePath] string here = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(here)!, "../../src"));

    [GeneratedRegex("\"([^\"]+)\"")] private static partial Regex Literal { get; }
    /// <summary>
    /// Applied after Regex.Escape, which puts a backslash before "{" but not before "}". So
    /// "Map/{id}" becomes "^Map/.+$".
    /// </summary>
    [GeneratedRegex(@"\\\{[^}]*}")] private static partial Regex Hole { get; }
    [GeneratedRegex(@"^(ui_(select|cancel|error|building)|block_(super)?piece|item_pickup|enemy_(hit|death)|player_(energy|skill)|evt|gacha|voice|kq7_bgm)_?[\w-]*$")] private static partial Regex SoundName { get; }
}
