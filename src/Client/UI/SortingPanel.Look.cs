/*
 * Builds, lays out and fades the sorting panel. Build creates the mask, the panel and the buttons
 * once and leaves them hidden; ShowModes then adds the choices and sizes everything to fit them.
 * Show switches IsOpen, which the fades and their completion read. Set has to come before the
 * first opening, because it supplies the button and the choices.
 */
using static Art.Ink;

namespace Game.UI;

partial class SortingPanel
{
    const int Columns = 2;
    const float Width = 640, Edge = 30, Foot = 156;
    const float ModeWidth = 282, ModeHeight = 96, GapToButton = 24;
    const double FadeTime = .15;

    static readonly Symbol HighToLow = Bars(shrink: true), LowToHigh = Bars(shrink: false);

    readonly List<Choice> modes = [];
    Button mask = null!;
    Node panel = null!, rule = null!;
    GelButton reloadBtn = null!;
    CloseButton closeBtn = null!;

    protected override void Build()
    {
        mask = Node.Add("Mask").CoverCanvas().Add<Button>();
        mask.Node.Active = false;
        mask.Node.Alpha = 0;
        mask.Node.AddBackdrop(SKColors.Black.WithAlpha(120));
        panel = Node.Add("Panel");
        panel.Active = false;
        panel.Alpha = 0;
        panel.Pivot = new(0, 1);
        panel.Add<TouchArea>();
        panel.AddSketch(new Card());
        rule = panel.Add("Rule");
        rule.Add<Fill>().Color = Look.Rule;
        reloadBtn = panel.Add("ButtonOrder").AddButton(Role.Secondary);
        closeBtn = panel.Add("ButtonClose").Add<CloseButton>();
    }

    void ShowModes(string[] names)
    {
        // Set can be called again, and positions in this list must match those of the
        // enumeration's values.
        foreach (var old in modes) old.Node.Destroy();
        modes.Clear();
        var step = new Vector2(ModeWidth + Look.Gap, ModeHeight + Look.Gap);
        float height = Edge + step.Y * GridLayout.RowsFor(names.Length, Columns);
        panel.Size = new(Width, height + Foot);
        foreach (var (i, name) in names.Index())
        {
            // Fills row by row: index 3 gets column 3 % 2 = 1 and row 3 / 2 = 1.
            var mode = panel.Add($"Mode{i + 1}").FromTop(Edge + i % Columns * step.X, Edge + i / Columns * step.Y, ModeWidth, ModeHeight).Add<Choice>();
            mode.Text = name;
            modes.Add(mode);
        }
        rule.FromTop(Edge, height + 4, Width - 2 * Edge, 4);
        reloadBtn.Node.FromTop(Edge, height + 28, 448, GelButton.Medium);
        closeBtn.Node.At(Width - 82, height + 80);
    }

    void UpdateOrderModeUI()
    {
        bool descends = orderMode == SortingOrderMode.DESCENDING;
        reloadBtn.Text = Localize(descends ? Words.HighToLow : Words.LowToHigh);
        reloadBtn.Symbol = descends ? HighToLow : LowToHigh;
    }

    void Show(bool open)
    {
        // Also lets Close run before Set, when there is no button yet.
        if (open == IsOpen) return;
        IsOpen = button.IsOpen = open;
        button.Node.Sorting = new(1); // above the mask
        if (open) PlaceBelowButton();
        Fade(panel);
        Fade(mask.Node).OnComplete(() =>
        {
            // Reads IsOpen at the end of the fade, so reopening during a fade-out does not hide
            // the panel.
            panel.Active = mask.Node.Active = IsOpen;
            if (!IsOpen) button.Node.Sorting = null;
        });
    }

    Tween Fade(Node part)
    {
        // Needed for closing too, since the part must stay active while it fades; its input is
        // already off by then.
        part.Active = true;
        part.Interactable = IsOpen;
        return part.DoFade(IsOpen ? 1 : 0, FadeTime);
    }

    void PlaceBelowButton()
    {
        // The offset from pivot to lower right corner: a centred pivot and a size of 100 by 40
        // give (50, -20).
        var lowerRight = button.Node.ToCanvas((Vector2.UnitX - button.Node.Pivot) * button.Node.Size);
        float left = Math.Clamp(lowerRight.X - Width, Look.Margin, Canvas.Width - Look.Margin - Width);
        // Y counts upwards here, so this minimum keeps the panel's lower edge a margin above the
        // canvas's bottom.
        float top = Math.Max(lowerRight.Y - GapToButton, panel.Size.Y + Look.Margin);
        panel.At(left, Canvas.Height - top);
    }

    /// <summary>Returns a symbol with three lines that get longer or shorter from top to bottom.</summary>
    static Symbol Bars(bool shrink) => Symbol.Of(ink =>
    {
        for (int i = 0; i < 3; i++)
        {
            // Shrinking bars are 68, 48 and 28 wide; growing ones are the reverse.
            int length = shrink ? i : 2 - i;
            var bar = Box(-34, -28 + i * 22, 68 - length * 20, 13, 5);
            ink.Stroke(bar, Line.WithAlpha(150), 6);
            ink.Fill(bar, SKColors.White);
        }
    });
}
