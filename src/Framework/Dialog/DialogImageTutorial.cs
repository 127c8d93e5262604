/*
 * Fills the tutorial from a list of records, one per page. Init wires the buttons and the page
 * changes; Setup gives the scroller the page count and OnLoadRequest, which supplies each cell's
 * picture, while SetupText sets the title and text. Reaching the last page brings up the OK
 * button, which closes the dialog and then runs the caller's callback.
 */
using Game.Master.Core;
using Tavix.Inputs;
using Tavix.Sound;
using static Tavix.Language.StringLocalization;

namespace Tavix.Dialog;

/// <summary>Explains something on several pages with pictures. It can be closed once the last page was shown.</summary>
public sealed partial class DialogImageTutorial : DialogBehaviour
{
    IReadOnlyList<TutorialTriggerRecord> records = [];
    Action? onClickOk;

    protected override void Init()
    {
        btnOk.OnClickExt(OnClickOk, UiSound.Select);
        btnReadOn.OnClickExt(scroller.GoToNextScreen, UiSound.Select);
        pages.OnPageChanged += SetupText;
    }

    public void Setup(IReadOnlyList<TutorialTriggerRecord> records, Action? cb = null)
    {
        this.records = records;
        onClickOk = cb;
        scroller.Set<DialogImageTutorialCell>(records.Count, OnLoadRequest);
        SetupText(0);
    }

    void OnLoadRequest(DialogImageTutorialCell cell, int page)
    {
        if (records[page].ImgKey == "") Host.Log.Warn($"TutorialTriggerRecord[{records[page].Trigger}] img_key がありません");
        cell.Show(records[page].ImgKey);
    }

    void SetupText(int page)
    {
        // With three records, page 2 shows OK. With none, 0 >= -1 shows it too, and the next line
        // returns before records[0] is read.
        if (page >= records.Count - 1) ShowOk();
        if (page >= records.Count) return;
        panel.Title = Localize(records[page].Title);
        txtDesc.Text = Localize(records[page].Desc);
    }

    void OnClickOk()
    {
        CloseDialog();
        onClickOk?.Invoke();
    }
}
