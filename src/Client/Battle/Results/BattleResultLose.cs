namespace Game.Battle.Results;

/// <summary>The result of a lost quest. In the tutorial, the only way on is to repeat the battle.</summary>
public sealed partial class BattleResultLose : ResultMenu
{
    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        Ok.Node.Active = Player.BaseComp.IsTutorialFinished;
        ArrangeButtons();
    }

    public void SetCharacter(int heroId) => hero.Show(heroId, "lose");
}
