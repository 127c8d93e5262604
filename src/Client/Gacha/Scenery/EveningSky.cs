using Art;
using static Art.Ink;

namespace Game.Gacha;

/// <summary>The starry sky behind all screens of the summons.</summary>
sealed record EveningSky() : Sky(Hex("2b2a72"), Hex("5f4fb8"), Hex("b07be0"), Hex("ffb0c8"))
{
    /// <summary>Adds the sky of a static screen, with faint rays, above a floor of clouds.</summary>
    /// <param name="ground">Where the clouds begin, from the top.</param>
    public static void AddTo(Node screen, float ground)
    {
        screen.Add("Sky").FromTop(0, 0, Canvas.Width, ground + 200).AddRepeatedBackdrop(new EveningSky());
        screen.Add("Rays").At(Canvas.Width / 2, ground * .62f, Canvas.Width, ground * 1.24f).AddSketch(new FaintRays());
        CloudFloor.AddTo(screen, ground);
    }

    /// <summary>Draws the stars. They keep away from the edges, which are stretched into the margins of wide windows.</summary>
    public override void Draw(SKCanvas canvas, float width, float height)
    {
        base.Draw(canvas, width, height);
        var ink = new Ink(canvas);
        for (int i = 0; i < 110; i++)
        {
            float radius = 1.5f + View.Chance(i, 1) * 3;
            var light = Look.White.WithAlpha((byte)(90 + 150 * View.Chance(i, 4)));
            ink.Fill(Oval(10 + View.Chance(i, 2) * (width - 20), 10 + View.Chance(i, 3) * height * .7f, radius, radius), light);
        }
    }

    sealed record FaintRays : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) => new Ink(canvas)
            .Fill(Scenery.Rays(width / 2, height / 2, width, 14), Scenery.RayLight(width / 2, height / 2, width / 2, Look.White.WithAlpha(34)));
    }
}

/// <summary>The clouds on which the mirror stands, down to the lower edge.</summary>
sealed record CloudFloor : Drawing
{
    /// <summary>How far the puffs rise above the floor.</summary>
    const float Rise = 190;
    const int Count = 11;

    public static Node AddTo(Node screen, float ground) =>
        screen.Add("Clouds").FromTop(0, ground - Rise, Canvas.Width, Canvas.Height - ground + 2 * Rise).AddRepeatedBackdrop(new CloudFloor());

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        Puff[] puffs = [.. Enumerable.Range(-1, Count + 3).Select(PuffAt)];
        foreach (var (x, y, radius) in puffs) ink.Fill(Oval(x, y - 8, radius + 6, radius + 6), Hex("a98fe0").WithAlpha(150));
        using var depth = Down(new SKRect(0, 40, 1, height), Look.White, Hex("eadcff"), Hex("c9b0f0"), Hex("8f78d0"));
        ink.Fill(Box(0, Rise, width, height - Rise, 0), depth);
        foreach (var (x, y, radius) in puffs) ink.Fill(Oval(x, y, radius, radius), depth);

        // Both ends have the same puffs, so that the floor can be repeated. The lowest puff is at the ends, because they also fill the margins.
        Puff PuffAt(int place)
        {
            int i = (place + Count) % Count;
            return new(place * width / Count, i == 0 ? Rise + 20 : Rise - MathF.Abs(i - Count / 2f) * 10 + i * 37 % 30, 84 + i * 53 % 40);
        }
    }
}
