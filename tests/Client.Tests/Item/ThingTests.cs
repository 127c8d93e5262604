/*
 * Checks how the small parts that draw items, equipment and heroes behave when they are set, set
 * again or given something unknown, and how a deck fills itself. A component test gets its part
 * from Add, sets it inside game.Run, lets time pass with game.Step where pictures must load, and
 * reads back drawings and texts. xUnit builds a new instance of the class for each test case, so
 * the sample game is not shared between tests, and Dispose ends it. The test of failed loading
 * starts a second game with an asset source that it can switch off.
 */
using Game.Character;
using Game.Equip;
using Game.Item;
using Game.Samples;

namespace Client.Tests;

/// <summary>The icons and numbers of items, equipment and heroes, and the decks that hold them.</summary>
public sealed class ThingTests : IDisposable
{
    readonly SampleGame game = new();

    public void Dispose() => game.Dispose();

    PlayerState Player => game.Run(() => PlayerManager.Instance.State);

    T Add<T>() where T : Component, new()
    {
        var node = game.Run(() => game.Host.Scenes.Active!.Add("Thing").At(540, 900, 300, 300));
        return game.Run(node.Add<T>);
    }

    /// <summary>
    /// Skips inactive sketches and those with no drawing or only an EmptyPlace, and takes the first
    /// that is left. First throws if nothing is drawn, so a blank component fails the test here
    /// instead of comparing as equal to another blank one.
    /// </summary>
    static Drawing? LookOf(Component thing) =>
        Shown.All<Sketch>(thing.Node).First(sketch => sketch.Drawing is not (null or EmptyPlace) && sketch.Active).Drawing;

    /// <summary>The picture of the second thing is in memory, and that of the first comes frames later.</summary>
    void AssertLatestStays<T>(Action<T> showFirst, Action<T> showSecond) where T : Component, new()
    {
        // The reference shows only the second thing and gets .2 seconds to load it, which gives
        // both the expected look and a picture that is ready at once for the recycled component.
        var reference = Add<T>();
        var recycled = Add<T>();
        game.Run(() => showSecond(reference));
        game.Step(.2);
        game.Run(() => showFirst(recycled));
        // No step lies between the two calls, so the first picture can still be loading when the
        // second thing is set. The step that follows gives it time to arrive late.
        game.Run(() => showSecond(recycled));
        game.Step(.2);
        Assert.Equal(LookOf(reference), LookOf(recycled));
        Assert.Equal(Shown.Texts(reference.Node), Shown.Texts(recycled.Node));
    }

    [Fact]
    public void A_late_picture_does_not_replace_a_newer_one()
    {
        AssertLatestStays<ItemInfoUI>(icon => icon.Set(ObjType.Material, 3, 5), icon => icon.Set(ObjType.BattleItem, 7, 2));
        AssertLatestStays<ItemInfoUI>(icon => icon.Set(ObjType.Chara, 10009), icon => icon.Set(ObjType.Rice, 0, 20));
        AssertLatestStays<EquipInfoUI>(icon => icon.Set(new() { MasterId = 4, Level = 9 }), icon => icon.Set(new() { MasterId = 21, Level = 2 }));
        AssertLatestStays<CharaThumb>(
            card => card.Set(new() { MasterId = 10020, Rarity = 1, Level = 3 }),
            card => card.Set(new() { MasterId = 10021, Rarity = 2, Level = 7 }));
    }

    /// <summary>
    /// Passes requests on to the real folder unless IsDown is set. The catalog stays readable even
    /// then, so bundles are known and only fetching them fails.
    /// </summary>
    sealed class UnreliableSource : IAssetSource
    {
        readonly AssetFolder folder = Game.PackedContent.Download;

        public bool IsDown { get; set; }
        public Catalog Catalog => folder.Catalog;

        public Task<string> Fetch(BundleInfo bundle, bool isDamaged) =>
            IsDown ? throw new IOException("The host is down.") : folder.Fetch(bundle, isDamaged);
    }

    [Fact]
    public void A_picture_that_could_not_be_loaded_is_loaded_again_when_it_is_next_shown()
    {
        var source = new UnreliableSource { IsDown = true };
        using var fonts = Game.Start.LoadFonts();
        using var unlucky = new HeadlessGame(fonts, host =>
        {
            Game.Start.Assemble(host);
            host.Assets.Add(source);
            SamplePlayer.Enter(host);
        });
        var icon = unlucky.Run(() => unlucky.Host.Scenes.Persistent.Add("Thing").At(540, 900, 150, 150).Add<ItemInfoUI>());
        // Sets the same material again on the same icon, so the second call succeeds only if the
        // earlier failure was not kept as the result. The frame is drawn even without its picture,
        // which is why LookOf finds something both times.
        Symbol? Show()
        {
            unlucky.Run(() => icon.Set(ObjType.Material, 3));
            unlucky.Step(.5);
            return ((ItemFrame)LookOf(icon)!).Picture;
        }

        Assert.Null(Show());
        Assert.NotEmpty(unlucky.TakeErrors());
        source.IsDown = false;
        Assert.NotNull(Show());
    }

