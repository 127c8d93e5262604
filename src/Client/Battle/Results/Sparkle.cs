namespace Game.Battle.Results;

/// <summary>Small stars that burst from a reward. They have no glow, because that would only bleach the light panel below.</summary>
static class Sparkle
{
    const int Count = 10;
    const double FlightTime = .55;

    public static void Play(Node on, float radius)
    {
        for (int i = 0; i < Count; i++)
        {
            float share = i % 2 == 0 ? 1 : .7f;
            var star = on.Add("Sparkle");
            star.Size = new(radius * share * .36f);
            star.AddSketch(Symbols.Star);
            var (x, y) = MathF.SinCos(i * MathF.Tau / Count);
            star.DoMove(new Vector2(x, y) * radius * share, FlightTime).With(Eases.OutCubic);
            star.DoTurn(200, FlightTime);
            star.DoScale(0, FlightTime).With(Eases.InCubic).OnComplete(star.Destroy);
        }
    }
}
