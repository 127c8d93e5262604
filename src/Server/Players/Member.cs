using Game.Players;
using Game.Protocol;
using Google.Protobuf;

namespace Game.Server;

/// <summary>A player as the server holds him: his state as he knows it himself, and what is kept from him.</summary>
sealed class Member(long id, PlayerState state, HiddenData hidden)
{
    HiddenData known = hidden.Clone();

    public long Id => id;
    public PlayerState State => state;
    public HiddenData Hidden { get; private set; } = hidden;

    /// <summary>Null when his last request has changed nothing, and may simply be done again.</summary>
    public Answered? LastAnswered { get; set; }

    /// <summary>What he is told before the reply to the request at hand, once that has been saved.</summary>
    public List<IMessage> Pushes { get; } = [];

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
        Pushes.Clear();
    }

    /// <summary>As a log may name him.</summary>
    public override string ToString() => $"player {Masked.Id(id)}";
}
