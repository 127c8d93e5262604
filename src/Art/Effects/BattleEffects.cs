/*
 * Describes the battle effects as data: each plan lists its emitters, and tables tie plans to
 * asset addresses, colours and places. Addresses walks these tables and yields an address, a plan
 * name and a colour index for each entry; Effects, the other class here, turns the names into
 * plans and keeps the result in its lookup. Weather plans have no address and are reached through
 * WeatherOf, which goes from a place to a plan and its colour. Plans are referred to by name, so a
 * rename must be carried into Coloured, WeatherOfPlace and the literals in Addresses. The static
 * fields build on one another and rely on their order in the class.
 */
using Tavix.Engine;
using static Art.Pieces;

namespace Art;

/// <summary>
/// The effects of a battle, and their addresses. A cell of the board is 144 units wide, an enemy about 250 high. Drawing an effect takes longer the
/// more area its particles cover, and up to 35 effects appear on the board at once, so there are few large lights, one after another.
/// </summary>
static class BattleEffects
{
    /// <summary>
    /// The effects of the board. Flying ones point upwards and leave a trail below; the game turns them in the direction of flight.
    /// </summary>
    static readonly EffectPlan[] Board =
    [
        new("match", .55f, false,
            new Emitter("glow", 1, .16f, Size: 180, End: 200, Add: true),
            new("ring", 1, .24f, Size: 90, End: 190, Add: true, Delay: .14f),
            new("shard", 5, .36f, 560, From: 24, Size: 44, End: 16, Spin: 420, Gravity: 1300, Delay: .14f),
            new("spark", 2, .26f, 300, From: 30, Size: 56, End: 10, Tint: 2, Delay: .12f)),
        new("bomb", .65f, false,
            [
                new("glow", 1, .34f, Size: 340, End: 440, Add: true),
                new("ring", 1, .3f, Size: 140, End: 440, Add: true, Delay: .16f),
                .. Enumerable.Range(0, 4).Select(way =>
                    new Emitter("streak", 3, .3f, 1000, 90 * way, 8, From: 30, Size: 210, End: 90, Aim: true, Tint: 1, Over: .3f)),
                new("mark", 8, .55f, 760, From: 20, Size: 50, End: 16, Spin: 300, Delay: .08f),
                new("flash", 1, .15f, Size: 240, End: 340, Tint: 1),
            ]),
        new("blast", .8f, false,
            new Emitter("glow", 1, .3f, Size: 320, End: 420, Add: true),
            new("ring", 1, .34f, Size: 120, End: 520, Add: true, Delay: .1f),
            new("star", 9, .7f, 900, From: 20, Size: 54, End: 18, Spin: 260, Delay: .08f),
            new("flash", 1, .15f, Size: 220, End: 320, Tint: 1)),
        new("bomb idle", 1.2f, true,
            new Emitter("glow", 2, 1.2f, Size: 180, End: 210, Add: true),
            new("spark", 4, .9f, 30, From: 66, Size: 44, Tint: 2)),
        new("blast idle", 1.6f, true,
            new Emitter("glow", 2, 1.6f, Size: 190, End: 220, Tint: 1, Add: true),
            new("spark", 6, 1f, 24, From: 72, Size: 50, Tint: 2)),
        new("trail", .3f, true,
            new Emitter("glow", 2, .3f, 520, 180, 0, Drag: 1, Size: 120, End: 50, Add: true),
            new("streak", 3, .3f, 560, 180, 8, Drag: 1, From: 40, Size: 130, End: 60, Aim: true, Tint: 1)),
        new("comet", .4f, true,
            new Emitter("streak", 4, .2f, 600, 180, 0, Drag: 1, From: 50, Size: 220, End: 130, Aim: true, Tint: 1),
            new("spark", 4, .2f, Size: 110, End: 90, Tint: 1)),
        new("return", .55f, false,
            new Emitter("mark", 3, .3f, -1500, 0, 10, Drag: .1f, From: 440, Size: 50, End: 34, Over: .16f),
            new("streak", 2, .26f, -1500, 0, 8, Drag: .1f, From: 480, Size: 150, End: 90, Aim: true, Tint: 1, Over: .12f),
            new("ring", 1, .26f, Size: 40, End: 170, Add: true, Delay: .26f)),
    ];

