using Game.Master.Shop;
using Game.Utility;

namespace Game.Social;

/// <summary>
/// The lines of the player's channel, and the controls to write one. Every line appears when it arrives from the server, including the player's own.
/// </summary>
public sealed partial class ChatUI : MenuUIBase
{
    const int MaxInputLines = 3;
    const float ToastTime = 1;

    readonly NGWord bannedWords = new(ServiceLocator<MasterManager>.Instance!.BannedWord);

    protected override void OnUiAwake()
    {
        channelBtn.OnClickExt(ChooseChannel, UiSound.Select);
        blockListBtn.OnClickExt(() => DlgMgr.CreateDialog<DialogBlockList>(dialog => dialog.Set(Unblock)), UiSound.Select);
        stampBtn.OnClickExt(ToggleStamps, UiSound.Select);
        sendBtn.OnClickExt(SendText, UiSound.Select);
        // There are no guilds yet, so both tabs do nothing.
        foreach (var tab in tabBtns) tab.OnClickExt(() => { }, UiSound.Select);
        stampPanel.OnChosen = SendStamp;
        stampPanel.OnPanelMove = FitList;

        inputMessage.CharacterLimit = Player.SystemConst.ChatMsgMaxLength;
        inputMessage.LineLimit = MaxInputLines;
        inputMessage.ReturnSubmits = true;
        inputMessage.Accepts = text => messageList.CountLines(text) <= MaxInputLines;
        inputMessage.Changes.Listen(this, _ => OnUserEditValueChanged());
        inputMessage.Submits.Listen(this, _ =>
        {
            Host.Touches.Click(sendBtn);
            inputMessage.Select();
        });
        OnUserEditValueChanged();
        this.Follow(UpdateChatData, GameEventData.ChatDataUpdated, GameEventData.ChataBlocked);
        // Lines of other players arrive without a request, but only a request restores a lost connection.
        if (!PlayerManager.Instance.IsConnected) new GetSyncDataCmd { PopupHintFlags = Player.BaseComp.PopupHintFlags }.Request(DlgMgr);
    }

    void UpdateChatData()
    {
        channelBtn.Text = ChatDefine.GetTitle(Player.BaseComp.ChatChannel);
        blockListBtn.Role = LocalData.BlockPlayerList.Count > 0 ? Role.Danger : Role.Tool;
        messageList.Show(ChatDefine.ShownLines.TakeLast(Player.SystemConst.KeepChatMsgNumOnServer));
    }

    void OnUserEditValueChanged()
    {
        sendBtn.Interactable = inputMessage.Text != "";
        FitInput();
    }

    /// <summary>Sends the text. It stays in the field until the server has accepted it.</summary>
    void SendText()
    {
        if (!inputMessage.Text.IsVisible()) return;
        var cmd = new SendChatMessageCmd { ContentType = ChatContentType.Message, Message = bannedWords.ChatFilter(inputMessage.Text) };
        if (cmd.Check(Player).IsSuccess) cmd.Request(DlgMgr, _ => inputMessage.Alive?.Text = "");
        else DlgMgr.CreateOkDialog("", Localize("Label_chat_too_long"));
    }

    void SendStamp(StampShopRecord stamp) =>
        new SendChatMessageCmd { ContentType = ChatContentType.Sticker, StickerValue = stamp.Id }.Request(DlgMgr);

    void ToggleStamps()
    {
        if (stampPanel.Node.Active) stampPanel.Close();
        else
        {
            messageList.ScrollToEnd();
            stampPanel.Open();
        }
    }

    void ChooseChannel() => DlgMgr.CreateDialog<DialogGroupMultipleOption>(dialog =>
        dialog.Set<ChatDefine.ChannelType>(Localize(Words.ChooseChannel), choice => SetChannel(ChatDefine.ChannelTypeConverterDict[choice])));

    void SetChannel(ChatChannelType channel)
    {
        if (channel != Player.BaseComp.ChatChannel) new SetChatChannelCmd { ChatChannel = channel }.Request(DlgMgr, _ => messageList.Alive?.ScrollToEnd());
    }

    public void ShowProfileUi(ChatRow row) => ProfileUI.LookUp(MenuMgr, row.Data.Zovid);

    public void BlockPlayer(ChatRow row) => DlgMgr.CreateYesNoDialog(
        Localize(Words.BlockQuestion), Localize(Words.BlockedInfo), () => Block(row.Data), yesText: Words.Block, noText: Words.CancelBlocking);

    /// <summary>
    /// Shows the dialog for a report, but sends nothing, because the server that comes with the game has no staff who could read reports.
    /// </summary>
    public void ReportPlayer(ChatRow row) => DlgMgr.CreateDialog<InGameReportingBehaviour>(dialog =>
        dialog.Set(row, () => DlgMgr.CreateOkDialog(Localize(Words.ThankYou), Localize(Words.BlockInfo))));

    static void Block(ChatData line)
    {
        if (!LocalData.IsBlocked(line.Zovid)) ChangeBlockList(list => list.Add(new(line.Zovid, line.Name, line.GuildName, line.Icon)), Words.PlayerBlocked);
    }

    static void Unblock(BlockPlayerData blocked) => ChangeBlockList(list => list.Remove(blocked), Words.PlayerUnblocked);

    static void ChangeBlockList(Action<List<BlockPlayerData>> change, string toastId)
    {
        PlayerManager.Instance.Remember(data => change(data.BlockPlayerList));
        TipPopup.Instance.ShowDialogMessage(Localize(toastId), ToastTime);
        GameEvent.Trigger(GameEventData.ChataBlocked);
    }
}
