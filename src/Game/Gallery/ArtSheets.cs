/*
 * Draws contact sheets from the art library alone, without a running game. The table All pairs a
 * sheet's name with a function that makes a series of Items, either figures in a pose or pictures
 * looked up in the Catalogue by address, and hands them to Lay. Lay first measures and places
 * them, then creates a bitmap just high enough and draws into it. Nothing is drawn until such a
 * function is called, and its caller has to dispose of the bitmap.
 */
using Art;
using SkiaSharp;
using static Art.Ink;

namespace Game.Gallery;

/// <summary>Contact sheets of all that the art library draws, each picture with its name.</summary>
static class ArtSheets
{
    const int Width = 2000;
    /// <summary>
    /// Words is the height kept free under a picture for its name; like Margin it is in pixels of
    /// the sheet and does not shrink with the scale.
    /// </summary>
    const float Margin = 16, Words = 22;

    /// <summary>
    /// Lay compares the ground with Night to choose white letters, so a sheet on another dark
    /// ground would get letters in the colour Line.
    /// </summary>
    static readonly SKColor Sky = Hex("cfe9f5"), Night = Hex("2c2450");

    /// <summary>
    /// Written out because the numbers have gaps, after 007 and after 013. Each area needs both a
    /// banner and a visual in the catalogue.
    /// </summary>
    static readonly string[] AreaNames = ["001", "002", "003", "004", "005", "006", "007", "011", "012", "013", "021"];

    /// <summary>A picture of the sheet: its size, its name, and how it is drawn from its upper left corner.</summary>
    sealed record Item(string Name, float Width, float Height, Action<Ink> Draw);

    /// <summary>
    /// An effect is shown at six moments, (frame + .4) / 6 of its length: one of 3 seconds at .2,
    /// .7, 1.2, 1.7, 2.2 and 2.7, so neither its very start nor its very end is drawn. Skills take
    /// the colours 1 to 5 in turn through i % 5 + 1.
    /// </summary>
    public static readonly (string Name, Func<SKBitmap> Draw)[] All =
    [
        ("art-heroes", () => Lay(.8f, Sky, Roster.Heroes.Select((hero, i) => Figure(hero.Name, Hero.Build(hero), Hero.Idle(hero))))),
        ("art-motions", () => Lay(.7f, Sky, Motions())),
        ("art-monsters", () => Lay(.8f, Sky, Monsters.All.SelectMany(m =>
            new[] { Figure(m.Name, m.Figure, Monsters.Idle), Figure("", m.Figure, Monsters.Strike) }))),
        ("art-portraits", () => Lay(.8f, Sky, [.. Heroes("Icon"), .. Heroes("Thumb"), .. Heroes("Fragment"), .. Find("Monster/{0}/Icon", Numbers(21))])),
        ("art-cutins", () => Lay(.25f, Sky, Heroes("Cutin"))),
        ("art-equipment", () => Lay(.9f, Sky, Find("Icons/Equip/{0}", Equipment.All.Select(e => $"{e.Name}_{e.Colour + 1}")))),
        ("art-skills", () => Lay(.8f, Sky, Find("Icons/Skill/{0}", Skills.Names.Select((name, i) => $"{name}_{i % 5 + 1}")))),
        ("art-goods", () => Lay(.7f, Sky, Things())),
        ("art-marks", () => Lay(1, Sky, Find("{0}", Marks.Names))),
        ("art-buildings", () => Lay(.8f, Sky, Find("Map/Sprite/Building/building_{0}",
            Numbers(12).SelectMany(n => Numbers(4).Select(stage => $"{n}/{stage}"))))),
        ("art-garden", () => Lay(1, Hex("a8dc7a"), Garden())),
        ("art-places", () => Lay(.2f, Sky, Find("Story/Place/{0}",
            Places.All.SelectMany(p => new[] { p.Name, p.Name + "-dusk", p.Name + "-night" }).Concat(Rooms.Names)))),
        ("art-areas", () => Lay(.5f, Sky, Find("Core/Area/{0}", AreaNames.SelectMany(area => new[] { area + "/banner", area + "/visual" })))),
        ("art-summons", () => Lay(.4f, Sky, Find("Gacha/Banner/{0}", Banners.Summons.SelectMany(name => new[] { name + "_b", name + "_s" })))),
        ("art-guides", () => Lay(.5f, Sky, Find("Guide/{0}", Guides.Names))),
        ("art-props", () => Lay(.5f, Sky, Find("Story/Prop/{0}", Props.Names))),
        ("art-stickers", () => Lay(1, Hex("a8b8d8"), Find("Stamp/sticker_{0}", Numbers(Stickers.Count)))),
        ("art-effects", () => Lay(.3f, Night, Effects.All.SelectMany((plan, i) => Enumerable.Range(0, 6).Select(frame =>
            new Item(frame == 0 ? plan.Name : "", 480, 480, ink => ink.At(240, 240, () => Particles.Draw(ink, plan, i % 5, plan.Seconds * (frame + .4f) / 6))))))),
    ];

    /// <summary>
    /// Counts from 1 and adds no leading zeros, so "Ground00{0}" gives a name of three digits only
    /// up to 9.
    /// </summary>
    static IEnumerable<string> Numbers(int count) => Enumerable.Range(1, count).Select(n => n.ToString());

    /// <summary>
    /// The doubled braces survive the interpolation as {0}, which Find fills with the ids 10001 to
    /// 10029 and 11001.
    /// </summary>
    static IEnumerable<Item> Heroes(string kind) => Find($"Character/{{0}}/{kind}", Enumerable.Range(10001, 29).Append(11001).Select(id => id.ToString()));