    /// <summary>The common effects on fighters.</summary>
    static readonly EffectPlan[] Fighters =
    [
        new("release", .55f, false,
            new Emitter("ring", 2, .4f, Size: 120, End: 460, Tint: 1, Over: .2f),
            new("streak", 9, .45f, 1300, 0, 10, Size: 220, End: 90, Aim: true, Tint: 1, Over: .1f, Wide: 190),
            new("flash", 1, .2f, Size: 240, End: 360, Tint: 1)),
        new("ready", 1.4f, true,
            new Emitter("spark", 6, 1f, 110, Spread: 10, Drag: .5f, Size: 46, End: 10, Tint: 2, Wide: 220, Y: 20),
            new("mark", 3, 1.3f, 90, Spread: 10, Drag: .5f, Size: 26, End: 8, Wide: 200, Y: -50)),
        new("full", 1.4f, true,
            new Emitter("streak", 7, .9f, 260, Spread: 0, Drag: .5f, Size: 110, End: 50, Aim: true, Wide: 250, Y: -20),
            new("mark", 6, 1.3f, 190, Spread: 10, Drag: .5f, Size: 38, End: 12, Wide: 240),
            new("spark", 4, .9f, 190, Spread: 10, Drag: .5f, Size: 44, Tint: 2, Wide: 240)),
        new("appear", .7f, false,
            new Emitter("puff", 10, .55f, 420, From: 40, Size: 110, End: 20, Tint: 2, Y: 50),
            new("ring", 1, .45f, Size: 90, End: 400, Tint: 2),
            new("star", 6, .7f, 560, Spread: 150, Gravity: 900, Size: 44, End: 16, Spin: 200)),
        new("defeat", 1f, false,
            new Emitter("puff", 12, .75f, 400, From: 40, Size: 130, End: 20, Tint: 2, Delay: .1f),
            new("ring", 1, .4f, Size: 100, End: 460, Tint: 2),
            new("star", 9, .9f, 640, Spread: 200, Gravity: 1500, Drag: .6f, Size: 54, End: 30, Spin: 260, Delay: .1f),
            new("flash", 1, .25f, Size: 300, End: 440, Tint: 1)),
        new("boss landing", .7f, false,
            new Emitter("puff", 8, .6f, 620, 82, 20, From: 60, Size: 130, End: 30, Tint: 2, Y: 20),
            new("puff", 8, .6f, 620, 278, 20, From: 60, Size: 130, End: 30, Tint: 2, Y: 20),
            new("shard", 8, .6f, 700, Spread: 110, From: 60, Size: 40, End: 20, Spin: 320, Gravity: 1900)),
        new("boss defeat", 1.2f, false, [.. Burst(-130, 60, 0), .. Burst(140, -20, .12f), .. Burst(0, 130, .24f)]),
        new("last blow", .6f, false, new Emitter("ring", 1, .5f, Size: 200, End: 1300, Delay: .1f)),
    ];

