using Game.Players;
using Game.Protocol;
using Google.Protobuf;

namespace Game.Server;

/// <summary>A player on the server: the state that the player's game also has, and data that it does not receive.</summary>
sealed class Member
{
    HiddenData known;

    public Member(long id, PlayerState state, HiddenData hidden)
    {
        Id = id;
        State = state;
        Hidden = hidden;
        known = hidden.Clone();
        state.OpDataComp.MailListEx.ReserveIds(hidden.LastMailId);
        state.CharaComp.EquipmentList.ReserveIds(hidden.LastEquipmentId);
        state.CityComp.BuildingList.ReserveIds(hidden.LastBuildingId);
    }

    public long Id { get; }
    public PlayerState State { get; }
    public HiddenData Hidden { get; private set; }

    /// <summary>
    /// The last request that changed something, with its reply, in case it is sent again. Null if the last request changed nothing: it can simply be
    /// repeated.
    /// </summary>
    public StoredReply? LastReply { get; set; }

    /// <summary>Messages that the player receives before the reply to the current request, once the changes have been saved.</summary>
    public List<IMessage> Pushes { get; } = [];

    /// <summary>Adds the changes to the hidden data to the rows, so that they are saved in the same step.</summary>
    public void TakeHiddenChanges(List<PlayerRow> rows)
    {
        Hidden.LastMailId = State.OpDataComp.MailListEx.LastId;
        Hidden.LastEquipmentId = State.CharaComp.EquipmentList.LastId;
        Hidden.LastBuildingId = State.CityComp.BuildingList.LastId;
        if (Hidden.Equals(known)) return;
        rows.Add(new(nameof(HiddenData), 0, Hidden.ToByteArray()));
        known = Hidden.Clone();
    }

    public void Undo()
    {
        State.Undo();
        Hidden = known.Clone();
        Pushes.Clear();
    }

    /// <summary>The text for logs, with a masked id.</summary>
    public override string ToString() => $"player {Masked.Id(Id)}";
}
