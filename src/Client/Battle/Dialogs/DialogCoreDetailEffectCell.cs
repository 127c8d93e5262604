/*
 * Shows one line of text in a scrolling list. Setup replaces only the text, while Build makes the
 * row once.
 */
namespace Game.Battle.Dialogs;

/// <summary>One lasting effect on a fighter, and how long it lasts.</summary>
public sealed class DialogCoreDetailEffectCell : ListCell
{
    /// <summary>
    /// The distance between rows. The dialog multiplies it by the number of effects, so three need
    /// 252.
    /// </summary>
    public const float Step = 84;
    const float Height = 70;

    Label desc = null!;

    protected override void Build()
    {
        var row = Node.Add("Row").FromTop(Look.Gap, 4, Node.Size.X - 2 * Look.Gap, Height);
        row.AddSketch(new Row());
        desc = row.Add("Text").FromTop(Look.Space, 0, row.Size.X - 2 * Look.Space, Height).AddLabel(Styles.Body.Left());
    }

    public void Setup(string text) => desc.Text = text;
}
