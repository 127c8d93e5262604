/*
 * Builds named contact sheets from figures drawn in code and from packed sprites. All pairs each
 * name with a function that draws only when called. Every source is first turned into Items, a
 * name with a Picture: Posed, Faces and Silhouette make single ones, Film makes series of moments,
 * and Packed looks up sprites by family. DrawSheet then arranges any such sequence in rows on one
 * bitmap, which belongs to the caller.
 */
using System.Text.RegularExpressions;
using Art;
using static Art.Ink;
using Picture = Art.Picture;

namespace Game.Gallery;

/// <summary>Draws contact sheets of all figures, effects and packed pictures, with their names.</summary>
static class ArtSheets
{
    const int Width = 2000;
    const float Margin = 16, NameSize = 15;

    /// <summary>
    /// Static fields are initialized in the order of the text, so these colours must stay above
    /// Families, which copies them.
    /// </summary>
    static readonly SKColor Sky = Hex("cfe9f5"), Lawn = Hex("a8dc7a"), Dusk = Hex("a8b8d8"), Night = Hex("2c2450");

    /// <summary>The groups of pictures. A picture belongs to the first group whose pattern matches the start of its address.</summary>
    static readonly (string Name, string Pattern, float Scale, SKColor Ground)[] Families =
    [
        ("portraits", "Character/|Monster/", .8f, Sky),
        ("equipment", "Icons/(Equip|Forge)/", .9f, Sky),
        ("skills", "Icons/Skill/", .7f, Sky),
        ("goods", "Icons/|UI/Shop/", .7f, Sky),
        ("buildings", "Map/Sprite/Building/", .8f, Lawn),
        ("garden", "Map/", 1, Lawn),
        ("places", "Story/Place/|Core/Area/.*/AreaBg", .2f, Sky),
        ("areas", "Core/Area/", .5f, Sky),
        ("summons", "Gacha/", .4f, Sky),
        ("guides", "Guide/", .5f, Sky),
        ("stickers", "Stamp/", 1, Dusk),
        ("title", "Title/", .8f, Sky),
        ("menus", "Home/|Quest/|Mission/", .35f, Sky),
        ("marks", "", 1, Sky),
    ];

    /// <summary>
    /// It must stay below Families, whose entries are read here at once to make one sheet each. The
    /// drawing itself waits for the call.
    /// </summary>
    public static readonly (string Name, Func<SKBitmap> Draw)[] All =
    [
        ("art-heroes", () => DrawSheet(.8f, Sky, Roster.Heroes.Select(hero => Posed(hero.Name, Hero.Build(hero), hero.Stance.Of(hero))))),
        ("art-faces", () => DrawSheet(.62f, Sky, Roster.Heroes.SelectMany(Faces))),
        ("art-silhouettes", () => DrawSheet(.55f, Sky, Roster.Heroes.Select(Silhouette))),
        ("art-monsters", () => DrawSheet(.8f, Sky, Monsters.All.Select(monster => Posed(monster.Name, monster.Figure, new Pose())))),
        ("art-motions", () => DrawSheet(.55f, Sky, [.. OneOfEachTechnique.SelectMany(HeroFilms), .. MonsterFilms("Jade Drake")])),
        ("art-effects", () => DrawSheet(.3f, Night, Effects.All.SelectMany(EffectFilm))),
        .. Families.Select(family => ("art-" + family.Name, new Func<SKBitmap>(() => DrawSheet(family.Scale, family.Ground, Packed(family.Name))))),
    ];

    sealed record Item(string Name, Picture Picture);

    /// <summary>
    /// The first matching family wins, so Map/Sprite/Building/ goes to the buildings although Map/
    /// matches too. The empty pattern at the end of Families matches everything, so First finds one
    /// for each address. The item's name is the last two parts of the address.
    /// </summary>
    static IEnumerable<Item> Packed(string family) =>
        from folder in new[] { PackedContent.Shipped, PackedContent.Download }
        from place in folder.Catalog.Bundles.SelectMany(bundle => bundle.Assets)
        where place.Format == AssetFormat.Of(typeof(Sprite))
        where Families.First(other => Regex.IsMatch(place.Address, $"^({other.Pattern})")).Name == family
        orderby place.Address
        select new Item(string.Join('/', place.Address.Split('/').TakeLast(2)), Catalogue.Find(place.Address)!);

    /// <summary>
    /// Keeps the first hero of the roster for each technique, which limits the sheet of motions to
    /// one hero per way of fighting.
    /// </summary>
    static IEnumerable<HeroSpec> OneOfEachTechnique => Roster.Heroes.DistinctBy(hero => hero.Weapon.Technique);

    static IEnumerable<Item> HeroFilms(HeroSpec hero) => Films(hero.Name, Hero.Build(hero), new HeroClips(hero).All);

    /// <summary>Returns every expression, without hair and hat.</summary>
    static IEnumerable<Item> Faces(HeroSpec hero)
    {
        // A tress with the path M0,0 only moves the pen and draws nothing, which leaves the head
        // without hair.
        var bare = hero.Unarmed with { Hat = null, IsRare = false, Hair = new(hero.Hair.Color, new Tress("M0,0")) };
        // One quiet stance serves all pictures, so that they differ in the expression alone.
        var still = new Stance(Temper.Gentle, Arm.Hanging, 0, Arm.Hanging);
        return Expression.All.Select(expression => new Item($"{hero.Name}: {expression.Name}",
            new(200, 220, 104, 120, ink => Hero.DrawAboutFace(ink, bare, still with { Face = expression.Name }))));
    }

