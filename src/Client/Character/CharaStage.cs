namespace Game.Character;

/// <summary>Shows one hero at a time. Each one fades in over the previous one.</summary>
public sealed class CharaStage : Component
{
    /// <summary>Seconds to wait for a hero's pictures. After that, the hero appears without them.</summary>
    const double Patience = .5;
    const double ChangeTime = .3;

    CharaSpineStrength? leaving;
    Routine? change;

    /// <summary>The hero that is shown or fading in.</summary>
    public CharaSpineStrength Current { get; private set; } = null!;

    /// <summary>The distance of the hero's feet from the upper edge, and the zoom.</summary>
    public (float Feet, float Zoom) Stance
    {
        get;
        set
        {
            field = value;
            Current.Alive?.Place(value.Feet, value.Zoom);
        }
    }

    /// <summary>Changes to another hero. A change that is still running ends at once.</summary>
    /// <param name="slide">How far both heroes move to the right during the change.</param>
    public Routine Show(CharacterTableRecord kind, float slide = 0)
    {
        change?.Stop();
        EndChange();
        leaving = Current;
        Current = Node.Add("Stage").FromTop(0, 0, Node.Size.X, Node.Size.Y).Add<CharaSpineStrength>();
        Current.Set(kind);
        Current.Place(Stance.Feet, Stance.Zoom);
        return change = StartRoutine(Change(slide));
    }

    IEnumerator<Wait> Change(float slide)
    {
        if (leaving is null) yield break;
        Blend(0, slide);
        var latest = Host.Time.Now + TimeSpan.FromSeconds(Patience);
        while (!Current.IsLoaded && Host.Time.Now < latest) yield return Wait.Frame;
        yield return Host.Tweens.Start(leaving, 0, 1, ChangeTime, way => Blend(way, slide)).With(Eases.InOutSine);
        EndChange();
    }

    void Blend(float way, float slide)
    {
        leaving.Alive?.Shift = slide * way;
        Current.Shift = slide * (way - 1);
        Current.Node.Alpha = way;
    }

    void EndChange()
    {
        if (leaving.Alive is null) return;
        leaving!.Node.Destroy();
        Blend(1, 0);
    }
}
