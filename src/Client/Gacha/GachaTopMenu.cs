using Game.Character;
using Game.Item;

namespace Game.Gacha;

/// <summary>The banners in an endless strip, and the draw buttons for the one in the middle.</summary>
public sealed partial class GachaTopMenu : GachaDrawMenu
{
    const float DragThreshold = 20;
    const double MoveSeconds = .3, DoubleClickSeconds = .5;

    IReadOnlyList<GachaData> gachaRecordList = [];
    bool isDrag;

    /// <summary>The banner in the middle; -1 if there is none.</summary>
    public int CurrentBannerIndex { get; private set; } = -1;

    GachaData Current => gachaRecordList[CurrentBannerIndex];

    /// <summary>
    /// The number of cells by which the strip has moved from the first banner. It can be negative, or larger than the number of banners.
    /// </summary>
    int StripPlace => (int)MathF.Round((scroller.Offset.X + StripEdge) / CellStep);

    protected override void OnUiAwake()
    {
        bar.Bar.Back.OnClickExt(Leave, UiSound.Cancel);
        bar.Bar.HasBack = !IsTutorial;
        leftBannerBtn.OnClickExt(() => MoveBanner(-1), UiSound.Select);
        rightBannerBtn.OnClickExt(() => MoveBanner(1), UiSound.Select);
        charaDetailBtn.OnClickExt(OnCharaDetailBtnClicked, UiSound.Select);
        bannerDrag.Begins.Listen(this, _ => isDrag = true);
        bannerDrag.Drags.Listen(this, OnDrag);
        ListBanners();
        ShowBannerOfTicket();
        scroller.Scrolls.Listen(this, _ => OnBannerScrolled());
        this.Follow(() => OnChangeBanner(CurrentBannerIndex));
        GachaAnimDataManager.WarmUp(Node);
        if (!IsTutorial) return;
        CommandStepService.Offer(buttons.First.Node);
        CommandStepService.Next(StepReport.GachaMenuOpened);
    }

    protected override void OnBack() => buttons.IgnoreHastyClicks();

    void ListBanners()
    {
        gachaRecordList = GachaUtility.GetBanners(Player);
        bool turns = gachaRecordList.Count > 1 && !IsTutorial;
        CurrentBannerIndex = gachaRecordList.Count > 0 ? 0 : -1;
        leftBannerBtn.Node.Active = rightBannerBtn.Node.Active = scroller.Node.Interactable = scroller.Loops = turns;
        scroller.Show<GachaBanner>(IsTutorial ? 0 : gachaRecordList.Count, GachaBanner.Width, (cell, i) => cell.Set(this, gachaRecordList[i]));
        scroller.Offset = new(turns ? -StripEdge : 0, 0);
    }

    /// <summary>Begins on a banner that takes the ticket with which the player came.</summary>
    void ShowBannerOfTicket()
    {
        var parameter = ParameterManager.Instance.GachaParameter;
        if (parameter.TicketId is not { } ticket) return;
        parameter.TicketId = null;
        int index = gachaRecordList.ToList().FindIndex(banner => ticket == banner.MasterDataRecord.TokenId || ticket == banner.MasterDataRecord.Token2Id);
        if (index < 0 || !scroller.Loops) return;
        CurrentBannerIndex = index;
        scroller.Offset = new(index * CellStep - StripEdge, 0);
    }

    void OnBannerScrolled()
    {
        FadeOuterBanners();
        if (!scroller.Loops) return;
        int count = gachaRecordList.Count, index = (StripPlace % count + count) % count;
        if (index != CurrentBannerIndex) OnChangeBanner(index);
    }

    public void MoveBanner(int delta)
    {
        if (scroller.Loops) scroller.ScrollTo(new((StripPlace + delta) * CellStep - StripEdge, 0), MoveSeconds);
    }

    /// <summary>
    /// Moves the strip to a banner that was clicked. For a moment after that, the strip ignores presses: the second half of a double click would hit the next
    /// banner.
    /// </summary>
    public void OnBannerClicked(int delta)
    {
        MoveBanner(delta);
        scroller.Node.Interactable = false;
        scroller.Node.DoSequence().Interval(DoubleClickSeconds).Call(() => scroller.Node.Interactable = scroller.Loops).InRealTime();
    }

    /// <summary>Moves the strip by one banner for each swipe over the large picture, however long the swipe is.</summary>
    void OnDrag(Finger finger)
    {
        float way = finger.At.X - finger.Start.X;
        if (!isDrag || Math.Abs(way) <= DragThreshold) return;
        isDrag = false;
        MoveBanner(way > 0 ? -1 : 1);
    }

