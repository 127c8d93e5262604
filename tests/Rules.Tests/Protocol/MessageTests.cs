/*
 * Checks the numbers, interfaces, wire bytes and text dumps of the protocol messages. Travelling
 * makes an empty instance of each top-level message type in the client request descriptor, so a
 * newly declared message enters the first two tests by itself. The other tests use hand-made
 * messages whose bytes or dump lines are known.
 */
using Google.Protobuf;
using Msg;

namespace Game.Tests.Protocol;

public class MessageTests
{
    static IEnumerable<IMessage> Travelling => ClientRequestReflection.Descriptor.MessageTypes.Select(m => m.Parser.ParseFrom([]));

    [Fact]
    public void Every_message_that_travels_has_a_number_of_its_own_and_a_reply_that_of_its_request_plus_one()
    {
        // Both sequences ascend, so they differ if a number has no message, a message has no
        // number or two messages share one.
        var numbers = Enum.GetValues<MsgType>().Where(type => (int)type >= 1000);
        Assert.Equal(numbers, Travelling.Select(MsgHelper.GetMsgTypeEnumValue).Order());
        Assert.All(Travelling, message => Assert.IsType(message.GetType(), MsgHelper.GetMsgParser(MsgHelper.GetMsgTypeEnumValue(message))!.ParseFrom([])));
        // The reply is made by the command itself, which ties the pair together: a command
        // numbered 1000 would need the reply 1001.
        Assert.All(Travelling.OfType<ICmd>(),
            cmd => Assert.Equal(MsgHelper.GetMsgTypeEnumValue(cmd) + 1, MsgHelper.GetMsgTypeEnumValue(cmd.CreateReply(Result.Ok))));
    }

    [Fact]
    public void Each_message_has_the_interfaces_that_fit_its_name_and_fields()
    {
        // Comparing two booleans checks both directions: a fitting name without the interface
        // fails, and so does the interface without the name.
        Assert.All(Travelling, message => Assert.Equal(message.Descriptor.Name[^3..] == "Cmd", message is ICmd));
        Assert.All(Travelling, message => Assert.Equal(message.Descriptor.FindFieldByName("rcode") != null, message is IReply));
        Assert.All(Travelling, message => Assert.Equal(message.Descriptor.FindFieldByName("result_set") != null, message is IChangeReply));
    }

    /// <summary>
    /// A protobuf tag is the field number shifted left by three bits plus the wire type, so 0805 is
    /// field 1 holding the varint 5. Renumbering a field would still compile but change these
    /// bytes.
    /// </summary>
    public static TheoryData<IMessage, string> Encodings => new()
    {
        { new GetSyncDataCmd(), "" },
        { new GetSyncDataCmd { PopupHintFlags = 5 }, "0805" },
        { new GetSyncDataCmd { CategoryTagLogin = true }, "B83E01" },
        { new ObjData { Type = ObjType.Rice, Num = 500 }, "080318F403" },
        { new QuitGuildCmd { PrivateZovid = 5 }, "980605" },
    };

    [Theory, MemberData(nameof(Encodings))]
    public void Fields_keep_their_numbers_on_the_wire(IMessage message, string bytes) => Assert.Equal(bytes, Convert.ToHexString(message.ToByteArray()));

    [Fact]
    public void A_dump_contains_no_credentials()
    {
        // The pattern looks for the first six digits of each id, so an id that is only cut short
        // in the dump is caught too.
        var login = new LoginCmd { Zovid = 123_456_789, DeviceId = 987_654_321, AccessToken = "open sesame" };
        Assert.DoesNotMatch("123456|987654|sesame", MsgHelper.GetMsgDump(login));
    }

    [Fact]
    public void A_dump_shows_every_field_and_what_is_absent()
    {
        // A zone made here keeps the expected text independent of the machine's settings: 123 ms
        // after the epoch reads 09:00:00.123.
        var japan = TimeZoneInfo.CreateCustomTimeZone("Japan", TimeSpan.FromHours(9), null, null);
        var push = new OnServerDataUpdatedTask { OpGachaList = { new OpGachaData { Id = 3, StartTime = 123 } } };
        string[] lines = MsgHelper.GetMsgDump(push, zone: japan).TrimEnd().Split(Environment.NewLine);

        // The six bytes are a tag and a length for the list entry, then a tag and a one-byte value
        // for each of its two fields.
        Assert.Equal(["---------- OnServerDataUpdatedTask msg, byte size=6 ----------",
            "OnServerDataUpdatedTask", "   OpGachaList<List>, Count=1", "      index: 0"], lines[..4]);
        Assert.Contains("         Id[Int32]=3", lines);
        Assert.Contains("         StartTime[Int64]=1970/01/01 09:00:00.123(123)", lines);
        Assert.Equal("   DungeonInfoList<List>, Count=0", lines[^1]);
        Assert.Contains("   ResultSet: null", MsgHelper.GetMsgDump(new ChangeNameReply()));
        Assert.DoesNotContain("ResultSet", MsgHelper.GetMsgDump(new ChangeNameReply(), filledOnly: true));
        Assert.DoesNotContain("Category", MsgHelper.GetMsgDump(new ChangeNameCmd()));
    }
}
