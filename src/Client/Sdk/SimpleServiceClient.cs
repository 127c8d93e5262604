using System.Text.Json;
using Game.Protocol;
using Game.Sdk.Http;

namespace Game.Sdk;

/// <summary>The callbacks for a request to a service. Exactly one of the three runs.</summary>
/// <param name="OnBusinessError">Called when the service has refused, with the service's own code.</param>
/// <param name="OnFail">
/// Receives <see cref="NMBError.NotReached"/>, <see cref="NMBError.NotReadable"/> or an HTTP status, and the exception if there is one.
/// </param>
public sealed record NMBServiceClientResponseListener(Action<JsonElement> OnSuccess, Action<int> OnBusinessError, Action<int, Exception?> OnFail);

/// <summary>Sends signed requests to one of the publisher's services, through their gateway.</summary>
public abstract class SimpleServiceClient
{
    const string Tag = "【HTTP】";

    readonly HTTPClient client;
    readonly SignHeadersBuilder signer;
    readonly string baseUrl;

    protected SimpleServiceClient(NMBConfiguration configuration, string baseUrl, string apiVersion)
    {
        this.baseUrl = baseUrl;
        signer = new(configuration, apiVersion);
        client = new(configuration.TaskDispatcher);
        client.AddHTTPInterceptor(signer);
        client.AddHTTPInterceptor(new HTTPLogInterceptor());
    }

    protected string Sign(string text) => signer.Sign(text);

    protected void Get(string path, IReadOnlyDictionary<string, string>? parameters, OrderedDictionary<string, string> headers,
        NMBServiceClientResponseListener listener) =>
        Send(new(URLEncodeHelper.URLAppendQuery(baseUrl + path, parameters)) { Headers = headers }, listener);

    protected void Post(string path, IReadOnlyDictionary<string, string> form, NMBServiceClientResponseListener listener) =>
        Send(new(baseUrl + path, "POST") { Form = form }, listener);

    void Send(HTTPRequest request, NMBServiceClientResponseListener listener) =>
        client.Execute(request, response => Answer(response, listener), failure => listener.OnFail(NMBError.NotReached, failure));

    static void Answer(HTTPResponse response, NMBServiceClientResponseListener listener)
    {
        if (response.Code is < 200 or > 299)
        {
            listener.OnFail(response.Code, null);
            return;
        }
        JsonElement reply;
        int code;
        try
        {
            reply = JsonElement.Parse(response.Body ?? "");
            code = reply.GetProperty("error").GetProperty("code").GetInt32();
        }
        catch (Exception e) when (IsUnreadable(e))
        {
            UniformLogger.Exception(Tag, "The reply cannot be read", e);
            listener.OnFail(NMBError.NotReadable, e);
            return;
        }
        if (code == 0) listener.OnSuccess(reply);
        else listener.OnBusinessError(code);
    }

    /// <summary>Returns whether an exception means that the JSON does not have the expected structure.</summary>
    protected static bool IsUnreadable(Exception e) => e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException;

    /// <summary>Logs requests and responses without header values, queries and bodies, which contain secrets and the account number.</summary>
    sealed class HTTPLogInterceptor : IHTTPInterceptor
    {
        public void InterceptRequest(HTTPRequest request) => UniformLogger.Info(Tag,
            $"-----------> Request URL:{Where(request)} Method:{request.Method} Headers:{string.Join(' ', request.Headers.Keys)}"
            + (request.Form == null ? "" : $" Request Body:{Masked.Secret} Request ContentType:{URLEncodeHelper.FormType}"));

        public void InterceptResponse(HTTPRequest request, HTTPResponse response) => UniformLogger.Info(Tag,
            $"<----------- Response from URL:{Where(request)} Response Code:{response.Code} Response Headers:{string.Join(' ', response.Headers.Keys)}"
            + (response.Body == null ? "" : $" Response ContentType:{response.ContentType} Response Body:{Masked.Secret}"));

        public void InterceptException(HTTPRequest request, HTTPException exception) =>
            UniformLogger.Error(Tag, $"-URL:{Where(request)} ERROR Code:{exception.Error} {exception.GetBaseException().Message}");

        static string Where(HTTPRequest request) => request.Url.Split('?')[0];
    }
}