    /// <summary>
    /// The effects of heroes, monsters and items. Each reaches its peak when its numbers appear, at the time given in the table of effects.
    /// </summary>
    static readonly EffectPlan[] Skills =
    [
        new("hit", .45f, false,
            new Emitter("flash", 1, .15f, Size: 200, End: 280),
            new("streak", 5, .24f, 900, From: 40, Size: 110, End: 30, Aim: true, Tint: 1),
            new("shard", 3, .4f, 640, From: 10, Size: 36, End: 14, Spin: 400, Gravity: 1500)),
        new("cast", .7f, false,
            new Emitter("circle", 1, .7f, Size: 260, End: 380, Spin: 160, Tint: 1),
            new("glow", 1, .7f, Size: 160, End: 380, Add: true),
            new("mark", 10, .45f, -440, From: 220, Drag: .3f, Size: 48, End: 16, Over: .12f),
            new("ray", 6, .4f, Size: 260, End: 460, Aim: true, Tint: 2, Add: true, Delay: .3f)),
        new("strike", .85f, false,
            new Emitter("slash", 1, .3f, Angle: 0, Spread: 0, Size: 380, End: 560, Aim: true),
            new("slash", 1, .3f, Angle: 100, Spread: 0, Size: 380, End: 560, Aim: true, Delay: .13f),
            new("glow", 1, .4f, Size: 340, End: 480, Add: true, Delay: .26f),
            new("ring", 1, .4f, Size: 100, End: 520, Tint: 1, Delay: .26f),
            new("streak", 12, .4f, 1100, From: 40, Size: 140, End: 30, Aim: true, Tint: 1, Delay: .28f),
            new("mark", 9, .55f, 760, From: 12, Size: 56, End: 16, Spin: 320, Gravity: 900, Delay: .28f),
            new("flash", 1, .22f, Size: 320, End: 500, Delay: .26f)),
        new("wave", 1.1f, false,
            new Emitter("glow", 5, .4f, Size: 300, End: 400, Add: true, Over: .45f, Wide: 900),
            new("ring", 5, .35f, Size: 90, End: 380, Over: .45f, Wide: 900),
            new("streak", 16, .4f, 1500, Spread: 12, Size: 260, End: 100, Aim: true, Tint: 1, Over: .45f, Wide: 960, Y: 120),
            new("mark", 22, .65f, 760, Spread: 100, Gravity: 1600, Drag: 1, Size: 64, End: 20, Spin: 260, Over: .45f, Wide: 920),
            new("flash", 5, .2f, Size: 240, End: 360, Over: .45f, Wide: 900)),
        new("heal", 1f, false,
            new Emitter("glow", 1, .8f, Size: 200, End: 300, Tint: 1, Add: true),
            new("ring", 1, .5f, Size: 80, End: 280, Tint: 1),
            new("plus", 6, .7f, 260, Spread: 16, Drag: .6f, Size: 50, End: 22, Over: .3f, Wide: 170, Y: 50),
            new("heart", 2, .7f, 230, Spread: 20, Drag: .6f, Size: 50, End: 26, Over: .3f, Wide: 130, Y: 30),
            new("spark", 7, .7f, 200, Spread: 20, Drag: .6f, Size: 48, Tint: 2, Over: .3f, Wide: 190, Y: 50)),
        new("bless", .9f, false,
            new Emitter("streak", 6, .55f, 700, Spread: 0, Size: 200, End: 120, Aim: true, Tint: 1, Over: .25f, Wide: 170, Y: 70),
            new("up", 4, .62f, 380, Spread: 0, Drag: .8f, Size: 64, End: 40, Over: .25f, Wide: 160, Y: 70),
            new("spark", 7, .6f, 300, Spread: 10, Drag: .8f, Size: 48, Tint: 2, Over: .3f, Wide: 190, Y: 70)),
        new("curse", .9f, false,
            new Emitter("ring", 1, .45f, Size: 380, End: 80, Tint: 3),
            new("puff", 8, .7f, 90, From: 80, Size: 80, End: 30, Tint: 3, Over: .2f),
            new("down", 4, .62f, 320, 180, 0, Drag: .8f, Size: 64, End: 40, Over: .25f, Wide: 170, Y: -110)),
        new("shimmer", 1f, false,
            new Emitter("ring", 4, .5f, Size: 80, End: 340, Tint: 1, Over: .3f, Wide: 900),
            new("spark", 22, .65f, 420, Spread: 70, Size: 84, End: 20, Tint: 2, Over: .35f, Wide: 1000, Y: 60),
            new("mark", 12, .65f, 480, Spread: 50, Size: 50, End: 20, Spin: 120, Over: .35f, Wide: 960, Y: 60)),
        new("cutin", .6f, true,
            [
                .. new[] { -380, -250, -120, 20, 150, 290, 400 }.Select(y =>
                    new Emitter("line", 5, .6f, 5600, 270, 1.2f, Drag: .01f, X: 1700, Y: y, Size: 520, End: 520, Aim: true, Tint: 2)),
                new("spark", 5, .55f, 60, From: 400, Size: 190, End: 40, Tint: 2),
            ]),
    ];

