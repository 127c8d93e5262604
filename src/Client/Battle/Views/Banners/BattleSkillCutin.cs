using Game.Battle.Effects;
using Game.Character;
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>For a moment the hero who uses his skill fills the screen, with the skill's name.</summary>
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

    /// <param name="skill">The text id of its name.</param>
    /// <param name="onComplete">Runs when the battle can be seen again.</param>
    public void Set(BattleHero hero, string skill, Action onComplete)
    {
        this.onComplete = onComplete;
        Dye(hero.Color);
        figure.ShowHero(hero.Master.Id, FigureHeight, "skill");
        rush.Show(VfxKey.Cutin(hero.Color));
        skillName.Text = Localize(skill);
        figure.Node.Alpha = 0;
        figure.Node.DoFade(1, FigureFadeTime);
        timeline.Play(Clip);
    }

    /// <summary>It comes and goes by its own motion: to fade all of it as one picture would cost more than the rest of the frame.</summary>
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
