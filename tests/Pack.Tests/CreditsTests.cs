/*
 * Compares CREDITS.md with what the game shows and uses: the cells of its tables must appear on
 * the credits page of each language, and each package that the projects under src refer to must
 * appear in it.
 */
using System.Text.RegularExpressions;

namespace Pack.Tests;

public class CreditsTests
{
    static readonly string Credits = File.ReadAllText(Project.PathOf("CREDITS.md"));

    [Fact]
    public void The_game_names_every_work_maker_and_licence_in_every_language()
    {
        var rows = Credits.Split('\n').Where(line => line.StartsWith("| ") && !line.StartsWith("| what"));
        // "| a | b | c |" splits into five parts with an empty one at either end, so 1..4 takes
        // the three cells.
        var cells = rows.SelectMany(row => row.Split('|', StringSplitOptions.TrimEntries)[1..4]);
        string[] names = [.. cells.Select(cell => Regex.Replace(cell, @"\[(.*)\]\(.*\)", "$1"))];
        Assert.NotEmpty(names);
        foreach (string language in Directory.GetDirectories(Project.PathOf("content/pages")))
        {
            string page = File.ReadAllText(Path.Combine(language, "page_credits.html"));
            Assert.All(names, name => Assert.Contains(name, page));
        }
    }

    [Fact]
    public void Every_library_that_goes_with_the_game_is_credited()
    {
        string[] onlyForDevelopers = ["Grpc.Tools", "Microsoft.CodeAnalysis.CSharp", "Microsoft.Extensions.TimeProvider.Testing"];
        // The packages with native files are credited under their main name:
        // "SkiaSharp.NativeAssets.Linux" counts as "SkiaSharp".
        var libraries = Directory.GetFiles(Project.PathOf("src"), "*.csproj", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "PackageReference Include=\"([^\"]+)\""))
            .Select(reference => reference.Groups[1].Value.Split(".NativeAssets")[0]);
        Assert.All(libraries.Except(onlyForDevelopers), library => Assert.Contains(library, Credits));
    }
}
