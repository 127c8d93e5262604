/*
 * Setup takes the text ids and the picture's address from an area record and writes the results to
 * the widgets that Build has made.
 */
namespace Game.Quest;

/// <summary>Shows an area's picture and a short description.</summary>
public sealed partial class DialogQuestDetailInfo : DialogBehaviour
{
    protected override void Init() => btnClose.OnClickExt(CloseDialog, UiSound.Cancel);

    public void Setup(IAreaRecord area)
    {
        panel.Title = Localize(area.TitleId);
        areaName.Text = Localize(area.Name);
        info.Text = Localize(area.AreaInfo);
        areaImage.Show(AssetAddress.AreaVisual(area));
    }
}
