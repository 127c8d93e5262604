/*
 * Describes the effects as data and draws them from it. An EffectPlan in All has a name, a length
 * in seconds and emitters, each of which names a particle picture. Find turns an asset address
 * into a plan and a colour, and Of looks a plan up by its name. Draw asks the plan where each
 * particle is at a given time and has Picture paint it there, so a frame depends only on its
 * arguments and frames can be drawn in any order. Film uses this to lay several moments side by
 * side in one bitmap.
 */
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Art;

/// <summary>All effects as a table, and the pictures that they are made of. </summary>
public static class Effects
{
    /// <summary>Pictures of particles, 64 units wide about (0, 0). "mark" is the emblem of the colour: flame, drop, leaf, star, moon.</summary>
    public static readonly string[] Pictures = [
        "glow", "spark", "ring", "mark", "streak", "puff", "ray", "shard", "circle", "heart", "plus", "up", "down", "bubble", "note", "star", "zed",
        "trail", "question", "bang", "drop", "leaf", "petal"
    ];

    /// <summary>
    /// The names are keys: Of, OfBattle and Find compare them exactly, and the first match counts,
    /// so renaming a plan also changes which addresses find it. The first argument of an emitter
    /// must have a case in Picture, which throws for an unknown name once the particle is drawn.
    /// Tint chooses the shade there: 1 is lighter than the piece's colour, 2 white and 3 darker.
    /// Sizes are widths in units of the effect, so a particle of size 64 is drawn at scale 1.
    /// </summary>
    public static readonly EffectPlan[] All = [
        new("match", .45f, false, new Emitter("glow", 1, .22f, Size: 90, End: 120, Add: true),
            new("mark", 7, .42f, 420, From: 8, Size: 30, End: 8, Spin: 260), new("spark", 6, .36f, 300, From: 14, Size: 26, Tint: 2)),
        new("bomb", .7f, false, new Emitter("glow", 1, .34f, Size: 240, End: 330, Add: true), new("ring", 1, .45f, Size: 60, End: 330),
            new("streak", 16, .45f, 620, From: 30, Size: 64, End: 20, Aim: true, Tint: 1), new("puff", 9, .6f, 260, From: 20, Size: 54, End: 76),
            new("mark", 10, .6f, 520, From: 20, Size: 34, End: 12, Spin: 300)),
        new("blast", .95f, false, new Emitter("glow", 2, .6f, Size: 300, End: 480, Add: true, Over: .1f),
            new("ray", 12, .6f, Size: 280, End: 400, Aim: true, Add: true), new("ring", 3, .6f, Size: 60, End: 480, Over: .25f),
            new("mark", 12, .9f, 700, From: 20, Size: 44, End: 16, Spin: 260), new("star", 14, .9f, 640, From: 20, Size: 44, End: 16, Spin: 260),
            new("spark", 18, .8f, 760, From: 20, Size: 46, Tint: 2)),
        new("bomb idle", 1.2f, true, new Emitter("glow", 2, 1.2f, Size: 96, End: 118, Add: true),
            new("spark", 4, .9f, 30, From: 44, Size: 20, Tint: 2)),
        new("blast idle", 1.6f, true, new Emitter("glow", 2, 1.6f, Size: 110, End: 140, Tint: 1, Add: true),
            new("spark", 8, 1f, 24, From: 52, Size: 24, Tint: 2), new("star", 3, 1.2f, 40, From: 40, Size: 18, End: 4, Spin: 200)),
        new("trail", .5f, true, new Emitter("glow", 6, .42f, Size: 64, End: 12, Add: true),
            new("mark", 6, .5f, 60, From: 6, Size: 26, End: 6, Spin: 220), new("spark", 4, .4f, 40, From: 10, Size: 22, Tint: 2)),
        new("return", .6f, false, new Emitter("ring", 1, .4f, Size: 130, End: 24, Tint: 1),
            new("mark", 8, .55f, -210, From: 90, Drag: .4f, Size: 26, End: 10), new("glow", 1, .5f, Size: 30, End: 110, Add: true, Delay: .1f)),
        new("hit", .4f, false, new Emitter("glow", 1, .18f, Size: 130, End: 170, Tint: 2, Add: true),
            new("streak", 9, .3f, 560, From: 18, Size: 58, End: 16, Aim: true, Tint: 1),
            new("star", 5, .4f, 360, From: 10, Size: 30, End: 12, Spin: 280, Gravity: 700),
            new("shard", 6, .4f, 420, From: 10, Size: 24, End: 10, Spin: 400, Gravity: 900)),
        new("cast", .7f, false, new Emitter("circle", 1, .7f, Size: 150, End: 230, Spin: 90, Tint: 1),
            new("glow", 1, .7f, Size: 90, End: 220, Add: true), new("mark", 12, .6f, -190, From: 120, Drag: .3f, Size: 28, End: 10, Over: .12f),
            new("ray", 7, .5f, Size: 120, End: 230, Aim: true, Tint: 2, Add: true, Delay: .2f)),
        new("strike", .7f, false, new Emitter("trail", 2, .34f, Size: 190, End: 240, Tint: 1, Over: .2f, Spin: 60),
            new("glow", 1, .3f, Size: 150, End: 220, Add: true, Delay: .1f),
            new("streak", 14, .4f, 640, From: 20, Size: 66, End: 16, Aim: true, Tint: 1, Delay: .12f),
            new("mark", 8, .5f, 430, From: 12, Size: 34, End: 10, Spin: 320, Gravity: 500, Delay: .12f)),
        new("wave", 1f, false, new Emitter("glow", 5, .7f, Size: 190, End: 260, Add: true, Over: .4f, Wide: 760),
            new("ring", 5, .6f, Size: 50, End: 260, Tint: 1, Over: .4f, Wide: 760),
            new("mark", 34, .8f, 430, Spread: 100, Gravity: 800, Drag: 1, Size: 44, End: 14, Spin: 260, Over: .45f, Wide: 840),
            new("spark", 20, .6f, 340, Spread: 160, Size: 40, Tint: 2, Over: .45f, Wide: 840)),
        new("heal", .9f, false, new Emitter("glow", 1, .9f, Size: 150, End: 200, Tint: 1, Add: true),
            new("plus", 7, .75f, 150, Spread: 16, Drag: .6f, Size: 30, End: 14, Over: .3f, Wide: 130, Y: 40),
            new("heart", 3, .8f, 130, Spread: 20, Drag: .6f, Size: 32, End: 18, Over: .3f, Wide: 90, Y: 30),
            new("spark", 10, .7f, 110, Spread: 20, Drag: .6f, Size: 24, Tint: 2, Over: .3f, Wide: 150, Y: 40)),
        new("bless", .8f, false,
            new Emitter("ray", 5, .7f, Angle: 0, Spread: 0, Size: 230, End: 280, Aim: true, Tint: 1, Add: true, Wide: 130, Y: 60),
            new("up", 5, .62f, 240, Spread: 0, Drag: .8f, Size: 38, End: 24, Over: .25f, Wide: 130, Y: 60),
            new("spark", 10, .6f, 190, Spread: 10, Drag: .8f, Size: 26, Tint: 2, Over: .3f, Wide: 150, Y: 60)),
        new("curse", .8f, false, new Emitter("puff", 8, .7f, 60, From: 50, Size: 56, End: 30, Tint: 3, Over: .2f),
            new("down", 5, .62f, 200, 180, 0, Drag: .8f, Size: 38, End: 24, Over: .25f, Wide: 130, Y: -70),
            new("bubble", 7, .7f, 90, Spread: 30, Drag: .6f, Size: 20, End: 8, Over: .3f, Wide: 120, Tint: 1, Y: 20)),
        new("full", 1.4f, true, new Emitter("glow", 2, 1.4f, Size: 170, End: 210, Add: true),
            new("mark", 7, 1.2f, 130, Spread: 10, Drag: .5f, Size: 20, End: 6, Wide: 150, Y: 60),
            new("spark", 6, .9f, 110, Spread: 10, Drag: .5f, Size: 22, Tint: 2, Wide: 160, Y: 60)),
        new("appear", .8f, false, new Emitter("puff", 12, .7f, 190, From: 30, Size: 74, End: 30, Tint: 2, Y: 40),
            new("ring", 1, .5f, Size: 60, End: 240, Tint: 2), new("star", 6, .7f, 300, Spread: 150, Gravity: 500, Size: 30, End: 12, Spin: 200)),
        new("defeat", 1f, false, new Emitter("puff", 14, .9f, 210, From: 24, Size: 78, End: 20, Tint: 2),
            new("star", 8, 1f, 380, Spread: 200, Gravity: 900, Drag: .6f, Size: 34, End: 20, Spin: 260),
            new("glow", 1, .3f, Size: 180, End: 240, Tint: 2, Add: true)),
        new("level", 1f, false, new Emitter("ray", 7, .8f, Spread: 0, Size: 330, End: 420, Aim: true, Tint: 1, Add: true, Wide: 200, Y: 90),
            new("up", 3, .8f, 260, Spread: 0, Drag: .8f, Size: 56, End: 38, Over: .25f, Wide: 150, Y: 90),
            new("spark", 22, .8f, 260, Spread: 12, Drag: .8f, Size: 32, Tint: 2, Over: .35f, Wide: 220, Y: 90)),
        new("rank", 1.2f, false, new Emitter("circle", 1, 1.1f, Size: 230, End: 330, Spin: 120, Tint: 1),
            new("ray", 10, .9f, Size: 260, End: 430, Aim: true, Tint: 1, Add: true),
            new("shard", 18, 1.1f, 460, From: 30, Gravity: 300, Size: 36, End: 14, Spin: 220), new("spark", 16, .9f, 400, From: 30, Size: 40, Tint: 2)),
        new("star up", 1.5f, false, new Emitter("glow", 1, 1.3f, Size: 260, End: 480, Tint: 1, Add: true),
            new("ray", 12, 1.2f, Size: 360, End: 600, Aim: true, Add: true),
            new("star", 16, 1.4f, 520, From: 40, Gravity: 380, Drag: 1.4f, Size: 62, End: 26, Spin: 180),
            new("petal", 20, 1.4f, 420, From: 40, Gravity: 240, Drag: 1.4f, Size: 30, End: 18, Spin: 240, Tint: 1),
            new("spark", 24, 1.1f, 560, From: 30, Size: 52, Tint: 2)),
        new("untouchable", 1.2f, true, new Emitter("bubble", 1, 1.2f, Size: 230, End: 238, Tint: 1),
            new("spark", 5, .9f, 20, From: 100, Size: 26, Tint: 2)),
        new("stun", 1.2f, true, new Emitter("star", 4, 1.2f, From: 62, Size: 32, Orbit: 300), new("spark", 3, .8f, 20, From: 50, Size: 18, Tint: 2)),
        new("sleep", 1.8f, true, new Emitter("zed", 3, 1.7f, 60, 24, 10, Drag: .3f, Size: 20, End: 48, Tint: 2)),
        new("confusion", 1.4f, true, new Emitter("question", 3, 1.3f, 60, 0, 40, Drag: .3f, Size: 40, End: 28, Wide: 90)),
        new("mirror", 1.4f, true, new Emitter("ring", 2, 1.2f, Size: 180, End: 220, Tint: 1),
            new("shard", 6, 1.2f, 16, From: 96, Size: 22, End: 14, Spin: 60, Tint: 2)),
        new("counter", 1.2f, true, new Emitter("bang", 2, 1.1f, 26, Spread: 0, Size: 42, End: 34, Wide: 70),
            new("streak", 6, .5f, 80, From: 84, Size: 40, End: 10, Aim: true, Tint: 1)),
        new("taunt", 1f, true, new Emitter("bang", 2, .9f, 60, Spread: 30, Drag: .6f, Size: 52, End: 34, Wide: 60)),
        new("share", 1.6f, true, new Emitter("heart", 5, 1.4f, 50, Spread: 30, Drag: .3f, Size: 26, End: 14, Wide: 150)),
        new("silence", 1.4f, true, new Emitter("note", 3, 1.3f, 60, 180, 30, Drag: .3f, Size: 34, End: 20, Wide: 90, Tint: 3)),
        new("poison", 1.3f, true, new Emitter("bubble", 9, 1.1f, 90, Spread: 20, Drag: .3f, Size: 22, End: 8, Wide: 140, Y: 40)),
        new("regrowth", 1.5f, true, new Emitter("leaf", 6, 1.3f, 80, Spread: 40, Drag: .3f, Size: 28, End: 14, Spin: 90, Wide: 150, Y: 40),
            new("spark", 5, .9f, 60, Spread: 20, Size: 20, Tint: 2, Wide: 150, Y: 40)),
        new("dust", .6f, false, new Emitter("puff", 12, .55f, 230, 0, 220, Size: 50, End: 26, Tint: 2, Wide: 120)),
        new("built", 1.2f, false, new Emitter("ring", 1, .6f, Size: 80, End: 360, Tint: 1),
            new("petal", 26, 1.2f, 430, 0, 130, Gravity: 700, Drag: 1, Size: 26, End: 18, Spin: 300, Over: .15f),
            new("star", 10, 1f, 430, 0, 130, Gravity: 760, Drag: 1, Size: 36, End: 18, Spin: 220, Over: .15f)),
        new("collect", .5f, false, new Emitter("spark", 9, .5f, 260, Size: 30, Tint: 2), new("ring", 1, .4f, Size: 30, End: 120, Tint: 1)),
    ];

