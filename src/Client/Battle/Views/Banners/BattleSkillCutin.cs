using Game.Battle.Effects;
using Game.Character;
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>Shows the hero who uses a skill across the whole screen for a moment, with the skill's name.</summary>
public sealed partial class BattleSkillCutin : MenuUIBase
{
    const string Clip = "cutin_skill", FadeEvent = "fade";
    const double FigureFadeTime = .1;

    Action? onComplete;

    protected override bool BlursScene => false;

    protected override void OnUiAwake()
    {
        timeline.Events.Listen(this, _ => FadeFigure());
        timeline.Completed.Listen(this, _ => CallClose());
    }

    /// <param name="skill">The text id of the skill's name.</param>
    /// <param name="onComplete">Runs when the battle is visible again.</param>
    public void Set(BattleHero hero, string skill, Action onComplete)
    {
        this.onComplete = onComplete;
        SetColor(hero.Color);
        figure.ShowHero(hero.Master.Id, FigureHeight, "skill");
        rush.Show(VfxKey.Cutin(hero.Color));
        skillName.Text = Localize(skill);
        figure.Node.Alpha = 0;
        figure.Node.DoFade(1, FigureFadeTime);
        timeline.Play(Clip);
    }

    /// <summary>
    /// Shows the menu without the usual fade. It has its own animation, and fading all of it as one picture would take longer than the rest of the
    /// frame.
    /// </summary>
    protected override void OnUiShow(Action? onComplete, bool fade) => base.OnUiShow(onComplete, fade: false);

    protected override void OnUiHide(Action? onComplete)
    {
        Node.Active = false;
        base.OnUiHide(onComplete);
    }

    void FadeFigure()
    {
        skillName.Active = false;
        figure.Node.DoFade(0, FigureFadeTime);
    }

    void CallClose()
    {
        CloseUi();
        onComplete?.Invoke();
    }
}
