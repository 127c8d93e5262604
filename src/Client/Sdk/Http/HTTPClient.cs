/*
 * Sends GET and POST requests in the background and reports the outcome through callbacks. Execute
 * wraps a request in a Call; Start runs the interceptors on a copy and queues Send with the
 * dispatcher; Send waits for Transfer, which does the network work on a worker thread. Failures
 * from these steps meet in Fail, which either starts the call once more or reports it.
 * Interceptors run in the order in which they were added, and should be added before the first
 * request that needs them.
 */
using System.Net;
using static Game.Sdk.Http.HTTPException;

namespace Game.Sdk.Http;

/// <summary>Passes requests through its interceptors to the game's HTTP client. The callbacks run on the game's thread.</summary>
public sealed class HTTPClient(NMBTaskDispatcher dispatcher)
{
    /// <summary>
    /// Keeps the caller's request unchanged through both attempts. IsRetried limits them to two.
    /// </summary>
    sealed record Call(HTTPRequest Request, Action<HTTPResponse> OnResponse, Action<HTTPException> OnConnectionError, bool IsRetried = false);

    const string Tag = nameof(HTTPClient);

    readonly List<IHTTPInterceptor> interceptors = [];

    public void AddHTTPInterceptor(IHTTPInterceptor interceptor) => interceptors.Add(interceptor);

    /// <summary>Sends a request in a later frame. Exactly one of the two callbacks runs.</summary>
    public void Execute(HTTPRequest request, Action<HTTPResponse> onResponse, Action<HTTPException> onConnectionError)
    {
        UniformLogger.Info(Tag, "task execute");
        Start(new(request, onResponse, onConnectionError));
    }

    void Start(Call call)
    {
        HTTPException? failure = null;
        try
        {
            // Interceptors may change the headers, so each attempt starts from a fresh copy and a
            // retry does not add to the changes of the first. The later interceptor calls get the
            // caller's request, without those changes.
            var processed = call.Request with { Headers = new(call.Request.Headers) };
            foreach (var interceptor in interceptors) interceptor.InterceptRequest(processed);
            UniformLogger.Info(Tag, $"request 基础重试机制：{processed.Config.ShouldRetry}");
            var message = Open(processed);
            dispatcher.AddRunnable(() => dispatcher.StartRoutine(Send(call, message)));
        }
        catch (HTTPException e) { failure = e; }
        catch (Exception e)
        {
            UniformLogger.Exception(Tag, "Exception in network thread.", e);
            failure = new(Unexpected, "http error for RuntimeException!!", e);
        }
        // Stands outside the try block, so that an exception from a callback is not taken for a
        // second failure of the request. A request refused at this stage is reported before
        // Execute returns, unless it is retried.
        if (failure != null) Fail(call, failure);
    }

    static HttpRequestMessage Open(HTTPRequest request)
    {
        if (request.Url == "") throw new HTTPException(NoUrl, "domain is null.");
        if (request.Method is not ("GET" or "POST")) throw new HTTPException(UnknownMethod, "unsupport request " + request.Method);
        try
        {
            var message = new HttpRequestMessage(new(request.Method), new Uri(request.Url));
            if (request.Method == "POST") message.Content = new ByteArrayContent(request.Body) { Headers = { ContentType = new(URLEncodeHelper.FormType) } };
            // TryAdd keeps a Charset that the caller or an interceptor has already set.
            request.Headers.TryAdd("Charset", "UTF-8");
            foreach (var (name, value) in request.Headers) message.Headers.TryAddWithoutValidation(name, value);
            return message;
        }
        catch (FormatException e) { throw new HTTPException(NotOpened, "http connect error.", e); }
    }

    IEnumerator<Wait> Send(Call call, HttpRequestMessage message)
    {
        var (game, config) = (dispatcher.Host, call.Request.Config);
        // One limit covers the whole transfer: by default 15,000 + 15,000 ms, so 30 seconds. It
        // starts here, and the time spent in the dispatcher's queue does not count.
        var timeout = TimeSpan.FromMilliseconds(config.ConnectTimeOut + config.ReadTimeOut);
        UniformLogger.Info(Tag, $"sendWebRequest pre webRequest.timeout:{(int)timeout.TotalSeconds}");
        using var patience = new CancellationTokenSource(timeout, game.RealTime);
        var http = game.Http;
        var transfer = Task.Run(() => Transfer(http, message, patience.Token));
        yield return transfer;
        UniformLogger.Info(Tag, "sendWebRequest ok");
        if (transfer is { IsCompletedSuccessfully: true, Result.Body: not null }) UniformLogger.Info(Tag, "Response is String.");
        // The order matters: Result would throw after a failed transfer, so the exception is
        // looked at first, and the response interceptors run only after a success. An
        // HTTPException keeps its code, and any other exception becomes NotRead.
        if ((transfer.Exception?.InnerException ?? Intercept(call.Request, transfer.Result)) is not { } fault) call.OnResponse(transfer.Result);
        else Fail(call, fault as HTTPException ?? new(NotRead, "http read error.", fault));
    }

    /// <summary>Runs the interceptors, and returns an exception that one of them has thrown. That way the caller always gets a callback.</summary>
    Exception? Intercept(HTTPRequest request, HTTPResponse response)
    {
        // The first interceptor that throws ends the loop, and the response then counts as failed.
        try { interceptors.ForEach(interceptor => interceptor.InterceptResponse(request, response)); }
        catch (Exception e) { return e; }
        return null;
    }

    /// <summary>
    /// Turns a time-out into an HTTPException too, so the task ends as faulted and not as
    /// cancelled. Send relies on this, because a cancelled task has no Exception.
    /// </summary>
    static async Task<HTTPResponse> Transfer(HttpClient http, HttpRequestMessage message, CancellationToken patience)
    {
        try
        {
            using var response = await http.SendAsync(message, patience);
            // EnsureSuccessStatusCode alone would also reject codes such as 304. With this check,
            // 404 ends as NotAnswered, while 304 and 204 arrive as responses with a null body.
            if (response.StatusCode >= HttpStatusCode.BadRequest) response.EnsureSuccessStatusCode();
            string? body = response.StatusCode == HttpStatusCode.OK ? await response.Content.ReadAsStringAsync(patience) : null;
            var headers = response.Headers.ToDictionary(header => header.Key, header => string.Join(", ", header.Value));
            return new((int)response.StatusCode, headers, body, response.Content.Headers.ContentType?.MediaType);
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException) { throw new HTTPException(NotAnswered, "http request error.", e); }
        finally { message.Dispose(); }
    }

    void Fail(Call call, HTTPException failure)
    {
        // Interceptors hear of each failed attempt, the caller only of the last: if both attempts
        // fail, InterceptException runs twice and OnConnectionError once.
        foreach (var interceptor in interceptors) interceptor.InterceptException(call.Request, failure);
        if (call is { Request.Config.ShouldRetry: true, IsRetried: false } && failure.Error != Unexpected)
        {
            UniformLogger.Info(Tag, "httpRequest 基础重试机制 尝试重试");
            Start(call with { IsRetried = true });
        }
        else call.OnConnectionError(failure);
    }
}
