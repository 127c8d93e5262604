using Game.Players;
using Game.Protocol;
using Google.Protobuf;

namespace Game.Server;

/// <summary>A player as the server holds him: his state as he knows it himself, and what is kept from him.</summary>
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

    /// <summary>Null when his last request has changed nothing, and may simply be done again.</summary>
    public Answered? LastAnswered { get; set; }

    /// <summary>What he is told before the reply to the request at hand, once that has been saved.</summary>
    public List<IMessage> Pushes { get; } = [];

    /// <summary>Adds to what is saved, in the same step, whatever changed in hiding.</summary>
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

    /// <summary>As a log may name him.</summary>
    public override string ToString() => $"player {Masked.Id(Id)}";
}
