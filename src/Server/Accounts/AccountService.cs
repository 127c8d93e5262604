using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Game.Protocol;
using Microsoft.AspNetCore.Http;

namespace Game.Server;

/// <summary>
/// Tells each device the number of its player, and makes one for a new device. Both the question and the answer are signed with what only this
/// server and its clients know.
/// </summary>
sealed partial class AccountService(ServerSecrets secrets, TimeProvider time, Func<string, long, long, Task<int?>> findPlayer)
{
    public const string Address = "/client/login/guest";

    const string RequestLine = "request-line";
    const int MaxDeviceLength = 128, BadSignature = 1, BadDevice = 2, NotLoggedIn = 3;
    static readonly string[] MustBeSigned = ["X-Package", "X-UDID", RequestLine];
    static readonly TimeSpan Validity = TimeSpan.FromDays(365);

    public async Task Answer(HttpContext http)
    {
        // With options of its own it needs nothing of a server that may be ending.
        if (PassesGateway(http.Request)) await http.Response.WriteAsJsonAsync(await GetReply(http.Request), JsonSerializerOptions.Web);
        else http.Response.StatusCode = StatusCodes.Status401Unauthorized;
    }

    async Task<object> GetReply(HttpRequest request)
    {
        string device = Header(request, "X-UDID");
        if (!IsSigned(request)) return new { error = new { code = BadSignature } };
        if (device.Length is 0 or > MaxDeviceLength) return new { error = new { code = BadDevice } };
        int? player = await findPlayer(device, Number(request, ServerAccess.DeviceHeader), Number(request, ServerAccess.PlayerHeader));
        if (player == null) return new { error = new { code = NotLoggedIn } };
        string uid = $"{player}";
        long until = (time.GetUtcNow() + Validity).ToUnixTimeSeconds();
        return new { error = new { code = 0 }, data = new { uid, time = until, sign = Sign($"{uid}{until}") } };
    }

    /// <summary>The gateway wants package, device and request line signed with its own key, in any order.</summary>
    bool PassesGateway(HttpRequest request)
    {
        var authorization = Authorization().Match(Header(request, "Authorization")).Groups;
        string[] names = authorization["headers"].Value.Split(' ');
        if (authorization["user"].Value != secrets.GatewayUser || !MustBeSigned.All(names.Contains)) return false;
        var lines = names.Select(name => name == RequestLine ? $"{request.Method} {Address} HTTP/1.1" : $"{name}: {Header(request, name)}");
        byte[] signature = HMACSHA1.HashData(Encoding.UTF8.GetBytes(secrets.GatewayKey), Encoding.UTF8.GetBytes(string.Join('\n', lines)));
        return Secrets.AreSame(Convert.ToBase64String(signature), authorization["signature"].Value);
    }

    bool IsSigned(HttpRequest request)
    {
        string text = $"Resource=login/guest&{Pair("X-NonceStr")}&{Pair("X-Package")}&{Pair("X-UDID")}";
        return Secrets.AreSame(Header(request, "X-Sign"), Sign(text));

        string Pair(string name) => $"{name}={Header(request, name)}";
    }

    string Sign(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text + secrets.AppSecret)));

    /// <summary>0 when it is not told.</summary>
    static long Number(HttpRequest request, string name) => long.TryParse(Header(request, name), CultureInfo.InvariantCulture, out long told) ? told : 0;

    static string Header(HttpRequest request, string name) => request.Headers[name].ToString();

    [GeneratedRegex("""^hmac username="(?<user>[^"]*)", algorithm="hmac-sha1", headers="(?<headers>[^"]*)", signature="(?<signature>[^"]*)"$""")]
    private static partial Regex Authorization();
}
