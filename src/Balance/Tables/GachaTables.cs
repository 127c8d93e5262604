/*
 * Turns the hand-written banners, odds and first cards into the rows of the summoning files. AddTo
 * drives the work and hands each result to MadeFiles together with the names of the lists it was
 * made from. Describe checks a banner before it builds the row, and DescribeCards spreads the
 * chance of each number of stars over the heroes. A banner points to its cards by a key of Odds,
 * and the same key is the name under which that table of cards is added.
 */
using Msg;
using static Game.Balance.CityKnobs;

namespace Game.Balance;

/// <summary>The summoning banners, and the chances of their cards.</summary>
static class GachaTables
{
    public static void AddTo(MadeFiles files)
    {
        files.Add(Banners.Select(Describe), nameof(Banners));
        // All tables of odds have the same columns.
        foreach (var (table, chances) in Odds)
            files.AddAs(table, DescribeCards(chances, onlyNeighbours: table == NeighbourOdds),
                nameof(Odds), nameof(Neighbours), nameof(NeighbourWeight), nameof(GuestWeight));

        // The starting heroes form group 1 with one star each, and the surprise cards form group
        // 2. The ids run on through both groups: after three starters, the first surprise gets id
        // 4.
        var shards = BattleKnobs.Starters.Select(hero => (Group: 1, Hero: hero, Stars: 1));
        var surprises = FirstSurprise.Select(card => (Group: 2, card.Hero, card.Stars));
        files.Add(shards.Concat(surprises).Select((card, i) => new TutorialGachaLine
        {
            Id = i + 1, Group = card.Group, Chara = card.Hero, Rarity = card.Stars, Rate = 1,
        }), nameof(BattleKnobs.Starters), nameof(FirstSurprise));
        // Both arrays are read from FirstHeroes in the same order, so the same position in each
        // belongs to the same card.
        files.Add(new TutorialGachaConstants
        {
            RegularCharaN = [.. FirstHeroes.Select(card => card.Hero)],
            RegularCharaNRarity = [.. FirstHeroes.Select(card => card.Stars)],
            Group1OddsCount = FirstShards,
            Group2OddsCount = 1,
        }, nameof(FirstHeroes), nameof(FirstShards));
    }

    /// <summary>
    /// Throws if the banner has more guests than plates, or names odds that are not a key of Odds.
    /// Empty odds are allowed.
    /// </summary>
    static GachaConfigLine Describe(Banner banner)
    {
        // A large picture shows the names of its three featured heroes; without one, the banner shows one hero at a time in the middle.
        (int X, int Y)[] plates = banner.Picture == "" ? [(0, -518), (0, -518), (0, -518)] : [(0, -530), (-344, -500), (344, -500)];
        if (banner.Guests.Length > plates.Length)
            throw new InvalidDataException($"Banner {banner.Id} ({banner.Text}) has {banner.Guests.Length} guests, but can only show {plates.Length}.");
        foreach (string odds in new[] { banner.Odds, banner.LastOdds })
            if (odds != "" && !Odds.ContainsKey(odds)) throw new InvalidDataException($"Banner {banner.Id} ({banner.Text}): Odds lacks {odds}.");
        // Cut to the number of guests, so that the four arrays about guests have equal lengths.
        // Two guests on a large picture stand at (0, -530) and (-344, -500), the first with 5
        // stars and the second with 4.
        plates = plates[..banner.Guests.Length];
        bool isPermanent = banner.Type <= 2;
        return new()
        {
            MasterId = banner.Id,
            NameId = $"Summon_{banner.Text}_name",
            Type = banner.Type,
            RegularGacha = isPermanent ? 1 : 0,
            RedrawNum = banner.Redraws,
            // A permanent banner is never withdrawn, so a limit would leave the player with one that refuses every draw.
            MaxPlayCount = banner.Redraws > 0 && !isPermanent ? 1 : 0,
            TenjouEnabled = banner.HasPity ? 1 : 0,
            FreeGacha = banner.HasFreeDraw ? 1 : 0,
            Gem1 = banner.Gems,
            Gem2 = banner.GemsForTen,
            TokenId = banner.Ticket?.Id ?? 0,
            TokenNum = banner.Ticket?.Num ?? 0,
            Token2Id = banner.TicketForTen?.Id ?? 0,
            Token2Num = banner.TicketForTen?.Num ?? 0,
            BigBanner = banner.Picture,
            Banner = $"{banner.Text}_s",
            Odds1 = banner.Odds,
            Odds2 = banner.LastOdds,
            BottonText = banner.GemsForTen > 0 || banner.TicketForTen != null ? $"Summon_{banner.Text}_ten" : "",
            CharaNId = banner.Guests,
            CharaNRarity = [.. banner.Guests.Select((_, i) => i == 0 ? 5 : 4)],
            CharaNNameX = [.. plates.Select(plate => plate.X)],
            CharaNNameY = [.. plates.Select(plate => plate.Y)],
            Order = banner.Order,
        };
    }

    /// <summary>The weights of each number of stars add up to its chance.</summary>
    static IEnumerable<Gacha20210531FreeLine> DescribeCards(int[] chances, bool onlyNeighbours)
    {
        // The first starting hero comes first, then all others by their ids.
        int[] heroes = onlyNeighbours ? Neighbours : [.. BattleKnobs.Heroes.Select(hero => hero.Id).OrderBy(id => (id != BattleKnobs.Starters[0], id))];
        // Index 0 stands for one star, and a chance of 0 gives no cards. Neighbours weigh more
        // only up to three stars. With a chance of 60, three heroes, one of them a neighbour, and
        // a NeighbourWeight of 2, the shares add up to 4: the neighbour gets 60 * 1000 * 2 / 4 =
        // 30000 and the others 15000 each. Each weight is rounded by itself, so a sum can differ
        // slightly from its chance.
        var cards = from chance in chances.Index()
                    where chance.Item > 0
                    let stars = chance.Index + 1
                    let shares = heroes.Select(hero => (Hero: hero, Share: stars <= 3 && Neighbours.Contains(hero) ? NeighbourWeight : 1)).ToList()
                    from share in shares
                    select (share.Hero, Stars: stars, Weight: (int)Math.Round(chance.Item * 1000.0 * share.Share / shares.Sum(other => other.Share)));
        // Ids are given after the cards without a chance are dropped, so they have no gaps and
        // start again at 1 in each table.
        return cards.Select((card, i) => new Gacha20210531FreeLine
        {
            Id = i + 1, CharaId = card.Hero, Type = (int)ObjType.Chara, Rate = card.Weight, Rarity = card.Stars, PickupRate = card.Weight * GuestWeight,
        });
    }
}