    static IEnumerable<Item> Things()
    {
        var stones = Numbers(3).SelectMany(size => Numbers(5).Select(colour => $"stone_{size}_{colour}"));
        string[] materials = ["wood", "rock", "herb", "feather", "honey-pot", "yarn", "gem-stone", "bone", "spiral-shell", "glowing-star"];
        string[] general =
        [
            "red-apple", "bread", "grapes", "dango", "sheaf-of-rice", "nut-and-bolt", "crystal-ball", "cherry-blossom", "crescent-moon", "ticket",
            "scroll", "balloon", "hammer-and-wrench", "books", "gear", "rice", "iron", "mana", "love-letter",
        ];
        string[] research =
        [
            "health-potion", "magic-potion", "anvil", "wheat", "gold-mine", "castle", "warehouse", "backpack", "holy-grail", "bookshelf", "gears",
            "notebook",
        ];
        return
        [
            .. Find("Icons/Material/{0}", stones.Concat(materials)), .. Find("Icons/General/{0}", general), .. Find("Icons/Research/{0}", research),
            .. Find("Icons/Booster/{0}", ["rice", "iron", "mana"]), .. Find("UI/Shop/gems_{0}", Numbers(4)),
        ];
    }

    static IEnumerable<Item> Garden() =>
    [
        .. Find("Map/Sprite/Decoration/{0}", Decorations.All.Select(d => d.Name)),
        .. Find("Map/Sprite/Obstacle/obstacle_{0}", Numbers(Decorations.Obstacles.Length)),
        .. Find("Map/Fence/{0}", ["3_far", "3_near"]),
        .. Find("Map/Wall/{0}", Terrain.WallPieces.Select(w => w.Name)),
        .. Find("Map/Sprite/Decoration/{0}", Numbers(11).SelectMany(form => new[] { "deco_path/" + form, "deco_bricks/" + form })),
        .. Find("Map/Tile/Ground00{0}", Numbers(4)),
        .. Find("Map/Fog/{0}", ["0", "1", "2", "3"]),
    ];

    /// <summary>
    /// Frames are taken at frame / 7.99 of the motion, so the last lies at about .88 of it and the
    /// end is not reached. At the scale .7 a figure takes 231 pixels and a margin of 16, so exactly
    /// eight fit in a row: one clip to each row.
    /// </summary>
    static IEnumerable<Item> Motions() =>
        from hero in new[] { "Rosie", "Aurel", "Fenn", "Mirra" }.Select(name => Roster.Heroes.First(h => h.Name == name))
        from clip in new[] { "idle", "attack", "skill", "hit", "win" }
        from frame in Enumerable.Range(0, 8)
        let motion = Motion.Make(hero, clip)
        select Figure(frame == 0 ? $"{hero.Name}: {clip}" : "", Hero.Build(hero), motion.At(motion.Seconds * frame / 7.99f));

    /// <summary>
    /// Puts the figure's origin in the middle of the width of 330, and 30 above the lower edge of
    /// 430.
    /// </summary>
    static Item Figure(string name, Figure figure, Pose pose) => new(name, 330, 430, ink => ink.At(165, 400, () => figure.Draw(ink, pose)));

    /// <summary>
    /// The names are looked up only as the result is enumerated, while the sheet is being made; a
    /// single missing picture throws and ends the whole sheet.
    /// </summary>
    static IEnumerable<Item> Find(string address, IEnumerable<string> names) => names.Select(name =>
    {
        var picture = Catalogue.Find(string.Format(address, name)) ?? throw new ArgumentException($"There is no picture {string.Format(address, name)}.");
        // A picture is drawn around its pivot, so moving by the pivot brings its upper left corner
        // to that of the item.
        return new Item(name, picture.Width, picture.Height, ink => ink.At(picture.PivotX, picture.PivotY, () => picture.Draw(ink)));
    });

    /// <summary>Draws them in rows, each as high as its highest.</summary>
    static SKBitmap Lay(float scale, SKColor ground, IEnumerable<Item> items)
    {
        using var font = new SKFont(SKTypeface.FromFile(System.IO.Path.Combine(AppContext.BaseDirectory, "fonts", "MPlusRounded-800.ttf")), 15);
        using var letters = new SKPaint { Color = ground == Night ? SKColors.White : Line, IsAntialias = true };
        // Places are collected before anything is drawn, because the height of the bitmap is known
        // only after the last row.
        var places = new List<(Item Item, float Left, float Top)>();
        float left = Margin, top = Margin, row = 0;
        foreach (var item in items)
        {
            // A name wider than its picture widens the place, so that it does not run into the
            // next name.
            float width = Math.Max(item.Width * scale, font.MeasureText(item.Name));
            // Starts a new row when the item would cross the right margin. An item too wide for
            // any row is still placed, at the left edge, and is cut off by the bitmap.
            if (left + width + Margin > Width) (left, top, row) = (Margin, top + row, 0);
            places.Add((item, left, top));
            (left, row) = (left + width + Margin, Math.Max(row, item.Height * scale + Words + Margin));
        }

        var sheet = new SKBitmap(Width, (int)(top + row));
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(ground);
        var ink = new Ink(canvas);
        foreach (var (item, x, y) in places)
        {
            // The item draws in its own unscaled size and is clipped to it. The name is drawn on
            // the canvas outside this scaling, so its letters have the same size on all sheets.
            ink.At(x, y, () => ink.Inside(Box(0, 0, item.Width, item.Height, 0), () => item.Draw(ink)), scale);
            canvas.DrawText(item.Name, x, y + item.Height * scale + 16, SKTextAlign.Left, font, letters);
        }
        return sheet;
    }
}
