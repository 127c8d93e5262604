using Tavix.Engine;
using Tavix.Language;

namespace Tavix.Web;

/// <summary>The pages of the game: news, help and what the law asks for, in the player's language.</summary>
public static class WebPages
{
    sealed class State
    {
        public Uri? Root;
    }

    /// <summary>The folder on the content host that has one folder for each language, with a slash at its end.</summary>
    public static Uri Root
    {
        get => GameHost.Current.Own<State>().Root ?? throw new InvalidOperationException("Nobody has said where the pages are.");
        set => GameHost.Current.Own<State>().Root = value;
    }

    /// <param name="file">As "page_event.html".</param>
    public static Uri Find(string file) => new(Root, $"{LanguageManager.Instance.CurrentLanguage}/{file}");
}
