using Game.Battle.Effects;
using Game.InGame.Battle;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

/// <summary>Where an effect meets a fighter.</summary>
public enum Anchor { Center, Top, Bottom }

/// <summary>
/// A fighter as the player sees him. What is shown follows the battle blow by blow, while the fighter himself may already be further.
/// </summary>
public abstract class DisplayChara : Component
{
    const float GlideTime = .25f, PunchTime = .5f;
    const double HopTime = .1;
    /// <summary>Below this share of his hit points he is in danger.</summary>
    const float LowHp = .3f;

    VfxBehavior? manaMaxVFX;
    Tween? motion;

    public BattleChara Chara { get; private set; } = null!;
    /// <summary>As shown; below 0 for one who was struck harder than he could bear.</summary>
    public int HP { get; private set; }
    /// <summary>Per ten thousand.</summary>
    public int MP { get; private set; }
    public TargetMark Mark => Target.Mark;
    public Vector2 Center => VFXPosition(Anchor.Center);

    protected CoreGameController Battle { get; private set; } = null!;
    protected Gauge HpBar { get; set; } = null!;
    protected Gauge MpBar { get; set; } = null!;
    protected DisplayBuffs Buffs { get; set; } = null!;
    protected DisplayTarget Target { get; set; } = null!;
    protected bool IsInDanger => HP > 0 && HpShare < LowHp;

    /// <summary>The effect that tells of a full mana gauge, and the node that it follows.</summary>
    protected abstract string ManaMaxKey { get; }
    protected abstract Node EffectRoot { get; }
    /// <summary>Where a blow knocks him.</summary>
    protected abstract Vector2 PunchWay { get; }
    /// <summary>The node that moves when the fighter hops.</summary>
    protected abstract Node HopRoot { get; }

    float HpShare => Math.Clamp(HP / (float)Chara.CalcMaxHp, 0, 1);
    float MpShare => MP / (float)Magnificiant;

    /// <summary>On the canvas.</summary>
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

    /// <param name="anime">Whether it is a blow that he flinches from, and not the work of a buff.</param>
    public virtual void Damage(int damage, bool anime)
    {
        SetHp(HP - damage);
        Move(() => Node.DoPunch(PunchWay, PunchTime));
    }

    /// <summary>Begins a motion of the whole fighter. The one before jumps to its end, so that the fighter always returns to the same place.</summary>
    protected void Move(Func<Tween> begin)
    {
        motion?.Complete();
        motion = begin();
    }

    /// <summary>The fighter hops aside and back, because a blow missed.</summary>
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

    /// <summary>The sign of a full gauge.</summary>
    public virtual void ManaMaxVfx(bool enable)
    {
        if (enable) manaMaxVFX ??= Battle.VfxBehaviorManager.Track(ManaMaxKey, EffectRoot);
        else
        {
            manaMaxVFX?.Release();
            manaMaxVFX = null;
        }
    }

    public void UpdateBuffs() => Buffs.Show(Chara.Buffs);

    /// <summary>When everything has been shown, he must be seen as he is; anything else is a fault of the playback.</summary>
    public void Report()
    {
        if (Math.Max(HP, 0) == Math.Max(Chara.CalcCurrHp, 0) && MP == Chara.CalcCurrMp) return;
        string fault = $"It showed {HP} hit points and {MP} mana in place of {Chara.CalcCurrHp} and {Chara.CalcCurrMp}.";
        Host.Log.Error(Node.Name, new InvalidOperationException(fault));
    }

    /// <summary>Shows what he really has, whatever was seen before.</summary>
    public virtual void Check()
    {
        Host.Log.Trace($"{(Chara.IsHero ? "Hero" : "Enemy")}[{Chara.Index}]\nHP:{HP}, {Chara.CalcCurrHp}\nMP:{MP}, {Chara.CalcCurrMp}");
        SetHp(Chara.CalcCurrHp);
        SetMp(Chara.CalcCurrMp);
        UpdateBuffs();
    }

    /// <summary>The numbers, colours and signs that go with the hit points.</summary>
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