    /// <summary>
    /// Throws if no plan has the name, so it suits names fixed in the code; Find returns null
    /// instead.
    /// </summary>
    public static EffectPlan Of(string name) => All.First(effect => effect.Name == name);

    /// <summary>What a battle's own effects look like: their addresses end with "Fx", this with a colour in it, and "11".</summary>
    static readonly Dictionary<string, string> OfBattle = new()
    {
        ["PieceMatch"] = "match", ["PieceAttackTrail"] = "trail", ["SPReturn"] = "return", ["BombPieceExplosion"] = "bomb", ["BombPieceIdle"] = "bomb idle",
        ["BlastPieceExplosion"] = "blast", ["BlastPieceTrail"] = "trail", ["BlastPieceIdle"] = "blast idle", ["PlayerSkillMax"] = "full",
        ["PlayerSkillTrigger"] = "cast", ["EnemySkillFull"] = "full", ["EnemyHit"] = "hit", ["EnemyAppear"] = "appear", ["EnemyDefeat"] = "defeat",
    };

    /// <summary>The effect and colour behind "VFX/Skill/KIND_COLOUR", "VFX/Buff/KIND" or the address of a battle's own effect.</summary>
    public static (EffectPlan Effect, int Colour)? Find(string address)
    {
        // Without a slash LastIndexOf gives -1, and the whole address is taken. The part after the
        // last slash must not be empty, because its last character is read below.
        string last = address[(address.LastIndexOf('/') + 1)..];
        // The ending "11" belongs to the form of these addresses and is no colour number, so they
        // must be handled before the digit is read below.
        if (last.StartsWith("Fx", StringComparison.Ordinal) && last.EndsWith("11", StringComparison.Ordinal))
        {
            string kind = last[2..^2];
            // The colour is the first piece whose name occurs anywhere in the middle part. Its
            // name is then cut out, so that one entry of OfBattle serves all colours.
            // "FxEnemyHit11" becomes "EnemyHit" and, with no piece name in it, gives "hit" in
            // colour 0.
            int found = Array.FindIndex(Pieces.All, piece => kind.Contains(piece.Name, StringComparison.Ordinal));
            if (found >= 0) kind = kind.Replace(Pieces.All[found].Name, "", StringComparison.Ordinal);
            // An unknown kind ends the search here with null and is not tried as a skill or buff.
            // Drawn.Moving then goes on to the weather of the areas.
            return OfBattle.TryGetValue(kind, out string? name) ? (Of(name), Math.Max(found, 0)) : null;
        }
        // The digit at the end counts colours from 1, the array from 0: "strike_3" gives "strike"
        // in colour 2. An address without a digit, such as "VFX/Buff/stun", gets colour 3.
        int colour = char.IsDigit(last[^1]) ? last[^1] - '1' : 3;
        // Only the text before the first underscore is compared, and it must be the whole name of
        // a plan. Null means that there is none, which callers use to try something else.
        return All.FirstOrDefault(effect => effect.Name == last.Split('_')[0]) is { } effect ? (effect, colour) : null;
    }

