/*
 * Builds the parts of a chat line and places them around a text bubble or a sticker, mirrored for
 * the player's own lines. ChatItem.Set fills in name and ID, then calls PlaceSender, which
 * measures them, and then either PlaceBubble or PlaceStamp. ChatList asks for the row heights
 * before a cell exists, so the height functions and the placing methods must be changed together.
 */
using Art;
using Game.Master.Shop;
using static Art.Ink;

namespace Game.Social;

partial class ChatItem
{
    public const float Width = 934;

    /// <summary>The width that the picture, the rim of the bubble and the time take in a row.</summary>
    public const float BesideMessage = 334;

    /// <summary>
    /// The row heights already include the usual content. For another player's text of 148, the
    /// bubble starts at 56, ends at 240 with its padding, and the action buttons start at 254,
    /// which leaves them 79 of the 333.
    /// </summary>
    const float TextRowHeight = 333, UsualTextHeight = 148, StampRowHeight = 350, UsualStampSize = 256;
    const float IconSize = 140, Indent = 176, OwnTop = 16, OtherTop = 56, MinBubbleWidth = 96, TimeWidth = 90, PopTime = .18f;
    const float ActionWidth = 200, ActionStep = ActionWidth + Look.Gap;
    static readonly Vector2 BubblePadding = new(28, 18);

    FaceIcon icon = null!;
    Label nameText = null!, idText = null!, messageText = null!, timeText = null!;
    Sketch bubble = null!;
    StampView stampView = null!;
    IconButton voiceBtn = null!;
    Node actions = null!;
    GelButton profileBtn = null!, blockBtn = null!, reportBtn = null!;

    /// <summary>
    /// Only the excess over the usual height is added: a text 200 high gives 333 + 52 = 385, and a
    /// shorter one than 148 still gives 333.
    /// </summary>
    public static float GetTextRowHeight(float textHeight) => TextRowHeight + Math.Max(0, textHeight - UsualTextHeight);
    public static float GetStampRowHeight(StampShopRecord? stamp) => StampRowHeight + Math.Max(0, GetSize(stamp).Y - UsualStampSize);

    /// <summary>
    /// ChatList measures with a label from here too. Bubble and measurement must wrap alike, or the
    /// row heights would not fit the text.
    /// </summary>
    public static Label AddMessageLabel(Node node)
    {
        var label = node.AddLabel(Styles.Body.Left());
        label.Wraps = label.IsPlain = true;
        return label;
    }

    /// <summary>
    /// Without a record the size is 256 on both sides, so the row keeps its usual height.
    /// </summary>
    static Vector2 GetSize(StampShopRecord? stamp) => stamp == null ? new(UsualStampSize) : new(stamp.StampWidth, stamp.StampHeight);

    protected override void Build()
    {
        // The height of a row changes with its line, so the parts are placed relative to its upper left corner.
        Node.Pivot = new(0, 1);
        icon = Node.Add("Sender").At(0, 0, IconSize, IconSize).Add<FaceIcon>();
        nameText = Node.Add("Name").AddPlainLabel(Styles.Body.Left());
        idText = Node.Add("Id").AddLabel(Styles.SoftSmall.Left());
        bubble = Node.Add("Bubble").AddSketch();
        messageText = AddMessageLabel(bubble.Node.Add("Message"));
        stampView = Node.Add("Stamp").Add<StampView>();
        voiceBtn = IconButton.Make(Node, "ButtonVoice", Role.Tool, Symbols.Speaker);
        timeText = Node.Add("Time").AddLabel(Styles.SoftSmall);
        actions = Node.Add("Actions").FromTop(Indent, 0, 3 * ActionStep, GelButton.Small);
        profileBtn = AddAction(0, "ButtonProfile", Role.Secondary, "Label_chat_profile");
        blockBtn = AddAction(1, "ButtonBlock", Role.Danger, "Label_chat_block");
        reportBtn = AddAction(2, "ButtonReport", Role.Danger, "Label_chat_report");
    }

    GelButton AddAction(int place, string name, Role role, string textId) =>
        actions.Add(name).FromTop(place * ActionStep, 0, ActionWidth, GelButton.Small).AddButton(role, Localize(textId));

    /// <summary>Places a part by its distance from the sender's side, which is the left for others and the right for the current player.</summary>
    void Place(Node part, bool isOwn, float distance, float top, float width, float height) =>
        part.FromTop(isOwn ? Node.Size.X - distance - width : distance, top, width, height);

