namespace Game.Battle.Results;

/// <summary>A lost quest. In the tutorial the only way leads into the battle again.</summary>
public sealed partial class BattleResultLose : ResultMenu
{
    protected override void OnUiAwake()
    {
        base.OnUiAwake();
        Ok.Node.Active = Player.BaseComp.IsTutorialFinished;
        LayAnswers();
    }

    public void SetCharacter(int heroId) => hero.Show(heroId, "lose");
}
