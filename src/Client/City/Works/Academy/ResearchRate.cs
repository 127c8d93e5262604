namespace Game.City;

/// <summary>A line of the report: what one level of a research adds to a bonus.</summary>
public sealed class ResearchRate : Component
{
    public const float Height = 62, ValueWidth = 150;

    /// <summary>The distance from the end of a value to the edge of its row.</summary>
    public const float ValueEnd = 94;

    Label key = null!, value = null!;

    protected override void Build()
    {
        float width = Node.Size.X, valueLeft = width - ValueEnd - ValueWidth;
        Node.Add("Rule").FromTop(30, 0, width - 60, 3).Add<Fill>().Color = Look.TrayEdge;
        key = Node.Add("Key").FromTop(40, 0, valueLeft - 40, Height).AddLabel(Styles.Body.Left());
        value = Node.Add("Value").FromTop(valueLeft, 0, ValueWidth, Height).AddLabel(Styles.Body.Right());
    }

    /// <param name="key">The text id of the research's name.</param>
    /// <param name="level">0 or less hides the level.</param>
    public void Set(string key, int value, int level)
    {
        this.key.Text = $"・{Localize(key)}" + (level > 0 ? $" Lv.{level}" : "");
        Show(this.value, value);
    }

    /// <summary>Shows a percentage, in a pale colour if it is 0.</summary>
    public static void Show(Label label, int rate)
    {
        label.Style = label.Style with { Color = rate > 0 ? Look.Good : Look.Soft };
        label.Text = $"+{rate}%";
    }
}
