using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Game.Protocol;

namespace Game.Sdk;

/// <summary>What the account service says of a device.</summary>
/// <param name="ExpireTime">In the service's own measure. It is kept, and decides nothing.</param>
public readonly record struct UserIdentification(int Id, long ExpireTime);

/// <summary>Asks the account service which player belongs to this device. It makes a new one for a device that it does not know.</summary>
public sealed class UserIdentificationService(HttpClient http, NMBConfiguration configuration, TimeProvider time)
{
    const string Resource = "login/guest";

    readonly SignHeadersBuilder signer = new(configuration);

    /// <summary>The number with which this device logs in to the game server; the service binds the player to it.</summary>
    public int DeviceId { get; init; }

    /// <summary>Whatever goes wrong is an <see cref="NMBException"/>.</summary>
    public async Task<UserIdentification> Get() => Read(await Send());

    async Task<byte[]> Send()
    {
        var url = new Uri($"{configuration.Domain}/client/{Resource}");
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        foreach (var (name, value) in signer.Build(request.Method, url, Resource, time.GetUtcNow())) request.Headers.TryAddWithoutValidation(name, value);
        request.Headers.Add(ServerAccess.DeviceHeader, DeviceId.ToString(CultureInfo.InvariantCulture));
        try
        {
            using var response = await http.SendAsync(request);
            if (response.StatusCode is >= HttpStatusCode.MultipleChoices and < HttpStatusCode.BadRequest)
                throw new NMBException(NMBError.Status((int)response.StatusCode));
            return await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync();
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
        {
            throw new NMBException(NMBError.Connection(e));
        }
    }

    UserIdentification Read(byte[] body)
    {
        try
        {
            using var reply = JsonDocument.Parse(body);
            int code = reply.RootElement.GetProperty("error").GetProperty("code").GetInt32();
            if (code != 0) throw new NMBException(NMBError.Refused(code));

            var data = reply.RootElement.GetProperty("data");
            string uid = data.GetProperty("uid").ToString(), sign = data.GetProperty("sign").ToString();
            long expireTime = data.GetProperty("time").GetInt64();
            string expected = signer.Sign(string.Create(CultureInfo.InvariantCulture, $"{uid}{expireTime}"));
            if (!CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(sign), Encoding.UTF8.GetBytes(expected)))
                throw new NMBException(NMBError.WrongSign());
            return new(ParseId(uid) ?? throw new FormatException("The uid is no number that a game server takes."), expireTime);
        }
        catch (Exception e) when (e is JsonException or KeyNotFoundException or InvalidOperationException or FormatException)
        {
            throw new NMBException(NMBError.Unreadable(e));
        }
    }

    internal static int? ParseId(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int id) && id > 0 ? id : null;
}
