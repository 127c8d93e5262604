using static Art.Ink;

namespace Game.Gacha;

/// <summary>The four ways in which the seed falls to the mirror. At the end of each, the camera moves closer.</summary>
partial class MirrorFigure
{
    const float ZoomSeconds = .55f;
    /// <summary>The sound of the fall has its impact after this many seconds.</summary>
    const float FallSoundSeconds = 1.55f;

    /// <summary>The tails of the comets, beginning with the seed's own.</summary>
    Comet[] comets = null!;

    void BuildComets()
    {
        comets = [.. Enumerable.Range(0, 1 + StarColors.Rainbow.Length).Select(_ => world.Add("Comet").Add<Comet>())];
        comets[0].Node.MoveLast();
    }

    void AddIntros()
    {
        AddPlainFall();
        AddGoldenLoop();
        AddDrawnStar();
        AddRainbowWhirl();
    }

    /// <summary>Adds the plainest intro: a silver shooting star on a quiet evening.</summary>
    void AddPlainFall()
    {
        const float Fall = 1.6f;
        var clip = AddIntro(GachaAnimData.Intro1, Fall, SKColors.Transparent);
        Fly(clip, Curve.Through(new(1250, 2900), new(620, 1750), new(180, 700), SeedRest), tail: .5f, Eases.InSine, (0, .16f), (Fall, 1), (Fall + .25f, 1.5f));
        clip.Keys(_ => Paint(StarColors.Silver), (0, 0));
    }

    /// <summary>Adds an intro in which the seed swoops in from the left and turns gold at the top of a loop, while the sky gets dark.</summary>
    void AddGoldenLoop()
    {
        const float Fall = 1.9f, Turns = .95f;
        var clip = AddIntro(GachaAnimData.Intro2, Fall, Hex("0b1450").WithAlpha(150));
        var loop = Curve.Through(new(-1250, 1150), new(-350, 950), new(480, 1200), new(740, 1750), new(380, 2230), new(-200, 2150), new(-430, 1600),
            new(-230, 750), SeedRest);
        Fly(clip, loop, tail: .5f, Eases.Linear, (0, 0), (.55f, .34f), (Turns + .25f, .6f), (Fall, 1), (Fall + .3f, 1.5f));
        clip.Keys(gold => Paint(Mix(StarColors.Silver, StarColors.Gold, gold)), (Turns - .1f, 0), (Turns + .1f, 1));
        Flare(clip, Turns, .3f);
    }

    /// <summary>Adds an intro in which the seed, among meteors, draws a large star on a pink sky and dives from its tip.</summary>
    void AddDrawnStar()
    {
        const float Fall = 2.3f, Closed = 1.45f;
        var clip = AddIntro(GachaAnimData.Intro3, Fall, Hex("b0246a").WithAlpha(150));
        Vector2[] tips = [.. Corners(10, 880, 420).Select(tip => new Vector2(tip.X, 1500 - tip.Y))];
        var star = Straight([.. tips, tips[0], SeedRest]);
        float drawn = 1 - Vector2.Distance(tips[0], SeedRest) / star.Length;
        Fly(clip, star, tail: 1.3f, Eases.Linear, (.1f, 0), (Closed, drawn), (Fall - .4f, drawn), (Fall, 1), (Fall + .35f, 2.3f));
        clip.Keys(gold => Paint(Mix(StarColors.Silver, StarColors.Gold, gold)), (Closed - .05f, 0), (Closed + .1f, 1));
        Flare(clip, Closed, .55f);
        foreach (var (i, meteor) in comets.Skip(1).Index())
        {
            var start = new Vector2(1500 - i * 3 % 5 * 420, 2900 - i % 2 * 150);
            Trail(clip, meteor, Curve.Through(start, start - new Vector2(1500, 2300)), Hex("ffd0e8"), width: 26, tail: .35f, i * .3f, i * .3f + .9f);
        }
    }

