using Game.Battle;
using Game.Home;

namespace Game.City;

/// <summary>The scene of the garden, to which all other scenes return.</summary>
public sealed partial class CitySceneController : SceneController
{
    public override SceneType CurrScene => SceneType.CityScene;

    static bool IsTutorialFinished => Player.BaseComp.IsTutorialFinished;

    /// <summary>During the tutorial, its chapters decide which panels are visible, and the garden does not react to fingers.</summary>
    protected override void OnAwake()
    {
        city.InitBuilding();
        FooterPanel.Instance.SelectAction = () => city.CreateSelectDialog();
        home.ShowHeader(IsTutorialFinished);
        home.ShowFooter(IsTutorialFinished);
        home.ShowResource(IsTutorialFinished);
        city.Follow(() => city.Gestures.Enabled = IsTutorialFinished);
    }

    protected override void OnStart()
    {
        LoginPopupManager.Check();
        CoreGameController.OfferInterrupted(GetDialogManager(), ShowInterruptedDraw);
    }

    /// <summary>Leads to the summoning if the game ended there before the player had seen the heroes.</summary>
    void ShowInterruptedDraw()
    {
        var transition = TransitionManager.Instance;
        if (LocalData.Draw is null || transition.PrevScene != SceneType.TitleScene) Begin();
        else GetDialogManager().CreateOkDialog("", Localize("Label_summon_interrupted"), () => transition.ChangeScene(SceneType.GachaScene));
    }

    void Begin()
    {
        LoginPopupManager.Popup(city);
        ParameterManager.Instance.JumpParameter.Resume();
        ParameterManager.Instance.TutorialParameter.Do();
    }

    /// <summary>Opens the catalogue. The footer returns when it closes, whether the player has chosen something or not.</summary>
    public void CreateSelectDialog(Action<SelectBuildingData> onSelect, Action footerFadeIn, BuildingCategoryType categoryType, int buildingType)
    {
        GetDialogManager().CreateDialog<DialogCitySelect>(dialog => dialog.Set(onSelect + (_ => footerFadeIn()), footerFadeIn, categoryType, buildingType));
        CommandStepService.Next(StepReport.CatalogueOpened);
    }
}
