namespace Game.Character;

/// <summary>One hero on his ring of light, in the landscape of his colour. It fills its node.</summary>
public sealed partial class CharaSpineStrength : Component
{
    /// <summary>Pixels for each unit that the figure needs where it is shown largest.</summary>
    const float SharpZoom = 5.3f;
    const float BurstTime = 2, BurstScale = 1.8f;

    CharacterTableRecord kind = null!;
    FigureData? usual;
    Task<FigureData>? sharp;
    Task? prepared;

    public bool IsLoaded => usual is not null && landscape.Sprite is not null;

    /// <summary>Where flying things meet the hero, on the canvas.</summary>
    public Vector2 GetSpineCenterPosition() => (figure.Point("Center") ?? hero).CanvasPosition;

    public void Set(CharacterTableRecord kind)
    {
        this.kind = kind;
        ShowHome(kind.Attribute);
        figure.Slot<FigureData>().Load(AssetAddress.CharacterModel(kind.Id), loaded => ShowFigure(usual = loaded));
    }

    /// <summary>Fills him with white for a moment.</summary>
    public Tween SpineFlashing(float seconds) => Host.Tweens.Start(figure, 1, 0, seconds, white => figure.Flash = white).With(Eases.InQuad);

    /// <summary>Lets the hero cheer, and then stand as before.</summary>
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
        burst.Index = figure.Node.Index; // behind him, or several at once would hide him
        burst.Add<EffectView>().Show($"VFX/Growth/{effect}_{kind.Attribute}");
        burst.Add<TimerDestroy>().Create(BurstTime);
    }

    /// <summary>
    /// Puts a finer figure in place of the usual one, as soon as another thread has drawn it. It has seven times the pixels and only the large
    /// view needs it, so it is not part of the downloaded content.
    /// </summary>
    public IEnumerator<Wait> Sharpen()
    {
        if (Art.Roster.Find($"{kind.Id}") is not { } spec) yield break;
        yield return sharp ??= Background.Run(() => Art.Baking.Bake(spec, SharpZoom));
        yield return prepared ??= Host.Painter.Prepare(sharp.Result.Picture);
        ShowFigure(sharp.Result);
    }

    public void Unsharpen() => ShowFigure(usual);

    /// <summary>Another thread may still be drawing or reading the finer picture.</summary>
    protected override void OnDestroyed() =>
        (prepared ?? sharp)?.ContinueWith(_ => Host.Painter.Discard(sharp!.Result.Picture), TaskContinuationOptions.OnlyOnRanToCompletion);
}
