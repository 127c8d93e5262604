using Game.Battle.Effects;
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>An enemy on the field: its figure on a ring of its colour, and a plate with its state.</summary>
public sealed partial class DisplayEnemy : DisplayChara
{
    const double FadeTime = .5, ActionTime = .5;
    /// <summary>A boss appears after its companions, but lands before the player's first move can reach it.</summary>
    const double BossDelay = .3, FallTime = .2;
    /// <summary>Seconds for which the last enemies of a battle freeze in white before they burst.</summary>
    const double HoldTime = .12;
    /// <summary>The dash is the last part of an attack. The enemy then stays at its target until the claw marks flash, and returns.</summary>
    const double DashTime = .16, StayTime = .2, ReturnTime = .28;

    Tween? action;

    /// <summary>What the player receives for beating this enemy.</summary>
    public IReadOnlyList<ObjData>? Rewards { get; set; }

    protected override string ManaMaxKey => VfxKey.EnemyManaFull(Chara.Color);
    protected override Node EffectRoot => body;
    protected override Node HopRoot => body;
    protected override Vector2 PunchWay => new(8, 18);

    public override Vector2 VFXPosition(Anchor anchor) =>
        Node.ToCanvas(new(0, anchor switch { Anchor.Top => height, Anchor.Bottom => 0, _ => height * .46f }));

    /// <param name="plates">The parent of its plate, so that no other enemy hides it.</param>
    /// <param name="shown">Called when the enemy has appeared.</param>
    public void Set(CoreGameController battle, BattleChara enemy, Node plates, Action shown)
    {
        PlaceInFormation(enemy, battle.Combat.Enemies, plates);
        Bind(battle, enemy);
        plate.SetTurn(enemy.CurrTurn);
        button.OnClickExt(() => battle.TapEnemy(this));
        button.LongPresses.Listen(this, _ => battle.OnLongPressBattleChara(enemy));

        var onLoaded = Life.Bind<FigureData?>(model =>
        {
            if (model is not null) ShowFigure(model);
            Appear();
            shown();
        });
        switch (enemy)
        {
            case BattleEnemyQuest monster: AssetManager.Instance.LoadMonsterModel(monster.Master.MonsterId, onLoaded); break;
            case BattleEnemyPvp opponent: AssetManager.Instance.LoadCharacterModel(opponent.Master.Id, onLoaded); break;
            default: throw new ArgumentException($"対応されてない敵種類!! {enemy.GetType().Name}");
        }
    }

    void Appear()
    {
        body.Alpha = ring.Node.Alpha = 0;
        ring.Node.DoFade(1, FadeTime);
        plate.Appear();
        if (fire is not null) Fall(fire);
        else
        {
            body.DoFade(1, FadeTime);
            body.Position = new(0, 90);
            body.DoMove(default, FadeTime).With(Eases.OutBounce);
            Battle.VfxBehaviorManager.Play(VfxKey.EnemyAppear, Center);
        }
    }

    /// <summary>Makes a boss fall from above the screen, and shakes the ground when it lands.</summary>
    void Fall(Node fire)
    {
        body.Position = new(0, Canvas.Height / 2 - Node.Position.Y);
        fire.Scale = default;
        body.DoSequence()
            .Interval(BossDelay)
            .Call(() => body.Alpha = 1)
            .Append(body.DoMove(default, FallTime).With(Eases.InQuad))
            .Call(() => Land(fire));
    }

    void Land(Node fire)
    {
        Battle.Quake();
        Battle.VfxBehaviorManager.Play(VfxKey.BossLanding, VFXPosition(Anchor.Bottom));
        Battle.PlaySE("enemy_boss_landing");
        body.Scale = new(1.2f, .74f);
        body.DoScale(1, .4).With(Eases.OutBack);
        fire.DoSequence().Append(fire.DoScale(1.4f, .16)).Append(fire.DoScale(1, .4).With(Eases.InOutSine));
    }

    public override void Check()
    {
        base.Check();
        plate.SetTurn(Chara.CurrTurn);
    }

    public override void Damage(int damage, bool anime)
    {
        base.Damage(damage, anime);
        if (damage == 0) return;
        Host.Tweens.Start(figure, .85f, 0, .2, flash => figure.Flash = flash).As("flash");
        // The clip for a hit has one name for heroes and another for monsters.
        if (anime && figure.Clip == "idle") PlayOnce(figure.Figure!.Clips.ContainsKey("damage") ? "damage" : "hit");
    }

