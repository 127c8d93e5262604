namespace Game.Social;

/// <summary>
/// Loads the fonts for the chat, where players can write in any language. A font is loaded when its first letter is needed. This component requests a
/// few letters in each frame, so that no line of the chat has to wait.
/// </summary>
sealed class DynamicFontAssetCreator : Component
{
    const int LettersPerFrame = 16;

    /// <summary>
    /// Characters that exist only in Japanese, only in Simplified and only in Traditional Chinese, so that the font of each language is loaded.
    /// </summary>
    const string Ideographs = "働込们这說裡";

    /// <summary>Latin letters, kana, and the full-width signs used with them.</summary>
    static readonly (char First, char Last)[] Ranges = [('!', '~'), ('ぁ', 'ん'), ('ァ', 'ヶ'), ('！', '？')];

    sealed class Readied
    {
        public FontStack? Fonts;
    }

    protected override void OnStarted()
    {
        if (Host.GetOrCreate<Readied>().Fonts != Host.Fonts) StartRoutine(Fill());
    }

    IEnumerator<Wait> Fill()
    {
        var letters = Ranges.SelectMany(range => Enumerable.Range(range.First, range.Last - range.First + 1)).Select(code => (char)code);
        foreach (char[] some in Ideographs.Chunk(1).Concat(letters.Chunk(LettersPerFrame)))
        {
            yield return Wait.Frame;
            Host.Fonts.Width(some, Look.Body);
        }
        Host.GetOrCreate<Readied>().Fonts = Host.Fonts;
    }
}
