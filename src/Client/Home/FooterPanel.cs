using Game.Arena;
using Game.Character;
using Game.City;
using Game.Mission;
using Game.Quest;
using Game.Social;

namespace Game.Home;

/// <summary>The lower part of the home screen: the dock with buttons for all parts of the game, the missions, the chat and the side menu.</summary>
public sealed partial class FooterPanel : SingletonBehaviour<FooterPanel>
{
    /// <summary>Called when the build button is pressed.</summary>
    public Action? SelectAction { get; set; }

    MenuUIManager Menus => Node.FindAbove<SceneController>()!.MenuUIManager;

    protected override void Init()
    {
        btnSelect.OnClickExt(_ => SelectAction?.Invoke());
        btnChara.OnClickExt(OnClickChara, UiSound.Select);
        btnQuest.OnClickExt(() => OnClickQuest(), UiSound.Select);
        btnWorld.OnClickExt(() => Menus.DialogMgr.CreateDialog<DialogShowWorldCBT>(), UiSound.Select);
        btnChat.OnClickExt(OnClickChat, UiSound.Select);
        btnGuild.OnClickExt(() => { }, UiSound.Select);
        btnMission.Setup(MissionHome.MissionType.Normal, OnClickMission);
        btn7Days.Setup(MissionHome.MissionType.Week, OnClick7Days);
        RewardCollect.Instance.Register(ObjType.Mana, charaIcon);
        this.Follow(Refresh, GameEventData.CharaDataUpdated, GameEventData.CityBuildingAdded);
        this.EverySecond(SetupMissionButton); // no event reports the end of the seven days, which depends only on the time
    }

    public void OnClickQuest(bool fade = true) => Menus.CreateMenuUi<QuestUI>(fade: fade);

    public void OnClickArena(bool fade = true) => Menus.CreateMenuUi<ArenaUI>(fade: fade);

    public void OnClickMission() => Menus.CreateMenuUi<MissionUI>();

    public void OnClick7Days() => Menus.CreateMenuUi<WeekMissionUI>();

    public void OnClickChat() => Menus.CreateMenuUi<ChatUI>();

    public void OnClickDeckEdit() => Menus.CreateMenuUi<DeckEditMenu>();

    public void OnClickChara() => Menus.CreateMenuUi<CharaListTopMenu>();

    public void FadeOut()
    {
        menuPanel.FadeOut();
        Root.Interactable = false;
        Root.DoMove(Folded, HomeUI.FadeTime);
    }

    public void FadeIn()
    {
        Root.Interactable = false;
        Root.Position = Folded;
        Root.DoMove(Vector2.Zero, HomeUI.FadeTime).OnComplete(() => Root.Interactable = Root.Position == Vector2.Zero);
    }

    /// <summary>Ignores clicks until the pointer moves, or for a moment, since the player may just be clicking what has covered it.</summary>
    public void IgnoreHastyClicks()
    {
        Guard(Root);

        static void Guard(Node part)
        {
            part.Get<Control>()?.IgnoreHastyClicks();
            foreach (var child in part.Children) Guard(child);
        }
    }

    void Refresh()
    {
        btnSelect.Badge = Badge.Count(CityUtil.GetBuildingPossible(Player));
        btnChara.Badge = Badge.Mark(Player.CharaComp.CharaList.Any(Player.CanGrow));
        SetupMissionButton();
    }

    void SetupMissionButton()
    {
        btnMission.Node.Active = Player.BaseComp.IsTutorialFinished;
        btn7Days.Node.Active = btnMission.Node.Active && Player.MissionComp.CurrentSevenDaysMissionDay != 0;
    }
}
