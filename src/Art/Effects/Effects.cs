using Tavix.Engine;

namespace Art;

/// <summary>All effects as tables of what flies in them, and the addresses under which the game asks for them.</summary>
public static class Effects
{
    /// <summary>On the board.</summary>
    public static readonly EffectPlan[] Board =
    [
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
    ];

    /// <summary>What heroes, monsters and battle items do.</summary>
    public static readonly EffectPlan[] Fighting =
    [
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
    ];

    /// <summary>Heroes grow.</summary>
    public static readonly EffectPlan[] Growing =
    [
        new("level", 1f, false, new Emitter("ray", 7, .8f, Spread: 0, Size: 330, End: 420, Aim: true, Tint: 1, Add: true, Wide: 200, Y: 90),
            new("up", 3, .8f, 260, Spread: 0, Drag: .8f, Size: 56, End: 38, Over: .25f, Wide: 150, Y: 90),
            new("spark", 22, .8f, 260, Spread: 12, Drag: .8f, Size: 32, Tint: 2, Over: .35f, Wide: 220, Y: 90)),
        new("rank", 1.2f, false, new Emitter("circle", 1, 1.1f, Size: 230, End: 330, Spin: 120, Tint: 1),
            new("ray", 10, .9f, Size: 260, End: 430, Aim: true, Tint: 1, Add: true),
            new("shard", 18, 1.1f, 460, From: 30, Gravity: 300, Size: 36, End: 14, Spin: 220), new("spark", 16, .9f, 400, From: 30, Size: 40, Tint: 2)),
        new("star", 1.5f, false, new Emitter("glow", 1, 1.3f, Size: 260, End: 480, Tint: 1, Add: true),
            new("ray", 12, 1.2f, Size: 360, End: 600, Aim: true, Add: true),
            new("star", 16, 1.4f, 520, From: 40, Gravity: 380, Drag: 1.4f, Size: 62, End: 26, Spin: 180),
            new("petal", 20, 1.4f, 420, From: 40, Gravity: 240, Drag: 1.4f, Size: 30, End: 18, Spin: 240, Tint: 1),
            new("spark", 24, 1.1f, 560, From: 30, Size: 52, Tint: 2)),
    ];

    /// <summary>Lasting states, shown as long as they last.</summary>
    public static readonly EffectPlan[] States =
    [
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
    ];

    /// <summary>In the garden.</summary>
    public static readonly EffectPlan[] Garden =
    [
        new("dust", .6f, false, new Emitter("puff", 12, .55f, 230, 0, 220, Size: 50, End: 26, Tint: 2, Wide: 120)),
        new("built", 1.2f, false, new Emitter("ring", 1, .6f, Size: 80, End: 360, Tint: 1),
            new("petal", 26, 1.2f, 430, 0, 130, Gravity: 700, Drag: 1, Size: 26, End: 18, Spin: 300, Over: .15f),
            new("star", 10, 1f, 430, 0, 130, Gravity: 760, Drag: 1, Size: 36, End: 18, Spin: 220, Over: .15f)),
        new("collect", .5f, false, new Emitter("spark", 9, .5f, 260, Size: 30, Tint: 2), new("ring", 1, .4f, Size: 30, End: 120, Tint: 1)),
    ];

    /// <summary>The summoning: a star seed falls, waits to be touched and bursts, the brighter the better.</summary>
    public static readonly EffectPlan[] Summoning =
    [
        new("fall", .9f, true, new Emitter("glow", 8, .8f, 40, Spread: 30, Size: 110, End: 16, Tint: 1, Add: true),
            new("spark", 12, .8f, 90, Spread: 60, Size: 40, End: 8, Tint: 2, Wide: 60), new("star", 3, .9f, 70, Spread: 80, Size: 30, End: 8, Spin: 200)),
        new("wait", 2.4f, true, new Emitter("glow", 2, 2.4f, Size: 300, End: 360, Tint: 1, Add: true),
            new("petal", 12, 2.2f, 60, From: 150, Drag: .6f, Size: 30, End: 18, Spin: 120), new("spark", 8, 1.4f, 40, From: 110, Size: 30, Tint: 2)),
        new("burst", .9f, false, new Emitter("glow", 2, .8f, Size: 500, End: 900, Add: true, Over: .15f),
            new("ray", 14, .8f, Size: 500, End: 900, Aim: true, Tint: 1, Add: true), new("ring", 2, .6f, Size: 80, End: 720, Over: .2f),
            new("spark", 18, .8f, 900, From: 30, Size: 54, Tint: 2)),
        new("great burst", 1.2f, false, new Emitter("glow", 3, 1f, Size: 600, End: 1000, Add: true, Over: .3f),
            new("ray", 18, 1.1f, Size: 600, End: 1000, Aim: true, Tint: 1, Add: true), new("ring", 3, .7f, Size: 80, End: 860, Over: .35f),
            new("star", 22, 1.2f, 900, From: 40, Gravity: 260, Size: 62, End: 26, Spin: 260),
            new("petal", 26, 1.2f, 760, From: 40, Gravity: 300, Size: 44, End: 24, Spin: 300), new("spark", 20, 1f, 980, From: 30, Size: 60, Tint: 2)),
        new("come", .8f, false, new Emitter("glow", 1, .7f, Size: 700, End: 300, Tint: 2, Add: true),
            new("spark", 14, .8f, 360, From: 60, Size: 40, Tint: 2), new("ring", 1, .5f, Size: 120, End: 520, Tint: 2)),
    ];

