/*
 * Gathers the battle plans and those for growth, garden and summoning into one catalogue, and
 * resolves asset addresses to a plan and a colour. When the class is initialised, the lists are
 * joined into All, then both Addresses methods are enumerated and Of turns each effect name into
 * its plan, which fills the dictionary behind Find. After that Find is a plain lookup by address,
 * while Of searches by name. A wrong name or a repeated address therefore shows at the first use
 * of the class, as a failed initialisation, and not when that effect is first wanted.
 */
using Tavix.Engine;
using static Art.Pieces;

namespace Art;

/// <summary>All effects as lists of their particles, and their addresses.</summary>
public static class Effects
{
    /// <summary>The effects when a hero is improved.</summary>
    public static readonly EffectPlan[] Growing =
    [
        new("level", 1f, false, new Emitter("glow", 1, 1f, Size: 300, End: 420, Add: true),
            new("streak", 9, .6f, 420, Spread: 0, Drag: .8f, Size: 150, End: 90, Aim: true, Tint: 1, Over: .35f, Wide: 240, Y: 110),
            new("up", 3, .8f, 260, Spread: 0, Drag: .8f, Size: 56, End: 38, Over: .25f, Wide: 150, Y: 90),
            new("spark", 22, .8f, 260, Spread: 12, Drag: .8f, Size: 32, Tint: 2, Over: .35f, Wide: 220, Y: 90)),
        new("rank", 1.2f, false, new Emitter("circle", 1, 1.1f, Size: 230, End: 330, Spin: 120, Tint: 1),
            new("ray", 10, .9f, Size: 260, End: 430, Aim: true, Tint: 1, Add: true),
            new("shard", 18, 1.1f, 460, From: 30, Gravity: 300, Size: 36, End: 14, Spin: 220),
            new("spark", 16, .9f, 400, From: 30, Size: 40, Tint: 2)),
        new("star", 1.5f, false, new Emitter("glow", 1, 1.3f, Size: 260, End: 480, Tint: 1, Add: true),
            new("ray", 12, 1.2f, Size: 360, End: 600, Aim: true, Add: true),
            new("star", 16, 1.4f, 520, From: 40, Gravity: 380, Drag: 1.4f, Size: 62, End: 26, Spin: 180),
            new("petal", 20, 1.4f, 420, From: 40, Gravity: 240, Drag: 1.4f, Size: 30, End: 18, Spin: 240, Tint: 1),
            new("spark", 24, 1.1f, 560, From: 30, Size: 52, Tint: 2)),
    ];

    /// <summary>The effects in the garden.</summary>
    public static readonly EffectPlan[] Garden =
    [
        new("dust", .6f, false, new Emitter("puff", 6, .55f, 200, 100, 50, From: 50, Size: 60, End: 34, Tint: 2, Y: 14),
            new("puff", 6, .55f, 200, 260, 50, From: 50, Size: 60, End: 34, Tint: 2, Y: 14),
            new("puff", 5, .55f, 70, 180, 60, Size: 56, End: 30, Tint: 2, Wide: 130, Y: 30)),
        new("smoke", .8f, false, new Emitter("puff", 9, .75f, 170, From: 14, Gravity: -160, Size: 110, End: 56, Tint: 2, Y: -40),
            new("puff", 3, .6f, 60, 0, 90, Size: 140, End: 90, Tint: 2, Y: -40), new("leaf", 6, .8f, 380, 0, 150, Gravity: 620, Size: 34, End: 22, Spin: 400)),
        new("forging", 1.1f, true, new Emitter("glow", 2, 1.1f, Size: 120, End: 170, X: 8, Y: 6),
            new("flash", 1, .3f, Size: 50, End: 120, X: 8, Y: 6),
            new("spark", 8, .7f, 260, 0, 150, Gravity: 300, Size: 34, End: 12, X: 8, Y: 6)),
        new("brewing", 2.4f, true, new Emitter("bubble", 7, 2.2f, 70, 14, 50, Drag: .4f, Size: 18, End: 46, Wide: 70, Y: -110),
            new("spark", 3, 1.2f, 40, 0, 90, Size: 28, End: 10, Tint: 2, Wide: 130, Y: -70)),
        new("studying", 2.6f, true, new Emitter("spark", 9, 1.6f, 30, From: 90, Gravity: -30, Size: 56, End: 20, Y: -110),
            new("glow", 5, 2.2f, 50, 0, 40, Drag: .5f, Size: 30, End: 60, Wide: 150, Y: -50)),
        new("built", 1.2f, false, new Emitter("ring", 1, .6f, Size: 80, End: 360, Tint: 1),
            new("ray", 8, .7f, Size: 240, End: 420, Aim: true, Y: -50),
            new("petal", 26, 1.2f, 430, 0, 130, Gravity: 700, Drag: 1, Size: 26, End: 18, Spin: 300, Over: .15f),
            new("star", 10, 1f, 430, 0, 130, Gravity: 760, Drag: 1, Size: 36, End: 18, Spin: 220, Over: .15f)),
        new("wall", .8f, false, new Emitter("glow", 1, .4f, Size: 100, End: 40, Tint: 1, Add: true, Y: -30),
            new("spark", 6, .7f, 250, 0, 170, Gravity: 260, Size: 46, End: 14, Tint: 2),
            new("star", 2, .8f, 320, 0, 110, Gravity: 760, Size: 36, End: 18, Spin: 220)),
        new("collect", .5f, false, new Emitter("spark", 9, .5f, 260, Size: 30, Tint: 2), new("ring", 1, .4f, Size: 30, End: 120, Tint: 1)),
    ];

