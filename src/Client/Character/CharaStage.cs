namespace Game.Character;

/// <summary>Shows one hero after the other, each fading in over the one before.</summary>
public sealed class CharaStage : Component
{
    /// <summary>A hero whose pictures take longer than this comes without them.</summary>
    const double Patience = .5;
    const double ChangeTime = .3;

    CharaSpineStrength? leaving;
    Routine? change;

    /// <summary>The hero who stands there, or who is coming.</summary>
    public CharaSpineStrength Current { get; private set; } = null!;

    /// <summary>How far below the upper edge he stands, and how large.</summary>
    public (float Feet, float Zoom) Stance
    {
        get;
        set
        {
            field = value;
            Current.Alive?.Place(value.Feet, value.Zoom);
        }
    }

    /// <summary>A change that is still going on ends at once.</summary>
    /// <param name="slide">How far both heroes move to the right meanwhile.</param>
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