    /// <summary>Adds an intro in which five comets of different colours merge into one seed, and a rainbow rises over the mirror.</summary>
    void AddRainbowWhirl()
    {
        const float Fall = 2.5f, Meets = 1.45f;
        Vector2 middle = new(0, 1650);
        var clip = AddIntro(GachaAnimData.Intro4, Fall, Hex("062a4a").WithAlpha(200), rainbowAt: Meets);
        Fly(clip, Curve.Through(middle, SeedRest), tail: .8f, Eases.InCubic, (Fall - .6f, 0), (Fall, 1), (Fall + .2f, 1.8f));
        clip.Keys(_ => Paint(StarColors.Rose), (0, 0))
            .Keys(size => ball.Scale = new(size), (Meets - .05f, 0), (Meets + .15f, 2), (Fall - .4f, 1.5f), (Fall, 1))
            .Keys(strength => rays.Strength = strength, (Meets, 0), (Meets + .1f, .7f), (Fall - .35f, .5f), (Fall, 0))
            .Keys(_ => ShowRays(StarColors.Rainbow, ball.Position), (0, 0));
        Flare(clip, Meets, .9f);
        foreach (var (i, color) in StarColors.Rainbow.Index())
        {
            var spiral = Curve.Through([.. Enumerable.Range(0, 25).Select(step => OnCircle(i * MathF.Tau / 5 + step * .3f, (24 - step) * 52))
                .Select(point => middle + new Vector2(point.X, point.Y))]);
            Trail(clip, comets[i + 1], spiral, color, width: 120, tail: .4f, 0, Meets);
        }
    }

    /// <summary>
    /// Adds what all intros have in common: the colour of the sky, the impact of the seed, the stars on the rim that light up, and the camera that
    /// moves closer.
    /// </summary>
    TimelineClip AddIntro(string name, float fall, SKColor sky, float rainbowAt = float.MaxValue)
    {
        float end = fall + ZoomSeconds;
        var clip = Timeline.Add(name, end).Event(0, EffectEvent).Event(Math.Max(0, fall - FallSoundSeconds), SoundEvent).Event(fall, EffectEvent)
            .Keys(depth => mood.Color = sky.WithAlpha((byte)(sky.Alpha * depth)), (0, 0), (.5f, 1))
            .Keys(size => arc.Scale = new(size), Eases.OutBack, (rainbowAt, 0), (rainbowAt + .7f, 1))
            .Keys(Zoom, Eases.InOutCubic, (fall, 0), (end, 1))
            .Keys(radius => Circle(radius * .3f, radius), (fall, 0), (end, 1))
            .Keys(turn => seed.Node.Turn = turn, (0, 1080), (fall, 0))
            .Keys(squash => seed.Node.Scale = new(1 + squash, 1 - squash), (fall - .01f, 0), (fall + .08f, .3f), (fall + .24f, -.15f), (fall + .42f, 0))
            .Keys(light => mirror.Light.Node.Alpha = light, (fall - .1f, 0), (fall, .9f), (end, 0));
        foreach (var (i, star) in mirror.RimStars.Index())
            clip.Keys(strength => Light(star, strength), (fall + i * .05f, 0), (fall + i * .05f + .1f, 1), (fall + i * .05f + .3f, 0));
        return clip;
    }

    /// <summary>Moves the seed along a route, with its tail.</summary>
    void Fly(TimelineClip clip, Curve route, float tail, Func<float, float> ease, params (float At, float Way)[] keys) => clip.Keys(way =>
    {
        PlaceComet(comets[0], route, width: 150, tail, way);
        ball.Position = comets[0].Head;
    }, ease, keys);

    /// <summary>Moves another comet along a route, between two moments.</summary>
    static void Trail(TimelineClip clip, Comet comet, Curve route, SKColor color, float width, float tail, float from, float to) => clip.Keys(way =>
    {
        PlaceComet(comet, route, width, tail, way);
        comet.Color = color;
    }, Eases.Linear, (from, 0), (to, 1), (to + (to - from) * tail / 2, 1 + tail));

    static void PlaceComet(Comet comet, Curve route, float width, float tail, float way)
    {
        comet.Route = route;
        comet.Width = width;
        comet.Tail = tail;
        comet.Way = way;
    }

    void Paint(SKColor color) => halo.Tint = comets[0].Color = color;

    /// <summary>Adds the moment at which the seed shows that it brings something better: a flash, a sound and an effect.</summary>
    void Flare(TimelineClip clip, float at, float brightness) => clip.Event(at, SoundEvent).Event(at, EffectEvent)
        .Keys(alpha => flash.Node.Alpha = alpha, (at - .04f, 0), (at, brightness), (at + .35f, 0))
        .Keys(size => halo.Node.Scale = new(size), (at - .04f, 1), (at + .1f, 2.6f), (at + .6f, 1));

    /// <summary>Returns a curve with sharp corners, by placing many points on each straight line.</summary>
    static Curve Straight(Vector2[] corners) => Curve.Through([
        .. corners.Zip(corners.Skip(1)).SelectMany(line => Enumerable.Range(0, 12).Select(step => Vector2.Lerp(line.First, line.Second, step / 12f))),
        corners[^1]]);
}
