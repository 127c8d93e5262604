namespace Game.Item;

/// <summary>A line of a dialog: a name on the left, and the amount with its symbol on the right.</summary>
public sealed class Balance : Component
{
    const float Width = DialogPanel.Width - 2 * DialogPanel.Inset, Edge = 28, NameWidth = 440, AmountWidth = 190;

    Label name = null!, amount = null!;
    Sketch symbol = null!;

    /// <param name="isStrong">Whether to emphasise the amount by a tray behind it.</param>
    public static Balance Add(Node paper, string name, float top, bool isStrong = false)
    {
        var node = paper.Add(name).FromTop(DialogPanel.Inset, top, Width, isStrong ? 84 : 68);
        if (isStrong) node.AddSketch(new Tray());
        var balance = node.Add<Balance>();
        balance.name.Style = (isStrong ? Styles.Body : Styles.SoftBody).Left();
        balance.amount.Style = (isStrong ? Styles.Title : Styles.Large).Right();
        return balance;
    }

    protected override void Build()
    {
        name = Node.Add("Name").FromTop(Edge, 0, NameWidth, Node.Size.Y).Add<Label>();
        amount = Node.Add("Num").FromTop(Width - Edge - AmountWidth, 0, AmountWidth, Node.Size.Y).Add<Label>();
        symbol = Node.Add("Icon").AddSketch();
    }

    public void Show(string name, Symbol? symbol, string amount)
    {
        this.name.Text = name;
        this.amount.Text = amount;
        this.symbol.Drawing = symbol;
        float side = Node.Size.Y * .82f;
        this.symbol.Node.At(Width - Edge - Math.Min(this.amount.PreferredSize.X, AmountWidth) - side * .6f, Node.Size.Y / 2, side, side);
    }
}
