using Game.Battle.Effects;
using Game.InGame.Battle;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

/// <summary>The point of a fighter where an effect is played.</summary>
public enum Anchor { Center, Top, Bottom }

/// <summary>
/// A fighter as the player sees it. It follows the battle hit by hit, while the fighter's actual state may already be further ahead.
/// </summary>
public abstract class DisplayChara : Component
{
    const float GlideTime = .25f, PunchTime = .5f;
    const double HopTime = .1;
    /// <summary>A fighter with less than this share of the hit points is in danger.</summary>
    const float LowHp = .3f;

    VfxBehavior? manaMaxVFX;
    Tween? motion;

    public BattleChara Chara { get; private set; } = null!;
    /// <summary>The hit points that are shown. They fall below 0 if a hit takes more than was left.</summary>
    public int HP { get; private set; }
    /// <summary>The mana that is shown, per ten thousand.</summary>
    public int MP { get; private set; }
    public TargetMark Mark => Target.Mark;
    public BattleBuff[] ShownBuffs => Buffs.Shown;
    public Vector2 Center => VFXPosition(Anchor.Center);

    protected CoreGameController Battle { get; private set; } = null!;
    protected Gauge HpBar { get; set; } = null!;
    protected Gauge MpBar { get; set; } = null!;
    protected DisplayBuffs Buffs { get; set; } = null!;
    protected DisplayTarget Target { get; set; } = null!;
    /// <summary>Whether the sign of a full mana gauge is shown.</summary>
    protected bool IsManaFull => manaMaxVFX is not null;
    protected bool IsInDanger => HP > 0 && HpShare < LowHp;

    /// <summary>The effect that marks a full mana gauge, and the node that it follows.</summary>
    protected abstract string ManaMaxKey { get; }
    protected abstract Node EffectRoot { get; }
    /// <summary>The direction in which a hit pushes the fighter.</summary>
    protected abstract Vector2 PunchWay { get; }
    /// <summary>The node that moves when the fighter hops.</summary>
    protected abstract Node HopRoot { get; }

    float HpShare => Math.Clamp(HP / (float)Chara.CalcMaxHp, 0, 1);
    float MpShare => MP / (float)Magnificiant;

    /// <summary>Returns a point of the fighter on the canvas.</summary>
    public abstract Vector2 VFXPosition(Anchor anchor);

    protected void Bind(CoreGameController battle, BattleChara chara)
    {
        Battle = battle;
        Chara = chara;
        HP = chara.CalcCurrHp;
        MP = chara.CalcCurrMp;
        HpBar.Value = HpShare;
        MpBar.Value = MpShare;
        ShowHp();
        UpdateBuffs();
    }

    /// <param name="anime">Whether the fighter flinches, as from a hit. Damage from a buff causes no flinch.</param>
    public virtual void Damage(int damage, bool anime)
    {
        SetHp(HP - damage);
        Move(() => Node.DoPunch(PunchWay, PunchTime));
    }

    /// <summary>
    /// Starts a motion of the whole fighter. The previous motion jumps to its end, so that the fighter always returns to the same place.
    /// </summary>
    protected void Move(Func<Tween> begin)
    {
        motion?.Complete();
        motion = begin();
    }

    /// <summary>Makes the fighter hop aside and back, because an attack missed.</summary>
    public void Dodge()
    {
        if (Host.Tweens.IsMoving(HopRoot)) return;
        var home = HopRoot.Position;
        Move(() => HopRoot.DoSequence()
            .Append(Hop(35, 36).With(Eases.OutQuad))
            .Append(Hop(70, 0).With(Eases.InQuad))
            .Interval(.16)
            .Append(Hop(35, 30).With(Eases.OutQuad))
            .Append(Hop(0, 0).With(Eases.InQuad)));

        Tween Hop(float x, float y) => HopRoot.DoMove(home + new Vector2(x, y), HopTime);
    }

    public void Recovery(int amount) => SetHp(Math.Min(Chara.CalcMaxHp, HP + amount));

    public void SetHpZero() => SetHp(0);

    public void ChangeMana(int change) => SetMp(MP + change);

    public void ShowTarget(TargetMark mark) => Target.Set(mark);

    /// <summary>Shows or hides the sign of a full mana gauge.</summary>
    public virtual void ManaMaxVfx(bool enable)
    {
        if (enable) manaMaxVFX ??= Battle.VfxBehaviorManager.Track(ManaMaxKey, EffectRoot);
        else
        {
            manaMaxVFX?.Release();
            manaMaxVFX = null;
        }
    }

    /// <summary>Shows the effects that still matter.</summary>
    /// <param name="inEnemyTurn">
    /// The effects of all fighters at the moment that is shown, while the enemies act. Null in the player's turn, when the rules are not ahead of the screen.
    /// </param>
    public void UpdateBuffs(IReadOnlyDictionary<BattleChara, BattleBuff[]>? inEnemyTurn = null) =>
        ShowBuffs(inEnemyTurn is null ? [.. Chara.Buffs.Where(buff => Chara.GetTurnsLeft(buff) > 0)] : inEnemyTurn[Chara]);

    protected virtual void ShowBuffs(BattleBuff[] buffs) => Buffs.Show(buffs);

    /// <summary>Reports a fault if the fighter is shown differently from its actual state after everything has been played.</summary>
    public void Report()
    {
        if (Math.Max(HP, 0) == Math.Max(Chara.CalcCurrHp, 0) && MP == Chara.CalcCurrMp) return;
        string fault = $"It showed {HP} hit points and {MP} mana in place of {Chara.CalcCurrHp} and {Chara.CalcCurrMp}.";
        Host.Log.Error(Node.Name, new InvalidOperationException(fault));
    }

    /// <summary>Shows the fighter's actual values, whatever was shown before.</summary>
    public virtual void Check()
    {
        Host.Log.Trace($"{(Chara.IsHero ? "Hero" : "Enemy")}[{Chara.Index}]\nHP:{HP}, {Chara.CalcCurrHp}\nMP:{MP}, {Chara.CalcCurrMp}");
        SetHp(Chara.CalcCurrHp);
        SetMp(Chara.CalcCurrMp);
        UpdateBuffs();
    }

    /// <summary>Updates the numbers, colours and signs that depend on the hit points.</summary>
    protected virtual void ShowHp() => HpBar.Color = HpShare < LowHp ? Look.Alert : Look.Life;

    protected override void OnDestroyed() => manaMaxVFX?.Release();

    void SetHp(int hp)
    {
        if (hp == HP) return;
        HP = hp;
        Glide(HpBar, HpShare);
        ShowHp();
        if (HP <= 0) ManaMaxVfx(false);
    }

    void SetMp(int mp)
    {
        int before = MP;
        MP = Math.Clamp(mp, 0, Magnificiant);
        if (MP != before) Glide(MpBar, MpShare);
        ManaMaxVfx(MP == Magnificiant && HP > 0);
    }

    void Glide(Gauge gauge, float to) => Host.Tweens.Start(gauge, gauge.Value, to, GlideTime, value => gauge.Value = value).As("value");
}
