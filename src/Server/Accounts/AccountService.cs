using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using Game.Protocol;
using Microsoft.AspNetCore.Http;

namespace Game.Server;

/// <summary>
/// Returns the id of a device's player, and creates a player for a new device. Request and response are signed with secrets that only this server and
/// its clients know.
/// </summary>
sealed partial class AccountService(ServerSecrets secrets, TimeProvider time, Func<DeviceClaim, Task<(int Player, AccountError Error)>> findPlayer)
{
    public const string Address = "/client/login/guest";

    const string RequestLine = "request-line";
    const int MaxDeviceLength = 128;
    static readonly string[] MustBeSigned = ["X-Package", "X-UDID", RequestLine];
    static readonly TimeSpan Validity = TimeSpan.FromDays(365);

    public async Task Answer(HttpContext http)
    {
        // With explicit options, this does not use the services of a host that may already be shutting down.
        if (PassesGateway(http.Request)) await http.Response.WriteAsJsonAsync(await GetReply(http.Request), JsonSerializerOptions.Web);
        else http.Response.StatusCode = StatusCodes.Status401Unauthorized;
    }

    async Task<object> GetReply(HttpRequest request)
    {
        string device = Header(request, "X-UDID");
        if (!IsSigned(request)) return Refuse(AccountError.BadSignature);
        if (device.Length is 0 or > MaxDeviceLength) return Refuse(AccountError.BadDevice);
        var (player, error) = await findPlayer(new(device, Number(request, ServerAccess.DeviceHeader), Number(request, ServerAccess.PlayerHeader),
            WantsNewGarden: Number(request, ServerAccess.NewGardenHeader) != 0));
        if (error != AccountError.None) return Refuse(error);
        string uid = $"{player}";
        long until = (time.GetUtcNow() + Validity).ToUnixTimeSeconds();
        return new { error = new { code = 0 }, data = new { uid, time = until, sign = Sign($"{uid}{until}") } };
    }

    static object Refuse(AccountError error) => new { error = new { code = (int)error } };

    /// <summary>The gateway requires that package, device and request line are signed with its own key, in any order.</summary>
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

    /// <summary>Returns 0 if the header is missing.</summary>
    static long Number(HttpRequest request, string name) => long.TryParse(Header(request, name), CultureInfo.InvariantCulture, out long number) ? number : 0;

    static string Header(HttpRequest request, string name) => request.Headers[name].ToString();

    [GeneratedRegex("""^hmac username="(?<user>[^"]*)", algorithm="hmac-sha1", headers="(?<headers>[^"]*)", signature="(?<signature>[^"]*)"$""")]
    private static partial Regex Authorization();
}
