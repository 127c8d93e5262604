/*
 * Keeps a set of ids that only grows, apart from undoing, and reports each new one once. Two sets
 * do the work: held is what the player has now, known is what TakeChanges has already reported.
 * The two functions given to the constructor pick the id lists in a snapshot and in the changes,
 * so the same code serves different kinds of ids.
 */
using System.Collections;
using Google.Protobuf;
using Google.Protobuf.Collections;
using Msg;

namespace Game.Players;

/// <summary>Ids of things that can be taken only once. None is ever given back.</summary>
public sealed class TakenIds : IRecords, IEnumerable<int>
{
    readonly Func<PlayerLoginData, RepeatedField<int>> inSnapshot;
    readonly Func<PlayerChanges, RepeatedField<int>> inChanges;
    readonly SortedSet<int> held = [], known = [];

    internal TakenIds(Func<PlayerLoginData, RepeatedField<int>> inSnapshot, Func<PlayerChanges, RepeatedField<int>> inChanges)
    {
        this.inSnapshot = inSnapshot;
        this.inChanges = inChanges;
    }

    public bool Contains(int id) => held.Contains(id);
    public void Add(int id) => held.Add(id);

    public IEnumerator<int> GetEnumerator() => held.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void IRecords.Load(PlayerLoginData snapshot)
    {
        held.Clear();
        held.UnionWith(inSnapshot(snapshot));
    }

    void IRecords.Save(PlayerLoginData snapshot) => inSnapshot(snapshot).Add(held);
    void IRecords.Apply(PlayerChanges changes) => held.UnionWith(inChanges(changes));

    void IRecords.TakeChanges(PlayerChanges changes)
    {
        // known.Add is true only for an id not seen before, so the filter also marks it as
        // reported: with held 3, 5 and known 3, only 5 is written.
        foreach (int id in held.Where(known.Add))
        {
            var piece = new PlayerLoginData();
            inSnapshot(piece).Add(id);
            inChanges(changes).Add(id);
            changes.Rows.Add(new(nameof(TakenIds), id, piece.ToByteArray()));
        }
    }

    /// <summary>
    /// Drops the ids added since the last TakeChanges, because known has only those reported by
    /// then.
    /// </summary>
    void IRecords.Undo() => held.IntersectWith(known);

    /// <summary>Does nothing, since ids that were taken never change.</summary>
    void IRecords.Renew(PlayerChanges changes) { }
}
