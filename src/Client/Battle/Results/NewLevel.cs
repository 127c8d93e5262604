using Game.UI;

namespace Game.Battle.Results;

/// <summary>
/// Celebrates a new level of the player. The star with its number rises from the experience tray to the middle of the darkened screen, and returns
/// after a moment.
/// </summary>
public sealed class NewLevel : Component
{
    const float StageTop = 820, StarSize = 440, ShoutTop = 320, ShoutScale = .84f, SmallScale = .25f;
    const double RiseTime = .4, StayTime = 1, ReturnTime = .3;

    static readonly TextStyle NumberStyle = new(160, Look.White, Art.Ink.Line) { EdgeWidth = .2f };

    Node dusk = null!, sign = null!, star = null!;
    Label number = null!;
    Tween? stay;

    protected override void Build()
    {
        dusk = Node.Add("Dusk").CoverCanvas();
        dusk.AddBackdrop(Look.Night.WithAlpha(170));
        dusk.Add("Rays").At(Canvas.Width / 2, StageTop).Add<Sunrays>();
        dusk.Alpha = 0;
        sign = Node.Add("Sign").At(Canvas.Width / 2, StageTop);
        star = sign.Add("Star").At(0, 0, StarSize, StarSize);
        star.AddSketch(Symbols.Experience);
        number = star.Add("Level").At(StarSize / 2, StarSize / 2 + 10, StarSize, StarSize).AddLabel(NumberStyle);
    }

    /// <param name="home">The place on the canvas where the star starts and ends.</param>
    public IEnumerator<Wait> Play(int level, Vector2 home)
    {
        number.Text = $"{level}";
        var stage = sign.Position;
        sign.CanvasPosition = home;
        var start = sign.Position;
        sign.Scale = new(SmallScale);
        sign.DoScale(1, RiseTime).With(Eases.OutBack);
        dusk.DoFade(1, RiseTime);
        sign.DoMove(stage, RiseTime).With(Eases.OutCubic);
        stay = sign.DoSequence().Interval(RiseTime).Call(Celebrate).Interval(StayTime);
        yield return stay;

        dusk.DoFade(0, ReturnTime);
        sign.DoScale(SmallScale, ReturnTime).With(Eases.InQuad);
        yield return sign.DoMove(start, ReturnTime).With(Eases.InQuad);
        Node.Destroy();

        void Celebrate()
        {
            sign.Add("Shout").At(0, ShoutTop).Add<Shout>().ShowTriumph(Localize(Words.LevelUpDone), ShoutScale);
            Sparkle.Play(star, radius: 520);
        }
    }

    /// <summary>Sends the star back early.</summary>
    public void Leave() => stay?.Kill();
}
