namespace Game.Gacha;

/// <summary>
/// The result of a draw, and what can follow: another draw or, on a redraw banner, the choice between drawing again and keeping the result.
/// </summary>
public sealed partial class GachaResultMenu : GachaDrawMenu
{
    GachaData gachaData = null!;
    Action<IReadOnlyList<GachaRewardCharaChangedData>>? onComplete;
    int maxRarity;

    protected override void OnUiAwake()
    {
        bar.Bar.Back.OnClickExt(Leave, UiSound.Cancel);
        bar.Bar.HasBack = !CommandStepService.IsWaiting;
        finBtn.OnClickExt(OnFinBtnClicked, UiSound.Select);
        buttons.IgnoreHastyClicks();
        CommandStepService.Offer(finBtn.Node);
        CommandStepService.Next(StepReport.GachaResultOpened);
    }

    /// <param name="onComplete">Called once when the screen ends: with the results of another draw, or with an empty list.</param>
    public void Set(GachaData gachaData, IReadOnlyList<GachaRewardCharaChangedData> rewardList, Action<IReadOnlyList<GachaRewardCharaChangedData>> onComplete)
    {
        this.gachaData = gachaData;
        this.onComplete = onComplete;
        maxRarity = rewardList.Select(outcome => outcome.Chara.Rarity).DefaultIfEmpty().Max();
        if (gachaData.IsRedraw) finBtn.Text = Localize("Label_summon_later"); // leaving such a banner decides nothing
        ShowThumbs(rewardList);
        if (LocalData.Draw is not null) PlayerManager.Instance.Remember(data => data.Draw = null);
        this.Follow(Refresh);
    }

    void Refresh()
    {
        bar.InitResourcePanel(gachaData.MasterDataRecord);
        continueGacha.Active = !gachaData.IsRedraw && !IsTutorial;
        if (IsTutorial) buttons.Clear();
        else if (!gachaData.IsRedraw) buttons.InitGachaBtn(gachaData, showFreeGachaCountdown: false, draw => ConfirmGacha(gachaData, draw));
        else
        {
            (string, string, Action) redraw = (Localize(Words.Redraw), GachaButton.GetRedrawsLeft(gachaData), OnRedrawBtnClicked);
            (string, string, Action) keep = (Localize(Words.KeepHeroes), "", RequestToKeepGachaResult);
            buttons.InitGachaBtn(gachaData.GetPlayCount(Player) < gachaData.MasterDataRecord.RedrawNum ? [redraw, keep] : [keep]);
        }
    }

    /// <summary>Asks first only if a hero of the highest rarity would be lost: a question before each of many draws would soon be answered unread.</summary>
    void OnRedrawBtnClicked()
    {
        if (maxRarity < Player.Tables.Chara.MaxRarity) Redraw();
        else DlgMgr.CreateYesNoDialog("", Localize("Label_summon_swap_best"), Redraw);
    }

    /// <summary>Requests the next draw of the series. The server knows how many cards it has, whatever the request says.</summary>
    void Redraw() => RequestGacha(gachaData, new(GachaPlayType.TenGacha, GachaCostType.Gem, new()), isRedrawGacha: true);

    void RequestToKeepGachaResult() => DlgMgr.CreateYesNoDialog("", Localize(Words.KeepHeroesQuestion), () =>
        new GetGachaRewardCmd { Id = gachaData.Id, MasterId = gachaData.MasterDataRecord.MasterId }.Request(DlgMgr, _ => Leave()));

    void OnFinBtnClicked()
    {
        var transition = TransitionManager.Instance;
        if (!CommandStepService.IsWaiting) Leave();
        else transition.ChangeScene(transition.PrevScene, () => CommandStepService.Next(StepReport.GardenLoaded));
    }

    protected override void OnDrawn(GachaData gachaData, IReadOnlyList<GachaRewardCharaChangedData> outcomes)
    {
        var report = onComplete;
        onComplete = null;
        report?.Invoke(outcomes);
    }

    internal override void Leave() => OnDrawn(gachaData, []);
}
