using System.Text;

namespace Game.Sdk.Http;

/// <summary>Both time-outs are in milliseconds. A transfer can take up to their sum.</summary>
/// <param name="ShouldRetry">Whether a failed request is sent a second time.</param>
public sealed record HTTPRequestConfig(int ConnectTimeOut = 15_000, int ReadTimeOut = 15_000, bool ShouldRetry = false);

public sealed record HTTPRequest(string Url, string Method = "GET")
{
    /// <summary>The headers in the order in which they are sent.</summary>
    public OrderedDictionary<string, string> Headers { get; init; } = [];
    /// <summary>The form fields of a POST request.</summary>
    public IReadOnlyDictionary<string, string>? Form { get; init; }
    public HTTPRequestConfig Config { get; init; } = new();

    public byte[] Body => Form == null ? [] : Encoding.UTF8.GetBytes(URLEncodeHelper.Join(Form));
}

/// <param name="Body">Null unless the status is 200.</param>
public sealed record HTTPResponse(int Code, IReadOnlyDictionary<string, string> Headers, string? Body, string? ContentType = null);

/// <summary>The reason why a request has received no response.</summary>
public sealed class HTTPException(int error, string message, Exception? cause = null) : Exception(message, cause)
{
    public const int NoUrl = 900, NotOpened = 901, NotRead = 902, UnknownMethod = 903, Unexpected = 904, NotAnswered = 905;

    public int Error => error;
}

/// <summary>Intercepts every request of a client, before it is sent and when its result arrives.</summary>
public interface IHTTPInterceptor
{
    /// <summary>Called before a request is sent. It is the client's own copy, so the headers may be changed.</summary>
    void InterceptRequest(HTTPRequest request) { }
    void InterceptResponse(HTTPRequest request, HTTPResponse response) { }
    void InterceptException(HTTPRequest request, HTTPException exception) { }
}
