using Game.UI;

namespace Game.Social;

/// <summary>A line of the chat. A press on another player's picture shows buttons for a profile, a report and a block.</summary>
public sealed partial class ChatItem : ListCell
{
    ChatUI? chatUI;
    ChatRow chatData = null!;

    protected override void OnCreated()
    {
        icon.SetCallback(ToggleActions, UiSound.Select);
        voiceBtn.OnClickExt(PlayVoice, UiSound.Select);
        profileBtn.OnClickExt(() => chatUI!.ShowProfileUi(chatData), UiSound.Select);
        blockBtn.OnClickExt(() => Act(chatUI!.BlockPlayer), UiSound.Select);
        reportBtn.OnClickExt(() => Act(chatUI!.ReportPlayer), UiSound.Select);
    }

    /// <param name="chatUI">Null if the line is only shown, without any buttons.</param>
    /// <param name="showStamp">Whether to show the picture of a sticker instead of its name.</param>
    public ChatItem Set(ChatUI? chatUI, ChatRow row, bool showStamp)
    {
        this.chatUI = chatUI;
        chatData = row;
        var line = row.Data;
        icon.Setup(line.IsOwn ? FaceIcon.DefaultIcon : line.Icon);
        icon.Node.Interactable = chatUI != null && !line.IsOwn;
        nameText.Text = line.IsOwn ? "" : PlayerNames.Shown(line.Name);
        idText.Text = line.IsOwn ? "" : $"ID:{line.Zovid}";
        timeText.Text = line.FormatTime("HH:mm");
        actions.Active = false;

        bool isStamp = showStamp && line.IsStamp;
        var stamp = isStamp ? line.Stamp : null;
        stampView.Show(stamp);
        voiceBtn.Node.Active = stamp is not (null or { StampVoice: "", StampSe: "" });
        bubble.Node.Active = !isStamp;
        PlaceSender(line.IsOwn);
        if (isStamp) PlaceStamp(line.IsOwn, stamp);
        else PlaceBubble(line.IsOwn, line.ShownText);
        return this;
    }

    void ToggleActions()
    {
        actions.Active = !actions.Active;
        if (actions.Active) actions.DoPop(.8f, PopTime);
    }

    /// <summary>Hides the buttons and opens the dialog of the one that was pressed.</summary>
    void Act(Action<ChatRow> openDialog)
    {
        actions.Active = false;
        openDialog(chatData);
    }

    void PlayVoice()
    {
        var stamp = chatData.Data.Stamp!;
        if (stamp.StampVoice != "") SoundManager.Instance.Play(AudioType.VOICE, stamp.StampVoice);
        else SoundEffects.Play(stamp.StampSe);
    }
}
