using Game.Asset;
using Game.Battle.Effects;
using Game.InGame.Battle;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Menu;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>For a moment the hero who uses his skill fills the screen, with the skill's name.</summary>
public sealed partial class BattleSkillCutin : MenuUIBase
{
    const string Clip = "cutin_skill", FadeEvent = "fade";

    Action? onComplete;

    protected override void OnUiAwake()
    {
        timeline.Events.Listen(this, _ => FadeFigure());
        timeline.Completed.Listen(this, _ => CallClose());
    }

    /// <param name="skill">The text id of its name.</param>
    /// <param name="onComplete">Runs when the battle can be seen again.</param>
    public void Set(BattleHero hero, string skill, Action onComplete)
    {
        this.onComplete = onComplete;
        Dye(hero.Color);
        figure.Show(AssetAddress.CharacterModel(hero.Master.Id), "skill");
        rush.Node.Add<AssetSlot<EffectData>>().Load([VfxKey.Cutin(hero.Color)], effect => rush.Effect = effect);
        skillName.Text = Localize(skill);
        timeline.Play(Clip);
    }

    void FadeFigure()
    {
        skillName.Active = false;
        figure.Node.DoFade(0, .1);
    }

    void CallClose() => MenuMgr.Back(onComplete);
}
