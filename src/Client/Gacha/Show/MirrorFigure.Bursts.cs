using static Art.Ink;

namespace Game.Gacha;

/// <summary>The star seed waits in front of the glass, and then bursts. The better the draw is, the brighter the burst.</summary>
partial class MirrorFigure
{
    /// <summary>The moment in the clip at which the sounds of the bursts have their accent.</summary>
    const float Strike = .5f;
    const string ConfettiEvent = "Confetti";

    void AddWait()
    {
        const float Round = 2.4f, Hover = 14;
        var clip = Timeline.Add(GachaAnimData.WaitInput, Round).Event(0, EffectEvent).Event(0, SoundEvent).Keys(way =>
        {
            float swing = MathF.Sin(way * 2 * MathF.Tau);
            ball.Position = SeedRest + new Vector2(0, Hover * swing);
            seed.Node.Turn = 7 * MathF.Sin(way * MathF.Tau);
            halo.Node.Scale = new(1 + .12f * swing);
            // After three tenths of a turn, each petal is where another one of the same size began, so that the loop has no visible seam.
            Circle(.3f + way * .3f, 1);
        }, Eases.Linear, (0, 0), (Round, 1));
        clip.Idles = true;
        foreach (var (i, star) in mirror.RimStars.Index())
            clip.Keys(strength => Light(star, strength), Eases.InOutSine, (.3f + i * .3f, 0), (.5f + i * .3f, .4f), (.9f + i * .3f, 0));
    }

    void AddBursts()
    {
        AddBurst(GachaAnimData.GachaFx1, seconds: 1.25f, Hex("6f9fe8"), [StarColors.Silver], force: .3f, litStars: [2]);
        AddBurst(GachaAnimData.GachaFx2, seconds: 1.55f, Look.Primary, [StarColors.Gold, Look.Cream, StarColors.Gold], force: .6f, litStars: [1, 3, 2]);
        AddBurst(GachaAnimData.GachaFx3, seconds: 2.05f, Hex("6a3fd0"), StarColors.Rainbow, force: 1, litStars: [0, 4, 1, 3, 2])
            .Event(Strike, ConfettiEvent).Event(Strike + .45f, ConfettiEvent);
    }

    /// <summary>
    /// Adds a burst: the seed pulls everything in while the stars on the rim light up. Then it bursts, and the camera follows the light into the
    /// glass.
    /// </summary>
    /// <param name="ground">The colour of the sky between the rays.</param>
    /// <param name="force">From 0 to 1: how dark it gets before the burst, and how strongly the scene shakes after it.</param>
    TimelineClip AddBurst(string name, float seconds, SKColor ground, SKColor[] colors, float force, int[] litStars)
    {
        float dive = seconds - .35f;
        var clip = Timeline.Add(name, seconds).Event(0, SoundEvent).Event(Strike, EffectEvent)
            .Keys(radius => Circle((1 - radius) * .8f, radius), Eases.InQuad, (0, 1), (Strike - .05f, 0))
            .Keys(rise => ball.Position = SeedRest * (1 - rise), Eases.InOutSine, (0, 0), (Strike - .15f, 1))
            .Keys(size => ball.Scale = new(size), Eases.InQuad, (0, 1), (.1f, 1.25f), (Strike - .08f, .7f), (Strike, 1.9f), (Strike + .02f, 0))
            .Keys(time => seed.Node.Turn = MathF.Sin(time * 70) * time * 50, Eases.Linear, (0, 0), (Strike, Strike))
            .Keys(white => seed.Flash = white, Eases.InQuad, (.1f, 0), (Strike - .05f, 1))
            .Keys(depth => shade.Node.Alpha = depth, (0, 0), (Strike - .1f, .3f + force * .55f), (Strike, 1))
            .Keys(lit => shade.Color = lit > 0 ? ground : Look.Night, (Strike - .001f, 0), (Strike, 1))
            .Keys(light => mirror.Light.Node.Alpha = glare.Alpha = light, (Strike - .05f, 0), (Strike, 1))
            .Keys(size => glare.Scale = new(size * (1 + force * .6f)), (Strike, .8f), (Strike + .15f, 1.7f), (dive, 1.4f), (seconds, 2.2f))
            .Keys(strength => rays.Strength = strength, (Strike - .02f, 0), (Strike + .1f, 1))
            .Keys(speed => rays.Speed = speed * force, (Strike, 260), (dive, 40))
            .Keys(_ => ShowRays(colors, Vector2.Zero), (0, 0))
            .Keys(white => flash.Node.Alpha = white, (Strike - .03f, 0), (Strike, .9f), (Strike + .22f, 0), (dive + .12f, 0), (seconds, 1))
            .Keys(Zoom, Eases.InQuad, (0, 1), (Strike, 1 + force * .3f), (Strike + .08f, 1), (dive, 1.1f), (seconds, 3.5f))
            .Keys(left => world.Position += new Vector2(MathF.Sin(left * 40), MathF.Sin(left * 29)) * left * force * 34, Eases.Linear,
                (Strike - .01f, 0), (Strike, 1), (Strike + .5f, 0));
        foreach (var (i, index) in litStars.Index())
        {
            float at = (Strike - .15f) * i / litStars.Length;
            clip.Keys(strength => Light(mirror.RimStars[index], strength), Eases.OutBack, (at, 0), (at + .12f, 1));
        }
        return clip;
    }

    void ShowRays(SKColor[] colors, Vector2 at)
    {
        rays.Colors = colors;
        rays.Node.Position = at;
    }

    void OnEvent(string name)
    {
        if (name == ConfettiEvent) Confetti.Throw(confetti, count: 34, reach: 1100);
    }
}
