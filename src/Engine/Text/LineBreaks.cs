using System.Globalization;

namespace Tavix.Engine;

/// <summary>Finds where a line may end, and where it ends best for the reader.</summary>
static class LineBreaks
{
    const string NeverFirst = "、。，．！？」』）】》〉：；・ー～…々ぁぃぅぇぉっゃゅょァィゥェォッャュョ!?,.:;)]%”’", NeverLast = "「『（【《〈([“‘★×";
    const string Pauses = " 、，。！？：…", Stops = Pauses + "」』）", Honorifics = "おご";
    /// <summary>
    /// The hiragana with which particles and complete words end. The others are usually followed by the rest of a word, as in 受け取る.
    /// </summary>
    const string Endings = "のにはがでともへてやらなたるくだいず";
    /// <summary>
    /// Particles that end a phrase after a noun, and the characters that show them to be part of a word, as in 上がる. After a pause or an opening bracket
    /// they also belong to a word, as in 、はじめて.
    /// </summary>
    const string Particles = "のはがに", Continuations = "らりるれろでにはもの";

    const int ZeroWidthJoiner = 0x200d, FirstMark = 0x300, FirstSkinTone = 0x1f3fb, LastSkinTone = 0x1f3ff;

    /// <summary>Whether two characters belong to one visible character: a letter and its accent, or the parts of an emoji.</summary>
    public static bool AreJoined(int before, int after)
    {
        if (before == ZeroWidthJoiner || after is >= FirstSkinTone and <= LastSkinTone) return true;
        return after >= FirstMark && CharUnicodeInfo.GetUnicodeCategory(after)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;
    }

    /// <summary>
    /// Whether a line may end between two characters: between words of letters, and between all other characters unless punctuation forbids it.
    /// </summary>
    public static bool CanBreakBetween(int before, int after)
    {
        if (after == ' ' || AreJoined(before, after)) return false;
        if (before == ' ') return true;
        bool isWithinWord = IsOfWords(before) && IsOfWords(after);
        return !isWithinWord && !Holds(NeverFirst, after) && !Holds(NeverLast, before);
    }

    /// <summary>
    /// Whether a phrase ends between the middle two of four characters. In Chinese only punctuation shows this; a Japanese phrase also usually begins
    /// with ideographs or katakana and ends in hiragana. A missed end does little harm, so only clear cases count.
    /// </summary>
    public static bool EndsPhrase(int earlier, int before, int after, int later)
    {
        if (Holds(Stops, before) || before == 'を') return true;
        bool beginsWord = !IsHiragana(after) || Holds(Honorifics, after) && !IsHiragana(later);
        if (beginsWord) return Holds(Endings, before);
        bool followsNoun = !IsHiragana(earlier) && !Holds(Pauses, earlier) && !Holds(NeverLast, earlier);
        return followsNoun && Holds(Particles, before) && !Holds(Continuations, after);
    }

    public static bool IsOfWords(int rune) => rune is > ' ' and < '\u2000' or '’';
    public static bool IsHiragana(int rune) => rune is >= 'ぁ' and <= 'ゖ';
    static bool Holds(string runes, int rune) => rune <= char.MaxValue && runes.Contains((char)rune);
}