    /// <summary>The effects on fighters who have a buff, each with its own colour.</summary>
    static readonly (EffectPlan Plan, int Colour)[] Buffs =
    [
        (new("untouchable", 1.2f, true,
            new Emitter("bubble", 2, 1.2f, Size: 250, End: 270, Tint: 1),
            new("spark", 5, .9f, 20, From: 120, Size: 48, Tint: 2)), Yellow),
        (new("stun", 1.2f, true,
            new Emitter("star", 4, 1.2f, From: 84, Size: 50, Orbit: 300),
            new("spark", 3, .8f, 20, From: 60, Size: 34, Tint: 2)), Yellow),
        (new("sleep", 1.4f, true, new Emitter("zed", 3, 1.4f, 110, 24, 10, Drag: .3f, Size: 34, End: 76, Tint: 2)), Blue),
        (new("confusion", 1.3f, true, new Emitter("question", 3, 1.2f, 80, 0, 40, Drag: .3f, Size: 66, End: 44, Wide: 140)), Yellow),
        (new("mirror", 1.2f, true,
            new Emitter("ring", 2, 1.1f, Size: 230, End: 300, Tint: 1),
            new("shard", 7, 1.1f, 16, From: 124, Size: 42, End: 24, Spin: 60, Tint: 1)), Blue),
        (new("counter", 1.2f, true,
            new Emitter("bang", 2, 1.1f, 40, Spread: 0, Size: 70, End: 56, Wide: 110),
            new("streak", 9, .5f, 200, From: 110, Size: 80, End: 20, Aim: true)), Red),
        (new("taunt", 1f, true, new Emitter("bang", 3, .9f, 90, Spread: 30, Drag: .6f, Size: 78, End: 50, Wide: 110)), Red),
        (new("share", 1.3f, true, new Emitter("heart", 6, 1.2f, 90, Spread: 30, Drag: .3f, Size: 48, End: 24, Wide: 190)), Red),
        (new("silence", 1.3f, true, new Emitter("note", 3, 1.2f, 80, 180, 30, Drag: .3f, Size: 58, End: 34, Wide: 130, Tint: 3)), Purple),
        (new("poison", 1.2f, true, new Emitter("bubble", 12, 1.1f, 150, Spread: 20, Drag: .3f, Size: 50, End: 20, Wide: 170, Y: 50)), Purple),
        (new("regrowth", 1.3f, true,
            new Emitter("leaf", 6, 1.2f, 130, Spread: 40, Drag: .3f, Size: 46, End: 22, Spin: 90, Wide: 170, Y: 50),
            new("spark", 4, .9f, 90, Spread: 20, Size: 36, Tint: 2, Wide: 170, Y: 40)), Green),
    ];

    /// <summary>The effects that drift through the air of a whole wide landscape. Their centre is the middle of its horizon.</summary>
    static readonly EffectPlan[] Weather =
    [
        new("petals", 12, true, new Emitter("petal", 36, 12, 90, 150, 30, Drag: .01f, Size: 24, End: 20, Spin: 90, Tint: 1, Wide: 3600, Y: -520)),
        new("leaves", 12, true, new Emitter("leaf", 26, 12, 90, 155, 30, Drag: .01f, Size: 30, End: 26, Spin: 110, Wide: 3600, Y: -520)),
        new("glimmer", 8, true, new Emitter("spark", 40, 8, 70, 0, 50, Drag: .01f, Size: 34, End: 16, Tint: 2, Wide: 3400, Y: 300)),
    ];

