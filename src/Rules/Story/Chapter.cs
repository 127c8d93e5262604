using System.Globalization;
using System.Text.RegularExpressions;
using Msg;

namespace Game.Story;

/// <summary>A chapter of a story, as <see cref="ChapterReader"/> has read it. content/words.md describes how to write one.</summary>
/// <param name="Labels">The index of the row that follows each label.</param>
public sealed record Chapter(IReadOnlyList<StoryRow> Rows, IReadOnlyDictionary<string, int> Labels)
{
    /// <summary>A chapter begins at this label if it has one, and otherwise at its first row.</summary>
    public const string StartLabel = "Start";
}

/// <summary>What is said or shown, in all languages.</summary>
public sealed partial class StoryText
{
    public static readonly AppLanguageType[] Languages = [AppLanguageType.En, AppLanguageType.Ja, AppLanguageType.ZhHans, AppLanguageType.ZhHant];

    internal List<string> Versions { get; } = [];

    /// <summary>All names in braces: that of a hero, or "area:" and a number.</summary>
    public IEnumerable<string> Names => Versions.SelectMany(text => Braces.Matches(text)).Select(name => name.Groups[1].Value).Distinct();

    public string In(AppLanguageType language, Func<string, string> getName)
    {
        string text = Versions.ElementAtOrDefault(Array.IndexOf(Languages, language)) ?? Versions.FirstOrDefault() ?? "";
        return Braces.Replace(text, name => getName(name.Groups[1].Value));
    }

    /// <summary>The area to which a name in braces refers; null for a hero.</summary>
    public static int? AreaOf(string name) => name.Split(':') is ["area", var number] && int.TryParse(number, out int id) ? id : null;

    [GeneratedRegex(@"\{([^}]*)\}")] private static partial Regex Braces { get; }
}

public abstract record StoryRow
{
    /// <summary>The number of its line in the file.</summary>
    public int Line { get; init; }
}

/// <param name="Speaker">A hero or a voice by its English name; empty for the narrator.</param>
public sealed record SpeechRow(string Speaker, string Face, StoryText Text) : StoryRow;

public sealed record Answer(string Label, StoryText Text);
public sealed record ChoiceRow(List<Answer> Answers) : StoryRow;

/// <param name="Unless">The variable that keeps the story from jumping; empty for none.</param>
public sealed record JumpRow(string Label, string Unless) : StoryRow;

public sealed record PlaceRow(string Name) : StoryRow
{
    public string Address => "Story/Place/" + Name;
}

public enum StorySound { Music, Effect, Voice }
public sealed record SoundRow(StorySound Kind, string Name) : StoryRow;

/// <summary>Where a figure stands. In the middle it is behind the others.</summary>
public enum StorySide { Left, Middle, Right }

/// <param name="Name">A hero by its English name, or a figure that appears only in stories.</param>
public sealed record EnterRow(string Name, StorySide Side, string Face) : StoryRow;
public sealed record LeaveRow(string Name) : StoryRow;

/// <summary>One of the <see cref="StoryCommands"/>. Its arguments are known to be of the right kinds.</summary>
public sealed record CommandRow(string Id, string[] Arguments, StoryText? Text = null) : StoryRow
{
    /// <summary>An argument that was left out is empty.</summary>
    public string Word(int index) => Arguments.ElementAtOrDefault(index) ?? "";
    public int Integer(int index) => int.Parse(Arguments[index], CultureInfo.InvariantCulture);
    public float Number(int index) => float.Parse(Arguments[index], CultureInfo.InvariantCulture);
    public bool Flag(int index) => bool.Parse(Arguments[index]);
}
