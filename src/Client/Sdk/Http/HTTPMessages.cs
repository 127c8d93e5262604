using System.Text;

namespace Game.Sdk.Http;

/// <summary>Both time-outs are in milliseconds; a transfer may take their sum.</summary>
/// <param name="ShouldRetry">Whether a request that fails is sent once more.</param>
public sealed record HTTPRequestConfig(int ConnectTimeOut = 15_000, int ReadTimeOut = 15_000, bool ShouldRetry = false);

public sealed record HTTPRequest(string Url, string Method = "GET")
{
    /// <summary>In the order in which they are sent.</summary>
    public OrderedDictionary<string, string> Headers { get; init; } = [];
    /// <summary>The fields of a POST.</summary>
    public IReadOnlyDictionary<string, string>? Form { get; init; }
    public HTTPRequestConfig Config { get; init; } = new();

    public byte[] Body => Form == null ? [] : Encoding.UTF8.GetBytes(URLEncodeHelper.Join(Form));
}

/// <param name="Body">Only a reply with the status 200 has one.</param>
public sealed record HTTPResponse(int Code, IReadOnlyDictionary<string, string> Headers, string? Body, string? ContentType = null);

/// <summary>Why a request has brought no response.</summary>
public sealed class HTTPException(int error, string message, Exception? cause = null) : Exception(message, cause)
{
    public const int NoUrl = 900, NotOpened = 901, NotRead = 902, UnknownMethod = 903, Unexpected = 904, NotAnswered = 905;

    public int Error => error;
}

/// <summary>Sees every request of a client before it goes out, and what comes of it.</summary>
public interface IHTTPInterceptor
{
    /// <summary>The request is the client's own copy, whose headers may be changed.</summary>
    void InterceptRequest(HTTPRequest request) { }
    void InterceptResponse(HTTPRequest request, HTTPResponse response) { }
    void InterceptException(HTTPRequest request, HTTPException exception) { }
}
