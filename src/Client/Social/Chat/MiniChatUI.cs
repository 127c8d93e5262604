/*
 * Shows the last few chat lines in a small box that opens the chat when pressed. Build creates a
 * fixed set of rows once, and Refresh refills them whenever the chat data or the block list
 * changes, hiding the rows it has no line for. The field newest carries the last line from one
 * refresh to the next, so that a row fades in only for a line that was not the last one before.
 */
using Game.UI;

namespace Game.Social;

/// <summary>The newest lines of the chat on the home screen. A press opens the chat.</summary>
public sealed class MiniChatUI : Component
{
    const int MaxMessageNum = 2;
    const float Side = 26, LineHeight = 46, TimeWidth = 84;
    static readonly TextStyle MessageStyle = new(Look.Small, Look.White, Align: SKTextAlign.Left);
    static readonly TextStyle NameStyle = MessageStyle with { Color = Look.Cream }, FaintStyle = MessageStyle with { Color = Look.DisabledLetters };

    readonly List<(Label Name, Label Message, Label Time)> lines = [];
    Label emptyText = null!;
    ChatData? newest;

    float Room => Node.Size.X - 2 * Side;

    protected override void Build()
    {
        Node.AddSketch(new Glass(Alpha: 200, Rim: false));
        emptyText = Node.Add("Empty").FromTop(Side, 0, Room, Node.Size.Y).AddLabel(FaintStyle, Localize("Label_chat_empty"));
        for (int i = 0; i < MaxMessageNum; i++)
        {
            // Centres the rows as a block: with two rows the factors are -0.5 and 0.5, so their
            // centres lie 23 above and 23 below the middle.
            var line = Node.Add($"Line{i + 1}").At(Node.Size.X / 2, Node.Size.Y / 2 + (i - (MaxMessageNum - 1) / 2f) * LineHeight, Room, LineHeight);
            var time = line.Add("Time").FromTop(Room - TimeWidth, 0, TimeWidth, LineHeight).AddLabel(FaintStyle.Right());
            // The name and the message get no place yet, because their widths depend on the text;
            // Refresh sets them.
            lines.Add((line.Add("Name").AddPlainLabel(NameStyle), line.Add("Message").AddPlainLabel(MessageStyle), time));
        }
        Node.Add<DynamicFontAssetCreator>();
    }

    protected override void OnCreated()
    {
        Node.Add<PressArea>().OnClickExt(() => Node.FindAbove<SceneController>()?.MenuUIManager.CreateMenuUi<ChatUI>(), UiSound.Select);
        this.Follow(Refresh, GameEventData.ChatDataUpdated, GameEventData.ChataBlocked);
    }

    void Refresh()
    {
        ChatData[] shown = [.. ChatDefine.ShownLines.TakeLast(MaxMessageNum)];
        emptyText.Node.Active = shown.Length == 0;
        foreach (var (i, (name, message, time)) in lines.Index())
        {
            var row = name.Node.Parent!;
            row.Active = i < shown.Length;
            // A hidden row has no entry in shown, so reading on would go past the end of the
            // array.
            if (!row.Active) continue;
            name.Text = PlayerNames.Shown(shown[i].Name) + ":";
            // The row has room for a single line, so line breaks become spaces.
            message.Text = shown[i].ShownText.ReplaceLineEndings(" ");
            time.Text = shown[i].FormatTime("HH:mm");
            // A long name gets at most half the room, so the message keeps a share. The message
            // takes the rest, less the time's width and a gap of 10 on each side.
            float nameWidth = Math.Min(Host.Fonts.Width(name.Text, NameStyle.Size) + 2, Room / 2);
            name.Node.FromTop(0, 0, nameWidth, LineHeight);
            message.Node.FromTop(nameWidth + 10, 0, Room - nameWidth - TimeWidth - 20, LineHeight);
            // Compares with the last line of the previous refresh, so newest may be replaced only
            // after the loop. A refresh that leaves the last line unchanged fades nothing.
            if (i == shown.Length - 1 && !shown[i].Equals(newest)) FadeIn(row);
        }
        newest = shown.LastOrDefault();
    }

    static void FadeIn(Node row)
    {
        row.Alpha = 0;
        row.DoFade(1, MenuUIBase.FadeTime);
    }
}
