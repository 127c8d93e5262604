/*
 * Builds the query of a URL and the body of a form with the same Join, which HTTPRequest.Body uses
 * as well.
 */
namespace Game.Sdk.Http;

public static class URLEncodeHelper
{
    public const string FormType = "application/x-www-form-urlencoded";

    /// <summary>Escapes a text for a URL. Only letters, digits and -_.~ stay unchanged.</summary>
    public static string EscapeURL(string? text) => Uri.EscapeDataString(text ?? "");

    /// <summary>
    /// Adding y=2 to "/a?x=1" gives "/a?x=1&amp;y=2", and to "/a" gives "/a?y=2".
    /// </summary>
    public static string URLAppendQuery(string url, IReadOnlyDictionary<string, string>? parameters) =>
        parameters is { Count: > 0 } ? url + (url.Contains('?') ? '&' : '?') + Join(parameters) : url;

    /// <summary>
    /// Only the values are escaped: the field a with "x y" becomes a=x%20y.
    /// </summary>
    internal static string Join(IReadOnlyDictionary<string, string> fields) => string.Join('&', fields.Select(pair => $"{pair.Key}={EscapeURL(pair.Value)}"));
}
