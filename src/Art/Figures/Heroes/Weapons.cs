using SkiaSharp;
using static Art.Brush;
using static Art.Ink;
using static Art.Things;

namespace Art;

/// <summary>The way in which a weapon is used, which decides the hero's animations.</summary>
public enum Technique { Swing, Thrust, Cast, Wave, Read, Play, Shoot }

public sealed record Weapon(Technique Technique, Action<Brush> Draw);

/// <summary>The weapons of the heroes. The grip is (0, 0), and the weapon points up.</summary>
public static class Weapons
{
    /// <summary>The place of the string at the upper end of a bow, and how far behind the grip it is drawn.</summary>
    public const float BowTipX = -20, BowTipY = -72, BowDraw = 82;

    /// <summary>How far below the grip the strings of a lute are played.</summary>
    public const float LuteStrings = 66;

    public static readonly Weapon None = new(Technique.Wave, _ => { });

    public static readonly Weapon GateSword = new(Technique.Swing, brush =>
    {
        Blade(brush, "M-10,-18 L-11,-106 L0,-128 L11,-106 L10,-18Z");
        brush.Stroke("M0,-28 L0,-84", brush.Main, 3);
        Hilt(brush, "M-28,-30 Q-14,-20 0,-26 Q14,-20 28,-30 Q28,-10 0,-11 Q-28,-10 -28,-30Z");
    });

    public static readonly Weapon CrookSword = new(Technique.Swing, brush =>
    {
        Blade(brush, "M-7,-16 L-8,-92 L0,-108 L8,-92 L7,-16Z");
        Hilt(brush, "M-20,-19 L20,-19 L20,-11 L-20,-11Z");
        brush.Bead(20, -4, 6, Gold);
    });

    public static readonly Weapon Rapier = new(Technique.Thrust, brush =>
    {
        Blade(brush, "M-3.5,-16 L-2.5,-112 L0,-130 L2.5,-112 L3.5,-16Z");
        brush.Band("M14,-16 C26,0 16,18 0,18", Gold, 2.6f);
        Hilt(brush, "M-17,-12 C-15,-32 15,-32 17,-12Z");
    });

    public static readonly Weapon FishKnife = new(Technique.Swing, brush =>
    {
        Blade(brush, "M-5,-20 C-24,-46 -18,-78 0,-96 C18,-78 24,-46 5,-20Z");
        brush.Stroke("M-12,-66 Q0,-58 12,-66 M-8,-48 q4,5 8,0 q4,5 8,0 M-4,-38 q4,5 8,0", Hex("7a98c0"), 1.8f);
        brush.Stroke("M-2,-77 h.1", Line, 5);
        Hilt(brush, "M0,-26 L-18,-8 L0,-13 L18,-8Z");
    });

    public static readonly Weapon NutHammer = Maul(brush =>
    {
        brush.Shape("M-38,-120 Q0,-128 38,-120 L38,-74 Q0,-66 -38,-74Z", brush.Main);
        brush.Ink.Mirrored(() => brush.Shape(Box(32, -126, 15, 58, 6), Gold));
        brush.Put(0, -97, () => brush.Ink.Shape(Motifs.Heart, White, 1.2f, 1, 0), 1.7f);
    });

    public static readonly Weapon Mallet = Maul(brush =>
    {
        brush.Shape(Box(-30, -112, 88, 38, 14), Hex("e8c08a"), () => brush.Stroke("M-10,-102 h40 M4,-92 h44 M-18,-84 h30", Hex("c09058"), 1.8f));
        brush.Band("M-16,-111 v36", brush.Trim, 5);
        brush.Shape("M50,-116 C72,-120 72,-68 54,-70 Q52,-56 46,-70 Q40,-92 50,-116Z", White);
    });

    public static readonly Weapon ForgeHammer = Maul(brush =>
    {
        brush.Shape("M-48,-100 L-18,-120 L38,-120 L42,-124 L48,-124 L48,-72 L42,-72 L38,-76 L-18,-76 L-48,-92Z", Hex("9aa8c4"));
        brush.Patch(Box(-11, -123, 22, 50, 4), brush.Trim);
        brush.Bead(0, -98, 5, Steel);
    });

    public static readonly Weapon Wrench = new(Technique.Swing, brush =>
    {
        brush.Rod("M0,20 L0,-74", Red, 10);
        brush.Shape("M-8,-64 C-40,-74 -38,-112 -14,-122 L-12,-96 L0,-90 L12,-96 L14,-122 C38,-112 40,-74 8,-64Z", Steel);
        brush.Put(0, -66, () => brush.Ink.Shape(Motifs.Sun, Gold, 1.6f, 1, 0), 1.3f);
    });