    public static readonly EffectPlan[] All = [.. Board, .. Fighting, .. Growing, .. States, .. Garden, .. Summoning];

    /// <summary>Without a colour of its own an effect is yellow.</summary>
    const int Yellow = 3;

    const string Battle = "VFX/Particle/Kq7/UI/CoreGame/", Summon = "VFX/Particle/Kq7/Gacha/";

    /// <summary>The battle's own, where {0} stands for the name of a colour.</summary>
    static readonly (string Address, string Effect)[] Coloured =
    [
        (Battle + "FxPieceMatch{0}11", "match"),
        (Battle + "FxPieceAttackTrail{0}11", "trail"),
        (Battle + "FxSPReturn{0}11", "return"),
        (Battle + "BombPiece/FxBombPieceIdle{0}11", "bomb idle"),
        (Battle + "BombPiece/FxBombPieceExplosion{0}11", "bomb"),
        (Battle + "BlastPiece/FxBlastPieceIdle{0}11", "blast idle"),
        (Battle + "BlastPiece/FxBlastPieceExplosion{0}11", "blast"),
        (Battle + "BlastPiece/FxBlastPieceTrail{0}11", "trail"),
        (Battle + "Player/FxPlayerSkillMax{0}11", "full"),
        (Battle + "Enemy/FxEnemySkillFull{0}11", "full"),
        (Battle + "Enemy/FxEnemy{0}Hit11", "hit"),
        ("VFX/Particle/Kq7/Skill/{0}/FxPlayerSkillTrigger{0}11", "cast"),
    ];

    static readonly (string Address, string Effect, int Colour)[] Single =
    [
        (Battle + "Enemy/FxEnemyAppear11", "appear", Yellow),
        (Battle + "Enemy/FxEnemyDefeat11", "defeat", Yellow),
        (Summon + "FxFall", "fall", Yellow),
        (Summon + "FxWait", "wait", Yellow),
        (Summon + "FxBurst1", "burst", 1),
        (Summon + "FxBurst2", "burst", Yellow),
        (Summon + "FxBurst3", "great burst", 4),
        (Summon + "FxCome", "come", Yellow),
    ];

    static readonly Dictionary<string, (EffectPlan Plan, int Colour)> addresses = new(Addresses());

    /// <summary>The effect and colour behind an address, or nothing.</summary>
    public static (EffectPlan Plan, int Colour)? Find(string address) => addresses.TryGetValue(address, out var found) ? found : null;

    public static EffectPlan Of(string name) => All.First(effect => effect.Name == name);

    static IEnumerable<KeyValuePair<string, (EffectPlan, int)>> Addresses()
    {
        for (int colour = 0; colour < Pieces.All.Length; colour++)
        {
            foreach (var (address, effect) in Coloured) yield return new(string.Format(address, Pieces.All[colour].Name), (Of(effect), colour));
            foreach (var plan in Fighting) yield return new($"VFX/Skill/{plan.Name}_{colour + 1}", (plan, colour));
            foreach (var plan in Growing) yield return new($"VFX/Growth/{plan.Name}_{colour + 1}", (plan, colour));
        }
        foreach (var (address, effect, colour) in Single) yield return new(address, (Of(effect), colour));
        foreach (var plan in States) yield return new("VFX/Buff/" + plan.Name, (plan, Yellow));
        foreach (var plan in Garden) yield return new("VFX/City/" + plan.Name, (plan, Yellow));
    }
}
