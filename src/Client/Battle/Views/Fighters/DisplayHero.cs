using Game.Battle.Effects;
using Game.Character;
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>A hero of the player's team below the board: portrait, hit points and mana. It shines when the skill is ready.</summary>
public sealed partial class DisplayHero : DisplayChara
{
    const double PulseTime = .9, RecoilHold = .15, RecoilTime = .35, HopTime = .17, HopStep = .09;

    Tween? recoil;
    /// <summary>Whether an effect that is shown keeps the hero from using the skill.</summary>
    bool isSpeechless;

    public BattleHero Hero => (BattleHero)Chara;
    /// <summary>The point on the canvas to which mana flies.</summary>
    public Vector2 ManaPosition => MpBar.Node.CanvasPosition;

    protected override string ManaMaxKey => VfxKey.HeroManaFull(Chara.Color);
    protected override Node EffectRoot => face;
    protected override Node HopRoot => Node;
    protected override Vector2 PunchWay => new(0, -34);

    public override Vector2 VFXPosition(Anchor anchor) =>
        face.ToCanvas(new(0, anchor switch { Anchor.Top => FaceHeight / 2, Anchor.Bottom => -FaceHeight / 2, _ => 0 }));

    public void Set(CoreGameController battle, BattleHero hero)
    {
        panel.Drawing = new Panel(hero.Color, IsReady: false);
        emblem.Drawing = new Emblem((int)hero.Color);
        icon.Show(AssetAddress.CharacterThumb(hero.Master));
        Bind(battle, hero);
        button.OnClickExt(() =>
        {
            if (!battle.IsBlocked) battle.TapHero(hero.Index);
        });
        button.LongPresses.Listen(this, _ => battle.OnLongPressBattleChara(hero));
        Node.DoPop(from: 0, .25).After(.05 * hero.Index);
    }

    public void Speak(VoiceType moment) => Hero.Master.PlayVoice(moment);

    /// <summary>Also plays a cry when the hero falls to half of the hit points.</summary>
    public override void Damage(int damage, bool anime)
    {
        bool wasHealthy = IsHealthy;
        base.Damage(damage, anime);
        if (wasHealthy && !IsHealthy) Speak(VoiceType.Damage);
        if (damage == 0) return;
        icon.Tint = Look.Alert;
        icon.DoTint(SKColors.White, .45).With(Eases.InQuad);
    }

    /// <summary>Shows the impact of an enemy: the card is pressed in and tilted, and swings back.</summary>
    public void Recoil(Vector2 from)
    {
        recoil?.Complete();
        Node.Scale = new(1.08f, .8f);
        Node.Turn = from.X < Center.X ? -13 : 13;
        recoil = Node.DoSequence()
            .Interval(RecoilHold)
            .Append(Node.DoScale(1, RecoilTime).With(Eases.OutBack))
            .Join(Node.DoTurn(0, RecoilTime).With(Eases.OutBack));
    }

    /// <summary>Hops for a won battle, each hero a little later than the one to the left. Beaten heroes stay still.</summary>
    public void PlayVictory()
    {
        if (HP > 0) Move(() => Node.DoMoveBy(new(0, 56), HopTime).Swing(times: 2).After(HopStep * Hero.Index));
    }

    bool IsHealthy => HP * 2 > Chara.CalcMaxHp;

    /// <summary>Shakes what keeps the hero from using the skill: the icons of the effects, or the mana gauge that is not full yet.</summary>
    public void ShakeObstacle()
    {
        var cause = isSpeechless ? Buffs.Node : MpBar.Node;
        Host.Tweens.Complete(cause);
        cause.DoPunch(new(12, 0), .3, swings: 6);
    }

    public override void ManaMaxVfx(bool enable)
    {
        if (enable && !IsManaFull) Battle.PlaySE("player_energy_full");
        base.ManaMaxVfx(enable);
        ShowReady();
    }

    protected override void ShowBuffs(BattleBuff[] buffs)
    {
        base.ShowBuffs(buffs);
        isSpeechless = buffs.Any(buff => buff.Type.PreventsSkills);
        ShowReady();
    }

    /// <summary>Makes the card shine while a click would use the skill.</summary>
    void ShowReady()
    {
        bool isReady = IsManaFull && !isSpeechless;
        if (isReady == halo.Active) return;
        halo.Active = readyTag.Active = isReady;
        panel.Drawing = new Panel(Chara.Color, isReady);
    }

    protected override void ShowHp()
    {
        base.ShowHp();
        HpBar.Text = $"{Math.Max(0, HP)}";
        danger.Active = IsInDanger;
        killed.Active = HP <= 0;
        face.Grey = panel.Node.Grey = HP > 0 ? 0 : 1;
    }

    /// <summary>All signs for a ready skill and for danger pulse in step.</summary>
    protected override void OnFrame()
    {
        if (!halo.Active && !danger.Active) return;
        float pulse = .5f + .5f * (float)Math.Sin(Host.Time.Now.TotalSeconds / PulseTime * Math.Tau);
        halo.Alpha = .6f + .4f * pulse;
        danger.Alpha = .35f + .65f * pulse;
        readyTag.At(Width / 2, -14 - 8 * pulse);
    }
}
