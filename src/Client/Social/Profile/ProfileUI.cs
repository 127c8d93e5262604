namespace Game.Social;

/// <summary>A player's picture, name and records.</summary>
public sealed class ProfileUI : MenuUIBase
{
    /// <summary>Asks the server for another player's card and opens his profile, or says why that is not possible.</summary>
    public static void LookUp(MenuUIManager menus, long zovid) =>
        new GetOtherPlayerInfoCmd { TargetZovidList = { zovid }, WithDefenseTeam = true, WithProfileData = true }
            .Request(menus.DialogMgr, reply => menus.CreateMenuUi<ProfileUI>(menu => menu.Setup(reply.TargetPlayerInfoList[0])));

    /// <summary>Shows the player's own profile.</summary>
    public void Setup(ProfileData info, bool refreshInfo = true) { }

    /// <summary>Shows a card that is at hand already.</summary>
    public void Setup(OtherPlayerInfo info, bool refreshInfo = true) { }
}
