using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Header = (string Name, string Value);

namespace Game.Sdk;

/// <summary>Signs a request twice: for the gateway in front of the services with its key, and for the service itself with the game's secret.</summary>
sealed class SignHeadersBuilder(NMBConfiguration configuration)
{
    const string ApiVersion = "2.0";

    readonly Header device = ("X-UDID", configuration.Udid), package = ("X-Package", NMBConfiguration.PackageName);

    /// <summary>All headers of a request, in the order in which they are sent.</summary>
    /// <param name="resource">The end of the URL, by which the service knows what is asked.</param>
    public Header[] Build(HttpMethod method, Uri url, string resource, DateTimeOffset now)
    {
        Header nonce = ("X-NonceStr", now.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
        return
        [
            device,
            nonce,
            ("Authorization", GenerateAuthorization($"{method} {url.AbsolutePath} HTTP/1.1", package, device)),
            package,
            ("X-Sign", Sign(nonce, package, device, ("Resource", resource))),
            ("X-Ver", ApiVersion),
            ("User-Agent", NMBConfiguration.UserAgent),
            ("Charset", "UTF-8"),
        ];
    }

    string GenerateAuthorization(string requestLine, params Header[] signed)
    {
        string text = string.Concat(signed.Select(header => $"{header.Name}: {header.Value}\n")) + requestLine;
        string names = string.Concat(signed.Select(header => header.Name + " ")) + "request-line";
        byte[] key = Encoding.UTF8.GetBytes(configuration.Secrets.GatewayKey);
        string signature = Convert.ToBase64String(HMACSHA1.HashData(key, Encoding.UTF8.GetBytes(text)));
        return $"hmac username=\"{configuration.Secrets.GatewayUser}\", algorithm=\"hmac-sha1\", headers=\"{names}\", signature=\"{signature}\"";
    }

    string Sign(params Header[] signed) =>
        Sign(string.Join('&', signed.OrderBy(pair => pair.Name, StringComparer.Ordinal).Select(pair => $"{pair.Name}={pair.Value}")));

    /// <summary>What proves that a text comes from somebody who knows the game's secret. The service signs its replies in the same way.</summary>
    public string Sign(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text + configuration.Secrets.AppSecret)));
}