    /// <summary>
    /// A narrow spindle from -32 to 32, pointed at both ends. It is made once and shared by all
    /// drawings of "streak", so it must not be changed or disposed.
    /// </summary>
    static readonly SKPath Sheaf = Path("M0,32 C-3,0 -9,-30 0,-32 C9,-30 3,0 0,32Z");

    /// <summary>
    /// Paints one particle about (0, 0), without its place, size, turn or transparency, which Draw
    /// adds. The colour is an index into Pieces.All and must be in range. Heart, leaf, question and
    /// bang have fixed colours of their own, and star takes none, so tint has no effect on these
    /// five.
    /// </summary>
    public static void Picture(Ink ink, string name, int colour, int tint)
    {
        var own = Pieces.All[colour].Color;
        // Any tint other than 1, 2 and 3 leaves the piece's own colour. Both colours stay in use
        // below, since outlines and shadows are made from the own colour even where the particle
        // is white.
        var color = tint switch
        {
            1 => Light(own, 1.5f),
            2 => SKColors.White,
            3 => Dark(own, 1.8f),
            _ => own,
        };
        // Gives a shape its outline, its fill and its light edge, in this order. Half of a stroke
        // lies inside its path, where the fill covers it, so the width is doubled: a line of 3 is
        // drawn 6 wide and 3 of it remain visible.
        void Solid(SKPath path, float line = 3)
        {
            ink.Stroke(path, Dark(own, 2), line * 2);
            ink.Fill(path, Down(path.Bounds, Light(color, 1.3f), color));
            ink.Edge(path, 1.6f, 1.8f, SKColors.White.WithAlpha(180));
        }
        switch (name)
        {
            // Does not add its light here; where the emitter asks for that, the layer in Draw does
            // it for the whole picture.
            case "glow": ink.Glow(0, 0, 32, color.WithAlpha(220), add: false); break;
            // White is replaced by a light shade of the piece's colour, so a spark with tint 2
            // still shows which colour it belongs to.
            case "spark": Fx.Spark(ink, color == SKColors.White ? Light(own, 1) : color, 32); break;
            case "ring":
                // The five colours go with the five stops below, so both lists must keep the same
                // length. With a radius of 32 the ring is faint at 19, in full colour at about 27,
                // white at about 29 and clear again at the rim, which leaves no hard edge.
                SKColor[] rim = [color.WithAlpha(0), color.WithAlpha(30), color, SKColors.White, color.WithAlpha(0)];
                ink.Fill(Oval(0, 0, 32, 32), SKShader.CreateRadialGradient(new(0, 0), 32, rim, [0, .6f, .84f, .92f, 1], SKShaderTileMode.Clamp));
                break;
            case "mark": ink.At(0, 0, () => Solid(Pieces.All[colour].Emblem), 1.08f); break;
            case "streak": ink.Fill(Sheaf, Down(Sheaf.Bounds, SKColors.White, color, color.WithAlpha(0))); break;
            case "ray":
                // The beam lies wholly above the origin, 10 wide at its foot and 18 at its far
                // end. Turned about (0, 0), several of them spread out like a fan.
                var beam = Path("M-5,0 L-9,-32 L9,-32 L5,0Z");
                ink.Fill(beam, Down(beam.Bounds, color.WithAlpha(0), color.WithAlpha(90), Light(color, 1).WithAlpha(120), color.WithAlpha(0)));
                break;
            case "puff":
                // Three ovals from back to front: a shadow moved down to the right, the body, and
                // a highlight at the upper left. In another order the body would hide the
                // highlight.
                ink.Fill(Oval(2, 3, 27, 26), Mix(color, own, .16f).WithAlpha(215));
                ink.Fill(Oval(-2, -2, 25, 24), Down(new SKRect(-27, -27, 25, 25), Light(color, 1.6f), color));
                ink.Fill(Oval(-8, -9, 10, 8), SKColors.White.WithAlpha(190));
                break;
            case "shard": Solid(Poly((-6, -26), (14, -12), (8, 20), (-14, 24), (-18, -4))); break;
            // The scales here and in the cases below bring drawings made for other sizes into the
            // 64 units of a particle: a radius of 68 at .42 becomes about 28.6, within the 32 from
            // the centre to the rim.
            case "circle": ink.At(0, 0, () => Fx.Circle(ink, color, 68), .42f); break;
            case "heart": ink.At(0, 0, () => Things.Heart(ink, Hex("ff7f9a")), .74f); break;
            case "plus":
                Solid(Soft(4, (-8, -26), (8, -26), (8, -8), (26, -8), (26, 8), (8, 8), (8, 26), (-8, 26), (-8, 8), (-26, 8), (-26, -8), (-8, -8)));
                break;
            // One arrow serves both names; "down" is the same drawing turned by half a circle, its
            // shading included.
            case "up" or "down":
                ink.At(0, 0, () => Solid(Soft(3, (0, -28), (24, -4), (11, -4), (11, 26), (-11, 26), (-11, -4), (-24, -4))),
                    turn: name == "up" ? 0 : 180);
                break;
            case "bubble":
                // Nearly clear in the middle and dense at the rim, so that what is behind the
                // bubble remains visible.
                ink.Fill(Oval(0, 0, 30, 30), SKShader.CreateRadialGradient(new(0, 0), 30,
                        [color.WithAlpha(20), color.WithAlpha(70), color.WithAlpha(220)], [0, .7f, 1], SKShaderTileMode.Clamp));
                ink.Stroke(Oval(0, 0, 29, 29), Light(color, 1.6f).WithAlpha(230), 2);
                ink.Fill(Oval(-12, -13, 7, 5), SKColors.White.WithAlpha(230));
                break;
            case "note": ink.At(0, 0, () => Things.Note(ink, color), .72f); break;
            case "star": ink.At(0, 0, () => Ui.Star(ink), 1.2f); break;
            case "leaf": ink.At(0, 0, () => Things.Leaf(ink, Hex("7fd86a")), .74f); break;
            case "drop": ink.At(0, 0, () => Things.Drop(ink, color), .76f); break;
            case "petal": Solid(Path("M0,-24 C18,-10 14,14 0,24 C-14,14 -18,-10 0,-24Z"), 2.4f); break;
            case "trail": ink.At(0, 0, () => Things.Trail(ink, color), .8f); break;
            case "zed": Letters.Draw(ink, "Z", 0, 0, 52, color); break;
            case "question": Letters.Draw(ink, "?", 0, 0, 58, Hex("ffe27a")); break;
            case "bang": Letters.Draw(ink, "!", 0, 0, 58, Hex("ff6a5a")); break;
            // A name without a case stops the drawing with an error instead of leaving a gap. A
            // new picture therefore needs a case here as well as its name in the list Pictures.
            default: throw new ArgumentException(name);
        }
    }