    void PlaceSender(bool isOwn)
    {
        // In a row 934 wide, the left edge is 4 for others and 934 - 4 - 140 = 790 for the current
        // player.
        Place(icon.Node, isOwn, 4, 12, IconSize, IconSize);
        float idWidth = Host.Fonts.Width(idText.Text, Look.Small) + 2;
        // The ID keeps its full width and a long name gives way, so that both fit in the row.
        // Neither is mirrored, as Set leaves them empty for own lines.
        float nameWidth = Math.Min(Host.Fonts.Width(nameText.Text, Look.Body) + 2, Node.Size.X - Indent - Look.Gap - idWidth);
        nameText.Node.FromTop(Indent, 2, nameWidth, 48);
        idText.Node.FromTop(Indent + nameWidth + Look.Gap, 4, idWidth, 48);
    }

    void PlaceBubble(bool isOwn, string text)
    {
        float room = Node.Size.X - BesideMessage, top = isOwn ? OwnTop : OtherTop;
        // The width has to be set first, because the height of a wrapped text depends on it.
        messageText.Node.Size = new(room, 0);
        messageText.Text = text;
        float textHeight = MathF.Ceiling(messageText.PreferredHeight);
        messageText.Node.Size = new(room, textHeight);
        // A text without lines counts as 0 wide instead of making Max throw, and the bubble then
        // gets its minimum width. A widest line of 203 is rounded up to 208, which gives a bubble
        // of 264 with its padding.
        float textWidth = messageText.Layout.Lines.Select(line => line.Width).DefaultIfEmpty().Max();

        // Widths are rounded up to steps, so that many bubbles can share a drawing.
        float width = Math.Max(MinBubbleWidth, MathF.Ceiling(textWidth / 8) * 8 + 2 * BubblePadding.X), height = textHeight + 2 * BubblePadding.Y;
        bubble.Drawing = new Bubble(isOwn);
        Place(bubble.Node, isOwn, Indent, top, width, height);
        // The label keeps the full room even in a narrower bubble, so the lines break just as they
        // were measured.
        messageText.Node.FromTop(BubblePadding.X, BubblePadding.Y, room, textHeight);
        Place(timeText.Node, isOwn, Indent + width + 10, top + height - 40, TimeWidth, 40);
        actions.FromTop(Indent, top + height + 14, actions.Size.X, actions.Size.Y);
    }

    void PlaceStamp(bool isOwn, StampShopRecord? stamp)
    {
        var size = GetSize(stamp);
        float top = isOwn ? OwnTop : OtherTop, beside = Indent + size.X + Look.Gap;
        Place(stampView.Node, isOwn, Indent, top, size.X, size.Y);
        // The button is 84 wide and the time below it 90, so the offset of 3 centres one over the
        // other.
        Place(voiceBtn.Node, isOwn, beside + 3, top + 42, 84, 84);
        Place(timeText.Node, isOwn, beside, top + 146, TimeWidth, 40);
        // Counted up from the end of the row, unlike in PlaceBubble, so the buttons end 8 above it
        // whatever the sticker's height.
        actions.FromTop(Indent, GetStampRowHeight(stamp) - GelButton.Small - 8, actions.Size.X, actions.Size.Y);
    }

    /// <summary>A bubble whose tail points at the sender.</summary>
    sealed record Bubble(bool IsOwn) : Drawing
    {
        /// <summary>
        /// Has to cover the tail, which reaches 26 beyond the box, together with the rim around it.
        /// </summary>
        public override float Margin => 32;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            // The tail starts 14 inside the box, so the two shapes overlap and their union has a
            // single outline.
            var tail = IsOwn ? Poly((width - 14, 26), (width + 26, 40), (width - 14, 62)) : Poly((14, 26), (-26, 40), (14, 62));
            var form = Box(0, 0, width, height, 28).Op(tail, SKPathOp.Union);
            // The order counts: the shadow lies 6 lower and goes first, and the fill comes last to
            // cover any part of the rim inside the form.
            ink.Fill(Move(form, 0, 6), Hex("c9a67a").WithAlpha(110));
            ink.Stroke(form, IsOwn ? Hex("e8a93c") : Look.Frame, 6);
            ink.Fill(form, IsOwn ? Down(form.Bounds, Hex("fff3c8"), Hex("ffe08a")) : Down(form.Bounds, Look.White, Hex("fff6e6")));
        }
    }
}
