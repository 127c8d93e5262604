using Game.UI;

namespace Game.Character;

/// <summary>One of a hero's values, with its symbol and the gain of the next step. A value that has grown counts up in green.</summary>
public sealed class CountedValue : Component
{
    const float SymbolSize = 62, PopScale = 1.14f;
    const double CountTime = .4;

    Sketch symbol = null!;
    Label label = null!;
    int before, value;
    int? gain;
    /// <summary>The progress of the count from the old value to the new one, from 0 to 1.</summary>
    float counted = 1;

    public Symbol Symbol { set => symbol.Drawing = value; }
    /// <summary>The text before the number.</summary>
    public string Word { get; set; } = "";
    /// <summary>Where the symbol and the number are placed in the node: .5 is the middle, 1 the right end.</summary>
    public float Align { get; set; } = .5f;

    protected override void Build()
    {
        symbol = Node.Add("Symbol").At(0, 0, SymbolSize, SymbolSize).AddSketch();
        label = Node.Add("Value").AddLabel(Styles.Large.Left());
    }

    /// <param name="counts">Whether to count up to a new value. If the value has not changed, a running count continues.</param>
    public void Show(int value, int? gain, bool counts)
    {
        this.gain = gain;
        if (value != this.value)
        {
            before = Counted;
            this.value = value;
            Host.Tweens.Kill(this);
            counted = 1;
            if (counts) CountUp();
        }
        Write();
    }

    int Counted => (int)MathF.Round(float.Lerp(before, value, counted));

    void CountUp()
    {
        counted = 0;
        Host.Tweens.Start(this, CountTime, share =>
        {
            counted = share;
            Write();
        });
        Node.DoPop(PopScale, CountTime);
    }

    void Write()
    {
        label.Text = Word + (counted < 1 ? TextTags.Colored($"{Counted}", Look.Good) : $"{value}") + CharaTexts.Gain(gain);
        float left = Math.Max(0, Node.Size.X - SymbolSize - label.PreferredSize.X - 2) * Align;
        symbol.Node.At(left + 26, Node.Size.Y / 2);
        label.Node.FromTop(left + SymbolSize, 0, Node.Size.X - SymbolSize - left, Node.Size.Y);
    }
}
