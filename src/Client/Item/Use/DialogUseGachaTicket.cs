namespace Game.Item;

/// <summary>The details of a summoning ticket, with a button that opens a banner for it.</summary>
public sealed class DialogUseGachaTicket : DialogItemDetail
{
    GelButton gachaBtn = null!;

    protected override void Build()
    {
        base.Build();
        gachaBtn = Panel.AddButton("ButtonGacha", Role.Primary, Localize(Words.Summon));
    }

    protected override void Init()
    {
        base.Init();
        gachaBtn.OnClickExt(OnGachaBtnClicked, UiSound.Select);
    }

    void OnGachaBtnClicked()
    {
        if (GetItemNum() < 1) return;
        CloseDialog();
        ParameterManager.Instance.GachaParameter.TicketId = ItemId;
        TransitionManager.Instance.ChangeScene(SceneType.GachaScene);
    }
}
