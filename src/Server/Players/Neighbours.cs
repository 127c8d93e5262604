using Game.Character;
using Game.Master;
using Game.Master.Core;
using Msg;

namespace Game.Server;

/// <summary>Simulated players of every strength, so that there are always opponents in the arena. They never change.</summary>
sealed class Neighbours
{
    /// <summary>Far above the ids of real players.</summary>
    const long FirstId = 1L << 40;
    const int BestTrophy = 2600, TrophiesPerWin = 12, TrophiesPerWinInARow = 150;

    readonly MasterSet tables;
    readonly OtherPlayerInfo[] cards;
    readonly int[] powers;

    public Neighbours(MasterSet tables)
    {
        this.tables = tables;
        string[] names = ReadNames();
        cards = [.. names.Select((name, index) => MakeCard(index, name, progress: (double)index / (names.Length - 1)))];
        powers = [.. cards.Select(card => card.DefenseTeam.GetPower(tables.Core))];
    }

    public IReadOnlyList<OtherPlayerInfo> Cards => cards;

    public OtherPlayerInfo? Find(long id) => id >= FirstId && id < FirstId + cards.Length ? cards[id - FirstId] : null;

    /// <summary>All neighbours, ordered by how close their team's power is to the given one.</summary>
    public IEnumerable<OtherPlayerInfo> GetClosestTo(int power) => cards.OrderBy(card => Math.Abs(GetPower(card.Zovid) - power));

    /// <summary>Those whose teams are weaker than a power, the strongest first; but never fewer than the three weakest of all.</summary>
    public IEnumerable<long> GetWeakerThan(int power)
    {
        var byPower = cards.Select(card => card.Zovid).OrderBy(GetPower).ToList();
        return byPower.Take(Math.Max(3, byPower.Count(id => GetPower(id) < power))).Reverse();
    }

    public int GetPower(long id) => powers[id - FirstId];

    /// <summary>Three names in four are English, as players of all languages read Latin letters. The others come from the other languages in turn.</summary>
    static string[] ReadNames()
    {
        const int Share = 4;
        return
        [
            .. ServerTexts.FindAll("People_name").Select((languages, index) =>
                languages[index % Share < Share - 1 ? 0 : 1 + index / Share % (languages.Length - 1)]),
        ];
    }

    /// <param name="progress">From 0 for a beginner to 1 for a player who has reached everything.</param>
    OtherPlayerInfo MakeCard(int index, string name, double progress)
    {
        var team = MakeTeam(progress, new Random(index));
        int trophy = Grow(0, BestTrophy, progress);
        return new()
        {
            Zovid = FirstId + index,
            Name = name,
            Icon = team.Chara1.MasterId,
            Trophy = trophy,
            DefenseTeam = team,
            Profile = new()
            {
                MaxTrophy = trophy,
                PvpWinCount = trophy / TrophiesPerWin,
                MaxPvpWinCountInARow = trophy / TrophiesPerWinInARow,
                MaxDefeatedPvpTeamPower = team.GetPower(tables.Core),
            },
        };
    }

    TeamData MakeTeam(double progress, Random random)
    {
        var core = tables.Core;
        CharacterTableRecord[] heroes = [.. core.CharacterTable.Records.Values];
        random.Shuffle(heroes);
        CharaData[] team = [.. heroes.Take(5).Select(MakeHero)];
        EquipmentData?[] gear = [.. team.Select(MakePiece)];
        return new()
        {
            Chara1 = team[0], Chara2 = team[1], Chara3 = team[2], Chara4 = team[3], Chara5 = team[4],
            Equipment1 = gear[0], Equipment2 = gear[1], Equipment3 = gear[2], Equipment4 = gear[3], Equipment5 = gear[4],
        };

        CharaData MakeHero(CharacterTableRecord hero, int place)
        {
            // Each hero gets stars and ranks a little after the one before. If all got them at once, the next neighbour would be far stronger.
            double reached = Math.Clamp(progress + (4 * progress - place) * .04, 0, 1);
            int stars = Grow(1, core.CharaRarity.Highest, reached), rank = Grow(0, tables.Chara.MaxRank, reached);
            return new() { MasterId = hero.Id, Rarity = stars, CharaRank = rank, Level = Grow(1, tables.Chara.GetCharaMaxLevel(stars, rank), progress) };
        }

        // Heroes with one star have no gear yet.
        EquipmentData? MakePiece(CharaData hero, int place) => hero.Rarity == 1 ? null : new()
        {
            Id = place + 1,
            MasterId = core.EquipmentTable.Records.Values
                .First(kind => kind.Rarity == hero.Rarity && kind.Attribute == core.CharacterTable[hero.MasterId].Attribute).Id,
            Level = Grow(1, core.EquipmentExpSetting[hero.Rarity].MaxLevel, progress),
        };
    }

    static int Grow(int from, int to, double progress) => from + (int)(progress * (to - from));
}
