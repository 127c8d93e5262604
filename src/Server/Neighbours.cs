/*
 * Builds a fixed list of simulated arena opponents in the constructor and then serves it through
 * Cards and Find. Each name read from the embedded people.tsv becomes one player. Its index gives
 * the id, the random seed and the progress from 0 to 1 that scales stars, levels and trophies, so
 * moving a name changes the player behind it.
 */
using System.Text;
using Game.Master;
using Game.Master.Core;
using Msg;

namespace Game.Server;

/// <summary>The people next door: simulated players of every strength, so that nobody is alone in the arena. Each is always the same.</summary>
sealed class Neighbours
{
    const long FirstId = 1L << 40;
    const int Languages = 4, BestTrophy = 2600;

    readonly MasterTables tables;
    readonly List<OtherPlayerInfo> cards = [];

    public Neighbours(MasterTables tables)
    {
        this.tables = tables;
        var names = ReadNames();
        // The cast avoids integer division, which would give 0 to all but the last. Of 101 names,
        // index 50 gets 0.5.
        for (int i = 0; i < names.Count; i++) cards.Add(Make(i, (float)i / (names.Count - 1), names[i]));
    }

    /// <summary>The weakest first.</summary>
    public IReadOnlyList<OtherPlayerInfo> Cards => cards;

    public OtherPlayerInfo? Find(long id) => cards.Find(card => card.Zovid == id);

    /// <summary>Everybody's name, each in a language of his own.</summary>
    static List<string> ReadNames()
    {
        using var file = new StreamReader(typeof(Neighbours).Assembly.GetManifestResourceStream("people.tsv")!, Encoding.UTF8);
        // Column 0 holds the key, so rows 0 to 3 take columns 1 to 4 and row 4 starts again at 1.
        return [.. file.ReadToEnd().Split('\n').Where(line => line.StartsWith("People_name", StringComparison.Ordinal)).Select((line, i) => line.TrimEnd('\r').Split('\t')[1 + i % Languages])];
    }

    /// <param name="progress">From 0, who begins, to 1, who has reached everything.</param>
    OtherPlayerInfo Make(int index, float progress, string name)
    {
        var luck = new Random(index);
        int stars = Grow(1, tables.Core.CharaRarity.Highest), rank = Grow(0, tables.Core.RankUpSetting.Records.Count);
        int level = Grow(1, tables.Chara.GetCharaMaxLevel(stars, rank)), pieceLevel = Grow(1, 30), trophy = Grow(0, BestTrophy);
        CharacterTableRecord[] heroes = [.. tables.Core.CharacterTable.Records.Values];
        // Shuffles a copy, so the table keeps its order. Hero and Piece read this array, so it
        // must be shuffled before they run.
        luck.Shuffle(heroes);

        var team = new TeamData();
        (team.Chara1, team.Chara2, team.Chara3, team.Chara4, team.Chara5) = (Hero(0), Hero(1), Hero(2), Hero(3), Hero(4));
        if (stars > 1) (team.Equipment1, team.Equipment2, team.Equipment3, team.Equipment4, team.Equipment5) = (Piece(0), Piece(1), Piece(2), Piece(3), Piece(4));
        return new()
        {
            Zovid = FirstId + index,
            Name = name,
            Icon = heroes[0].Id,
            Trophy = trophy,
            DefenseTeam = team,
            Profile = new() { MaxTrophy = trophy, PvpWinCount = trophy / 12, MaxPvpWinCountInARow = trophy / 150, MaxDefeatedPvpTeamPower = team.GetPower(tables.Core) },
        };

        // Rounds down, so the top value needs progress 1: at 0.5, pieceLevel is 1 + (int)14.5 =
        // 15.
        int Grow(int from, int to) => from + (int)(progress * (to - from));
        CharaData Hero(int place) => new() { MasterId = heroes[place].Id, Rarity = stars, CharaRank = rank, Level = level };
        // First throws if no equipment has this rarity and the hero's attribute.
        EquipmentData Piece(int place) => new()
        {
            Id = place + 1,
            MasterId = tables.Core.EquipmentTable.Records.Values.First(kind => kind.Rarity == stars && kind.Attribute == heroes[place].Attribute).Id,
            Level = pieceLevel,
        };
    }
}
