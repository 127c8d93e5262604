using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Game.Sdk.Http;
using Header = (string Name, string Value);

namespace Game.Sdk;

/// <summary>
/// Signs a request twice: with the gateway's key for the gateway in front of the services, and with the game's secret for the service itself.
/// </summary>
sealed class SignHeadersBuilder(NMBConfiguration configuration, string apiVersion) : IHTTPInterceptor
{
    const string Tag = nameof(SignHeadersBuilder);

    readonly Header device = ("X-UDID", configuration.Udid), package = ("X-Package", NMBConfiguration.PackageName);

    /// <summary>The first version of the services expects the signed values percent-encoded.</summary>
    bool IsLegacyVersion => apiVersion == "1.0";

    public void InterceptRequest(HTTPRequest request)
    {
        if (!Uri.TryCreate(request.Url, UriKind.Absolute, out var url))
        {
            UniformLogger.Error(Tag, "Generate authorization error,url is null.");
            return;
        }
        UniformLogger.Info(Tag, $"generateAuthorization path:{url.AbsolutePath}");
        Header nonce = ("X-NonceStr", configuration.TaskDispatcher.Host.RealTime.GetUtcNow().ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
        Header[] digest = request.Body is [_, ..] body ? [("Digest", "SHA-256=" + Convert.ToBase64String(SHA256.HashData(body)))] : [];
        Header[] headers =
        [
            .. digest,
            device,
            nonce,
            ("Authorization", GenerateAuthorization($"{request.Method} {url.AbsolutePath} HTTP/1.1", [package, device, .. digest])),
            package,
            ("X-Sign", SignForService(url, nonce, package, device)),
            ("X-Ver", apiVersion),
            ("User-Agent", NMBConfiguration.UserAgent),
        ];
        foreach (var (name, value) in headers) request.Headers[name] = value;
    }

    string GenerateAuthorization(string requestLine, Header[] headers)
    {
        var signed = headers.Where(header => header.Value != "").ToList();
        string text = string.Concat(signed.Select(header => $"{header.Name}: {header.Value}\n")) + requestLine;
        string names = string.Concat(signed.Select(header => header.Name + " ")) + "request-line";
        byte[] key = Encoding.UTF8.GetBytes(configuration.Secrets.GatewayKey);
        string signature = Convert.ToBase64String(HMACSHA1.HashData(key, Encoding.UTF8.GetBytes(text)));
        return $"hmac username=\"{configuration.Secrets.GatewayUser}\", algorithm=\"hmac-sha1\", headers=\"{names}\", signature=\"{signature}\"";
    }

    /// <summary>Signs the headers, the requested resource, and the parameters of the query as they appear in the URL.</summary>
    string SignForService(Uri url, params Header[] headers)
    {
        var signed = new OrderedDictionary<string, string>();
        foreach (var (name, value) in headers.Append(("Resource", url.AbsolutePath.Replace("/api/", "").Replace("/client/", ""))))
            signed[name] = IsLegacyVersion ? URLEncodeHelper.EscapeURL(value) : value;
        foreach (string parameter in url.Query.TrimStart('?').Split('&'))
            if (parameter.Split('=', 2) is [var name, var value]) signed[name] = value;
        return Sign(string.Join('&', Sort([.. signed.Keys]).Select(name => $"{name}={signed[name]}")));
    }

    /// <summary>Sorts names in the same way as the services. A name and a longer one that begins with it are never swapped.</summary>
    static string[] Sort(string[] names)
    {
        for (int end = names.Length - 1; end > 0; end--)
            for (int i = 0; i < end; i++)
                if (string.CompareOrdinal(names[i], 0, names[i + 1], 0, Math.Min(names[i].Length, names[i + 1].Length)) > 0)
                    (names[i], names[i + 1]) = (names[i + 1], names[i]);
        return names;
    }

    /// <summary>
    /// Returns a signature that proves that a text comes from someone who knows the game's secret. The service signs its replies in the same way.
    /// </summary>
    public string Sign(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text + configuration.Secrets.AppSecret)));
}