    /// <summary>Plays an attack or a skill, and calls back when it lands.</summary>
    /// <param name="target">The hero that it leaps at; null for a skill.</param>
    public void Action(DisplayHero? target, Action end)
    {
        if (figure.Figure is null)
        {
            end();
            return;
        }
        PlayOnce("attack");
        action?.Complete();
        action = target is null ? PlaySkill() : Lunge(target.VFXPosition(Anchor.Top) - VFXPosition(Anchor.Bottom));
        Node.DoSequence().Interval(ActionTime).Call(end);
    }

    /// <summary>Rears up and turns red, dashes across the board, and lands with its whole weight.</summary>
    Tween Lunge(Vector2 way)
    {
        const double WindUpTime = ActionTime - DashTime;
        float lean = Math.Clamp(way.X / 30, -14, 14);
        return body.DoSequence()
            .Append(body.DoMove(Vector2.Normalize(way) * -90, WindUpTime).With(Eases.OutCubic))
            .Join(body.DoScale(new Vector2(1.16f, .86f), WindUpTime))
            .Join(body.DoTurn(-lean, WindUpTime))
            .Join(figure.DoTint(Fury, WindUpTime))
            .Append(body.DoMove(way, DashTime).With(Eases.InQuad))
            .Join(body.DoScale(new Vector2(.92f, 1.24f), DashTime))
            .Join(body.DoTurn(lean, DashTime))
            .Append(body.DoScale(new Vector2(1.24f, .88f), StayTime).With(Eases.OutCubic))
            .Append(body.DoMove(default, ReturnTime).With(Eases.InOutSine))
            .Join(body.DoScale(1, ReturnTime))
            .Join(body.DoTurn(0, ReturnTime))
            .Join(figure.DoTint(SKColors.White, ReturnTime));
    }

    /// <summary>Rises, and slams the skill into the ground.</summary>
    Tween PlaySkill() => body.DoSequence()
        .Append(body.DoMove(new(0, 50), ActionTime - DashTime))
        .Append(body.DoMove(new(0, -30), DashTime).With(Eases.InCubic))
        .Join(body.DoScale(1.2f, DashTime).With(Eases.InCubic))
        .Append(body.DoMove(default, ReturnTime))
        .Join(body.DoScale(1, ReturnTime));

    void PlayOnce(string clip)
    {
        figure.Play(clip, loops: false);
        figure.Queue("idle", loops: true);
    }

    /// <summary>Shows the name of the skill that it is about to use. Null hides it.</summary>
    public void ShowSkill(BattleSkillInfo? info) => skillName.Set(info);

    /// <summary>Shows the enemy being beaten, and its rewards flying to their counters.</summary>
    /// <param name="isLast">Whether this wins the battle. If so, the enemy first freezes in white.</param>
    public void Defeat(bool isLast)
    {
        foreach (var reward in Rewards ?? []) Battle.Rewards.Collect(reward, Center);
        Battle.PlaySE("enemy_death");
        ManaMaxVfx(false);
        button.Active = signs.Active = false;
        action?.Complete();
        double delay = isLast ? HoldTime : 0;
        if (isLast) Freeze();
        ring.Node.DoFade(0, FadeTime).After(delay);
        body.DoScale(new Vector2(1.25f, .6f), FadeTime).With(Eases.InBack).After(delay);
        var fall = Node.DoSequence().Interval(delay).Call(Burst).Append(body.DoFade(0, FadeTime).With(Eases.InQuad));
        if (crown is not null) fall.Join(Drop(crown));
        fall.OnComplete(() =>
        {
            Node.Destroy();
            Battle.SetGameSpeed();
        });
    }

    /// <summary>Stops the figure and fills it with white until it has vanished.</summary>
    void Freeze()
    {
        Host.Tweens.Kill(figure);
        figure.Flash = 1;
        figure.Speed = 0;
    }

    void Burst()
    {
        Battle.VfxBehaviorManager.Play(IsBoss ? VfxKey.BossDefeat : VfxKey.EnemyDefeat, Center);
        if (IsBoss) Battle.PlaySE("enemy_boss_death");
    }

    /// <summary>Makes the crown of a beaten boss fall to the ground, roll and fade.</summary>
    Sequence Drop(Node crown)
    {
        Host.Tweens.Kill(crown);
        crown.MoveTo(Node);
        return crown.DoSequence()
            .Append(crown.DoMoveBy(new(0, 50), .14))
            .Append(crown.DoMove(new(70, CrownHeight / 2 - 10), .46).With(Eases.OutBounce))
            .Join(crown.DoTurn(-160, .46))
            .Append(crown.DoFade(0, .2));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        signs?.Destroy();
        AssetManager.Existing?.ReleaseAsset(figure.Figure);
    }
}
