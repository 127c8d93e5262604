using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>A piece of equipment in a list: its picture, its level and, in the taller form, the value by which the list is sorted.</summary>
public sealed class GearTile : PressArea
{
    public const float Width = 232, Height = 240, HeightWithValue = 284, IconSize = 164;

    static readonly TextStyle LevelStyle = Styles.Body, ValueStyle = Styles.SoftBody.Left();

    Sketch row = null!, padlock = null!, done = null!, stat = null!;
    GearIcon icon = null!;
    Label level = null!, value = null!;
    UsedShade used = null!;

    public Node Icon => icon.Node;
    /// <summary>The button that opens its details.</summary>
    public InfoButton Info { get; private set; } = null!;

    /// <summary>Whether it is selected.</summary>
    public bool Marked
    {
        get => done.Node.Active;
        set
        {
            done.Node.Active = value;
            row.Drawing = new Row(value);
        }
    }

    /// <summary>Whether it is locked, so that it cannot be used up.</summary>
    public bool Kept { get => padlock.Node.Active; set => padlock.Node.Active = value; }

    protected override void Build()
    {
        Node.Size = new(Width, HeightWithValue);
        row = Node.AddSketch();
        icon = Node.Add("Icon").Add<GearIcon>();
        level = Node.Add("Level").AddLabel(LevelStyle);
        value = Node.Add("Value").AddLabel(ValueStyle);
        stat = Node.Add("Stat").AddSketch();
        padlock = Node.Add("Lock").AddSketch(Symbols.Padlock);
        used = Node.Add("Used").Add<UsedShade>();
        done = Node.Add("Done").AddSketch(new Done());
        Info = Node.Add("ButtonInfo").Add<InfoButton>();
        Marked = Kept = false;
    }

    /// <param name="count">The amount, where equal pieces are shown as one.</param>
    public void Show(Symbol? picture, int attribute, int rarity, string level, string value = "", Symbol? stat = null, string count = "")
    {
        icon.Show(picture, attribute, rarity, count);
        this.level.Text = level;
        this.value.Text = value;
        this.stat.Drawing = stat;
        Arrange();
    }

    public void ShowUsed(string? by) => used.Show(by);

    protected override void Arrange()
    {
        float text = value.PreferredSize.X, left = (Node.Size.X - text - 44) / 2;
        icon.Node.At(116, 100, IconSize, IconSize);
        level.Node.FromTop(16, 184, 200, 48);
        stat.Node.At(left + 18, 250, 42, 42);
        value.Node.FromTop(left + 44, 226, text, 48);
        padlock.Node.At(44, 146, 60, 60);
        used.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
        done.Node.At(184, 154, 64, 64);
        Info.Node.At(200, 34, InfoButton.OnCorner, InfoButton.OnCorner);
    }
}
