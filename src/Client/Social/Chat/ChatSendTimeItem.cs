/*
 * Shows the day of a chat row as a divider; Set needs the divider that Build creates and returns
 * the cell itself.
 */
namespace Game.Social;

/// <summary>The date above a line.</summary>
public sealed class ChatSendTimeItem : ListCell
{
    public const float Height = 70;

    Divider date = null!;

    protected override void Build() => date = Node.Add("Date").FromTop(0, 0, Node.Size.X, Height).Add<Divider>();

    public ChatSendTimeItem Set(ChatRow row)
    {
        date.Text = row.Data.FormatTime("yyyy/MM/dd");
        return this;
    }
}
