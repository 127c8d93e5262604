/*
 * Answers a guest log-in in steps: the gateway's HMAC must fit, or the reply is a bare 401; then
 * the client's own signature and the device name are checked; only then is findPlayer asked for
 * the number. Past the gateway the reply is JSON, where error code 0 comes with the signed data.
 * The service itself keeps nothing between requests.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Game.Protocol;
using Microsoft.AspNetCore.Http;

namespace Game.Server;

/// <summary>
/// Tells each device the number of its player, and makes one for a new device. Both the question and the answer are signed with what only this
/// server and its clients know.
/// </summary>
sealed partial class AccountService(ServerSecrets secrets, TimeProvider time, Func<string, Task<int>> findPlayer)
{
    /// <summary>
    /// Also goes into the request line that the gateway's signature covers, so a change here
    /// changes what clients must sign.
    /// </summary>
    public const string Address = "/client/login/guest";
    const int MaxDeviceLength = 128, BadSignature = 1, BadDevice = 2;
    static readonly TimeSpan Validity = TimeSpan.FromDays(365);

    public async Task Answer(HttpContext http)
    {
        if (!PassesGateway(http.Request))
        {
            http.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }
        string device = Header(http.Request, "X-UDID");
        // The conditions run in this order so that findPlayer, which may make a player, is not
        // reached with a bad signature or a device name that is empty or too long. Typed as
        // object, the reply is written by its runtime type.
        await http.Response.WriteAsJsonAsync<object>(!IsSigned(http.Request) ? Refuse(BadSignature)
            : device.Length is 0 or > MaxDeviceLength ? Refuse(BadDevice)
            : Introduce(await findPlayer(device)));
    }

    static object Refuse(int code) => new { error = new { code } };

    object Introduce(int player)
    {
        // Number, expiry in Unix seconds and secret are digested without separators: player 12 and
        // time 3000 give "123000" and then the secret.
        var (uid, until) = ($"{player}", (time.GetUtcNow() + Validity).ToUnixTimeSeconds());
        return new { error = new { code = 0 }, data = new { uid, time = until, sign = Digest($"{uid}{until}{secrets.AppSecret}") } };
    }

    /// <summary>The gateway wants package, device and request line signed with its own key, in any order.</summary>
    bool PassesGateway(HttpRequest request)
    {
        // Without a match the groups are empty texts, so the names can be read before Success is
        // checked.
        var signed = Authorization().Match(Header(request, "Authorization"));
        string[] names = signed.Groups["headers"].Value.Split(' ');
        // Except leaves the required names that were not signed. Further names are allowed and
        // just join the text.
        if (!signed.Success || signed.Groups["user"].Value != secrets.GatewayUser || new[] { "X-Package", "X-UDID", "request-line" }.Except(names).Any()) return false;
        // The lines keep the order of the header's list, because the HMAC depends on it.
        string text = string.Join('\n', names.Select(name => name == "request-line" ? $"{request.Method} {Address} HTTP/1.1" : $"{name}: {Header(request, name)}"));
        return IsSame(Convert.ToBase64String(HMACSHA1.HashData(Encoding.UTF8.GetBytes(secrets.GatewayKey), Encoding.UTF8.GetBytes(text))), signed.Groups["signature"].Value);
    }

    /// <summary>
    /// The client must have digested the same text to the letter, including the order of the
    /// fields.
    /// </summary>
    bool IsSigned(HttpRequest request) => IsSame(Header(request, "X-Sign"), Digest(
        $"Resource=login/guest&X-NonceStr={Header(request, "X-NonceStr")}&X-Package={Header(request, "X-Package")}&X-UDID={Header(request, "X-UDID")}{secrets.AppSecret}"));

    static string Header(HttpRequest request, string name) => request.Headers[name].ToString();
    static string Digest(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
    /// <summary>
    /// For texts of equal length the time does not depend on where they differ, so it does not tell
    /// how much of a signature was right.
    /// </summary>
    static bool IsSame(string one, string other) => CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(one), Encoding.UTF8.GetBytes(other));

    [GeneratedRegex("""^hmac username="(?<user>[^"]*)", algorithm="hmac-sha1", headers="(?<headers>[^"]*)", signature="(?<signature>[^"]*)"$""")]
    private static partial Regex Authorization();
}
