/*
 * Lays out one wide row: picture at the left, name and text in the middle, one or two buttons at
 * the right with the stock below. Build creates the parts, and the setters need them to exist.
 * Show, Count and Stock end in Arrange, because their texts decide which buttons are visible and
 * where things go; Marked and IsSoldOut change only the look.
 */
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>An item that can be used or bought directly: picture, name, description, and a button with a word or a price.</summary>
public sealed class ItemRow : Component
{
    public const float Height = 188;

    const float ButtonWidth = 212, PairedWidth = 140, PairGap = Look.Gap;

    static readonly TextStyle NameStyle = Styles.Large.Left();
    static readonly TextStyle TextStyle = Styles.SoftSmall.Left() with { LineHeight = 1.34f };
    static readonly TextStyle StockStyle = Styles.SoftSmall;

    Sketch row = null!;
    Label name = null!, text = null!, stock = null!;

    public ItemIcon Icon { get; private set; } = null!;
    public GelButton Button { get; private set; } = null!;
    public GelButton CountButton { get; private set; } = null!;
    public bool Marked { set => row.Drawing = new Row(value); }
    public bool IsSoldOut { set => stock.Style = value ? StockStyle with { Color = Look.Warning } : StockStyle; }

    /// <summary>The text of a second button that uses several at once. It is hidden while the text is empty.</summary>
    public string Count
    {
        get => CountButton.Text;
        set
        {
            // Set the count through here and not on CountButton itself, since it is Arrange that
            // shows or hides that button and resizes the other.
            CountButton.Text = value;
            Arrange();
        }
    }

    /// <summary>How many can still be bought, shown below the button.</summary>
    public string Stock
    {
        get => stock.Text;
        set
        {
            stock.Text = value;
            Arrange();
        }
    }

    protected override void Build()
    {
        row = Node.AddSketch();
        Icon = Node.Add("Icon").Add<ItemIcon>();
        name = Node.Add("Name").AddLabel(NameStyle);
        text = Node.Add("Content").AddLabel(TextStyle);
        text.Wraps = true;
        Button = Node.Add("Button").Add<GelButton>();
        CountButton = Node.Add("ButtonCount").AddButton(Role.Secondary);
        CountButton.Node.Active = false;
        stock = Node.Add("Stock").AddLabel(StockStyle);
        Marked = false;
    }

    public void Show(string name, string text)
    {
        this.name.Text = name;
        this.text.Text = text;
        Arrange();
    }

    protected override void Arrange()
    {
        bool isPaired = CountButton.Node.Active = Count != "";
        float right = Node.Size.X - 20, buttonWidth = isPaired ? PairedWidth : ButtonWidth;
        // With one button in a row 900 wide, right is 880, left 668 and room 476, so the texts run
        // from 172 to 648 and end 20 before the button.
        float left = right - (isPaired ? 2 * PairedWidth + PairGap : ButtonWidth), room = left - 192;
        Icon.Node.At(88, Height / 2 - 2, 132, 132);
        // The width must be set before PreferredHeight is read below, since the height of wrapped
        // text depends on it.
        text.Node.Size = new(room, 0);
        // Centres name and text as one block: top is 65 without a text, and 35 with one that is 60
        // high.
        float lines = text.Text == "" ? 0 : text.PreferredHeight, top = (Height - 8 - 50 - lines) / 2;
        name.Node.FromTop(172, top - 3, room, 50);
        text.Node.FromTop(172, top + 50, room, lines);
        CountButton.Node.FromTop(left, 42, PairedWidth, GelButton.Medium);
        Button.Node.FromTop(right - buttonWidth, Stock == "" ? 42 : 26, buttonWidth, GelButton.Medium);
        stock.Node.FromTop(right - ButtonWidth, 134, ButtonWidth, 40);
    }
}
