/*
 * Answers requests for other players' cards and for the PvP ranking by merging simulated
 * neighbours with players from the database. Both requests call GetRanking, which sorts everybody
 * again each time and keeps no result. For single cards, Meet then adds the rank to a fuller card,
 * taken from the neighbours or built by Describe.
 */
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>Everybody whom a player can meet, living or simulated, as others see him.</summary>
sealed class Society(Neighbours neighbours, Database database, Func<long, Member?> find)
{
    const int MaxCards = 100;

    public GetOtherPlayerInfoReply GetOthers(GetOtherPlayerInfoCmd cmd)
    {
        // Repeated ids count towards the limit too.
        if (cmd.TargetZovidList.Count > MaxCards) throw new Refusal(Result.InvalidRequest);
        // Throws if a neighbour and a player share an id, so the two id ranges must not overlap.
        var ranking = GetRanking().ToDictionary(card => card.Zovid, card => card.PvpRanking);
        // ToDictionary would throw on a repeated id, hence Distinct. An id without a rank gets 0.
        var cards = cmd.TargetZovidList.Distinct().ToDictionary(id => id, id => Meet(id, ranking.GetValueOrDefault(id)));
        // Follows the order of the request, repeats included; OfType drops the nulls of unknown
        // ids.
        return new() { TargetPlayerInfoList = { cmd.TargetZovidList.Select(id => cards[id]).OfType<OtherPlayerInfo>() } };
    }

    public GetPvpRanksDataReply GetRanks(Member me)
    {
        var ranking = GetRanking();
        // The own rank comes from the whole list, so it can exceed MaxCards. First throws if the
        // database has no base for this member.
        return new() { Ranks = { ranking.Take(MaxCards) }, MyRanking = ranking.First(card => card.Zovid == me.Id).PvpRanking };
    }

    /// <summary>All of them, the best first, without their teams.</summary>
    public List<OtherPlayerInfo> GetRanking()
    {
        var ranking = neighbours.Cards.Select(card => new OtherPlayerInfo { Zovid = card.Zovid, Name = card.Name, Icon = card.Icon, Trophy = card.Trophy })
            .Concat(database.LoadBases().Select(player => new OtherPlayerInfo { Zovid = player.Id, Name = player.Base.Name, Icon = player.Base.Icon, Trophy = player.Base.Trophy }))
            .OrderByDescending(card => card.Trophy).ThenBy(card => card.Zovid).ToList();
        // Equal trophies still get different ranks: ids 7 and 3 with 50 each become 2 and 1.
        foreach (var (index, card) in ranking.Index()) card.PvpRanking = index + 1;
        return ranking;
    }

    OtherPlayerInfo? Meet(long id, int ranking)
    {
        // Cloned because the next line writes the rank into the card, which would otherwise change
        // the neighbour's own.
        var card = neighbours.Find(id)?.Clone() ?? (find(id) is { } member ? Describe(member) : null);
        card?.PvpRanking = ranking;
        return card;
    }

    /// <summary>
    /// Reads the member's state, not the database; without a defense deck the team is empty, not
    /// null.
    /// </summary>
    static OtherPlayerInfo Describe(Member member)
    {
        var (player, counters) = (member.State, member.State.Profile);
        return new()
        {
            Zovid = member.Id,
            Name = player.Base.Name,
            Icon = player.Base.Icon,
            Trophy = player.Base.Trophy,
            DefenseTeam = player.Chara.GetDeck(player.Base.DefenseDeckId) is { } deck ? player.Chara.GetTeam(deck) : new(),
            Profile = new()
            {
                MaxTrophy = counters.MaxTrophy,
                PvpWinCount = counters.PvpWinCount,
                MaxPvpWinCountInARow = counters.MaxPvpWinCountInARow,
                MaxDefeatedPvpTeamPower = counters.MaxDefeatedPvpTeamPower,
                Exp = player.Base.Exp,
            },
        };
    }
}
