using System.Globalization;

namespace Tavix.Engine;

/// <summary>Where a line may end, and where a reader would like it to.</summary>
static class LineBreaks
{
    const string NeverFirst = "、。，．！？」』）】》〉：；・ー～…々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?,.:;)]%”’", NeverLast = "「『（【《〈([“‘★×";
    const string Stops = " 、，。！？」』）：…", Honorifics = "おご";
    /// <summary>The hiragana in which particles and finished words end. The others mostly join two halves of a word, as in 受け取る.</summary>
    const string Endings = "のにはがでともへてやらなたるくだいず";
    /// <summary>Particles that end a phrase behind a noun, and what shows that they were something else, as in 上がる.</summary>
    const string Particles = "のはがに", Continuations = "らりるれろでにはもの";

    const int ZeroWidthJoiner = 0x200d, FirstMark = 0x300, FirstSkinTone = 0x1f3fb, LastSkinTone = 0x1f3ff;

    /// <summary>Whether the reader sees two characters as one: a letter and its accent, or the parts of an emoji.</summary>
    public static bool AreJoined(int before, int after)
    {
        if (before == ZeroWidthJoiner || after is >= FirstSkinTone and <= LastSkinTone) return true;
        return after >= FirstMark && CharUnicodeInfo.GetUnicodeCategory(after)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;
    }

    /// <summary>Between the words of letters, and between any two other characters that punctuation does not tie together.</summary>
    public static bool MayPart(int before, int after)
    {
        if (after == ' ' || AreJoined(before, after)) return false;
        if (before == ' ') return true;
        bool isWithinWord = IsOfWords(before) && IsOfWords(after);
        return !isWithinWord && !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    /// <summary>
    /// Whether a phrase ends between the middle two of four characters. In Chinese only punctuation tells it; a Japanese phrase also mostly
    /// begins with ideographs or katakana and ends in hiragana. A missed end costs little, so this keeps to the sure ones.
    /// </summary>
    public static bool EndsPhrase(int earlier, int before, int after, int later)
    {
        if (Holds(Stops, before) || before == 'を') return true;
        bool beginsWord = !IsHiragana(after) || Holds(Honorifics, after) && !IsHiragana(later);
        return beginsWord ? Holds(Endings, before) : Holds(Particles, before) && !IsHiragana(earlier) && !Holds(Continuations, after);
    }

    public static bool IsOfWords(int rune) => rune is > ' ' and < '\u2000' or '’';
    static bool IsHiragana(int rune) => rune is >= 'ぁ' and <= 'ゖ';
    static bool Holds(string runes, int rune) => rune <= char.MaxValue && runes.Contains((char)rune);
}