    /// <summary>The effects of a summon: a star seed falls, waits for a touch and bursts. The better the result, the brighter they are.</summary>
    public static readonly EffectPlan[] Summoning =
    [
        new("fall", .9f, true, new Emitter("glow", 8, .8f, 40, Spread: 30, Size: 110, End: 16, Tint: 1, Add: true),
            new("spark", 12, .8f, 90, Spread: 60, Size: 40, End: 8, Tint: 2, Wide: 60),
            new("star", 3, .9f, 70, Spread: 80, Size: 30, End: 8, Spin: 200)),
        new("wait", 2.4f, true, new Emitter("glow", 2, 2.4f, Size: 300, End: 360, Tint: 1, Add: true),
            new("petal", 12, 2.2f, 60, From: 150, Drag: .6f, Size: 30, End: 18, Spin: 120), new("spark", 8, 1.4f, 40, From: 110, Size: 30, Tint: 2)),
        new("burst", .9f, false, new Emitter("ring", 2, .6f, Size: 80, End: 720, Over: .2f, Tint: 2),
            new("spark", 18, .8f, 1100, From: 60, Size: 64, Tint: 2)),
        new("rich burst", 1.1f, false, new Emitter("ring", 3, .6f, Size: 80, End: 800, Over: .3f, Tint: 1),
            new("star", 24, 1f, 1200, From: 60, Gravity: 260, Size: 62, End: 30, Spin: 260, Over: .1f),
            new("spark", 20, .9f, 1300, From: 60, Size: 70, Tint: 2)),
        new("great burst", 1.4f, false, new Emitter("ring", 4, .7f, Size: 80, End: 900, Over: .6f, Tint: 2),
            new("spark", 44, .9f, 1400, From: 60, Size: 80, Tint: 2, Over: .5f)),
        new("come", .8f, false, new Emitter("glow", 1, .7f, Size: 700, End: 300, Tint: 2, Add: true),
            new("spark", 14, .8f, 360, From: 60, Size: 40, Tint: 2), new("ring", 1, .5f, Size: 120, End: 520, Tint: 2)),
    ];

    /// <summary>
    /// Reading BattleEffects.All initialises that class first, which works because it needs nothing
    /// from this one. The line must stay below the three lists it spreads and above the dictionary,
    /// whose filling searches this array through Of.
    /// </summary>
    public static readonly EffectPlan[] All = [.. BattleEffects.All, .. Growing, .. Garden, .. Summoning];

    /// <summary>
    /// Start of the summoning addresses in Single, and so a part of their lookup keys.
    /// </summary>
    const string Summon = "VFX/Particle/Kq7/Gacha/";

    /// <summary>
    /// Summoning addresses do not follow from the plan names, so each is paired by hand: "FxBurst2"
    /// leads to "rich burst". A plan added to Summoning needs a row here before Find can return it.
    /// The colour is fixed per row, so the three bursts differ in colour as well as in their
    /// particles.
    /// </summary>
    static readonly (string Address, string Effect, int Colour)[] Single =
    [
        (Summon + "FxFall", "fall", Yellow),
        (Summon + "FxWait", "wait", Yellow),
        (Summon + "FxBurst1", "burst", Blue),
        (Summon + "FxBurst2", "rich burst", Yellow),
        (Summon + "FxBurst3", "great burst", Purple),
        (Summon + "FxCome", "come", Yellow),
    ];

    /// <summary>
    /// Has to come after All and Single, because filling it runs the iterator below and calls Of
    /// for each address. ToDictionary throws on a repeated address, even if both entries name the
    /// same plan. Keys are compared exactly, including case. As an example, "VFX/Growth/rank_1"
    /// leads to the plan "rank" with colour 0.
    /// </summary>
    static readonly Dictionary<string, (EffectPlan Plan, int Colour)> addresses =
        Addresses().Concat(BattleEffects.Addresses()).ToDictionary(known => known.Address, known => (Of(known.Effect), known.Colour));

    /// <summary>Returns the effect and the colour for an address, or null.</summary>
    public static (EffectPlan Plan, int Colour)? Find(string address) => addresses.TryGetValue(address, out var found) ? found : null;

    /// <summary>
    /// Throws if no plan or more than one has the name, so names must be unique across the battle
    /// lists and the three lists here. Only plan names count: many emitters are called "star", but
    /// just one plan is. Weather plans can be found this way too, although they have no address.
    /// </summary>
    public static EffectPlan Of(string name) => All.Single(effect => effect.Name == name);

    /// <summary>
    /// Covers the lists of this class only; the battle addresses are appended where the dictionary
    /// is filled.
    /// </summary>
    static IEnumerable<(string Address, string Effect, int Colour)> Addresses()
    {
        // As with the skills in battle, the address counts colours from 1 and the yielded index
        // from 0, so each growth plan has one address per piece colour.
        for (int colour = 0; colour < Pieces.All.Length; colour++)
            foreach (var plan in Growing) yield return ($"VFX/Growth/{plan.Name}_{colour + 1}", plan.Name, colour);
        foreach (var single in Single) yield return single;
        // The address comes from the plan name and the colour from the switch. A new garden plan
        // is therefore found without further work and is Yellow unless it gets a case; renaming
        // "brewing" or "studying" without changing its case would turn it Yellow as well.
        foreach (var plan in Garden)
            yield return ("VFX/City/" + plan.Name, plan.Name, plan.Name switch { "brewing" => Blue, "studying" => Purple, _ => Yellow });
    }
}
