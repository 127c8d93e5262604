using Tavix.Engine;
using Tavix.Language;

namespace Tavix.Web;

/// <summary>The pages of the game in the player's language: news, help and legal texts.</summary>
public static class WebPages
{
    sealed class State
    {
        public Uri? Root;
    }

    /// <summary>The folder on the content server that has a folder for each language, with a slash at the end.</summary>
    public static Uri Root
    {
        get => GameHost.Current.GetOrCreate<State>().Root ?? throw new InvalidOperationException("WebPages.Root is not set.");
        set => GameHost.Current.GetOrCreate<State>().Root = value;
    }

    /// <param name="file">The name of the page, such as "page_event.html".</param>
    public static Uri Find(string file) => new(Root, $"{LanguageManager.Instance.CurrentLanguage}/{file}");
}
