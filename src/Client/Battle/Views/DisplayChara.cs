using System.Numerics;
using Game.Battle.Effects;
using Game.InGame.Battle;
using Tavix.Engine;
using Tavix.Sound;
using Tavix.Widgets;
using static Game.InGame.Battle.BattleUtility;

namespace Game.Battle.Views;

/// <summary>
/// A fighter as the player sees him. What is shown follows the battle blow by blow, while the fighter himself may already be further.
/// </summary>
public abstract class DisplayChara : Component
{
    const float GlideTime = .25f, LowHp = .3f;

    VfxBehavior? manaMaxVFX;
    Tween? punch;

    protected CoreGameController Battle { get; private set; } = null!;
    protected Gauge HpBar { get; set; } = null!;
    protected Gauge MpBar { get; set; } = null!;
    protected DisplayBuffs Buffs { get; set; } = null!;
    protected DisplayTarget Target { get; set; } = null!;

    public BattleChara Chara { get; private set; } = null!;
    /// <summary>As shown; below 0 for one who was struck harder than he could bear.</summary>
    public int HP { get; private set; }
    /// <summary>Per ten thousand.</summary>
    public int MP { get; private set; }
    /// <summary>Nothing can hurt him in this turn, not even blows that his side shares.</summary>
    public bool IsInvincible { get; private set; }
    /// <summary>Where effects meet him.</summary>
    public abstract Vector2 VFXPosition(int anchor);
    public Vector2 Center => VFXPosition(0);

    protected void Bind(CoreGameController battle, BattleChara chara)
    {
        (Battle, Chara, HP, MP) = (battle, chara, chara.CalcCurrHp, chara.CalcCurrMp);
        (HpBar.Value, MpBar.Value) = (HpShare, MP / (float)Magnificiant);
        ShowHp();
        UpdateBuffs();
    }

    float HpShare => Math.Clamp(HP / (float)Chara.CalcMaxHp, 0, 1);

    void SetHp(int hp)
    {
        if (hp == HP) return;
        HP = hp;
        Glide(HpBar, HpShare);
        ShowHp();
    }

    /// <summary>The numbers, colours and signs that go with the hit points.</summary>
    protected virtual void ShowHp() => HpBar.Color = HpShare < LowHp ? Look.Alert : Look.Life;

    void SetMp(int mp)
    {
        mp = Math.Clamp(mp, 0, Magnificiant);
        if (mp != MP)
        {
            MP = mp;
            Glide(MpBar, MP / (float)Magnificiant);
        }
        ManaMaxVfx(MP == Magnificiant && HP > 0 && !Chara.IsKilled);
    }

    void Glide(Gauge gauge, float to) => Host.Tweens.Start(gauge, gauge.Value, to, GlideTime, value => gauge.Value = value).As("value");

    public virtual void Damage(int damage, bool anime)
    {
        SetHp(HP - damage);
        if (HP <= 0) ManaMaxVfx(false);
        Punch();
    }

    public void Recovery(int amount) => SetHp(Math.Min(Chara.CalcMaxHp, HP + amount));
    public void ChangeMana(int change) => SetMp(MP + change);
    /// <summary>A skill takes all of it.</summary>
    public void ClearMana() => SetMp(0);

    protected virtual string ManaMaxKey => VfxKey.EnemyManaFull(Chara.Color);

    /// <summary>The sign of a full gauge.</summary>
    public virtual void ManaMaxVfx(bool enable)
    {
        if (enable == manaMaxVFX is not null) return;
        manaMaxVFX?.Release();
        manaMaxVFX = enable ? Battle.VfxBehaviorManager.Track(ManaMaxKey, EffectRoot) : null;
    }

    protected abstract Node EffectRoot { get; }

    public void UpdateBuffs()
    {
        IsInvincible = Chara.Has(BuffType.Invincible);
        Buffs.Show(Chara.Buffs);
    }

    /// <summary>When everything has been shown, this is the truth; anything else is a fault of the playback.</summary>
    public void Report()
    {
        if ((HP, MP) != (Chara.CalcCurrHp, Chara.CalcCurrMp))
            Host.Log.Error(Node.Name, new InvalidOperationException($"It showed {HP} hit points and {MP} mana in place of {Chara.CalcCurrHp} and {Chara.CalcCurrMp}."));
    }

    /// <summary>Shows what he really has, whatever was seen before.</summary>
    public virtual void Check()
    {
        SetHp(Chara.CalcCurrHp);
        SetMp(Chara.CalcCurrMp);
        UpdateBuffs();
    }

    public void SetHpZero() => SetHp(0);
    public void ShowTarget(TargetMark mark) => Target.Set(mark);

    protected virtual Vector2 PunchWay => new(0, 14);

    void Punch()
    {
        punch?.Complete();
        punch = Node.DoPunch(PunchWay, .5);
    }

    protected override void OnDestroyed() => manaMaxVFX?.Release();
}