    /// <summary>Returns one of the explosions when a boss is defeated.</summary>
    static Emitter[] Burst(float x, float y, float delay) =>
    [
        new("puff", 7, .7f, 480, From: 50, Size: 150, End: 20, Tint: 2, X: x, Y: y, Delay: delay),
        new("star", 7, .9f, 820, Spread: 220, Gravity: 1500, Drag: .6f, Size: 64, End: 30, Spin: 260, X: x, Y: y, Delay: delay),
        new("ring", 1, .36f, Size: 120, End: 520, Tint: 1, X: x, Y: y, Delay: delay),
        new("flash", 1, .2f, Size: 340, End: 500, Tint: 1, X: x, Y: y, Delay: delay),
    ];

    /// <summary>
    /// Gives each place a plan name from Weather and a colour, so three plans serve twelve places:
    /// petals are red at the gate and the arena, yellow at the meadow and the mill, purple at the
    /// castle. The effect text must match a name in Weather exactly, since WeatherOf looks it up
    /// there. Keys are case-sensitive, and the key "trail" is a place, unrelated to the plan of
    /// that name in Board. Entries are set through the indexer, so a repeated key would silently
    /// replace the earlier one instead of failing.
    /// </summary>
    static readonly Dictionary<string, (string Effect, int Colour)> WeatherOfPlace = new()
    {
        ["gate"] = ("petals", Red), ["meadow"] = ("petals", Yellow), ["woods"] = ("leaves", Green), ["dunes"] = ("glimmer", Yellow),
        ["lake"] = ("glimmer", Blue), ["castle"] = ("petals", Purple), ["fog"] = ("glimmer", Purple), ["brook"] = ("glimmer", Blue),
        ["mill"] = ("petals", Yellow), ["trail"] = ("leaves", Green), ["clouds"] = ("glimmer", Yellow), ["arena"] = ("petals", Red),
    };

    /// <summary>
    /// Joins the five lists for lookup by name. Static fields are initialised from top to bottom,
    /// so this line has to stay below the lists it spreads; above them it would read fields that
    /// are still null and the class would fail to initialise. Buffs holds pairs, so only the plan
    /// is taken here, and the colour of a buff travels through Addresses instead. Effects adds this
    /// array to its own All, where a name may occur only once, so a new plan must differ from those
    /// of the garden, growth and summoning too.
    /// </summary>
    public static readonly EffectPlan[] All = [.. Board, .. Fighters, .. Skills, .. Buffs.Select(buff => buff.Plan), .. Weather];

    /// <summary>
    /// Shared start of most particle addresses in this class. It becomes part of the lookup keys,
    /// so changing it changes which addresses Effects.Find recognises. In Coloured it also passes
    /// through string.Format, where a brace would be read as a placeholder. As a constant it has
    /// its value before any static field is initialised, so its position does not matter.
    /// </summary>
    const string Core = "VFX/Particle/Kq7/UI/CoreGame/";

    /// <summary>The effects that exist in all colours. {0} is replaced by the name of the colour.</summary>
    static readonly (string Address, string Effect)[] Coloured =
    [
        (Core + "FxPieceMatch{0}11", "match"),
        (Core + "FxPieceAttackTrail{0}11", "trail"),
        (Core + "FxSPReturn{0}11", "return"),
        (Core + "BombPiece/FxBombPieceIdle{0}11", "bomb idle"),
        (Core + "BombPiece/FxBombPieceExplosion{0}11", "bomb"),
        (Core + "BlastPiece/FxBlastPieceIdle{0}11", "blast idle"),
        (Core + "BlastPiece/FxBlastPieceExplosion{0}11", "blast"),
        (Core + "BlastPiece/FxBlastPieceTrail{0}11", "comet"),
        (Core + "Player/FxPlayerSkillMax{0}11", "ready"),
        (Core + "Enemy/FxEnemySkillFull{0}11", "full"),
        (Core + "Enemy/FxEnemy{0}Hit11", "hit"),
        ("VFX/Particle/Kq7/Skill/{0}/FxPlayerSkillTrigger{0}11", "release"),
    ];

