namespace Game.Battle.Views;

/// <summary>The badge beside the board while all pieces are stronger. It shows by how much, and for how many turns.</summary>
public sealed class DisplayPiecesAtkUp : Component
{
    const float DiscSize = 40;

    Label text = null!;

    protected override void Build()
    {
        float width = Node.Size.X, height = Node.Size.Y;
        Node.AddSketch(new Glass(height / 2, 215, false));
        Node.Add("Symbol").At(30, height / 2, 54, 54).AddSketch(Symbols.Attack);
        // The text ends with the number of turns, which thus appears on the disc.
        Node.Add("Disc").At(width - 26, height / 2, DiscSize, DiscSize).AddSketch(new Bead(Look.Tool, 3.5f, 3, 1.5f));
        text = Node.Add("Label").FromTop(52, 0, width - 52 - 16, height).AddLabel(Styles.Body.Right() with { Color = Look.GlassRim });
        Node.Active = false;
    }

    public void Show(int percent, int turns)
    {
        Node.Active = turns > 0;
        text.Text = Localize(Words.PiecesAttackUp, percent, turns);
    }
}
