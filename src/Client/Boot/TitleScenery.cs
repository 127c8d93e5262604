namespace Game.Boot;

/// <summary>The animated picture of the title: the garden floats in the clouds, the name sways above it, and the heroes cheer in turn.</summary>
public sealed partial class TitleScenery : Component
{
    const double CheerPause = 2.8, RaysTurnSeconds = 140;
    /// <summary>In units per second, for a cloud of size 1. Larger clouds are nearer, and therefore move faster.</summary>
    const float Wind = .16f;

    protected override void OnStarted()
    {
        rays.DoTurn(-360, RaysTurnSeconds).With(Eases.Linear).Repeat();
        garden.DoMoveBy(new(0, 16), 3.4).With(Eases.InOutSine).Swing();
        name.DoMoveBy(new(0, -10), 2.3).With(Eases.InOutSine).Swing();
        flower.DoTurn(-360, 14).With(Eases.Linear).Repeat();
        sprout.Turn = -6;
        sprout.DoTurn(8, 1.5).With(Eases.InOutSine).Swing();
        StartRoutine(CheerByTurns());
    }

    protected override void OnFrame()
    {
        float passed = (float)Host.Time.Delta.TotalSeconds;
        foreach (var (cloud, size) in clouds)
        {
            cloud.Position += new Vector2(Wind * size * passed, 0);
            if (cloud.Position.X > Width / 2) cloud.Position -= new Vector2(Width, 0);
        }
    }

    /// <summary>Makes all heroes jump for joy.</summary>
    public void Cheer() => heroes.ForEach(Cheer);

    IEnumerator<Wait> CheerByTurns()
    {
        yield return Wait.Until(() => heroes.TrueForAll(hero => hero.Figure != null));
        // The hero in front begins, and the others follow in a mixed order.
        for (int turn = heroes.Count - 1; ; turn += 3)
        {
            Cheer(heroes[turn % heroes.Count]);
            yield return Wait.Seconds(CheerPause);
        }
    }

    static void Cheer(FigureView hero)
    {
        if (hero.Figure == null) return;
        hero.Play("win", loops: false);
        hero.Queue("idle");
    }
}
