/*
 * Describes each hero as data: measures and stance in the constructor, then face, hair, clothes,
 * weapon and extras in the initializer. Mouths, clothes and keepsakes are methods passed as
 * values, which run only when the hero is drawn. Presets such as Eye.Round or Stances.Eager are
 * adapted by with expressions, which copy them, so that other heroes with the same preset stay as
 * they are. Find and Named search the array from the start, so numbers and names must be unique.
 * The static imports allow short names like Greaves, Plated and Smile.
 */
using static Art.Features;
using static Art.Legs;
using static Art.Mouths;
using static Art.Pieces;
using static Art.Sleeves;

namespace Art;

/// <summary>All heroes, designed after their stories. To add a hero, add an entry here and a line to the table of characters.</summary>
public static class Roster
{
    /// <summary>
    /// The array is built once, when the class is first used, and its heroes are shared by all
    /// callers. A variant such as Unarmed is a copy and leaves the entry here unchanged. Face,
    /// Hair, Outfit and Weapon are required, so an entry without one of them does not compile,
    /// while the other properties may be left out.
    /// </summary>
    public static readonly HeroSpec[] Heroes =
    [
        new(10001, "Aurel", Blue, Body.Tall, Stances.OnGuard)
        {
            // The last argument of Face is the mouth at rest, a method of Mouths. For the cape two
            // entries belong together: Outfit.Cape holds only the colour, and Backs.Cape in Back
            // is the piece itself.
            Face = new(Jaw.Oval, Eye.Almond, "2f8fe0", Brow.Level, Smile) { Blush = .35f },
            Hair = new("f7c948", Bangs.Framing, Manes.Long),
            Outfit = new("3f7fe0", "e4ebf7", "ffc93c", Plated, [Tops.Armor], [Skirts.Tassets, Skirts.GateKey])
            {
                Legs = (Greaves, "34508a", "e4ebf7"), Gloves = "c9d2e4", Cape = "e8505b",
            },
            Weapon = Weapons.GateSword, Hat = Hats.WingedCirclet, Keepsake = Keepsakes.Pigeon, Back = [Backs.Cape],
        },
        new(10002, "Mirra", Purple, Body.Slim, Stances.Drowsy)
        {
            Face = new(Jaw.Pointed, Eye.Doe with { Lid = .8f, Paint = "a070d8" }, "d8456a", Brow.Arched, Smirk) { Marks = [Mole], Voice = .85f },
            Hair = new("b78be0", Bangs.Swept, Manes.Wavy),
            Outfit = new("6a4bb8", "ffd75e", "f2a73c", Bell, [Tops.Robe], [Skirts.Robe]) { Legs = (Shoes, "4a3a78", "4a3448") },
            Weapon = Weapons.PumpkinStaff, Hat = Hats.Witch, Motif = Motifs.Star,
        },
        new(10003, "Fenn", Green, Body.Youth, Stances.Roaming)
        {
            Face = new(Jaw.Boyish, Eye.Boyish, "3fa76a", Brow.Bold, Licking) { Ears = ElfEars, Marks = [NosePlaster], Blush = .25f, Voice = 1.1f },
            Hair = new("8a5a3c", Bangs.Spiky, Manes.Nape),
            Outfit = new("4fae62", "f1e2c0", "ffcf5a", Rolled, [Tops.Jerkin, Tops.Strap], [Skirts.Jagged])
            {
                Legs = (Boots, "d8c090", "8a5636"), Gloves = "a3693f", Cape = "3f8a52",
            },
            Weapon = Weapons.LeafBow, Back = [Backs.ShortCape, Backs.Quiver],
        },
        new(10004, "Kaede", Red, Body.Slim, Stances.Levelled)
        {
            Face = new(Jaw.Pointed, Eye.Sharp with { Paint = "f0605a" }, "e07a2f", Brow.Level, Slight) { Marks = [PaintStroke], Blush = .25f },
            Hair = new("4a3f5c", Bangs.Aside, null, new Tail(Manes.Pony, -48, -166)),
            Outfit = new("e5533d", "3d4a7a", "ffe2a8", Hanging, [Tops.Kimono], [Skirts.Hakama]) { Legs = (Shoes, "fffaf4", "fffaf4") },
            Weapon = Weapons.BrushSpear, Hat = Hats.MapleLeaf, Motif = Motifs.Maple,
        },
        new(10005, "Sol", Green, Body.Youth, Stances.Lecturing)
        {
            Face = new(Jaw.Long, Eye.Mild with { Half = 14 }, "7a55d8", Brow.Bushy, Slight)
            {
                // The beard is in Marks but the moustache in Over, and Bram is split in the same
                // way, so keep to this when copying a bearded face. The satchel comes after the
                // robe in the skirts, because pieces are listed from the inside to the outside.
                Skin = "d9a27c", Nose = LongNose, Ears = RoundEars, Marks = [Wrinkles, LongBeard], Over = [Moustache, RoundGlasses], Blush = .1f, Voice = .8f,
            },
            Hair = new("f2f0fa", Bangs.Bald),
            Outfit = new("2f9c95", "f5f0e4", "ffc93c", Bell, [Tops.Robe], [Skirts.Robe, Skirts.Satchel]) { Legs = (Shoes, "f5f0e4", "a8403c") },
            Weapon = Weapons.Tome, Hat = Hats.Fez,
        },
        new(10006, "Tabi", Yellow, Body.Small, Stances.Prowling)
        {
            Face = new(Jaw.Round, Eye.Feline with { Pupil = Eye.Slit }, "6ac04a", Brow.Dots, Kitten) { Marks = [Whiskers], Teeth = Fangs },
            Hair = new("ffb057", Bangs.Wild, Manes.Flicked),
            Outfit = new("3fa8b0", "fff0d0", "ffd75e", Rolled, [Tops.Jerkin, Tops.Bell], [Skirts.Shorts]) { Gloves = "fffaf4" },
            Weapon = Weapons.FishKnife, Hat = Hats.CatEars, Back = [Backs.CatTail],
        },
        new(10007, "Nyx", Purple, Body.Slim, Stances.Modest)
        {
            Face = new(Jaw.Pointed, Eye.Round with { Lid = .9f, Lashes = 3 }, "d8456a", Brow.Soft, Glum)
            {
                // The gloves matter even with puffed sleeves: the forearm stays in this pale skin,
                // and only the hand takes the colour of the gloves. The hose and the shoes have
                // the same colour, so leg and foot look like one piece.
                Skin = "f4e4ec", Marks = [Sleepless], Blush = .1f, Voice = .65f,
            },
            Hair = new("5a6fd8", Bangs.Veiling, Manes.Ragged),
            Outfit = new("3c3a6b", "cfd6ff", "c77df0", Puffed, [Tops.Bodice, Tops.Pendant], [Skirts.Gown])
            {
                Legs = (Shoes, "3c3a6b", "3c3a6b"), Gloves = "5a5490",
            },
            Weapon = Weapons.DreamStaff, Hat = Hats.RamHorns, Back = [Backs.BatWings], Motif = Motifs.Butterfly, IsRare = true,
        },
        new(10008, "Bram", Red, Body.Burly, Stances.Braced)
        {
            Face = new(Jaw.Heavy, Eye.Bead, "3f5fa0", Brow.Bushy, Smile)
            {
                Skin = "f0c09c", Nose = BigNose, Ears = RoundEars, Marks = [FullBeard], Over = [Moustache], Blush = .7f, Voice = .85f,
            },
            Hair = new("c0552f", Bangs.Cropped),
            Outfit = new("a8403c", "a8b2cc", "ffb03c", Plated, [Tops.Jerkin, Tops.Bib], [Skirts.Tunic, Skirts.Apron]) { Legs = (Boots, "5a4458", "7a4a32") },
            Weapon = Weapons.BreadAxe, Hat = Hats.Toque, Keepsake = Keepsakes.BreadShield,
        },
        new(10009, "Lumi", Blue, Body.Small, Stances.Floating)
        {
            Face = new(Jaw.Round, Eye.Doe, "4fb8e8", Brow.Soft with { Slope = -5 }, Wonder) { Skin = "ffece0", Voice = .8f },
            Hair = new("fff0c8", Bangs.Wispy, Manes.Cloud),
            Outfit = new("f4f6ff", "7fd0f0", "ffd75e", Bell, [Tops.Robe, Tops.Mantle], [Skirts.Robe]) { Legs = (Shoes, null, "7fd0f0") },
            Weapon = Weapons.SnowStaff, Hat = Hats.Halo, Back = [Backs.AngelWings], Motif = Motifs.Snow,
        },
        new(10010, "Pip", Yellow, Body.Small, Stances.Eager)
        {
            Face = new(Jaw.Round, Eye.Round with { Iris = .62f, Lashes = 1 }, "a86a2a", Brow.Quizzical, Beaming)
            {
                // Beaming is an open mouth with teeth, so the gap between x 1 and 7 already shows
                // at rest. The hair has null for the mane and only a tail, which Pair turns into
                // two.
                Skin = "d89c70", Nose = SnubNose, Ears = RoundEars, Marks = [Soot], Teeth = GappedTeeth, Voice = 1.2f,
            },
            Hair = new("6a3c2c", Bangs.Kinky, null, new Tail(Manes.Puff, -66, -136).Pair),
            Outfit = new("e8a02c", "fff0d0", "c0563c", Rolled, [Tops.Overalls], [Skirts.Shorts, Skirts.Satchel]) { Gloves = "8a5636" },
            Weapon = Weapons.Wrench, Hat = Hats.Goggles, Back = [Backs.WindUpKey],
        },
        new(10011, "Yuzu", Yellow, Body.Stout, Stances.Serving)
        {
            Face = new(Jaw.Plump, Eye.Almond with { Smiles = true, Tilt = -.1f }, "e07a2f", Brow.Soft, Smile) { Marks = [Flushed], Blush = .7f },
            Hair = new("ffd75e", Bangs.Curled, null, new Tail(Manes.Bun, -60, -152, IsTied: false).Pair),
            Outfit = new("ff9f3c", "4fae62", "fff3d6", Hanging, [Tops.Kimono], [Skirts.Wrap]) { Legs = (Shoes, "fffaf4", "e8505b") },
            Weapon = Weapons.RoundFan, Hat = Hats.Citrus, Keepsake = Keepsakes.TeaCup, Back = [Backs.GreatBow], Motif = Motifs.Blossom, IsRare = true,
        },
        new(10012, "Orin", Green, Body.Lanky, Stances.Watching)
        {
            Face = new(Jaw.Long, Eye.Keen with { Lid = .5f, Tilt = -.05f }, "2aa8a0", Brow.Bold, Smirk)
            {
                // A blush of 0 is written out, because a face without the entry gets the default
                // of Face. The bow does not bring a quiver with it: Fenn and Luca list one in
                // Back, but Orin has only the cape there.
                Skin = "f4cca8", Nose = StraightNose, Ears = RoundEars, Marks = [Stubble], Blush = 0, Voice = .9f,
            },
            Hair = new("3a4a6a", Bangs.Shaggy, Manes.Nape, new Tail(Manes.Bunch, -64, -30, .62f)),
            Outfit = new("3f6fb8", "e4ecf8", "ffcf5a", Fitted, [Tops.Jerkin, Tops.Mantle], [Skirts.Tunic])
            {
                Legs = (Boots, "44485e", "f0c040"), Cape = "4a8a6a",
            },
            Weapon = Weapons.StormBow, Hat = Hats.RainHat, Back = [Backs.Cape], Motif = Motifs.Drop,
        },
        new(10013, "Cleo", Yellow, Body.Tall, Stances.Haughty)
        {
            Face = new(Jaw.Oval, Eye.Sharp with { Lid = .3f, Tilt = .14f, Paint = "2fb5c0" }, "3fa76a", Brow.Arched, Pout)
            {
                // Much of this skin is visible. Bare sleeves leave both parts of the arm
                // uncovered, with a gold band above and one in the trim colour at the wrist, and
                // null for the hose does the same for the legs. Without gloves the hands follow
                // too.
                Skin = "c98f62", Marks = [Kohl], Blush = .2f, Voice = .85f,
            },
            Hair = new("38304a", Bangs.Blunt, Manes.Wedge),
            Outfit = new("fff6e8", "2fb5c0", "ffc93c", Bare, [Tops.Robe, Tops.BroadCollar], [Skirts.Sheath]) { Legs = (Shoes, null, "ffc93c") },
            Weapon = Weapons.PalmStaff, Hat = Hats.SunCrown,
        },
        new(10014, "Maple", Red, Body.Slim, Stances.Hurrying)
        {
            Face = new(Jaw.Oval, Eye.Round with { Half = 17, Tilt = .1f }, "5aa84a", Brow.Soft with { Arch = 10 }, Nibbling)
            {
                // The teeth are given twice on purpose. Nibbling draws its own pair for the mouth
                // at rest, and BuckTeeth is used when an expression opens the mouth. Both are 12
                // wide at the top, so change them together.
                Nose = SnubNose, Marks = [Freckles], Teeth = BuckTeeth,
            },
            Hair = new("d9663a", Bangs.Swept, Manes.Nape, new Tail(Manes.Braid, -74, -34, .9f).Pair),
            Outfit = new("c8443c", "ffeccb", "ffd23c", Fitted, [Tops.Coat, Tops.Strap], [Skirts.Shorts, Skirts.Satchel])
            {
                Legs = (Boots, "fffaf4", "8a5636"),
            },
            Weapon = Weapons.Pennant, Hat = Hats.PostCap, Keepsake = Keepsakes.Letter,
        },
        new(10015, "Theo", Blue, Body.Lanky, Stances.Lowered)
        {
            Face = new(Jaw.Boyish, Eye.Mild with { Lid = .3f }, "5a6fd8", Brow.Bold with { Slope = -2 }, Singing)
            {
                // Singing is open but passes false for the teeth, so none are seen at rest. Theo
                // has no entry for a hat, which leaves Hat at null, as with Fenn.
                Nose = StraightNose, Ears = BigEars, Blush = .4f, Voice = 1.1f,
            },
            Hair = new("c9d2e0", Bangs.Woolly),
            Outfit = new("3a4a8a", "f0f4ff", "7fd8f2", Fitted, [Tops.Coat, Tops.Fleece], [Skirts.Coattails]) { Legs = (Boots, "8a90b0", "7a4a32") },
            Weapon = Weapons.CrookSword, Keepsake = Keepsakes.Lamb,
        },
        new(10016, "Coral", Blue, Body.Slim, Stances.Strumming)
        {
            Face = new(Jaw.Oval, Eye.Doe with { Glance = -5, Lid = .3f, Iris = .7f }, "2f9fd0", Brow.Worried, Shy)
            {
                // The blush of 1 is the strongest in the table, where the values start at 0. The
                // eye is a changed copy of Eye.Doe, which Mirra, Lumi and Fleur also start from,
                // so edit the preset only if all of them should change.
                Marks = [Flushed, Scales], Blush = 1, Voice = .7f,
            },
            Hair = new("ff7a6a", Bangs.Aside, Manes.Streaming),
            Outfit = new("3fc0c8", "fff6ee", "ffd7a0", Bare, [Tops.Bodice], [Skirts.Mermaid]) { Legs = (Shoes, null, "ffd7a0") },
            Weapon = Weapons.ShellLute, Hat = Hats.Coral,
        },
        new(10017, "Hazel", Green, Body.Stout, Stances.Reading)
        {
            Face = new(Jaw.Plump, Eye.Mild with { Half = 15, Lashes = 1, Lid = .3f }, "6a8a2a", Brow.Arched, Lips)
            {
                // The colour of Lips is fixed in Mouths and does not follow this skin, so a much
                // darker or lighter tone needs a look at the mouth as well. The apron is listed
                // after the robe so that it lies on top.
                Skin = "f8d8c0", Nose = SnubNose, Ears = RoundEars, Marks = [Wrinkles], Over = [ReadingGlasses], Voice = .8f,
            },
            Hair = new("cfc4b4", Bangs.Pinned, null, new Tail(Manes.Bun, 0, -178, 1.2f, IsTied: false)),
            Outfit = new("5f8a3c", "f4e2b0", "e8a03c", Fitted, [Tops.Bodice, Tops.Mantle], [Skirts.Robe, Skirts.Apron])
            {
                Legs = (Shoes, "f4e2b0", "7a4a32"), Cape = "9a5a7a",
            },
            Weapon = Weapons.Cookbook, Hat = Hats.Quill, Back = [Backs.Ghost],
        },
        new(10018, "Vesper", Purple, Body.Tall, Stances.Fencing)
        {
            Face = new(Jaw.Pointed, Eye.Feline with { Lid = .55f, Lashes = 3, Paint = "b060b0" }, "c03a7a", Brow.Arched, Vampish)
            {
                // Vampish already shows two fangs over the closed lips. Teeth = Fangs is still
                // needed, since the open mouths of the expressions ask Face.Teeth and know nothing
                // of the mouth at rest.
                Skin = "f8e8f0", Ears = ElfEars, Marks = [TearMole], Teeth = Fangs, Blush = .15f,
            },
            Hair = new("e8e0ff", Bangs.Framing, Manes.Nape, new Tail(Manes.Ringlet, -70, -60).Pair),
            Outfit = new("5a3a8a", "fff0fa", "e87fd0", Fitted, [Tops.Coat, Tops.Necktie], [Skirts.Coattails])
            {
                Legs = (Boots, "f0e4f4", "3a2c50"), Gloves = "fffaf4", Cape = "7a2f6a",
            },
            Weapon = Weapons.Rapier, Hat = Hats.Candles, Back = [Backs.BatCape],
        },
        new(10019, "Dune", Yellow, Body.Strong, Stances.Sentry)
        {
            Face = new(Jaw.Square, Eye.Boyish with { Iris = .42f, Lid = .35f, Glance = 0 }, "e0a02a", Brow.Heavy, Firm)
            {
                // Baggy trousers are drawn in the colour of the hose, so it must not be null here,
                // or they would look like bare skin. The third value colours only the feet with
                // this cut, while boots and greaves use it for the lower leg too.
                Skin = "a86f4a", Nose = StraightNose, Ears = RoundEars, Marks = [WarPaint, Goatee], Blush = 0, Voice = .9f,
            },
            Hair = new("3a2c2c", Bangs.Pinned, Manes.Nape),
            Outfit = new("2f6a8a", "fff0d0", "d8503c", Bare, [Tops.Vest, Tops.Scarf], [Skirts.Loincloth]) { Legs = (Baggy, "fff0d0", "d9a04a") },
            Weapon = Weapons.Glaive, Hat = Hats.Turban, Back = [Backs.ScarfEnds], Motif = Motifs.Sun, IsRare = true,
        },
        new(10020, "Isla", Blue, Body.Slim, Stances.Fanning)
        {
            Face = new(Jaw.Oval, Eye.Sharp with { Lid = .45f, Tilt = .08f, Lashes = 2, Iris = .68f }, "2f8fe0", Brow.Dots, Slight)
            {
                // The voice of .6 is the lowest in the table, and 1.2 for Pip, Garnet and Luca is
                // the highest. Stay within this range for a new hero unless the effect has been
                // checked.
                Skin = "fbeee8", Blush = .15f, Voice = .6f,
            },
            Hair = new("8fe0d0", Bangs.Princess, Manes.Straight),
            Outfit = new("5fb8e8", "3a5a9a", "f4fbff", Hanging, [Tops.Kimono, Tops.Fleece], [Skirts.Wrap]) { Legs = (Shoes, "fffaf4", "fffaf4") },
            Weapon = Weapons.IceFan, Hat = Hats.IceTiara, Motif = Motifs.Snow,
        },
        new(10021, "Rook", Purple, Body.Strong, Stances.Leaning)
        {
            Face = new(Jaw.Square, Eye.Keen with { Iris = .38f }, "d8456a", Brow.Fierce with { Thickness = 11 }, Scowl)
            {
                // The fang of Scowl points up from the lower jaw, while Fangs hang from above in
                // open mouths, so the two do not replace each other. The gloves repeat the second
                // colour of the outfit, which the ball of yarn also uses, so change both values
                // together.
                Skin = "ecd0bc", Nose = StraightNose, Marks = [EyeScar], Teeth = Fangs, Blush = 0, Voice = 1.15f,
            },
            Hair = new("5a5a66", Bangs.Shaggy, Manes.Flicked),
            Outfit = new("45455a", "c83c56", "d8dce8", Fitted, [Tops.Coat, Tops.Scarf], [Skirts.Coattails])
            {
                Legs = (Boots, "6a6480", "3a3040"), Gloves = "c83c56", Cape = "9a2c44",
            },
            Weapon = Weapons.CosyAxe, Hat = Hats.Beanie, Keepsake = Keepsakes.Yarn, Back = [Backs.Cape],
        },
        new(10022, "Fleur", Red, Body.Slim, Stances.Strolling)
        {
            Face = new(Jaw.Round, Eye.Doe with { Top = 20, Bottom = 14, Tilt = -.1f }, "5ab060", Brow.Arched with { Slope = 0 }, Sweet) { Blush = .7f },
            Hair = new("ffc0d8", Bangs.Curled, Manes.Bob, new Tail(Manes.Braid, -40, -12, .9f) { IsInFront = true }),
            Outfit = new("ff9fc0", "fff3f8", "7fcf7a", Puffed, [Tops.Bodice], [Skirts.Petals]) { Legs = (Boots, null, "7fcf7a") },
            Weapon = Weapons.RoseStaff, Hat = Hats.StrawHat, Keepsake = Keepsakes.WateringCan, Motif = Motifs.Blossom,
        },
        new(10023, "Garnet", Red, Body.Tall, Stances.Sentry with { Weapon = 14, Stride = 13, Lean = -4, Nod = -3 })
        {
            // The changed stance applies to Garnet alone, and Dune keeps Stances.Sentry as it is.
            // The clips start from these values: a weapon at 14, for example, breathes up to 15.5.
            // Grin brings its own clenched teeth and does not call Face.Teeth.
            Face = new(Jaw.Boyish, Eye.Feline with { Top = 15, Bottom = 14, Iris = .6f }, "ffb02e", Brow.Fierce, Grin)
            {
                // There is no entry for teeth, so open mouths use the default of Face. The shins
                // of the greaves take the third value of Legs, which repeats the second colour of
                // the outfit, and the plates at the knee take the trim.
                Skin = "f8d0b0", Marks = [CheekScar], Blush = .25f, Voice = 1.2f,
            },
            Hair = new("a82444", Bangs.Wild, Manes.Nape, new Tail(Manes.Blaze, -48, -160)),
            Outfit = new("b8283c", "ffd878", "e8483c", Plated, [Tops.Armor], [Skirts.Coattails, Skirts.Tassets])
            {
                Legs = (Greaves, "4a2c44", "ffd878"), Gloves = "6b3b4a", Cape = "fff0e4",
            },
            Weapon = Weapons.BellLance, Hat = Hats.WarCrown, Back = [Backs.Cape], Motif = Motifs.Flame, IsRare = true,
        },
        new(10024, "Momo", Purple, Body.Small, Stances.Eager with { Weapon = 38, Free = Arm.Offering, Nod = -6, Stride = 5, Step = -24 })
        {
            // Cheery opens the mouth at rest, so the buck teeth are always part of this face until
            // an expression replaces the mouth. The free arm is set to Arm.Offering to hold out
            // the dumplings, while Pip and Rosie use Stances.Eager without changes.
            Face = new(Jaw.Plump, Eye.Button, "c8304a", Brow.Dots, Cheery) { Skin = "ffe8dc", Marks = [RosyCheeks], Teeth = BuckTeeth },
            Hair = new("fff6f0", Bangs.Bowl, Manes.Nape),
            Outfit = new("c8a0f0", "fff3e0", "e8506a", Bell, [Tops.Kimono], [Skirts.Tunic]) { Legs = (Shoes, "fffaf4", "e8506a") },
            Weapon = Weapons.Mallet, Hat = Hats.LopEars, Keepsake = Keepsakes.Dumplings, Motif = Motifs.Moon,
        },
        new(10025, "Reed", Green, Body.Lanky, Stances.Jigging)
        {
            Face = new(Jaw.Long, Eye.Keen with { Smiles = true, Tilt = .4f }, "8a5a2a", Brow.Arched with { Thickness = 7 }, Grin)
            {
                // The moustache is in Over, like those of Sol and Bram. Puffed sleeves cover only
                // the shoulder, so the forearms are bare and end in a band of the trim colour. The
                // cape is the short one, coloured by Outfit.Cape.
                Ears = ElfEars, Nose = StraightNose, Over = [PencilMoustache], Blush = .15f,
            },
            Hair = new("6a8a4a", Bangs.Windswept, Manes.Nape),
            Outfit = new("3f94a8", "f0e8c8", "f0b84a", Puffed, [Tops.Jerkin], [Skirts.Shorts]) { Legs = (Shoes, "f0d8a0", "7a4a32"), Cape = "8a4a7a" },
            Weapon = Weapons.Lute, Hat = Hats.FeatherCap, Back = [Backs.ShortCape],
        },
        new(10026, "Astra", Purple, Body.Small, Stances.Modest with { Nod = -5, Weapon = 14 })
        {
            // The pupil and the motif are the same path object, which Mirra wears as well. A new
            // shape for Motifs.Star therefore changes the eyes here and the clothes of both
            // heroes.
            Face = new(Jaw.Oval, Eye.Round with { Half = 20, Pupil = Motifs.Star }, "c060e0", Brow.Worried, Slight) { Marks = [StarMark], Voice = .8f },
            Hair = new("4a5fd0", Bangs.Swept, Manes.Nape, new Tail(Manes.Ribbon, -78, -134).Pair),
            Outfit = new("2f3f8a", "ffe08a", "ffd23c", Puffed, [Tops.Bodice, Tops.Necktie], [Skirts.Gown])
            {
                Legs = (Shoes, "fffaf4", "ffd23c"), Gloves = "fffaf4",
            },
            Weapon = Weapons.StarStaff, Hat = Hats.StarCrown, Motif = Motifs.Star, IsRare = true,
        },
        new(10027, "Ferro", Yellow, Body.Burly with { Leg = 56, Torso = 70 }, Stances.Braced with { Free = Arm.Offering, Nod = -7 })
        {
            // The body is a copy of Body.Burly with other lengths, so Bram is not affected. A leg
            // of 56 puts the ankle at 43 and the knee at 25.8, and boots and other pieces follow
            // from these without further changes.
            Face = new(Jaw.Square, Eye.Bead with { Half = 10, Top = 8, Bottom = 8, Iris = .8f }, "4f8ae0", Brow.Bushy with { Cocked = 10 }, Firm)
            {
                // Rolled sleeves show this skin on the forearm, between the cuff in the second
                // colour and the glove. The free hand needs the raised arm of the changed stance,
                // because the jar stands above the hand from y -8 to -50.
                Skin = "e0a880", Nose = BigNose, Ears = BigEars, Marks = [Wrinkles, Stubble], Over = [Walrus], Blush = .2f,
            },
            Hair = new("d8d4d0", Bangs.Sideburns),
            Outfit = new("9a6238", "5a7ea8", "ff9a3c", Rolled, [Tops.Overalls], [Skirts.SmithsApron])
            {
                Legs = (Boots, "44485e", "5a4450"), Gloves = "c08a4a",
            },
            Weapon = Weapons.ForgeHammer, Hat = Hats.Loupe, Keepsake = Keepsakes.JarOfScrews,
        },
        new(10028, "Luca", Green, Body.Lanky, Stances.Joking)
        {
            Face = new(Jaw.Long, Eye.Boyish with { Top = 13, Bottom = 10, Tilt = -.08f }, "3fa76a", Brow.Quizzical, Broad)
            {
                // Broad is a closed line, so teeth appear only in expressions that open the mouth.
                // The quiver is a separate piece in Back and must be removed by hand if the bow is
                // exchanged for another weapon.
                Nose = StraightNose, Ears = RoundEars, Marks = [CleftChin], Blush = .2f, Voice = 1.2f,
            },
            Hair = new("ffe08a", Bangs.Quiff, Manes.Nape),
            Outfit = new("f8faf6", "4fae8a", "e8645a", Fitted, [Tops.Coat, Tops.Necktie], [Skirts.Coattails, Skirts.Medicine])
            {
                Legs = (Shoes, "3f7a6a", "7a4a32"),
            },
            Weapon = Weapons.DoctorsBow, Hat = Hats.HeadMirror, Back = [Backs.Quiver],
        },
        new(10029, "Selene", Blue, Body.Tall, Stances.Floating with { Lead = new(24, 76), Weapon = 44, Free = Arm.AtHeart, Nod = 4, Lift = 8 })
        {
            // The lift of 8 makes the figure float. Breathing multiplies it by 1.4 and so moves
            // between 8 and 11.2, whereas a lift of 0 would stop the floating entirely. Lumi uses
            // Stances.Floating unchanged and does not follow edits here.
            Face = new(Jaw.Pointed, Eye.Almond with { Lid = .45f, Tilt = .03f, Lashes = 3, Paint = "a8b4f8" }, "6a7fe0", Brow.Arched, Lips)
            {
                // Hanging sleeves cover the whole arm in the main colour, so apart from the face
                // this skin shows mainly on the hands, which have no gloves.
                Skin = "fcece8", Marks = [MoonMark], Blush = .25f, Voice = .65f,
            },
            Hair = new("c8d4f4", Bangs.Curtain, Manes.Streaming),
            Outfit = new("4a5fb0", "e8f0ff", "cfe4ff", Hanging, [Tops.Bodice, Tops.Pendant], [Skirts.Gown]) { Legs = (Shoes, "e8f0ff", "cfe4ff") },
            Weapon = Weapons.FeatherFan, Hat = Hats.MoonDiadem, Back = [Backs.Stole], Motif = Motifs.Moon, IsRare = true,
        },
        new(11001, "Rosie", Red, Body.Slim with { Leg = 76, Torso = 56 }, Stances.Eager)
        {
            // The number 11001 does not continue the row that ends at 10029, so a position in the
            // array cannot be calculated from an Id. Use Find for that. The leg of 76 belongs to
            // this copy of Body.Slim only.
            Face = new(Jaw.Round, Eye.Round, "2aa8a0", Brow.Soft with { Thickness = 6 }, Cheery) { Marks = [Plaster], Voice = 1.1f },
            Hair = new("ff8fa8", Bangs.Curled, Manes.Nape, new Tail(Manes.Bunch, -80, -128).Pair),
            Outfit = new("f2607a", "fff3f0", "ffc94a", Puffed, [Tops.Bodice, Tops.Bib], [Skirts.Frilled, Skirts.Apron])
            {
                Legs = (Boots, "fffaf4", "b0603f"),
            },
            Weapon = Weapons.NutHammer, Hat = Hats.Bow, Motif = Motifs.Heart,
        },
    ];

    /// <summary>Returns the hero with the number in an address, or null.</summary>
    public static HeroSpec? Find(string id) => Heroes.FirstOrDefault(hero => $"{hero.Id}" == id);

    /// <summary>
    /// Compares the exact name, including its case, and throws an InvalidOperationException if no
    /// hero has it. Use it only for names that are certain to be in the table. Find returns null
    /// instead and suits input from outside. It compares text, so "010001" finds nothing.
    /// </summary>
    public static HeroSpec Named(string name) => Heroes.First(hero => hero.Name == name);
}