    static Item Silhouette(HeroSpec hero) => new(hero.Name, new(380, 400, 180, 380, ink =>
    {
        // SrcIn keeps the transparency of what is drawn and replaces its colour with Line. It
        // applies to the layer as a whole when Restore puts it on the canvas, so overlapping parts
        // merge into one shape.
        using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Line, SKBlendMode.SrcIn) };
        ink.Canvas.SaveLayer(black);
        Hero.Build(hero with { IsRare = false }).Draw(ink, hero.Stance.Of(hero));
        ink.Canvas.Restore();
    }));

    static IEnumerable<Item> MonsterFilms(string name) => Films(name, Monsters.Named(name).Figure, MonsterClips.All);

    /// <summary>
    /// Shows five moments of each clip. Posed gets no name, because Film names the frames and only
    /// the picture is used.
    /// </summary>
    static IEnumerable<Item> Films(string name, Figure figure, IReadOnlyDictionary<string, Clip> clips) =>
        clips.SelectMany(clip => Film($"{name}: {clip.Key}", clip.Value.Seconds, 5, time => Posed("", figure, clip.Value.At(time)).Picture));

    /// <summary>Returns the frames of an effect. Large effects are shrunk to fit.</summary>
    static IEnumerable<Item> EffectFilm(EffectPlan plan, int number)
    {
        const float Frame = 480;
        // A plan that reaches 960 is drawn at half size to fit the frame of 480. Min keeps small
        // ones at 1 instead of enlarging them.
        float scale = Math.Min(1, Frame / plan.Emitters.Max(emitter => Math.Max(emitter.Size, emitter.End) + emitter.Wide));
        // The number is the plan's index, which SelectMany passes in. The remainder lets it choose
        // among the pieces in turn, however many plans there are.
        return Film(plan.Name, plan.Seconds, 6, time =>
            new(Frame, Frame, Frame / 2, Frame / 2, ink => ink.At(0, 0, () => Particles.Draw(ink, plan, number % Pieces.All.Length, time), scale)));
    }

    /// <summary>
    /// Samples lie 40 % into equal parts, which avoids the very start and end: five frames of one
    /// second are at 0.08, 0.28, 0.48, 0.68 and 0.88. Only the first frame bears the name, so that
    /// a series reads as one entry.
    /// </summary>
    static IEnumerable<Item> Film(string name, float seconds, int frames, Func<float, Picture> at) =>
        Enumerable.Range(0, frames).Select(frame => new Item(frame == 0 ? name : "", at(seconds * (frame + .4f) / frames)));

    /// <summary>
    /// The picture is 380 wide and 400 high, with the figure's origin 180 from the left and 20
    /// above the lower edge.
    /// </summary>
    static Item Posed(string name, Figure figure, Pose pose) => new(name, new(380, 400, 180, 380, ink => figure.Draw(ink, pose)));

    /// <summary>Draws items in rows, each as high as its highest item.</summary>
    static SKBitmap DrawSheet(float scale, SKColor ground, IEnumerable<Item> items)
    {
        using var font = new SKFont(Letters.Round, NameSize);
        using var letters = new SKPaint { Color = ground == Night ? SKColors.White : Line, IsAntialias = true };
        var places = new List<(Item Item, float Left, float Top)>();
        // Left and top are where the next item goes. Bottom is the lowest edge so far, with name
        // and margin, and becomes the top of the next row.
        float left = Margin, top = Margin, bottom = Margin;
        foreach (var item in items)
        {
            // A name can be wider than its picture, and must not run into the next one.
            float width = Math.Max(item.Picture.Width * scale, font.MeasureText(item.Name));
            // At 1800 from the left, an item 200 wide would need 2016 with its margin, more than
            // 2000, so it starts a new row.
            if (left + width + Margin > Width)
            {
                left = Margin;
                top = bottom;
            }
            places.Add((item, left, top));
            left += width + Margin;
            // A figure 400 high at scale 0.8 takes 320 + 15 + 16 = 351, so in the first row,
            // bottom becomes 367.
            bottom = Math.Max(bottom, top + item.Picture.Height * scale + NameSize + Margin);
        }

        // The height is known only when all items have their places, which is why they are
        // collected first and drawn in a second pass.
        var sheet = new SKBitmap(Width, (int)bottom);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(ground);
        var ink = new Ink(canvas);
        foreach (var ((name, (width, height, pivotX, pivotY, draw)), x, y) in places)
        {
            // Box and pivot are in the picture's own units, as the scale is given to the outer
            // call. The name below is placed on the sheet itself, and so needs the height times
            // the scale.
            ink.At(x, y, () => ink.Inside(Box(0, 0, width, height, 0), () => ink.At(pivotX, pivotY, () => draw(ink))), scale);
            canvas.DrawText(name, x, y + height * scale + NameSize, SKTextAlign.Left, font, letters);
        }
        return sheet;
    }
}