    public static readonly Weapon BreadAxe = Maul(brush =>
    {
        Blade(brush, "M-8,-100 L14,-102 Q30,-106 42,-124 C68,-102 68,-66 42,-46 Q32,-68 14,-72 L-8,-74Z");
        brush.Stroke("M44,-114 C60,-98 60,-72 44,-56", White, 3);
        brush.Patch(Box(-10, -106, 20, 38, 4), brush.Trim);
    });

    public static readonly Weapon CosyAxe = Maul(brush =>
    {
        Blade(brush, "M0,-102 Q26,-104 40,-126 C66,-104 66,-68 40,-48 Q26,-70 0,-72Z");
        brush.Shape("M6,-106 Q-24,-106 -38,-126 C-66,-104 -66,-68 -38,-48 Q-24,-68 6,-68Z", brush.Sub,
            () => brush.Stroke("M-32,-124 l-9,10 l8,9 l-9,9 l9,9 l-9,9 l9,9 l-8,9 l8,9 M-12,-110 v46", White, 3));
        brush.Bead(0, -112, 7, White);
    });

    public static readonly Weapon BrushSpear = Pole(Technique.Thrust, "4a3448", brush =>
    {
        brush.Shape("M-8,-98 C-26,-120 -8,-138 6,-162 C8,-140 26,-120 8,-98Z", White,
            () => brush.Flat("M-24,-118 L-10,-124 L-4,-114 L3,-126 L10,-116 L24,-124 L10,-170Z", Red));
        brush.Patch(Box(-9, -100, 18, 16, 3), Gold);
    });

    public static readonly Weapon Pennant = Pole(Technique.Thrust, "b0703f", brush =>
    {
        brush.Shape("M2,-104 Q26,-112 56,-100 L42,-88 L54,-72 Q26,-82 2,-72Z", White, () => brush.Stroke("M4,-104 L22,-86 L42,-106", brush.Main, 2.6f));
        Blade(brush, "M0,-146 Q18,-118 4,-104 L-4,-104 Q-18,-118 0,-146Z");
    });

    public static readonly Weapon Glaive = Pole(Technique.Thrust, "6b3b4a", brush =>
    {
        Blade(brush, "M-6,-96 C-8,-124 -2,-150 -14,-176 C24,-160 34,-124 18,-106 L24,-98Z");
        brush.Patch("M-4,-88 Q-22,-74 -18,-52 Q-6,-64 0,-86Z", brush.Trim);
        brush.Gem(2, -94, 7, Hex("2fb5c0"));
    });

    public static readonly Weapon BellLance = Pole(Technique.Thrust, "6b3b4a", brush =>
    {
        brush.Shape("M-17,-34 L0,-176 L17,-34Z", White, () => brush.Band("M-20,-48 L20,-68 M-20,-82 L20,-102 M-20,-116 L20,-136", brush.Main, 8));
        brush.Shape("M-26,-18 Q-22,-32 -14,-40 L14,-40 Q22,-32 26,-18 Q0,-10 -26,-18Z", Gold);
        brush.Gem(0, -27, 5, brush.Main);
        brush.Patch("M20,4 Q22,-14 28,-14 Q34,-14 36,4Z", Gold);
    });

    public static readonly Weapon PumpkinStaff = Pole(Technique.Cast, "7a4a42", brush =>
    {
        brush.Rod("M0,-112 Q0,-126 9,-128", Leaves, 4);
        brush.Shape(Oval(0, -94, 26, 21), Hex("ff9a2a"), () => brush.Ink.Stroke(Oval(0, -94, 13, 22), Hex("d86a1a"), 2));
        brush.Flat("M-15,-96 l6,-8 l5,8Z M15,-96 l-6,-8 l-5,8Z M-13,-89 l7,3 l6,-3 l6,3 l7,-3 Q0,-72 -13,-89Z", Hex("fff0a0"));
    });

    public static readonly Weapon DreamStaff = Pole(Technique.Cast, "4a3a68", brush =>
    {
        brush.Rod("M0,-90 C-8,-150 44,-156 40,-124", Hex("4a3a68"), 6);
        brush.Ink.Glow(40, -96, 36, brush.Trim.WithAlpha(170), add: false);
        brush.Shape(Box(24, -114, 32, 38, 11), Hex("e4c8ff"), () => brush.Flat("M20,-96 Q32,-104 40,-96 Q48,-90 60,-98 L60,-70 L20,-70Z", brush.Trim));
        brush.Patch(Box(28, -122, 24, 9, 3), Gold);
        brush.Star(40, -94, 8, Hex("fff0a0"));
    });

