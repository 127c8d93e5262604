/*
 * Packs assets into a bundle in a temporary folder, loads them again through a game or a bare
 * store, and checks what comes back, what is shared, what stays in memory and what is refused.
 * Write puts its assets into one bundle and returns a source that reads the folder; Game starts a
 * headless game with such a source. Tests of damaged data change the written file before the load
 * or hand bytes straight to AssetFormat or Catalog. xUnit makes a new instance for each test, so
 * each has its own folder.
 */
using System.Numerics;
using SkiaSharp;

namespace Tavix.Engine.Tests;

public sealed class AssetTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;

    public void Dispose() => Directory.Delete(folder, true);

    static SKImage Image(SKColor color)
    {
        using var bitmap = new SKBitmap(8, 4);
        bitmap.Erase(color);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    static SKColor Color(SKImage image)
    {
        using var pixels = image.PeekPixels();
        return pixels.GetPixelColor(1, 1);
    }

    static readonly FigureData Figure = new(Image(SKColors.Green),
        [new("body", -1, new(1, 2), 0, 1, "", default, default), new("head", 0, new(3, 4), 5, .5f, "happy", new(0, 0, 8, 4), new(-4, -2, 4, 2))],
        new Dictionary<string, FigureClip> { ["idle"] = new(1.5f, true, [new(0, "calm", [new(1, 2, 3), default]), new(1, "happy", [default, new(4, 5, 6)])]) },
        new Dictionary<string, Vector2> { ["Top"] = new(0, -90) });

    /// <summary>
    /// The numbers of the emitter all differ, so a field that is skipped or read in the wrong order
    /// shows up in the comparison.
    /// </summary>
    static readonly EffectData Effect = new(
        new("burst", .7f, true, new Emitter("spark", 9, .1f, .2f, .3f, .4f, .5f, .6f, .7f, .8f, .9f, 1.1f, 2, true, 1.2f, 1.3f, true, 1.4f, 1.5f, 1.6f, 1.7f)),
        Image(SKColors.Blue), [new(1, 2, 3, 4)]);

    AssetFolder Write(params (string Address, object Asset)[] assets)
    {
        AssetFolder.Write(folder, "", [(["Title"], assets.Select(a => AssetFormat.Pack(a.Address, a.Asset)))]);
        return new(folder);
    }

    static HeadlessGame Game(AssetFolder source) => Played.Game(host => host.Assets.Add(source));

    [Fact]
    public void Assets_of_every_kind_come_out_of_a_bundle_as_they_went_in()
    {
        // Two assets share the address A and differ in type, so both must be kept and the type of
        // the load decides which one comes back.
        using var game = Game(Write(("A", new Sprite(Image(SKColors.Red), new(80, 40), new(40, 20))),
            ("A", "text at the same address"), ("Figure", Figure), ("Effect", Effect), ("Raw", new byte[] { 1, 2, 3 })));

        var sprite = game.Load<Sprite>("A");
        Assert.Equal((SKColors.Red, new Vector2(80, 40), new Vector2(40, 20)), (Color(sprite.Image), sprite.Size, sprite.Pivot));
        Assert.Equal("text at the same address", game.Load<string>("A"));
        Assert.Equal([1, 2, 3], game.Load<byte[]>("Raw"));

        var figure = game.Load<FigureData>("Figure");
        Assert.Equal(SKColors.Green, Color(figure.Picture));
        Assert.Equal(Figure.Parts, figure.Parts);
        Assert.Equal(Figure.Points, figure.Points);
        Assert.Equal(1.5f, figure.Clips["idle"].Seconds);
        Assert.Equal(Figure.Clips["idle"].Keys.Select(k => (k.At, k.Face)), figure.Clips["idle"].Keys.Select(k => (k.At, k.Face)));
        Assert.Equal(Figure.Clips["idle"].Keys.SelectMany(k => k.Turns), figure.Clips["idle"].Keys.SelectMany(k => k.Turns));

        var effect = game.Load<EffectData>("Effect");
        Assert.Equal((SKColors.Blue, "burst", .7f, true), (Color(effect.Picture), effect.Plan.Name, effect.Plan.Seconds, effect.Plan.Loops));
        Assert.Equal(Effect.Plan.Emitters, effect.Plan.Emitters);
        Assert.Equal(Effect.Cells, effect.Cells);
    }

    [Fact]
    public void What_several_addresses_share_is_written_once()
    {
        var source = Write(("A", "shared"), ("B", "of its own"), ("C", "shared"));
        using var game = Game(source);
        Assert.Equal(["shared", "of its own", "shared"], new[] { "A", "B", "C" }.Select(game.Load<string>));
        var bundle = source.Catalog.Bundles.Single();
        // Assets with equal bytes point to the same offset. Counting each offset once must give
        // the size of the whole bundle, so nothing is stored beside the assets' data.
        Assert.Equal(bundle.Size, bundle.Assets.DistinctBy(place => place.Offset).Sum(place => place.Length));
        Assert.Equal(2, bundle.Assets.DistinctBy(place => place.Offset).Count());
    }

    [Fact]
    public void An_asset_stays_while_it_has_users_and_the_last_ones_without_users_stay_a_little_longer()
    {
        static Sprite Picture(int size)
        {
            using var surface = SKSurface.Create(new SKImageInfo(size, size));
            return new(surface.Snapshot(), Vector2.One, default);
        }
        using var game = Game(Write(("A", Picture(8)), ("B", Picture(8)), ("C", Picture(3000)), ("D", Picture(3000))));
        var assets = game.Host.Assets;
        // The first sprite is loaded twice and released once, so it keeps one user to the end. The
        // second loses its only user, but is still in memory when it is asked for again.
        Sprite a = game.Load<Sprite>("A"), b = game.Load<Sprite>("B");
        Assert.Same(a, game.Load<Sprite>("A"));
        assets.Release(a);
        assets.Release(b);
        assets.Release(null);
        Assert.Same(b, game.Load<Sprite>("B"));

        assets.Release(b);
        // Two pictures of 3000 × 3000 at four bytes a pixel take 36 MB each. Once released, they
        // push out b, which has no users left, while a stays because it is still in use.
        foreach (string large in new[] { "C", "D" }) assets.Release(game.Load<Sprite>(large));
        Assert.Same(a, game.Load<Sprite>("A"));
        Assert.NotSame(b, game.Load<Sprite>("B"));
    }

    [Fact]
    public void Addresses_are_known_by_their_type_and_unknown_ones_fail()
    {
        using var game = Game(Write(("A", "text")));
        game.Host.Templates.Add("Dialog/Box", new("Box", _ => { }));
        var assets = game.Host.Assets;
        Assert.Equal((true, false, true, false),
            (assets.Has("A", typeof(string)), assets.Has("A", typeof(Sprite)),
                assets.Has("Dialog/Box", typeof(Template)), assets.Has("Dialog/Box", typeof(string))));
        Assert.Equal("Box", game.Load<Template>("Dialog/Box").Name);
        Assert.Throws<FileNotFoundException>(() => game.Load<Sprite>("A"));
    }

    [Fact]
    public void An_asset_that_is_missing_with_all_fallbacks_is_logged_once()
    {
        var said = new List<string>();
        using var assets = new AssetStore(new(), new(line => said.Add(line.Text)));
        assets.Add(Write(("A", "text")));
        Assert.Equal(["A"], assets.FindExisting<string>(["B", "A"]));
        // The second round must add no line. The empty address is passed over and not named in the
        // message.
        for (int i = 0; i < 2; i++) Assert.Empty(assets.FindExisting<Sprite>(["", "B", "A"]));
        Assert.Equal(["There is no Sprite at B or A."], said);
    }

    [Theory]
    [InlineData("cut"), InlineData("long"), InlineData("changed")]
    public void A_bundle_that_is_not_what_its_catalog_says_is_refused(string damage)
    {
        var written = Write(("A", "one text"), ("B", "another text"));
        string file = Path.Combine(folder, written.Catalog.Bundles[0].FileName);
        byte[] bytes = File.ReadAllBytes(file);
        if (damage == "changed") bytes[^1]++;
        File.WriteAllBytes(file, damage switch { "cut" => bytes[..^1], "long" => [.. bytes, 0], _ => bytes });
        // Adding the damaged bundle still works; it is the load that fails. The changed file keeps
        // its length, so its size alone cannot give it away.
        using var game = Game(written);
        Assert.Throws<InvalidDataException>(() => game.Load<string>("A"));
    }

    [Fact]
    public void A_picture_that_announces_an_absurd_size_is_refused()
    {
        // One pixel on a canvas of 65,535 × 65,535, which would take 17 GB.
        byte[] picture = Convert.FromHexString("47494638396100000000800000000000FFFFFF2C00000000010001000002024401003B");
        picture.AsSpan(6, 4).Fill(0xFF);
        // A packed sprite is 16 bytes for size and pivot, then the length of the picture as an
        // int, then the picture.
        byte[] sprite = [.. new byte[16], .. BitConverter.GetBytes(picture.Length), .. picture];
        Assert.Contains("too large", Assert.Throws<InvalidDataException>(() => AssetFormat.Read("sprite", sprite)).Message);
    }

    /// <summary>
    /// In turn: an asset before any bundle, a path where the hash belongs, a negative size, an
    /// asset that ends at 5 + 5 = 10 in a bundle of 9, and a line with too few fields. The
    /// placeholder becomes a name of 64 characters.
    /// </summary>
    [Theory]
    [InlineData("A\ttext\t0\t1"), InlineData("bundle\t../x\t1\t\t"), InlineData("bundle\t{0}\t-1\t\t")]
    [InlineData("bundle\t{0}\t9\t\t\nA\ttext\t5\t5"), InlineData("bundle")]
    public void A_catalog_that_makes_no_sense_is_refused(string text) =>
        Assert.Throws<InvalidDataException>(() => Catalog.Read(string.Format(text, new string('a', 64))));

    [Theory, InlineData(int.MaxValue), InlineData(-1)]
    public void A_damaged_length_is_refused_before_memory_is_taken_for_it(int length)
    {
        byte[] sprite = AssetFormat.Pack("A", new Sprite(Image(SKColors.Red), Vector2.One, default)).Data, picture = sprite[16..];
        // A count written seven bits to a byte, lowest first: four times 0xff gives 28 set bits,
        // then 0x07 completes int.MaxValue, and 0x0f sets all 32 bits, which is -1.
        byte[] list = [0xff, 0xff, 0xff, 0xff, (byte)(length < 0 ? 0x0f : 0x07)];
        // The variable picture begins with its own length, so picture[4..] drops the true one and
        // the damaged one takes its place.
        Assert.Throws<InvalidDataException>(() => AssetFormat.Read("sprite", [.. sprite[..16], .. BitConverter.GetBytes(length), .. picture[4..]]));
        Assert.Throws<InvalidDataException>(() => AssetFormat.Read("effect", [.. picture, .. list, .. new byte[100]]));
    }

    /// <summary>
    /// The order in which assets are handed over must not change the hash.
    /// </summary>
    [Fact]
    public void The_same_assets_give_the_same_bundle() =>
        Assert.Equal(Write(("A", Figure), ("B", Effect)).Catalog.Bundles[0].Hash, Write(("B", Effect), ("A", Figure)).Catalog.Bundles[0].Hash);
}
