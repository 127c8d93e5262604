namespace Game.City;

/// <summary>The catalogue of buildings and decorations. It slides up from the lower edge, and leaves the garden above it visible.</summary>
public sealed partial class DialogCitySelect : CityDialog
{
    const int BuildingTab = 0, DecorationTab = 1;

    List<SelectBuildingData> selectList = [];
    Action<SelectBuildingData> onSelect = null!;
    Action onCancel = null!;

    BuildingCategoryType Category => tabs.Selected == DecorationTab ? BuildingCategoryType.Decoration : BuildingCategoryType.Building;

    protected override void Init() => cancelButton.OnClickExt(_ => Cancel(), UiSound.Cancel);

    /// <param name="buildingType">The kind whose card is scrolled into view; 0 for none.</param>
    public void Set(Action<SelectBuildingData> onSelect, Action onCancel, BuildingCategoryType categoryType, int buildingType)
    {
        this.onSelect = onSelect;
        this.onCancel = onCancel;
        SoundEffects.Play("ui_building_list-open");
        tabs.All[DecorationTab].Node.Active = scroller.Active = Player.BaseComp.IsTutorialFinished;

        tabs.Selected = categoryType == BuildingCategoryType.Decoration ? DecorationTab : BuildingTab;
        SetTab(buildingType, DialogManager.FadeTime / 2);
        tabs.OnSelected(_ =>
        {
            SoundEffects.Play(UiSound.Select);
            SetTab(0, 0);
        });
        this.Follow(Refresh);
    }

    public override bool Close()
    {
        if (ButtonExtension.Target is not null || !Player.BaseComp.IsTutorialFinished) return false;
        Cancel();
        return true;
    }

    void SetTab(int shownId, double delay)
    {
        selectList = SelectBuildingData.GetAll(Player, Category);
        bool isPointedAt = Category == BuildingCategoryType.Building && TakePreset();
        scroller.Show<SelectBuildingCellView>(selectList.Count, SelectBuildingCellView.Width, (cell, index) => cell.Set(selectList[index], OnSelect, Manager));
        scroller.JumpTo(isPointedAt ? 0 : Math.Max(0, selectList.FindIndex(card => card.Id == shownId)), inView: .5f, inCell: .5f);
        foreach (var (place, cell) in scroller.ActiveCells.Cast<SelectBuildingCellView>().Index()) cell.StartAnimation(delay + place * CardInterval);

        if (!isPointedAt || scroller.Find(0) is not SelectBuildingCellView first) return;
        var links = ParameterManager.Instance.JumpParameter;
        links.SetAttentionTarget(first.Card, AttentionDirection.Up);
        links.Resume();
    }

    /// <summary>Updates the cards, each in its place, if the castle has reached a new level while the catalogue is open.</summary>
    void Refresh()
    {
        tabs.All[BuildingTab].Badge = Badge.Count(CityUtil.GetBuildingPossible(Player));
        var cards = SelectBuildingData.GetAll(Player, Category).ToDictionary(card => card.Id);
        if (selectList.TrueForAll(card => card.IsPossible == cards[card.Id].IsPossible)) return;
        selectList = selectList.ConvertAll(card => cards[card.Id]);
        scroller.Reload();
    }

    /// <summary>Moves the building that a link or the tutorial asks for to the front. Returns false if there is none.</summary>
    bool TakePreset()
    {
        var parameter = ParameterManager.Instance.BuildingParameter;
        var preset = selectList.Find(card => card.Id == (int?)parameter.BuildingType);
        parameter.BuildingType = null;
        if (preset is null) return false;
        selectList.Remove(preset);
        selectList.Insert(0, preset);
        return true;
    }

    void OnSelect(SelectBuildingData card) => Leave(() => onSelect(card));

    void Cancel() => Leave(onCancel);

    /// <summary>Closes the catalogue. The callback does not wait until it has slid away.</summary>
    void Leave(Action callback)
    {
        if (Manager.IsClosing(Id)) return;
        CloseDialog();
        callback();
    }
}
