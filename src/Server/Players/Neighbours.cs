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

    public int GetPower(long id) => powers[id - FirstId];

    /// <summary>The names of all neighbours, from each language in turn.</summary>
    static string[] ReadNames() => [.. ServerTexts.FindAll("People_name").Select((languages, index) => languages[index % languages.Length])];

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
        int stars = Grow(1, core.CharaRarity.Highest, progress);
        int rank = Grow(0, tables.Chara.MaxRank, progress);
        int level = Grow(1, tables.Chara.GetCharaMaxLevel(stars, rank), progress);
        CharacterTableRecord[] heroes = [.. core.CharacterTable.Records.Values];
        random.Shuffle(heroes);
        return new()
        {
            Chara1 = Hero(0), Chara2 = Hero(1), Chara3 = Hero(2), Chara4 = Hero(3), Chara5 = Hero(4),
            Equipment1 = Piece(0), Equipment2 = Piece(1), Equipment3 = Piece(2), Equipment4 = Piece(3), Equipment5 = Piece(4),
        };

        CharaData Hero(int place) => new() { MasterId = heroes[place].Id, Rarity = stars, CharaRank = rank, Level = level };

        // Beginners have no gear yet.
        EquipmentData? Piece(int place) => stars == 1 ? null : new()
        {
            Id = place + 1,
            MasterId = core.EquipmentTable.Records.Values.First(kind => kind.Rarity == stars && kind.Attribute == heroes[place].Attribute).Id,
            Level = Grow(1, core.EquipmentExpSetting[stars].MaxLevel, progress),
        };
    }

    static int Grow(int from, int to, double progress) => from + (int)(progress * (to - from));
}
