using Game.Battle.Effects;
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>An enemy on the field: its figure on a ring of its colour, and a plate that tells how it is.</summary>
public sealed partial class DisplayEnemy : DisplayChara
{
    const double FadeTime = .5, ActionTime = .5;

    /// <summary>What it carries.</summary>
    public IReadOnlyList<ObjData>? Rewards { get; set; }

    protected override string ManaMaxKey => VfxKey.EnemyManaFull(Chara.Color);
    protected override Node EffectRoot => body;
    protected override Vector2 PunchWay => new(8, 18);

    public override Vector2 VFXPosition(Anchor anchor) =>
        Node.ToCanvas(new(0, anchor switch { Anchor.Top => height, Anchor.Bottom => 0, _ => height * .46f }));

    /// <param name="plates">Where its plate goes, so that no other enemy hides it.</param>
    /// <param name="shown">Called when it is there to be seen.</param>
    public void Set(CoreGameController battle, BattleChara enemy, Node plates, Action shown)
    {
        Stand(enemy, battle.Combat.Enemies, plates);
        Bind(battle, enemy);
        plate.SetTurn(enemy.CurrTurn);
        button.OnClickExt(() => battle.TapEnemy(this));
        button.LongPresses.Listen(this, _ => battle.OnLongPressBattleChara(enemy));

        var onLoaded = Life.Bind<FigureData?>(model =>
        {
            if (model is not null) Dress(model);
            Appear();
            shown();
        });
        switch (enemy)
        {
            case BattleEnemyQuest monster: AssetManager.Instance.LoadMonsterModel(monster.Master.MonsterId, onLoaded); break;
            case BattleEnemyPvp opponent: AssetManager.Instance.LoadCharacterModel(opponent.Master.Id, onLoaded); break;
            default: throw new ArgumentException($"A {enemy.GetType().Name} has no figure as an enemy.");
        }
    }

    void Appear()
    {
        figure.Node.Alpha = ring.Node.Alpha = 0;
        figure.Node.DoFade(1, FadeTime);
        ring.Node.DoFade(1, FadeTime);
        body.Position = new(0, 90);
        body.DoMove(default, FadeTime).With(Eases.OutBounce);
        plate.Appear();
        Battle.VfxBehaviorManager.Play(VfxKey.EnemyAppear, Center);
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
        // Heroes call their flinch by another name than monsters.
        if (anime && figure.Clip == "idle") PlayOnce(figure.Figure!.Clips.ContainsKey("damage") ? "damage" : "hit");
    }

    /// <summary>Draws back and leaps forward, and says when the blow lands.</summary>
    /// <param name="target">Whom it leaps towards; nobody for a skill.</param>
    public void Action(DisplayHero? target, Action end)
    {
        if (figure.Figure is null)
        {
            end();
            return;
        }
        PlayOnce("attack");
        var leap = target is null ? new(0, -30) : Vector2.Normalize(target.Center - Center) * 130;
        body.DoSequence()
            .Append(body.DoMove(new(-leap.X / 3, 36), ActionTime * .7))
            .Append(body.DoMove(leap, ActionTime * .3).With(Eases.InCubic))
            .Join(body.DoScale(1.2f, ActionTime * .3).With(Eases.InCubic))
            .Append(body.DoMove(default, .3))
            .Join(body.DoScale(1, .3));
        Node.DoSequence().Interval(ActionTime).Call(end);
    }

    void PlayOnce(string clip)
    {
        figure.Play(clip, loops: false);
        figure.Queue("idle", loops: true);
    }

    /// <summary>The name of the skill that it is about to use; none takes it away.</summary>
    public void ShowSkill(BattleSkillInfo? info) => skillName.Set(info);

    /// <summary>It is beaten, and leaves what it carried.</summary>
    public void Defeat()
    {
        foreach (var reward in Rewards ?? []) Battle.Rewards.Collect(reward, Center);
        Battle.VfxBehaviorManager.Play(VfxKey.EnemyDefeat, Center);
        Battle.PlaySE("enemy_death");
        ManaMaxVfx(false);
        button.Active = signs.Active = false;
        ring.Node.DoFade(0, FadeTime);
        body.DoScale(new Vector2(1.25f, .6f), FadeTime).With(Eases.InBack);
        Node.DoSequence().Append(figure.Node.DoFade(0, FadeTime).With(Eases.InQuad)).OnComplete(Node.Destroy);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        signs?.Destroy();
        AssetManager.Existing?.ReleaseAsset(figure.Figure);
    }
}
