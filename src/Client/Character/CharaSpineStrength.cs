namespace Game.Character;

/// <summary>A hero on a ring of light, in the landscape of the hero's colour. It fills its node.</summary>
public sealed partial class CharaSpineStrength : Component
{
    /// <summary>Pixels per unit that the figure needs in the large view.</summary>
    const float SharpZoom = 5.3f;
    const float BurstTime = 2, BurstScale = 1.8f;

    CharacterTableRecord kind = null!;
    FigureData? usual;
    Task<FigureData>? sharp;
    Task? prepared;

    public bool IsLoaded => usual is not null && landscape.Sprite is not null;

    /// <summary>The point on the canvas at which flying things hit the hero.</summary>
    public Vector2 GetSpineCenterPosition() => (figure.Point("Center") ?? hero).CanvasPosition;

    public void Set(CharacterTableRecord kind)
    {
        this.kind = kind;
        ShowHome(kind.Attribute);
        figure.Slot<FigureData>().Load(AssetAddress.CharacterModel(kind.Id), loaded => ShowFigure(usual = loaded));
    }

    /// <summary>Flashes the hero in white for a moment.</summary>
    public Tween SpineFlashing(float seconds) => Host.Tweens.Start(figure, 1, 0, seconds, white => figure.Flash = white).With(Eases.InQuad);

    /// <summary>Plays the hero's cheer, and then the usual pose again.</summary>
    public void Cheer(int times)
    {
        if (figure.Figure is null) return;
        figure.Play("win", loops: false);
        while (--times > 0) figure.Queue("win", loops: false);
        figure.Queue("idle");
    }

    /// <param name="effect">"level", "rank" or "star".</param>
    public void Burst(string effect)
    {
        var burst = hero.Add("Burst");
        burst.CanvasPosition = GetSpineCenterPosition();
        burst.Scale = new(BurstScale);
        burst.Index = figure.Node.Index; // behind the hero, who would be hidden by several at once
        burst.Add<EffectView>().Show($"VFX/Growth/{effect}_{kind.Attribute}");
        burst.Add<TimerDestroy>().Create(BurstTime);
    }

    /// <summary>
    /// Replaces the usual figure with a sharper one, once another thread has drawn it. The sharper figure has seven times as many pixels and only the
    /// large view needs it, so it is not part of the downloaded content.
    /// </summary>
    public IEnumerator<Wait> Sharpen()
    {
        if (Art.Roster.Find($"{kind.Id}") is not { } spec) yield break;
        yield return sharp ??= Background.Run(() => Art.Baking.Bake(spec, SharpZoom));
        yield return prepared ??= Host.Painter.Prepare(sharp.Result.Picture);
        ShowFigure(sharp.Result);
    }

    public void Unsharpen() => ShowFigure(usual);

    /// <summary>Discards the sharper figure only when the other thread has finished drawing and reading it.</summary>
    protected override void OnDestroyed() =>
        (prepared ?? sharp)?.ContinueWith(_ => Host.Painter.Discard(sharp!.Result.Picture), TaskContinuationOptions.OnlyOnRanToCompletion);
}
