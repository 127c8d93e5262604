using Game.Players;
using Google.Protobuf;

namespace Game.Server;

/// <summary>A player as the server holds him: his state as he knows it himself, and what is kept from him.</summary>
sealed class Member(long id, PlayerState state, HiddenData hidden)
{
    HiddenData known = hidden.Clone();

    public long Id => id;
    public PlayerState State => state;
    public HiddenData Hidden { get; private set; } = hidden;

    /// <summary>The request whose reply is saved.</summary>
    public byte[]? Answered { get; set; }

    /// <summary>Adds to what is saved, in the same step, whatever changed in hiding.</summary>
    public void TakeHiddenChanges(List<PlayerRow> rows)
    {
        if (Hidden.Equals(known)) return;
        rows.Add(new(nameof(HiddenData), 0, Hidden.ToByteArray()));
        known = Hidden.Clone();
    }

    public void Undo()
    {
        state.Undo();
        Hidden = known.Clone();
    }
}
