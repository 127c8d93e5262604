using Game.Account;
using Game.UI;

namespace Game.Social;

/// <summary>A player's picture, name and records. The current player can change picture and name here.</summary>
public sealed partial class ProfileUI : MenuUIBase, IListSource
{
    readonly List<ProfileRow> data = [];
    /// <summary>Null for the current player's profile.</summary>
    OtherPlayerInfo? other;

    /// <summary>The open sections. They stay open when the menu shows another player.</summary>
    public AchievementFlags Achievement
    {
        get;
        set
        {
            field = value;
            if (other != null) Setup(other, refreshInfo: false);
            else Setup(Player.Profile, refreshInfo: false);
        }
    }

    /// <summary>Loads another player's card from the server and opens the profile, or says why that is not possible.</summary>
    public static void LookUp(MenuUIManager menus, long zovid) =>
        new GetOtherPlayerInfoCmd { TargetZovidList = { zovid }, WithDefenseTeam = true, WithProfileData = true }.Request(menus.DialogMgr, reply =>
        {
            if (menus.IsDestroyed) return;
            if (reply.TargetPlayerInfoList is [var card, ..]) menus.CreateMenuUi<ProfileUI>(menu => menu.Setup(card));
            else menus.DialogMgr.CreateOkDialog("", Localize("Label_profile_missing"));
        });

    protected override void OnUiAwake()
    {
        btnIcon.OnClickExt(OnClickIcon, UiSound.Select);
        btnNameEdit.OnClickExt(() => DlgMgr.CreateDialog<DialogChangeName>(dialog => dialog.Setup(name => txtName.Text = name)), UiSound.Select);
        scroller.Source = this;
    }

    /// <summary>Shows the current player's profile.</summary>
    /// <param name="refreshInfo">Whether to update picture and name too.</param>
    public void Setup(ProfileData info, bool refreshInfo = true)
    {
        other = null;
        if (refreshInfo) ShowHead(FaceIcon.DefaultIcon, PlayerNames.Shown(Player.BaseComp.Name));
        ShowSections(ProfileSection.Of(Player, info));
    }

    /// <summary>Shows another player's card that is already loaded.</summary>
    public void Setup(OtherPlayerInfo info, bool refreshInfo = true)
    {
        other = info;
        if (refreshInfo) ShowHead(info.Icon, info.ShownName);
        ShowSections([ProfileSection.Of(info, Player.Tables.Core)]);
    }

    void ShowSections(ProfileSection[] sections)
    {
        data.Clear();
        foreach (var section in sections)
        {
            bool isOpen = Achievement.HasFlag(section.Flag);
            data.Add(new Accordion(Localize(section.TitleId), section.Symbol, isOpen, () => OnClickAccordion(section.Flag)));
            if (isOpen) data.AddRange(section.Facts.Select((fact, i) => new KeyValue(Localize(fact.TitleId), fact.Value, i == section.Facts.Length - 1)));
        }
        scroller.Reload();
        ShowHillIfRoom();
    }

    void OnClickAccordion(AchievementFlags flag)
    {
        var shown = data.OfType<KeyValue>().ToHashSet();
        Achievement ^= flag;
        scroller.ActiveCells.Where(cell => data[cell.DataIndex] is KeyValue fact && !shown.Contains(fact)).Select(cell => cell.Node).DoArrive();
    }

    void OnClickIcon()
    {
        EditIcon(true);
        iconSelect.Show(onSetIcon: ShowIcon, onClose: () => EditIcon(false));
    }

    void EditIcon(bool isEditing)
    {
        goEditing.Active = isEditing;
        btnIcon.Node.Active = btnNameEdit.Node.Active = !isEditing && other == null;
        scroller.Node.Interactable = !isEditing;
        scroller.Node.DoFade(isEditing ? 0 : 1, FadeTime);
    }

    int IListSource.GetNumberOfCells(ListView list) => data.Count;
    float IListSource.GetCellViewSize(ListView list, int dataIndex) => data[dataIndex].Height;
    ListCell IListSource.GetCellView(ListView list, int dataIndex) => data[dataIndex].Fill(list);
}
