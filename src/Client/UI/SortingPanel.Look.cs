using System.Numerics;
using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Game.UI;

partial class SortingPanel
{
    const int Columns = 2;
    const float Width = 640, Edge = 30, Step = 112, Foot = 156;

    static readonly Symbol HighToLow = Bars(true), LowToHigh = Bars(false);

    readonly List<Mode> modes = [];
    Button mask = null!;
    Node panel = null!, rule = null!;
    GelButton reloadBtn = null!;
    CloseButton closeBtn = null!;

    protected override void Build()
    {
        mask = Node.Add("Mask").FromTop(0, 0, Canvas.Width, Canvas.Height).Add<Button>();
        var dark = mask.Node.Add<Fill>();
        (dark.Color, dark.FillsMargins) = (SKColors.Black.WithAlpha(120), true);
        panel = Node.Add("Panel");
        panel.Pivot = new(0, 1);
        panel.Add<TouchArea>();
        panel.Add<Sketch>().Drawing = new Card();
        rule = panel.Add("Rule");
        rule.Add<Fill>().Color = Look.Rule;
        reloadBtn = panel.Add("ButtonOrder").Add<GelButton>();
        reloadBtn.Role = Role.Secondary;
        closeBtn = panel.Add("ButtonClose").Add<CloseButton>();
        (mask.Node.Active, panel.Active) = (false, false);
    }

    void AddModes(int count)
    {
        float height = Edge + Step * ((count + Columns - 1) / Columns);
        panel.Size = new(Width, height + Foot);
        for (int i = 0; i < count; i++) modes.Add(panel.Add($"Mode{i + 1}").FromTop(Edge + i % Columns * 298, Edge + i / Columns * Step, 282, 96).Add<Mode>());
        rule.FromTop(Edge, height + 4, Width - 2 * Edge, 4);
        reloadBtn.Node.FromTop(Edge, height + 28, 448, GelButton.Medium);
        closeBtn.Node.At(Width - 82, height + 80);
    }

    /// <summary>Below its button, which stays above the mask.</summary>
    void Place()
    {
        var corner = button.Node.ToCanvas((Vector2.UnitX - button.Node.Pivot) * button.Node.Size);
        float left = Math.Clamp(corner.X - Width, Look.Margin, Canvas.Width - Look.Margin - Width), top = Math.Max(corner.Y - 24, panel.Size.Y + Look.Margin);
        panel.At(left, Canvas.Height - top);
    }

    /// <summary>Three lines, longer or shorter from top to bottom.</summary>
    static Symbol Bars(bool shrink) => Symbol.Of(ink =>
    {
        for (int i = 0; i < 3; i++)
        {
            int length = shrink ? i : 2 - i;
            var bar = Box(-34, -28 + i * 22, 68 - length * 20, 13, 5);
            ink.Stroke(bar, Line.WithAlpha(150), 6);
            ink.Fill(bar, SKColors.White);
        }
    });

    sealed class Mode : PressArea
    {
        static readonly TextStyle Letters = new(35, Look.Dark);

        Sketch ground = null!;
        Label label = null!;

        public string Text { set => label.Text = value; }
        public bool IsMarked { set => ground.Drawing = new Row(value); }

        protected override void Build()
        {
            ground = Node.Add<Sketch>();
            label = Node.Add("Label").FromTop(16, 0, Node.Size.X - 32, Node.Size.Y).Add<Label>();
            label.Style = Letters;
        }
    }
}