    /// <summary>
    /// Yields every address of this class with the name of its plan and a colour index. It is an
    /// iterator, so nothing runs until a caller enumerates it, as Effects does once while filling
    /// its dictionary. Two rules follow from that use: an address may be yielded only once, because
    /// a duplicate key throws, and each effect name must exist in Effects.All. Several addresses
    /// may share a plan, as "hit" does, which is reached through both Coloured and Skills. With n
    /// colours the result has 21n + 16 entries: 12 templates and 9 skills per colour, then 5 enemy
    /// effects and 11 buffs.
    /// </summary>
    public static IEnumerable<(string Address, string Effect, int Colour)> Addresses()
    {
        // The colour is carried as an index into Pieces.All, so a piece added there gets its own
        // set of addresses without a change here. The class name is needed in front, because All
        // alone means the effect list of this class.
        for (int colour = 0; colour < Pieces.All.Length; colour++)
        {
            // Format replaces each {0} in the template, which matters for "release", where the
            // colour name is both a folder and part of the file name. For a colour named Red,
            // "FxPieceMatch{0}11" ends as "FxPieceMatchRed11". The templates are an explicit list,
            // so a plan added to Board or Fighters gets no address until it has a row in Coloured
            // or a line of its own below.
            foreach (var (address, effect) in Coloured) yield return (string.Format(address, Pieces.All[colour].Name), effect, colour);
            // Skills need no table, as the address is made from the plan name, and renaming a plan
            // therefore renames its addresses. The number in the address counts from 1 while the
            // yielded colour counts from 0: "heal" at colour 0 becomes "VFX/Skill/heal_1" and
            // still carries 0.
            foreach (var plan in Skills) yield return ($"VFX/Skill/{plan.Name}_{colour + 1}", plan.Name, colour);
        }
        // These five plans from Fighters have one address each and a fixed colour, so they stand
        // outside the loop; inside it, the same address would come once per colour and break the
        // dictionary. The other three in that list, "release", "ready" and "full", get their
        // addresses through Coloured.
        yield return (Core + "Enemy/FxEnemyAppear11", "appear", Yellow);
        yield return (Core + "Enemy/FxEnemyDefeat11", "defeat", Yellow);
        yield return (Core + "Enemy/FxBossLanding11", "boss landing", Yellow);
        // This plan is put together from three calls of Burst, each giving four emitters. Their
        // delays of 0, .12 and .24 set the explosions off one after another at different spots,
        // but the address still leads to a single plan.
        yield return (Core + "Enemy/FxBossDefeat11", "boss defeat", Yellow);
        yield return (Core + "Enemy/FxLastBlow11", "last blow", Yellow);
        // A buff has one address without a number, and its colour comes from the pair in Buffs:
        // "poison" gives "VFX/Buff/poison" in Purple. An entry added to Buffs is picked up here by
        // itself, with the plan name as the last part of its address.
        foreach (var (plan, colour) in Buffs) yield return ("VFX/Buff/" + plan.Name, plan.Name, colour);
    }

    /// <summary>Returns the effect that drifts through a landscape during a battle.</summary>
    public static (EffectPlan Plan, int Colour) WeatherOf(string place)
    {
        // The place must be a key of the table. An unknown one throws here, unlike an unknown
        // address in Effects.Find, which gives null, so a new landscape needs its entry before
        // this is called.
        var (effect, colour) = WeatherOfPlace[place];
        // Only Weather is searched, and Single demands exactly one match, so a misspelt or doubled
        // plan name throws instead of returning a wrong effect. For "lake" the table gives
        // "glimmer" and Blue, and the result is the glimmer plan with that colour.
        return (Weather.Single(plan => plan.Name == effect), colour);
    }
}
