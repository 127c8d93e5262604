/*
 * Gives NMBUserIdentification prepared replies from a FakeService and checks the player number or
 * failure code that comes back. Ask builds a new identification each time, so what one call leaves
 * for the next passes through the files in the folder. The tests rely on this: a good reply stores
 * the number, and a following status 500 shows that the stored one is used. Dispose ends the
 * service before it deletes the folder.
 */
using System.Security.Cryptography;
using System.Text;
using Game.Sdk;

namespace Client.Tests;

/// <summary>How the game handles an account service's replies. That the real one accepts its signatures is tested by every start.</summary>
public sealed class AccountServiceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly FakeService service = new();

    public void Dispose()
    {
        service.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A valid signature is the lower-case hex MD5 of uid, time and secret, joined without
    /// separators: uid 7, time 99 and "secret" are signed as "799secret".
    /// </summary>
    static string Sign(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    static string Reply(string uid, string sign) => $$$"""{"error":{"code":0},"data":{"uid":"{{{uid}}}","time":99,"sign":"{{{sign}}}"}}""";

    /// <summary>Returns the player's id, or the code of the failure.</summary>
    string Ask(int status, string body, string secret = "secret")
    {
        service.Reply = (status, body);
        var configuration = service.Configure(secret);
        var identification = new NMBUserIdentification(new(configuration, deviceId: 1), configuration, new(folder, service.Game.Host.Log));
        return service.Await<string>(done => identification.Get(asksAgain: false, id => done($"{id}"), error => done(error.GetReadableUniqueCode())));
    }

    /// <summary>
    /// The first three rows break the signature: a wrong secret, the signature of another uid, and
    /// upper-case hex. The fourth is signed correctly, but 3000000000 exceeds the int maximum of
    /// 2147483647 and gets the same code as a body without usable data.
    /// </summary>
    public static TheoryData<int, string, string> Failures => new()
    {
        { 200, Reply("7", Sign("799guessed")), "110105-5001" },
        { 200, Reply("8", Sign("799secret")), "110105-5001" },
        { 200, Reply("7", Sign("799secret").ToUpperInvariant()), "110105-5001" },
        { 200, Reply("3000000000", Sign("300000000099secret")), "110103-5001" },
        { 200, """{"error":{"code":7}}""", "110104-7" },
        { 200, """{"error":{"code":0},"data":{"uid":"7"}}""", "110103-5001" },
        { 200, "[]", "110103-5001" },
        { 204, "", "110103-5001" },
        { 304, "", "110101-304" },
        { 404, "", "110102-4000" },
    };

    [Theory, MemberData(nameof(Failures))]
    public void A_reply_that_proves_no_player_fails_with_its_code_and_only_that_is_kept(int status, string body, string code)
    {
        Assert.Equal(code, Ask(status, body));
        // Exactly one file may remain, and it holds an expiry of 0, so a rejected uid leaves no
        // file of its own.
        string kept = Assert.Single(Directory.GetFiles(folder));
        Assert.Equal(("nimbel.account.exipretime", "0"), (Path.GetFileName(kept), File.ReadAllText(kept)));
    }

    [Fact]
    public void The_number_is_kept_for_the_server_that_gave_it_and_for_no_other()
    {
        Assert.Equal("7", Ask(200, Reply("7", Sign("799secret"))));
        // A 500 brings no number, so this 7 comes from storage. Under another secret the stored 7
        // is passed over and the reply's 8 is taken.
        Assert.Equal("7", Ask(500, ""));
        Assert.Equal("8", Ask(200, Reply("8", Sign("899other")), secret: "other"));
    }

    [Fact]
    public void A_number_that_cannot_be_read_is_asked_for_again()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only Linux has a file that nobody may read, not even an administrator.");
        // The link leads to a kernel file that can be written but not read, so reading the stored
        // number fails. The later status 500 shows that the new number was stored readably all the
        // same.
        File.CreateSymbolicLink(Path.Combine(folder, "nimbel.account.userid"), "/proc/sys/net/ipv4/route/flush");
        Assert.Equal("7", Ask(200, Reply("7", Sign("799secret"))));
        Assert.Equal("7", Ask(500, ""));
    }
}