    public static readonly Weapon SnowStaff = Pole(Technique.Cast, "e4f2ff", brush => brush.Put(0, -108, () =>
    {
        Snow(brush.Ink, Ice, 7);
        brush.Gem(0, 0, 8, brush.Sub);
    }, .8f));

    public static readonly Weapon PalmStaff = Pole(Technique.Cast, "ffc93c", brush =>
    {
        foreach (float turn in new[] { -64f, 64, -32, 32, 0 })
            brush.Put(0, -96, () => brush.Shape("M0,0 Q-17,-30 0,-48 Q17,-30 0,0Z", turn is 32 or -32 ? Leaves : brush.Sub), turn: turn);
        brush.Gem(0, -96, 8, Red);
    });

    public static readonly Weapon RoseStaff = Pole(Technique.Cast, "58b25a", brush =>
    {
        brush.Patch("M0,-56 Q10,-76 28,-70 Q20,-50 0,-56Z M0,-40 Q-8,-58 -24,-54 Q-18,-36 0,-40Z", Leaves);
        brush.Shape(Puffs(12, [.. Corners(6, 13).Select(at => (at.X, at.Y - 100)), (0, -100)]), Hex("f0507a"));
        brush.Stroke("M0,-100 q5,-3 4,3 q-8,7 -11,-4 q3,-12 16,-6 q8,14 -6,20 q-16,2 -19,-12", Hex("a02448"), 2.2f);
    });

    public static readonly Weapon StarStaff = Pole(Technique.Cast, "ffc93c", brush =>
    {
        brush.Ink.Glow(0, -112, 46, Hex("fff0a0").WithAlpha(200), add: false);
        brush.Ink.Wire(Oval(0, -112, 27, 27), Gold, 4, 10);
        brush.Star(0, -112, 21, Hex("fff6c0"));
        brush.Patch("M0,-82 L-16,-90 L-16,-72Z M0,-82 L16,-90 L16,-72Z", brush.Main);
    });

    public static readonly Weapon RoundFan = new(Technique.Wave, brush =>
    {
        brush.Rod("M0,16 L0,-24", Hide, 4);
        brush.Shape(Oval(0, -50, 31, 31), Gold);
        for (int i = 0; i < 8; i++) brush.Put(0, -50, () => brush.Ink.Shape(Soft(4, (0, -2), (-9, -25), (9, -25)), Hex("fff0a0"), 0, 2, 0), turn: i * 45);
        brush.Patch("M0,16 L-5,36 L5,36Z", Red);
    });

    public static readonly Weapon IceFan = Fan(17, (brush, rib) => brush.Patch("M0,0 L-9,-54 L0,-72 L9,-54Z", rib % 2 == 0 ? Ice : White));

    public static readonly Weapon FeatherFan = Fan(15, (brush, _) =>
    {
        brush.Patch("M0,0 C-16,-46 -12,-74 0,-80 C12,-74 16,-46 0,0Z", White);
        brush.Ink.Fill(Oval(0, -62, 4, 7), brush.Main);
    });

    public static readonly Weapon Tome = new(Technique.Read, brush =>
    {
        Book(brush, Hex("a8403c"));
        brush.Patch("M6,-10 L12,-10 L13,12 L9,8 L5,12Z", Gold);
    });

    public static readonly Weapon Cookbook = new(Technique.Read, brush =>
    {
        brush.Patch("M6,-48 Q-6,-68 8,-80 Q20,-64 6,-48Z M8,-48 Q14,-66 30,-64 Q26,-48 8,-48Z", Leaves);
        Book(brush, Hex("d88a3c"));
    });

    public static readonly Weapon Lute = Strings(brush =>
        brush.Shape("M0,30 C14,32 30,56 28,76 C24,104 -24,104 -28,76 C-30,56 -14,32 0,30Z", Hex("e8a458")));

    public static readonly Weapon ShellLute = Strings(brush => brush.Shape(
        "M-7,34 L7,34 L32,70 Q34,86 20,86 Q16,100 5,95 Q0,102 -5,95 Q-16,100 -20,86 Q-34,86 -32,70Z", Hex("ffe0d8"),
        () => brush.Stroke("M-4,38 L-20,86 M4,38 L20,86", Hex("f0a0a0"), 2)));

    public static readonly Weapon LeafBow = Bow("b0703f", brush => brush.Patch("M-8,-52 Q4,-72 20,-64 Q12,-46 -8,-52Z", Leaves));