    void OnChangeBanner(int index)
    {
        if (index < 0) return;
        CurrentBannerIndex = index;
        var gachaData = Current;
        bar.Bar.Title = GachaBanner.GetName(gachaData.MasterDataRecord);
        bar.InitResourcePanel(gachaData.MasterDataRecord);
        InitPickup(gachaData);
        buttons.InitGachaBtn(gachaData, showFreeGachaCountdown: true, draw => OnGacha(gachaData, draw));
        gemWarning.Active = gachaData.GetPlayCount(Player) == 0 && GachaUtility.GetDraws(Player, gachaData).Any(draw => draw.CostType == GachaCostType.Gem);
        dots.Drawing = new Dots(gachaRecordList.Count, index);
        scroller.RefreshCells();
        bigBanner.SetGachaData(gachaData);
        charaDetailBtn.Node.Active = bigBanner.Featured.Count > 0 && !IsTutorial;
    }

    void InitPickup(GachaData gachaData)
    {
        float? fill = GachaUtility.GetTenjou(Player, gachaData);
        ShowPickupRow(fill != null);
        pickUpBar.Value = fill ?? 0;
        pickUpText.Text = Localize(Words.FiveStarsGuaranteed) + $"{gachaData.GetGachaRecord(Player)?.CurrentTenjouNums ?? 0}/{Player.SystemConst.GachaTenjou}";
    }

    void OnGacha(GachaData gachaData, GachaDraw draw)
    {
        // A series of redraws on another banner has to be decided first. One on this banner is shown again in its current state.
        bool isLocked = Player.GachaComp.GetRedrawGachaResult() is { } open && open.MasterId != gachaData.MasterDataRecord.MasterId;
        bool isReplay = draw.CostType != GachaCostType.Free && gachaData.GetPlayCount(Player) != 0;
        bool isStored = gachaData.GetGachaRecord(Player) is { LastRedrawData: not "" };
        if (isLocked || isReplay && !isStored)
        {
            if (isLocked) DlgMgr.CreateDialog<DialogRedrawGachaError>();
            SoundEffects.Play(UiSound.Error);
            return;
        }
        if (IsTutorial) RequestTutorialGacha(gachaData);
        else if (isReplay) OnDrawn(gachaData, GetStoredOutcomes(gachaData));
        else ConfirmGacha(gachaData, draw);
        SoundEffects.Play(UiSound.Select);
    }

    void RequestTutorialGacha(GachaData gachaData) =>
        new RequestTutorialGachaCmd { TutorialId = ParameterManager.Instance.TutorialParameter.StepUp() }.Request(DlgMgr, reply =>
        {
            CommandStepService.Next(StepReport.DrawAccepted);
            OnDrawn(gachaData, reply.CharaChangedList);
        });

    /// <summary>Plays the show of a draw again, because the game ended before the player had seen the heroes.</summary>
    public void ShowInterruptedDraw()
    {
        if (LocalData.Draw is not { } draw) return;
        var heroes = RequestGachaReply.Parser.ParseFrom(draw.Reply).CharaChangedList;
        // The banner may have been withdrawn.
        var banner = gachaRecordList.FirstOrDefault(banner => (banner.Id, banner.MasterDataRecord.MasterId) == (draw.Id, draw.MasterId)) ?? Current;
        // An update may have removed a hero.
        if (heroes.All(hero => Player.CharaComp.GetChara(hero.Chara.MasterId) is not null)) OnDrawn(banner, heroes);
        else PlayerManager.Instance.Remember(data => data.Draw = null);
    }

    protected override void OnDrawn(GachaData gachaData, IReadOnlyList<GachaRewardCharaChangedData> outcomes)
    {
        MenuMgr.CreateMenuUi<GachaAnimMenu>().Play(gachaData, outcomes, OnGachaAnimFinish);
        // Drawing what the show covers would only take time.
        content.DoSequence().Interval(FadeTime).Call(() => content.Active = false);
    }

    void OnGachaAnimFinish()
    {
        if (Current.MasterDataRecord.IsTutorial)
        {
            Leave();
            return;
        }
        Host.Tweens.Kill(content); // the show may end before it has covered the banners, while the game's time is stopped
        content.Active = true;
        if (!Player.GachaComp.IsOffered(Current.Id, Current.MasterDataRecord)) ListBanners();
        OnChangeBanner(CurrentBannerIndex);
    }

    /// <summary>Shows the details of the featured heroes, at their highest level.</summary>
    void OnCharaDetailBtnClicked()
    {
        var growth = Player.Tables.Chara;
        List<CharaData> heroes = [.. bigBanner.Featured.Select(hero => new CharaData
        {
            MasterId = hero.CharaId, Rarity = hero.Rarity, CharaRank = growth.MaxRank, Level = growth.GetCharaMaxLevel(hero.Rarity, growth.MaxRank),
        })];
        DlgMgr.CreateDialog<DialogCharaDetail>(dialog => dialog.Set(heroes, bigBanner.CharaIndex));
    }

    internal override void Leave() => TransitionManager.Instance.ChangeScene(TransitionManager.Instance.PrevScene);
}