    [Fact]
    public void An_icon_that_is_used_again_reports_a_tap_once_and_an_unknown_thing_breaks_nothing()
    {
        var icon = Add<ItemInfoUI>();
        List<string> taps = [];
        // Each pass sets a new callback that holds its own type. One entry with Material twice,
        // from the closure and from the icon, proves that the last callback replaced the other
        // three.
        foreach (var type in new[] { ObjType.Equipment, ObjType.Chara, ObjType.GeneralItem, ObjType.Material })
            game.Run(() =>
            {
                icon.Set(type, id: 987_654, num: 1);
                icon.SetCallback((tapped, id) => taps.Add($"{type} {tapped} {id}"));
            });
        game.Tap("Thing");
        Assert.Equal(["Material Material 987654"], taps);
    }

    /// <summary>
    /// The first rate lies just under .15: cutting off digits would give 14.9%, rounding gives
    /// 15.0%. In the deck the arrow stands for the sign, so -.055 becomes ▼5.5% without a minus.
    /// </summary>
    [Theory]
    [InlineData(.149999991f, "+15.0%", "▲15.0%"), InlineData(.055f, "+5.5%", "▲5.5%")]
    [InlineData(-.055f, "-5.5%", "▼5.5%"), InlineData(0, "- - - -", "--")]
    public void A_rate_is_shown_with_one_sign_and_zero_as_dashes(float rate, string inDetail, string inDeck) =>
        Assert.Equal((inDetail, inDeck), (Add<EquipStatusUI>().Describe(rate), Add<DeckEquipStatusUI>().Describe(rate)));

    [Fact]
    public void The_values_of_equipment_at_its_highest_level_are_marked_with_MAX()
    {
        var tables = Player.Tables.Core;
        var panel = Add<DeckEquipStatusUI>();
        int highest = tables.EquipmentExpSetting[tables.EquipmentTable[1].Rarity].MaxLevel;
        game.Run(() => panel.InitEquipStatus(new() { MasterId = 1, Level = highest }, showMaxText: true));
        // Without this check the next one would also pass on a panel that shows nothing but
        // dashes.
        Assert.Contains(Shown.Texts(panel.Node), text => text != "--");
        Assert.All(Shown.Texts(panel.Node), text => Assert.True(text == "--" || text.EndsWith("%(MAX)"), text));
        game.Run(() => panel.InitEquipStatus(new() { MasterId = 1, Level = highest - 1 }, showMaxText: true));
        Assert.DoesNotContain(Shown.Texts(panel.Node), text => text.Contains("MAX"));
    }

    [Fact]
    public void The_best_team_has_the_strongest_of_each_colour_first_and_shares_no_piece()
    {
        var player = new PlayerState(Player.Tables, Player.Clock);
        var heroes = player.Tables.Core.CharacterTable.Records.Values;
        int[] red = [.. heroes.Where(hero => hero.Attribute == 1).Select(hero => hero.Id)];
        int blue = heroes.First(hero => hero.Attribute == 2).Id;
        foreach (var (id, level) in new[] { (blue, 1), (red[0], 20), (red[1], 60), (red[2], 40) })
            player.CharaComp.CharaList.Put(new() { MasterId = id, Rarity = 5, Level = level });
        // A plain and a rare red piece, and a green one.
        foreach (var (id, kind) in new[] { (1, 1), (2, 21), (3, 3) }) player.CharaComp.EquipmentList.Put(new() { Id = id, MasterId = kind });

        // Slot five starts with a hero whom the player does not own and with the green piece, so
        // the edit has to clear both and not just fill gaps.
        var deck = new Deck(new() { Id = 2, Chara5 = red[5], Equipment5 = 3, Item2 = 7 }, deckIndex: 1);
        var before = deck.Copy();
        DeckUtility.DeckAutoEdit(player, deck);
        Assert.Equal([red[1], blue, red[2], red[0], 0], deck.Chara);
        // Piece 2, the rare one, goes to the strongest red hero and piece 1 to the next red one.
        // Blue has no piece of its colour, the third red finds none left, and the green piece fits
        // nobody.
        Assert.Equal([2, 0, 1, 0, 0], deck.Equip);
        Assert.Equal([0, 7, 0, 0], deck.Item);
        Assert.False(deck.IsTheSame(before));

        deck.Chara[0] = 0;
        Assert.True(deck.IsTheSame(deck.Copy()));
        // The deck still holds piece 2 in its first slot, but the data made from it leaves out the
        // equipment of a slot without a hero.
        Assert.Equal([0, 0, 1, 0, 0], deck.ToDeckData().Equipments);
        Assert.Equal("Team 2", DeckUtility.GetTeamString(new[] { before, deck }.Where(other => other.IsInTheDeck(player.CharaComp.GetChara(blue)!))));
    }
}
