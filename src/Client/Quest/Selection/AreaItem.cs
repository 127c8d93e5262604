using Game.Settings;

namespace Game.Quest;

/// <summary>The banner of an area. It is used in the list of areas, and above the list of the area's quests.</summary>
public sealed partial class AreaItem : ListCell
{
    IAreaRecord record = null!;
    Action<IAreaRecord>? onClick, onInfo;

    protected override void OnCreated()
    {
        item.OnClickExt(OnClick);
        info.OnClickExt(() => onInfo?.Invoke(record), UiSound.Select);
    }

    /// <param name="onClick">Without it, the banner cannot be pressed.</param>
    public void Setup(IAreaRecord area, Action<IAreaRecord> onInfo, Action<IAreaRecord>? onClick = null)
    {
        record = area;
        this.onInfo = onInfo;
        this.onClick = onClick;
        bool isOpen = area.IsOpen(Player);
        var status = isOpen && !Configs.Instance.PresentationFlag ? area.GetState(Player) : AreaState.None;
        stageNo.Text = Localize(area.TitleId);
        stageName.Text = Localize(area.Name);
        banner.Show(AssetAddress.AreaBanner(area));
        state.ShowRosette(status == AreaState.Clear, status == AreaState.Complete);
        light.Active = isOpen && status == AreaState.None && area is NormalAreaRecord && onClick is not null;
        goLock.Active = !isOpen;
        txtLock.Text = isOpen ? "" : Localize(area is EventDungeonAreaRecord ? "Label_quest_event_locked" : area.LockTextId);
        info.Node.Active = isOpen;
        item.Interactable = onClick is not null;
        if (item.Interactable) CommandStepService.Offer(item.Node);
    }

    /// <summary>Makes the banner the target of the next arrow.</summary>
    public void Attention() => ParameterManager.Instance.JumpParameter.SetAttentionTarget(item.Node, AttentionDirection.Up);

    void OnClick()
    {
        bool isLocked = goLock.Active;
        SoundEffects.Play(isLocked ? UiSound.Error : UiSound.Select);
        if (isLocked) txtLock.Node.DoPunch(new(10, 0), .3, swings: 4);
        else onClick?.Invoke(record);
    }
}