    /// <summary>An effect at a time, about (0, 0).</summary>
    public static void Draw(Ink ink, EffectPlan effect, int colour, float time)
    {
        // Emitters are drawn in the order of the table, so later ones of a plan cover earlier
        // ones. That is why the wide glows mostly come first there.
        for (int part = 0; part < effect.Emitters.Length; part++)
            for (int number = 0; number < effect.Emitters[part].Count; number++)
            {
                // Place gives null for a particle that has nothing to show at this time. Those
                // smaller than one unit are left out too, which saves a layer for something that
                // could hardly be seen.
                if (effect.Place(part, number, time) is not { } p || p.Size < 1) continue;
                var m = effect.Emitters[part];
                ink.At(p.X, p.Y, () =>
                {
                    using var paint = new SKPaint
                    {
                        Color = SKColors.White.WithAlpha(p.Alpha), BlendMode = m.Add ? SKBlendMode.Plus : SKBlendMode.SrcOver,
                    };
                    // The picture is painted into a layer of its own, and Restore then lays it
                    // down as a whole with the transparency and blending of the paint. With the
                    // transparency on each shape instead, the outline would show through the fill.
                    // The layer reaches 40 units from the centre, 8 more than the picture, to
                    // leave room for strokes that stand out. Only the alpha of the white colour
                    // matters here.
                    ink.Canvas.SaveLayer(new SKRect(-40, -40, 40, 40), paint);
                    Picture(ink, m.Picture, colour, m.Tint);
                    ink.Canvas.Restore();
                }, p.Size / 64, p.Turn);
            }
    }

    /// <summary>The frames of an effect side by side, for a client that only shows pictures.</summary>
    public static SKBitmap Film(string name, int colour, int frames, int size, float zoom)
    {
        var effect = Of(name);
        // The caller owns the bitmap and has to dispose of it; the canvas is disposed of here and
        // only draws into it. An unknown name has already thrown in Of, before the bitmap is made.
        var all = new SKBitmap(size * frames, size);
        using var canvas = new SKCanvas(all);
        canvas.Clear(SKColors.Transparent);
        var ink = new Ink(canvas);
        // Each frame is kept inside its own square, so large particles do not reach into the next
        // one. The times are taken at .3 of each step, which avoids the very start and end: four
        // frames of an effect of 1.2 seconds show it at 0.09, 0.39, 0.69 and 0.99.
        for (int f = 0; f < frames; f++)
            ink.Inside(Box(f * size, 0, size, size, 0),
                () => ink.At((f + .5f) * size, size / 2f, () => Draw(ink, effect, colour, effect.Seconds * (f + .3f) / frames), zoom));
        return all;
    }
}
