namespace Game.Journeys;

/// <summary>Counts the rice, iron and mana that a player gets, from the first ones on, and how much of it the garden makes.</summary>
public sealed class Income
{
    static readonly ObjType[] Kinds = [ObjType.Rice, ObjType.Iron, ObjType.Mana];

    readonly long[] owned = new long[Kinds.Length], earned = new long[Kinds.Length], harvested = new long[Kinds.Length];

    /// <summary>The garden's share of each resource, per cent.</summary>
    public IEnumerable<(ObjType Kind, int Percent)> Harvests => Kinds.Select((kind, i) => (kind, (int)(100 * harvested[i] / Math.Max(1, earned[i]))));

    /// <summary>Counts what the player has got since the last call.</summary>
    internal void Note(PlayerState player, bool isHarvest = false)
    {
        for (int i = 0; i < Kinds.Length; i++)
        {
            long now = player.GetNum(Kinds[i]), gain = Math.Max(0, now - owned[i]);
            owned[i] = now;
            earned[i] += gain;
            if (isHarvest) harvested[i] += gain;
        }
    }
}