    public static readonly Weapon StormBow = Bow("5a6a8a", brush => brush.Patch("M0,-26 L16,-40 L6,-42 L12,-60 L-6,-44Z", Hex("ffe27a")));

    public static readonly Weapon DoctorsBow = Bow("f0f4f8", brush => brush.Band("M-4,-24 L7,-30 M-8,-38 L3,-44 M-14,-50 L-4,-56", brush.Trim, 3));

    /// <summary>
    /// Draws one half of a bowstring, which hangs from its end of the bow. It is as long as a drawn string; at rest the two halves overlap.
    /// </summary>
    public static void BowString(Brush brush) => brush.Ink.Wire(Path($"M0,0 L0,{float.Hypot(BowDraw + BowTipX, BowTipY)}"), White, 1.2f, 3);

    /// <summary>Draws the arrow on the drawn string, pointing to the right.</summary>
    public static void Arrow(Brush brush)
    {
        brush.Band($"M{-BowDraw},0 L30,0", Wood, 3);
        brush.Patch($"M{-BowDraw + 8},-8 l16,0 l8,8 l-8,8 l-16,0 l6,-8Z", brush.Trim);
        brush.Patch("M26,-8 L48,0 L26,8 L30,0Z", Steel);
    }

    static Weapon Maul(Action<Brush> head) => new(Technique.Swing, brush =>
    {
        brush.Rod("M0,22 L0,-96", Wood, 8);
        brush.Bead(0, 24, 6, brush.Trim);
        head(brush);
    });

    static Weapon Pole(Technique technique, string color, Action<Brush> head) => new(technique, brush =>
    {
        float foot = brush.Hero.Body.Leg + 8;
        brush.Rod($"M0,{foot} L0,{(technique == Technique.Cast ? -86 : -104)}", Hex(color), 6);
        brush.Bead(0, foot, 5, Gold);
        head(brush);
    });

    static Weapon Fan(float spread, Action<Brush, int> rib) => new(Technique.Wave, brush =>
    {
        for (int i = -3; i <= 3; i++) brush.Put(0, 0, () => rib(brush, i), turn: i * spread);
        brush.Patch("M0,8 L-5,32 L5,32Z", brush.Sub);
    });

    static Weapon Strings(Action<Brush> body) => new(Technique.Play, brush =>
    {
        body(brush);
        brush.Rod("M0,44 L0,-20", Hide, 7);
        brush.Band("M-11,-22 h22 M-11,-31 h22", Gold, 2.6f);
        brush.Shape(Box(-6, -38, 12, 22, 4), brush.Trim);
        brush.Ink.Fill(Oval(0, 58, 8, 8), Line);
        brush.Band("M-8,84 h16", Hide, 3);
        brush.Stroke("M-2.4,-16 V84 M0,-16 V84 M2.4,-16 V84", White, .8f);
    });

    static Weapon Bow(string color, Action<Brush> ornament) => new(Technique.Shoot, brush =>
    {
        foreach (float turn in new[] { 0f, 180 })
            brush.Ink.At(0, 0, () =>
            {
                brush.Shape($"M-4,2 C4,-30 -10,-50 {BowTipX - 2},{BowTipY} Q-22,-82 -14,-86 Q-18,-78 -15,-72 C4,-52 14,-30 4,2Z", Hex(color));
                ornament(brush);
            }, turn: turn, flip: turn > 0);
        brush.Patch(Box(-6, -15, 12, 30, 4), Hide);
    });

    static void Book(Brush brush, SKColor cover)
    {
        brush.Shape("M-30,-48 L6,-42 L42,-48 L42,-8 L6,-2 L-30,-8Z", cover);
        brush.Patch("M-26,-52 Q-6,-56 6,-46 Q18,-56 38,-52 L38,-14 Q18,-17 6,-8 Q-6,-17 -26,-14Z", Paper);
        brush.Stroke("M6,-45 V-10 M-20,-43 l19,3 M-20,-35 l19,3 M-20,-27 l13,2 M13,-40 l19,-3 M13,-32 l19,-3 M13,-24 l19,-3", Hex("c49a78"), 1.8f);
    }

    static void Blade(Brush brush, string outline) => brush.Shape(outline, Steel, () => brush.Flat("M-80,-200 H0 V0 H-80Z", SKColors.White.WithAlpha(120)));

    static void Hilt(Brush brush, string guard)
    {
        brush.Rod("M0,-12 L0,16", Hex("6b3b4a"), 6);
        brush.Bead(0, 18, 5.5f, Gold);
        brush.Shape(guard, brush.Trim);
    }
}
