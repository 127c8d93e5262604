/*
 * Lays out the drawings of the library on four sheets and writes them as JPEG files. Parts gives
 * each part of a sheet its size in units of its own, its drawing method and its ground colour;
 * Save stacks the parts of one sheet and scales each to the common width. The drawing methods
 * mostly place things by an index, with the remainder for the column and the quotient for the row,
 * and these places must fit the size in Parts, because Save draws inside that box. SmallGarden
 * works differently: it first collects its things with a depth, then draws them from far to near.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>Contact sheets of what the library draws, to be judged by eye.</summary>
public static class Contact
{
    /// <summary>The parts of the four sheets: name, size and what is on it.</summary>
    static readonly (string Sheet, int W, int H, Action<Ink> Draw, string Ground)[] Parts =
    [
        ("icons", 1760, 1260, Equipment, "cfe9f5"), ("icons", 1860, 960, Skills, "cfe9f5"), ("icons", 1690, 910, Goods, "cfe9f5"),
        ("garden", 1900, 1100, k => k.At(950, 560, () => SmallGarden(k), .78f), "bfe2f5"), ("garden", 2560, 1280, Stages, "cfe9f5"), ("garden", 2400, 1180, Land, "cfe9f5"),
        ("places", 2410, 1330, PlacesWide, "cfe9f5"), ("places", 2410, 1410, PlacesTall, "cfe9f5"), ("places", 2410, 1660, RoomsAll, "cfe9f5"), ("places", 2410, 1230, Areas, "cfe9f5"), ("places", 2410, 1900, Summons, "cfe9f5"),
        ("battles-and-stories", 2410, 1010, Cutins, "cfe9f5"), ("battles-and-stories", 2400, 1820, EffectFilms, "2c2450"), ("battles-and-stories", 1800, 780, Figures, "cfe9f5"), ("battles-and-stories", 2410, 920, Chat, "a8b8d8"), ("battles-and-stories", 2410, 1500, GuidePages, "cfe9f5"),
    ];

    /// <summary>
    /// Static fields are set in the order of the text, so this has to stay below Parts; above it,
    /// Parts would still be null here.
    /// </summary>
    public static readonly string[] Sheets = [.. Parts.Select(p => p.Sheet).Distinct()];

    /// <summary>Writes a sheet, its parts below each other.</summary>
    public static void Save(string sheet, string file, int width = 1600)
    {
        var parts = Parts.Where(p => p.Sheet == sheet).ToList();
        // The height uses the same whole-number division as the step of y below, so the parts fill
        // the surface exactly. For "icons" at width 1600 the heights are 1260 * 1600 / 1760 =
        // 1145, then 825 and 861, which makes 2831.
        using var s = SKSurface.Create(new SKImageInfo(width, parts.Sum(p => p.H * width / p.W)));
        var k = new Ink(s.Canvas);
        int y = 0;
        // The ground is filled before the part draws over it. The cast to float matters: 1600 /
        // 1760 in whole numbers would be a scale of 0.
        foreach (var (_, w, h, draw, ground) in parts) { k.At(0, y, () => k.Inside(Box(0, 0, w, h, 0), () => { k.Fill(Box(0, 0, w, h, 0), Hex(ground)); draw(k); }), width / (float)w); y += h * width / w; }
        using var o = File.Create(file);
        s.Snapshot().Encode(SKEncodedImageFormat.Jpeg, 84).SaveTo(o);
    }

    static void Equipment(Ink k)
    {
        // Shows the first 25 pieces large, five in a row, and again small at the right, to judge
        // them at both sizes. Piece 7 is in column 2 of row 1, so it stands at (630, 370) and
        // small at (1484, 152). The rank of the frame is the rarity less one, but at most 3.
        for (int i = 0; i < 25; i++)
        {
            var (name, colour, rarity) = Art.Equipment.All[i];
            k.At(130 + i % 5 * 250, 130 + i / 5 * 240, () => { Icons.Frame(k, Math.Min(3, rarity - 1), () => Art.Equipment.Draw(k, name, Pieces.All[colour].Color, rarity)); }, 2.2f);
            k.At(1300 + i % 5 * 92, 60 + i / 5 * 92, () => Icons.Frame(k, Math.Min(3, rarity - 1), () => Art.Equipment.Draw(k, name, Pieces.All[colour].Color, rarity)), .8f);
        }
        foreach (var (i, n) in new[] { "leather-armor", "gem-necklace", "visored-helm" }.Index()) k.At(1380 + i * 150, 620, () => Icons.Frame(k, 1, () => Art.Equipment.Draw(k, n, Pieces.All[i].Color)), 1.3f);
    }

    static void Skills(Ink k)
    {
        // Entry i is the colour of skill i, so these runs must follow the order of
        // Art.Skills.Names. They have 9, 10, 9, 7 and 8 entries, 43 together; a 44th name would be
        // outside the array.
        int[] colour = [.. Enumerable.Repeat(0, 9), .. Enumerable.Repeat(1, 10), .. Enumerable.Repeat(2, 9), .. Enumerable.Repeat(3, 7), .. Enumerable.Repeat(4, 8)];
        foreach (var (i, n) in Art.Skills.Names.Index())
        {
            k.At(95 + i % 9 * 178, 95 + i / 9 * 178, () => Icons.Skill(k, Pieces.All[colour[i]].Color, n), 1.6f);
            k.At(1660 + i % 3 * 66, 40 + i / 3 * 62, () => Icons.Skill(k, Pieces.All[colour[i]].Color, n), .55f);
        }
    }

    static void Goods(Ink k)
    {
        int n = 0;
        // Puts the next good into a grid with 14 in a row and moves the shared counter on, so the
        // order of the calls below is the order on the sheet. The 78 goods end in the sixth row at
        // y 652; from the 85th on, a seventh row at y 770 would run into the buffs at 800.
        void Show(int rank, Action draw) { k.At(62 + n % 14 * 118, 62 + n / 14 * 118, () => Icons.Frame(k, rank, draw), 1.08f); n++; }
        for (int s = 1; s < 4; s++) for (int c = 1; c < 6; c++) Show(s, () => Art.Goods.Draw(k, "Material", $"stone_{s}_{c}"));
        foreach (string m in new[] { "wood", "rock", "herb", "feather", "honey-pot", "yarn", "gem-stone", "bone", "spiral-shell", "glowing-star" }) Show(1, () => Art.Goods.Draw(k, "Material", m));
        foreach (string m in new[] { "red-apple", "bread", "grapes", "dango", "sheaf-of-rice", "nut-and-bolt", "crystal-ball", "cherry-blossom", "crescent-moon", "ticket", "scroll", "balloon", "hammer-and-wrench", "books", "gear", "rice", "iron", "mana", "love-letter" }) Show(2, () => Art.Goods.Draw(k, "General", m));
        foreach (string m in new[] { "rice", "iron", "mana" }) Show(0, () => Art.Goods.Draw(k, "Booster", m));
        for (int i = 1; i < 5; i++) Show(3, () => Art.Goods.Draw(k, "Shop", $"gems_{i}"));
        foreach (string m in new[] { "health-potion", "magic-potion", "anvil", "wheat", "gold-mine", "castle", "warehouse", "backpack", "holy-grail", "bookshelf", "gears", "cog", "notebook" }) Show(0, () => Art.Goods.Draw(k, "Research", m));
        foreach (string m in new[] { "bell", "bomb", "candy", "comet", "firecracker", "four-leaf-clover", "honey-pot", "hot-beverage", "hourglass-done", "magnet", "nazar-amulet", "rice-ball", "snowflake", "soap" }) Show(1, () => Art.Goods.Draw(k, "Battle", m));
        // The counter starts again for the buffs, which have a single row of 20 places.
        n = 0;
        foreach (string b in new[] { "atk", "def", "cri", "hit", "dodge", "poison", "regrowth", "healing", "untouchable", "confusion", "sleep", "stun", "taunt", "silence", "counter", "mirror", "share", "purge", "cleanse", "gauge" })
        {
            // Each buff appears at two sizes, and n % 3 - 1 goes through -1, 0 and 1 from one buff
            // to the next. Both drawings read n, so it rises only after them.
            k.At(64 + n % 20 * 82, 800, () => Art.Goods.Buff(k, b, n % 3 - 1), .74f); k.At(64 + n % 20 * 82, 870, () => Art.Goods.Buff(k, b, n % 3 - 1), .38f); n++;
        }
    }

    static void Stages(Ink k)
    {
        var iso = new Iso(k);
        // Three buildings share a row, each with its four stages side by side and 20 units more
        // between buildings. Building 4 at stage 3 gets x = 150 + (4 + 2) * 205 + 20 = 1400 and y
        // = 550. The part is 1280 high and so has room for four rows, or twelve buildings.
        for (int b = 0; b < Buildings.All.Length; b++)
            for (int stage = 1; stage < 5; stage++)
                k.At(150 + (b % 3 * 4 + stage - 1) * 205 + b % 3 * 20, 250 + b / 3 * 300, () => { iso.Ground(-1.5f, -1.5f, 3, 3, Buildings.Grass, Buildings.Earth); Buildings.All[b].Draw(iso, stage); }, 1);
    }

    static void Land(Ink k)
    {
        var iso = new Iso(k);
        // Draws a lawn of n by n cells centred on (x, y), then the thing on top of it. Taking off
        // n / 2 and adding a half centres the cells: one cell lies at 0, two lie at -0.5 and 0.5.
        void Cells(float x, float y, int n, Action draw, float s = 1.4f) => k.At(x, y, () => { for (int a = 0; a < n; a++) for (int b = 0; b < n; b++) { var (cx, cy) = Iso.At(a - n / 2f + .5f, b - n / 2f + .5f); k.At(cx, cy, () => Terrain.Lawn(k, (a + b) % 2)); } draw(); }, s);
        // The first nine decorations stand in a row on one cell each; the others get a lawn of
        // their own size and an x from the list of five, so a fifteenth decoration needs another
        // entry there.
        foreach (var (n, (name, cells)) in Decorations.All.Index()) Cells(n < 9 ? 90 + n * 128 : new[] { 1310, 1520, 1730, 1940, 2200 }[n - 9], n < 9 ? 140 : 240, n < 9 ? 1 : cells, () => Decorations.Draw(k, name));
        // The array of obstacles counts from 0, but Decorations.Obstacle takes numbers from 1.
        for (int n = 0; n < 8; n++) Cells(90 + n * 150, 330, Decorations.Obstacles[n].Cells, () => Decorations.Obstacle(k, n + 1));
        foreach (var (r, kind) in new[] { "path", "bricks" }.Index()) for (int f = 1; f < 12; f++) Cells(80 + (f - 1) * 112, 440 + r * 74, 1, () => Terrain.Road(k, kind, f), 1.5f);
        // a road that uses most forms, in the garden's own directions
        var road = new HashSet<(int, int)> { (0, 0), (1, 0), (2, 0), (3, 0), (3, 1), (3, 2), (2, 2), (1, 2), (0, 2), (0, 1), (1, 1), (2, 1), (4, 1), (-1, 1), (-2, 1), (-2, 0), (-2, -1), (-1, -1), (1, 3), (1, 4), (2, 4) };
        k.At(1620, 560, () =>
        {
            // Both axes of the grid run up the screen, x to the right and y to the left. The & 1
            // gives 0 or 1 for negative sums too, where % 2 could give -1. Cells whose x * 7 + y *
            // 3 divides by 5 take lawn 2 or 3 instead: (1, 1) gives 10 and so lawn 2.
            for (int x = -4; x < 7; x++) for (int y = -3; y < 7; y++) k.At((x - y) * 32, -(x + y) * 16, () => Terrain.Lawn(k, (x + y & 1) + ((x * 7 + y * 3) % 5 == 0 ? 2 : 0)));
            foreach (var (x, y) in road)
            {
                bool l = road.Contains((x - 1, y)), u = road.Contains((x, y + 1)), r = road.Contains((x + 1, y)), d = road.Contains((x, y - 1));
                // Picks the road form from the four neighbours. The cases with more neighbours
                // must come first, since the later ones ignore some sides and would catch them
                // too. Here (3, 1) has all four and gets 11, (0, 0) has only u and r and gets 6,
                // and the end (4, 1) has only l and falls through to 1. SmallGarden repeats this
                // table, so change both together.
                int form = (l, u, r, d) switch { (true, true, true, true) => 11, (true, _, true, true) => 10, (_, true, true, true) => 9, (true, true, true, _) => 8, (true, true, _, true) => 7, (_, true, true, _) => 6, (true, _, _, true) => 5, (_, _, true, true) => 4, (true, true, _, _) => 3, _ => u || d ? 2 : 1 };
                k.At((x - y) * 32, -(x + y) * 16, () => Terrain.Road(k, x < 1 ? "bricks" : "path", form));
            }
        }, 1.1f);
        // The list of places has seven entries, one for each wall piece; a further piece needs a
        // further entry.
        foreach (var (n, (name, _, _)) in Terrain.WallPieces.Index()) k.At(new[] { 190f, 440, 640, 790, 960, 1100, 1200 }[n], 800, () => Terrain.Wall(k, name), .95f);
        for (int n = 0; n < 4; n++) k.At(210 + n * 330, 1060, () => Terrain.Fog(k, n), .7f);
    }

    /// <summary>
    /// Three columns with a step of 330 fill the height of 1330 in Parts with four rows, so there
    /// is room for twelve places.
    /// </summary>
    static void PlacesWide(Ink k) { foreach (var (i, p) in Places.All.Index()) k.At(10 + i % 3 * 800, 10 + i / 3 * 330, () => k.Inside(Box(0, 0, 790, 320, 16), () => Places.Draw(k, p.Name, 790, 320, .66f, zoom: 1.5f))); }
    static void PlacesTall(Ink k)
    {
        foreach (var (i, p) in Places.All.Index()) k.At(10 + i % 6 * 400, 10 + i / 6 * 700, () => k.Inside(Box(0, 0, 390, 690, 16), () => Places.Draw(k, p.Name, 390, 690, i < 8 ? .27f : .5f)));
    }
    static void RoomsAll(Ink k)
    {
        // The tall pictures have just one row of six; a seventh room would be drawn over the
        // first. The wide ones below have two rows, which end above the places at y 1330.
        foreach (var (i, n) in Rooms.Names.Index()) { k.At(10 + i % 6 * 400, 10, () => k.Inside(Box(0, 0, 390, 690, 16), () => Places.Draw(k, n, 390, 690))); k.At(10 + i % 3 * 800, 720 + i / 3 * 300, () => k.Inside(Box(0, 0, 790, 290, 16), () => Places.Draw(k, n, 790, 290, .7f, zoom: 1.5f))); }
        foreach (var (i, (n, t)) in new[] { ("gate", Places.Hour.Dusk), ("meadow", Places.Hour.Night), ("castle", Places.Hour.Night) }.Index()) k.At(10 + i * 800, 1330, () => k.Inside(Box(0, 0, 790, 320, 16), () => Places.Draw(k, n, 790, 320, .66f, t, 1.4f)));
    }

    static void Areas(Ink k)
    {
        foreach (var (i, a) in new[] { 1, 2, 3, 4, 5, 6, 7, 11, 12, 13, 21 }.Index()) { k.At(10 + i % 3 * 800, 10 + i / 3 * 250, () => k.Inside(Box(0, 0, 960, 290, 26), () => Banners.Area(k, a)), .82f); }
        // A picture 740 wide at scale .45 takes 333 units, so the step of 342 leaves a narrow gap
        // and the seventh ends at 2395 of 2410.
        for (int a = 1; a < 8; a++) k.At(10 + (a - 1) * 342, 1020, () => k.Inside(Box(0, 0, 740, 420, 26), () => Banners.Visual(k, a)), .45f);
    }
    static void Summons(Ink k)
    {
        // The large banner is 1000 high at scale .73 and ends at y 740; the small one follows at
        // 750 in its full size, before the next row at 960.
        foreach (var (i, n) in Banners.Summons.Index()) { k.At(10 + i % 3 * 800, 10 + i / 3 * 950, () => k.Inside(Box(0, 0, 1080, 1000, 30), () => Banners.Summon(k, n)), .73f); k.At(10 + i % 3 * 800, 750 + i / 3 * 950, () => k.Inside(Box(0, 0, 472, 164, 20), () => Banners.SummonSmall(k, n))); }
    }
    static void Cutins(Ink k)
    {
        int[] c = [1, 4, 2, 0, 0, 2, 3, 4, 0, 1];
        // The first list holds places in Roster.Heroes, while the colour comes from the column.
        // The box starts at (-10, -40), so it also shows a margin left of and above the origin of
        // the cut-in.
        foreach (var (i, h) in new[] { 0, 1, 2, 3, 4, 5, 11, 8, 16, 20 }.Index()) k.At(20 + i % 5 * 480, 20 + i / 5 * 500, () => k.Inside(Box(-10, -40, 1100, 1150, 0), () => Cutin.Draw(k, Roster.Heroes[h], Pieces.All[Math.Min(4, i % 5)].Color)), .42f);
    }
    static void EffectFilms(Ink k)
    {
        foreach (var (i, e) in Effects.All.Index())
        {
            int col = i % 3, row = i / 3;
            Ui.Text(k, e.Name, 14 + col * 800, 30 + row * 150, 22, Sheet.Round, SKColors.White, align: SKTextAlign.Left);
            // Shows six moments of each effect, from 0.5 / 6.5 to 5.5 / 6.5 of its time, about 8
            // to 85 percent. The last two frames use the next colour. An effect with a particle
            // over 300 units is drawn smaller to fit its frame: "blast" reaches 480 and gets .24,
            // "wave" reaches 260 and gets .42.
            for (int f = 0; f < 6; f++) k.Inside(Box(col * 800 + f * 130, row * 150 + 8, 130, 142, 0), () => k.At(col * 800 + f * 130 + 65, row * 150 + 84, () => Effects.Draw(k, e, (i + (f > 3 ? 1 : 0)) % 5, e.Seconds * (f + .5f) / 6.5f), e.Emitters.Max(p => Math.Max(p.Size, p.End)) > 300 ? .24f : .42f));
        }
    }
    static void Figures(Ink k)
    {
        float x = 90;
        // Marks the top, centre and bottom anchors over a figure, to check them against the
        // drawing. The anchors count upwards from the foot in units of the figure, so they are
        // scaled and taken off. The path text needs the invariant culture, because a decimal comma
        // would be read as a separator.
        void Marks(float at, float foot, Anchors a) { foreach (var (h, c) in new[] { (a.Top, "f2453d"), (a.Center, "2f8bf0"), (a.Bottom, "35b84a") }) { k.Fill(Oval(at, foot - h * a.Scale, 7, 7), Hex(c)); k.Stroke(Path(FormattableString.Invariant($"M{at - 50},{foot - h * a.Scale} L{at + 50},{foot - h * a.Scale}")), Hex(c), 2); } }
        for (int i = 0; i < 8; i++) { var w = Roster.Heroes[i * 3 + 1]; var a = Anchors.OfHero(w); k.At(x, 350, () => Hero.Build(w).Draw(k.Canvas, Hero.Idle(w)), a.Scale); Marks(x, 350, a); x += 210; }
        x = 90;
        // Indexed by the number of the monster, not by its place in the loop below, so it needs an
        // entry for each monster shown.
        int[] body = [1, 1, 1, 3, 3, 3, 1, 1, 1, 3, 3, 3, 1, 1, 1, 1, 1, 1, 2, 2, 2];
        foreach (int m in new[] { 0, 3, 5, 6, 9, 12, 15, 18 }) { var a = Anchors.OfMonster(m, body[m]); k.At(x, 720, () => Monsters.All[m].Figure.Draw(k.Canvas, Monsters.Idle), a.Scale); Marks(x, 720, a); x += 220; }
    }

    static void Chat(Ink k)
    {
        // Stickers count from 1, and each is shown at times 0 and .4, side by side. Sticker 8 is
        // in column 1 of row 1, so its second frame is at (600, 280).
        for (int n = 1; n <= Stickers.Count; n++) for (int f = 0; f < 2; f++) { using var b = Stickers.Frame(n, f * .4f); k.Canvas.DrawBitmap(b, 10 + (n - 1) % 6 * 400 + f * 190, 10 + (n - 1) / 6 * 270, new SKSamplingOptions()); }
        foreach (var (i, n) in Props.Names.Index()) k.At(70 + i % 10 * 240, 640 + i / 10 * 170, () => Props.Draw(k, n), 1.5f);
    }
    static void GuidePages(Ink k) { foreach (var (i, n) in Guides.Names.Index()) k.At(10 + i % 4 * 600, 10 + i / 4 * 500, () => k.Inside(Box(0, 0, Guides.W, Guides.H, 22), () => Guides.Draw(k, n)), .68f); }

    /// <summary>A small garden as the game lays it out: wall pieces, roads, fog on its grid, all by the rules of their places.</summary>
    static void SmallGarden(Ink k)
    {
        // Half the width and depth of the inner garden, which reaches from -10 to 10 on both axes;
        // walls and fog are placed from these.
        const int a = 10, b = 10;
        var iso = new Iso(k);
        (float X, float Y) At(float x, float y) => ((x - y) * 32, -(x + y) * 16);
        for (int x = -a - 22; x < a + 16; x++) for (int y = -b - 22; y < b + 16; y++) { var (px, py) = At(x + .5f, y + .5f); k.At(px, py, () => Terrain.Lawn(k, (x + y & 1) + ((x * 7 + y * 5) % 9 == 0 ? 2 : 0))); }
        var things = new List<(float Depth, float X, float Y, Action Draw)>();
        // Collects a thing by its lowest corner and its size in cells; nothing is drawn yet. The
        // depth is the sum of the centre's coordinates, and a larger sum is higher on the screen
        // and so farther away. House 9 at (2, 5) covers 4 by 4 cells: its centre is (4, 7), its
        // depth 11 and its place (-96, -176).
        void Put(float x, float y, float w, float h, Action draw, float nearer = 0) => things.Add((x + w / 2 + y + h / 2 - nearer, x + w / 2, y + h / 2, draw));
        void Piece(int x, int y, int n) { var (name, w, h) = Terrain.WallPieces[n]; Put(x, y, w, h, () => Terrain.Wall(k, name)); }
        foreach (var (x, y, n) in new[] { (-a - 4, -b - 4, 1), (-a - 4, b + 2, 2), (-a - 4, b, 6), (a + 2, -b - 4, 2), (a, -b - 4, 5), (-a - 2, b + 2, 5), (a, b + 2, 5), (a + 2, -b - 2, 6), (a + 2, b, 6), (a + 2, b + 2, 2) }) Piece(x, y, n);
        for (int y = -b; y < b; y += 4) { Piece(-a - 4, y, 4); Piece(a + 2, y, 4); }
        // The upper wall gets a straight piece at each step, the lower one also piece 0. At x = -2
        // that piece is placed and skip set to 1, so the lower wall leaves out x = 2 and goes on
        // at 6.
        for (int x = -a, skip = 0; x < a; x += 4) { Piece(x, b + 2, 3); if (skip-- > 0) continue; if (x is >= -4 and <= -1) { Piece(x, -b - 4, 0); skip = 1; } else Piece(x, -b - 4, 3); }
        var road = new HashSet<(int, int)>();
        for (int n = -b; n < 7; n++) road.Add((0, n));
        for (int n = -8; n < 8; n++) { road.Add((n, -4)); road.Add((n, 3)); }
        foreach (var (x, y) in road)
        {
            bool l = road.Contains((x - 1, y)), u = road.Contains((x, y + 1)), r = road.Contains((x + 1, y)), d = road.Contains((x, y - 1));
            int form = (l, u, r, d) switch { (true, true, true, true) => 11, (true, _, true, true) => 10, (_, true, true, true) => 9, (true, true, true, _) => 8, (true, true, _, true) => 7, (_, true, true, _) => 6, (true, _, _, true) => 5, (_, _, true, true) => 4, (true, true, _, _) => 3, _ => u || d ? 2 : 1 };
            // The && binds first: bricks lie along y = 3 and on the road x = 0 above y = -4, path
            // elsewhere.
            var (px, py) = At(x + .5f, y + .5f); k.At(px, py, () => Terrain.Road(k, y == 3 || x == 0 && y > -4 ? "bricks" : "path", form));
        }
        void House(int type, int x, int y, int stage) { var p = Catalogue.Find($"Map/Sprite/Building/building_{type:00}/{stage}")!; int n = type is 5 or 9 ? 4 : 3; Put(x, y, n, n, () => p.Draw(k)); }
        House(9, 2, 5, 3); House(4, -5, 5, 2); House(8, 6, -1, 3); House(6, 2, -1, 2); House(1, -4, -1, 4); House(2, 6, 5, 3); House(5, 2, -9, 3); House(7, -8, -1, 3); House(10, -4, -8, 3); House(3, -8, -8, 2); House(12, 7, -8, 2); House(11, -9, 5, 2);
        void Deco(string name, int x, int y) { int n = Decorations.All.First(d => d.Name == name).Cells; Put(x, y, n, n, () => Decorations.Draw(k, name)); }
        foreach (var (n, x, y) in new[] { ("deco_tree", -9, 9), ("deco_blossom", -7, 9), ("deco_maple", 9, 2), ("deco_lantern", 1, -5), ("deco_lantern", -1, -5), ("deco_flowers", 1, 2), ("deco_flowers", -1, 2), ("deco_bench", 1, -3), ("deco_star", -1, 8), ("deco_flag", 1, -10), ("deco_flag", -1, -10), ("deco_fountain", -9, 1), ("deco_tea", -2, 5), ("deco_blossom", 9, -3), ("deco_pillar", 6, -5), ("deco_tree", 9, 9), ("deco_tree", -9, -10), ("deco_maple", -1, -9), ("deco_blossom", 6, -10) }) Deco(n, x, y);
        // The drawing runs only after the loop, when n is already 9, so each obstacle keeps its
        // number in a variable of its own.
        for (int n = 1; n < 9; n++) { int q = n; Put(new[] { 8, -3, -9, 9, 9, 3, -6, 3 }[n - 1], new[] { 3, -10, -5, -1, 5, 8, 8, -2 }[n - 1], 1, 1, () => Decorations.Obstacle(k, q)); }
        int min = -a - 12, max = a + 2, seed = 0;
        for (int line = 0; line < 3; line++)
            for (int p = min - line * 6; p < max + line * 6 + 6; p += 6)
                foreach (var (x, y) in new[] { (p, min - line * 6), (p, max + line * 6), (min - line * 6, p), (max + line * 6, p) }.Distinct()) { int v = seed++ % 4; Put(x, y, 8, 8, () => Terrain.Fog(k, v), x <= min || y <= min ? 900 : -900); }
        // Far things go first, so that nearer ones cover them. The sort is stable: things of equal
        // depth keep the order in which they were added.
        foreach (var (_, x, y, draw) in things.OrderByDescending(t => t.Depth)) { var (px, py) = At(x, y); k.At(px, py, draw); }
    }
}
