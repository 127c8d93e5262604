using Game.Character;
using Msg;

namespace Game.Server;

/// <summary>All real and simulated players, as other players see them.</summary>
sealed class PlayerDirectory
{
    const int RanksShown = 100;

    /// <summary>Orders players by trophies, the most first, and then by id, so that no two share a rank.</summary>
    static readonly Comparer<PlayerSummary> ByRank = Comparer<PlayerSummary>.Create((one, other) => (other.Trophy, one.Id).CompareTo((one.Trophy, other.Id)));

    readonly Neighbours neighbours;
    readonly Func<long, Member?> findMember;
    readonly Dictionary<long, PlayerSummary> standings = [];
    /// <summary>The power of each defence team, calculated when it is first needed and again after its player has changed.</summary>
    readonly Dictionary<long, int> powers = [];

    /// <param name="players">The base records of all players of this server.</param>
    public PlayerDirectory(Neighbours neighbours, IEnumerable<(long Id, PlayerData Base)> players, Func<long, Member?> findMember)
    {
        this.neighbours = neighbours;
        this.findMember = findMember;
        foreach (var card in neighbours.Cards) standings[card.Zovid] = new(card.Zovid, card.Name, card.Icon, card.Trophy, CanBeChallenged: true);
        foreach (var (id, player) in players) Update(id, player);
    }

    /// <summary>Must be called whenever a player has been saved, so that rankings need no access to the disk.</summary>
    public void Update(long id, PlayerData player)
    {
        standings[id] = new(id, player.Name, player.Icon, player.Trophy, player.CanBeChallenged);
        powers.Remove(id);
    }

    public bool Contains(long id) => standings.ContainsKey(id);

    /// <summary>
    /// All players who can be challenged and have heroes to defend them, ordered by how close their team's power is to the given one.
    /// </summary>
    public IEnumerable<long> GetOpponents(int power) => standings.Values
        .Where(standing => standing.CanBeChallenged && GetPower(standing.Id) > 0)
        .Select(standing => standing.Id)
        .OrderBy(id => Math.Abs(GetPower(id) - power));

    int GetPower(long id)
    {
        if (powers.TryGetValue(id, out int known)) return known;
        if (neighbours.Find(id) != null) return powers[id] = neighbours.GetPower(id);
        var player = findMember(id)!.State;
        return powers[id] = player.CharaComp.GetTeam(player.BaseComp.DefenseDeckId).GetPower(player.Tables.Core);
    }

    /// <summary>Returns a card for each requested id that exists, as often as it was requested.</summary>
    public GetOtherPlayerInfoReply GetOthers(GetOtherPlayerInfoCmd cmd)
    {
        var cards = cmd.TargetZovidList.Distinct().ToDictionary(id => id, GetCard);
        return new() { TargetPlayerInfoList = { cmd.TargetZovidList.Select(id => cards[id]).OfType<OtherPlayerInfo>() } };
    }

    /// <summary>Returns the highest ranks, without teams and profiles: the game requests the card of a player to show those.</summary>
    public GetPvpRanksDataReply GetRanks(Member me) => new()
    {
        Ranks = { standings.Values.Order(ByRank).Take(RanksShown).Select((standing, index) => standing.ToCard(rank: index + 1)) },
        MyRanking = GetRank(standings[me.Id]),
    };

    /// <summary>Null if no player has this id.</summary>
    public OtherPlayerInfo? GetCard(long id)
    {
        if (!standings.TryGetValue(id, out var standing)) return null;
        var card = standing.ToCard(GetRank(standing));
        if (neighbours.Find(id) is { } neighbour)
        {
            card.DefenseTeam = neighbour.DefenseTeam;
            card.Profile = neighbour.Profile;
            return card;
        }

        var player = findMember(id)!.State;
        card.DefenseTeam = player.CharaComp.GetTeam(player.BaseComp.DefenseDeckId);
        card.Profile = new()
        {
            MaxTrophy = player.Profile.MaxTrophy,
            PvpWinCount = player.Profile.PvpWinCount,
            MaxPvpWinCountInARow = player.Profile.MaxPvpWinCountInARow,
            MaxDefeatedPvpTeamPower = player.Profile.MaxDefeatedPvpTeamPower,
            Exp = player.BaseComp.Exp,
        };
        return card;
    }

    int GetRank(PlayerSummary standing) => 1 + standings.Values.Count(other => ByRank.Compare(other, standing) < 0);

    readonly record struct PlayerSummary(long Id, string Name, long Icon, int Trophy, bool CanBeChallenged)
    {
        public OtherPlayerInfo ToCard(int rank) => new() { Zovid = Id, Name = Name, Icon = Icon, Trophy = Trophy, PvpRanking = rank };
    }
}
