namespace Game.City;

/// <summary>A recipe as a row. While it is being made, a slider shows the number of pieces in the batch, and changes it.</summary>
public sealed partial class CraftItemCellView : ListCell
{
    CraftItemCellData cellData = null!;
    MenuUIBase menu = null!;

    /// <summary>The number of pieces in the batch, as last shown.</summary>
    int makingNum;
    /// <summary>The number at which the slider was when the player could last take hold of it.</summary>
    int offeredNum;

    /// <summary>
    /// Whether the player or the server has yet to confirm a change. Until then, the slider keeps the value that the player has chosen.
    /// </summary>
    bool awaitsAnswer;

    /// <summary>The node that an arrow points at. A recipe that is not known yet has no button.</summary>
    public Node Target => craftButton.Node.Active ? craftButton.Node : Node;

    DialogManager Dialogs => menu.DlgMgr;

    protected override void OnCreated()
    {
        infoButton.OnClickExt(() => menu.MenuMgr.CreateMenuUi<CityCraftListMenu>(list => list.Set(cellData.MasterId)), UiSound.Select);
        craftButton.OnClickExt(OnCraft, UiSound.Select);
        amount.Less.OnClickExt(_ => OnChangeNum(makingNum - 1), UiSound.Less);
        amount.More.OnClickExt(_ => OnChangeNum(makingNum + 1), UiSound.More);
        amount.Slider.Changes.Listen(this, _ => ShowBubble(amount.Slider.IsHeld));
        amount.Slider.Releases.Listen(this, value => OnRelease((int)value));
    }

    public void Set(CraftItemCellData cellData, MenuUIBase menu)
    {
        (this.cellData, this.menu, awaitsAnswer) = (cellData, menu, false);
        Node.Name = $"Recipe{cellData.MasterId}";
        cellData.ShowIcon(icon);
        title.Text = Localize(cellData.NameId);
        description.Text = Localize(cellData.DescId);
        RefreshCellView();
    }

    public override void RefreshCellView()
    {
        var task = cellData.Task;
        bool isMine = task.TargetId == cellData.MasterId, isRunning = isMine && task.MakingNum > 0;
        int doneNum = isMine ? task.DoneNum : 0;
        ShowState(isMine, isRunning, isBlocked: !isMine && task.TotalNum > 0, isMine ? null : cellData.UnlockCondition);
        craftButton.Text = Localize(doneNum > 0 ? Words.CollectCraft : isRunning ? Words.SpeedUp : Words.Craft);
        craftButton.Badge = Badge.Count(doneNum);
        if (!isRunning) return;

        makingNum = task.MakingNum;
        int countMax = cellData.CountMax + makingNum;
        progress.ShowTimeLeft(task);
        progressNum.Text = $"{Localize(Words.Craft)} {makingNum} {TextTags.Colored($"(MAX{countMax})", Look.Bad)}";
        if (amount.Slider.IsHeld || awaitsAnswer) return;
        amount.Slider.Set(0, countMax, offeredNum = makingNum);
        ShowBubble(false);
    }

    void OnCraft()
    {
        var (recipe, task) = (cellData, cellData.Task);
        if (task.DoneNum > 0 && recipe.IsForge) Dialogs.CreateDialog<DialogCityCraftResult>(dialog => dialog.Set(recipe.BuildingId));
        else if (task.DoneNum > 0) Dialogs.CreateDialog<DialogCityItemResult>(dialog => dialog.Set(recipe.BuildingId));
        else if (task.MakingNum > 0) Dialogs.CreateDialog<DialogCitySkipTask>(dialog => dialog.Set(recipe.BuildingId));
        else if (recipe.CountMax > 0) Dialogs.CreateDialog<DialogCityCraftSetting>(dialog => dialog.Set(recipe));
        else ShowShortage(1);
    }

    /// <summary>A slider that is where it was changes nothing, even if a piece was finished while the player held it.</summary>
    void OnRelease(int wanted)
    {
        if (wanted == offeredNum) RefreshCellView();
        else OnChangeNum(wanted);
    }

    void OnChangeNum(int wanted)
    {
        int adding = wanted - makingNum;
        awaitsAnswer = true;
        amount.Slider.Value = wanted;
        ShowBubble(false);
        if (wanted <= 0) AskToStop();
        else if (adding <= 0 || Player.CheckPrice(cellData.Recipe.Costs, adding) == Result.Ok) Request(adding);
        else
        {
            ShowShortage(adding);
            OnAnswer();
        }
    }

    void ShowShortage(int num) => Dialogs.CreateDialog<DialogCityNotEnough>(dialog => dialog.Set(cellData.Recipe, num));

    void AskToStop()
    {
        var (titleId, textId) = cellData.IsForge
            ? (Words.StopGearCraftQuestion, Words.StopGearCraftInfo)
            : (Words.StopItemCraftQuestion, Words.StopItemCraftInfo);
        Dialogs.CreateYesNoDialog(Localize(titleId), Localize(textId), () => Request(-makingNum), OnAnswer);
    }

    /// <summary>Changes the number of pieces. Those that were finished while the player was deciding cannot be cancelled.</summary>
    void Request(int adding)
    {
        adding = Math.Max(adding, -cellData.Task.MakingNum);
        var cmd = new SetBuildingTaskCmd { BuildingId = cellData.BuildingId, TargetId = cellData.MasterId, AddingNum = adding };
        if (adding != 0 && cmd.Passes(Dialogs)) cmd.Request(Dialogs).Finally(this, _ => OnAnswer());
        else OnAnswer();
    }

    void OnAnswer()
    {
        awaitsAnswer = false;
        RefreshCellView();
    }
}
