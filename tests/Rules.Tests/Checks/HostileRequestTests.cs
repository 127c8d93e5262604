/*
 * Feeds randomly filled requests to their checks, and fails if one throws or if the player's saved
 * state has changed at the end. Fill and Value build the messages through protobuf reflection, so
 * a new checked request type is covered without a change here. The samples share one player, hence
 * the single thread.
 */
using System.Collections;
using CsCheck;
using Game.Tests.Players;
using Google.Protobuf;
using Google.Protobuf.Reflection;
using Msg;

namespace Game.Tests.Checks;

public class HostileRequestTests
{
    /// <summary>
    /// Parsing no bytes gives a message with default values, which is enough to see whether its
    /// type implements ICheckedCmd.
    /// </summary>
    static readonly MessageDescriptor[] checkedRequests =
        [.. ClientRequestReflection.Descriptor.MessageTypes.Where(m => m.Parser.ParseFrom([]) is ICheckedCmd)];
    static readonly int[] numbers = [int.MinValue, -1, 0, 1, 2, 3, 4, 5, 7, 9, 11, 21, 41, 51, 101, 201, 202, 1101, 10001, 10002, int.MaxValue];

    /// <summary>Whatever a request contains, its check returns a result and changes nothing.</summary>
    [Fact]
    public void No_request_breaks_its_check()
    {
        var player = TestPlayer.Settled();
        var before = player.Save().Clone();
        Gen.Select(Gen.Int[0, checkedRequests.Length - 1], Gen.Int[0, numbers.Length - 1].Array[24]).Sample((which, picks) =>
        {
            // The index wraps round, so a message that needs more than 24 numbers uses the first
            // ones again.
            int next = 0;
            var cmd = Fill(checkedRequests[which], () => numbers[picks[next++ % picks.Length]]);
            ((ICheckedCmd)cmd).Check(player);
        }, iter: 10_000, threads: 1);
        // Compared once after all samples, so a failure here doesn't tell which request made the
        // change.
        Assert.Equal(before, player.Save());
    }

    static IMessage Fill(MessageDescriptor type, Func<int> pick)
    {
        var message = type.Parser.ParseFrom([]);
        // The mask gives a repeated field 0 to 3 elements even for negative picks: -1 gives 3 and
        // int.MinValue gives 0. Message types must not contain themselves, as nothing else would
        // end the recursion.
        foreach (var field in type.Fields.InDeclarationOrder())
            if (field.IsRepeated)
                for (int i = pick() & 3; i > 0; i--) ((IList)field.Accessor.GetValue(message)).Add(Value(field, pick));
            else field.Accessor.SetValue(message, Value(field, pick));
        return message;
    }

    /// <summary>
    /// Enums may get numbers that they don't define. The last branch yields an int, so a field of
    /// another type, such as double or bytes, needs its own branch, because the accessor casts the
    /// value.
    /// </summary>
    static object Value(FieldDescriptor field, Func<int> pick) => field.FieldType switch
    {
        FieldType.Message => Fill(field.MessageType, pick),
        FieldType.Enum => Enum.ToObject(field.EnumType.ClrType, pick()),
        FieldType.Bool => pick() > 0,
        FieldType.String => new string('x', pick() & 127),
        FieldType.Int64 => (long)pick(),
        _ => pick(),
    };
}
