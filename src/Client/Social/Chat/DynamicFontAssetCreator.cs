namespace Game.Social;

/// <summary>
/// Readies the fonts for the chat, where anybody may write in any language. A font is read when its first letter is asked for; this asks a few
/// letters in each frame, so that no line has to wait for it.
/// </summary>
sealed class DynamicFontAssetCreator : Component
{
    const int LettersPerFrame = 16;

    /// <summary>Ideographs that only Japanese, only Simplified and only Traditional Chinese have, so that each of their fonts is read.</summary>
    const string Ideographs = "働込们这說裡";

    /// <summary>Latin letters, kana, and the wide signs that go with them.</summary>
    static readonly (char First, char Last)[] Ranges = [('!', '~'), ('ぁ', 'ん'), ('ァ', 'ヶ'), ('！', '？')];

    sealed class Readied
    {
        public FontStack? Fonts;
    }

    protected override void OnStarted()
    {
        if (Host.Own<Readied>().Fonts != Host.Fonts) StartRoutine(Fill());
    }

    IEnumerator<Wait> Fill()
    {
        var letters = Ranges.SelectMany(range => Enumerable.Range(range.First, range.Last - range.First + 1)).Select(code => (char)code);
        foreach (char[] some in Ideographs.Chunk(1).Concat(letters.Chunk(LettersPerFrame)))
        {
            yield return Wait.Frame;
            Host.Fonts.Width(some, Look.Body);
        }
        Host.Own<Readied>().Fonts = Host.Fonts;
    }
}
