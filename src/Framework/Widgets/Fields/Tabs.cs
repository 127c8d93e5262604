using Art;
using R3;
using SkiaSharp;
using Tavix.Controls;
using Tavix.Engine;
using Tavix.Sound;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>A row of tabs over the width of its node, of which one is on. They are named "Tab1", "Tab2" and so on.</summary>
public abstract class TabRow<T> : Component where T : Tab, new()
{
    readonly List<T> tabs = [];

    public IReadOnlyList<T> All => tabs;

    /// <summary>The index of the tab that is on; -1 if there is none. Setting it notifies the listeners of the tabs.</summary>
    public int Selected
    {
        get => tabs.FindIndex(t => t.IsOn);
        set => tabs[value].IsOn = true;
    }

    protected abstract float Gap { get; }

    protected override void Build() => Node.Add<ToggleGroup>();

    public T AddTab(string text)
    {
        var tab = Node.Add($"Tab{tabs.Count + 1}").Add<T>();
        tab.Text = text;
        tabs.Add(tab);
        Arrange();
        return tab;
    }

    /// <summary>Calls back with the index of a tab whenever one is selected.</summary>
    public IDisposable OnSelected(Action<int> action) =>
        Observable.Merge(tabs.Select(t => t.Changes)).Where(static t => t.IsOn).Listen(this, tab => action(tabs.IndexOf((T)tab)));

    /// <summary>
    /// Calls back with the index of a tab whenever the player presses one, even if it is already on, and plays the sound for that case.
    /// </summary>
    public void OnPressed(Action<int> action)
    {
        foreach (var (index, tab) in tabs.Index()) tab.Pressed += () =>
        {
            SoundEffects.Play(UiSound.Select);
            action(index);
        };
    }

    /// <summary>Logs which tab is switched on and which one off.</summary>
    /// <param name="nameOf">Returns the name of a tab in the log, by its index.</param>
    public void Trace(Func<int, object> nameOf)
    {
        foreach (var (index, tab) in tabs.Index()) tab.Changes.Listen(this, _ => Host.Log.Trace($"{nameOf(index)},{tab.IsOn}"));
    }

    protected override void Arrange()
    {
        if (tabs.Count == 0) return;
        float each = (Node.Size.X - Gap * (tabs.Count - 1)) / tabs.Count;
        for (int i = 0; i < tabs.Count; i++) tabs[i].Node.FromTop(i * (each + Gap), 0, each, Node.Size.Y);
    }
}

/// <summary>A tab with a name and, if there is something new on its page, a red badge.</summary>
public abstract class Tab : Toggle
{
    protected override SKRect Reach => Pressing.ReachOf(Node);

    Badge badge = null!;

    protected Sketch Ground { get; private set; } = null!;
    protected Label Label { get; private set; } = null!;

    public string Text
    {
        get => Label.Text;
        set
        {
            Label.Text = value;
            Arrange();
        }
    }

    public string Badge { get => badge.Text; set => badge.Text = value; }

    protected override void Build()
    {
        Ground = Node.AddSketch();
        Label = Node.Add("Label").Add<Label>();
        badge = Node.Add("Badge").Add<Badge>();
    }

    internal event Action? Pressed;

    protected override void OnPressEnded(bool inside)
    {
        base.OnPressEnded(inside);
        if (inside) Pressed?.Invoke();
    }

    protected void LayBadge(float inset, float top) => badge.Node.At(Node.Size.X - inset, top);

    protected override void OnChanged()
    {
        Arrange();
        Label.Node.Alpha = Interactable ? 1 : .5f;
        Pressing.Show(Label.Node, IsPressed);
    }
}

/// <summary>The tabs of a page, at the upper edge of its card. The node ends where the card begins, and is drawn before it.</summary>
public sealed class Tabs : TabRow<PageTab>
{
    public const float Height = 100;

    protected override float Gap => Look.Gap;
}

public sealed class PageTab : Tab
{
    static readonly TextStyle On = Styles.Body, Off = new(Look.Body, Hex("fff6e4"), Hex("5a3220"));

    protected override void Arrange()
    {
        var (width, height) = (Node.Size.X, IsOn ? Tabs.Height : 84);
        float top = Node.Size.Y - height;
        Ground.Drawing = new TabLeaf(IsOn);
        Label.Style = IsOn ? On : Off;
        Label.Node.FromTop(15, top + 4, width - 30, height);
        LayBadge(26, top + 4);
    }
}

/// <summary>The background of a tab on a card.</summary>
public sealed record TabLeaf(bool On, bool IsLocked = false) : Drawing
{
    /// <summary>How much lower a tab is while it is off.</summary>
    public const float Drop = 16;

    public override float Margin => 8;

    public override void Draw(SKCanvas canvas, float width, float height)
    {
        var ink = new Ink(canvas);
        float top = On ? 0 : Drop;
        canvas.ClipRect(new(-Margin, -Margin, width + Margin, height));
        ink.Shape(Box(0, top, width, height - top + 30, 26), On ? Look.Paper : IsLocked ? Look.Disabled : Hex("d9a878"), Look.Outline, 0, 3);
        if (On) ink.Fill(Box(22, 12, width - 44, 7, 3.5f), Look.Primary);
    }
}

/// <summary>A second row of tabs, inside the card of the first. A symbol can be shown before a name.</summary>
public sealed class SecondTabs : TabRow<CardTab>
{
    public const float Height = 84;

    protected override float Gap => 14;
}

public sealed class CardTab : Tab
{
    static readonly TextStyle On = new(Look.Body, Look.White, Hex("3d2c6a")), Off = Styles.Body;

    Sketch symbol = null!;

    public Symbol? Symbol
    {
        get => (Symbol?)symbol.Drawing;
        set
        {
            symbol.Drawing = value;
            Arrange();
        }
    }

    protected override void Build()
    {
        base.Build();
        symbol = Node.Add("Symbol").AddSketch();
    }

    protected override void Arrange()
    {
        float width = Node.Size.X, height = Node.Size.Y;
        Ground.Drawing = new Chip(IsOn);
        Label.Style = IsOn ? On : Off;
        float icon = Symbol is null ? 0 : 58, room = Math.Max(0, width - 28 - icon), text = Math.Min(Label.PreferredSize.X, room);
        float left = (width - text - icon) / 2;
        symbol.Node.At(left + 24, height / 2, 52, 52);
        Label.Node.FromTop(left + icon, 0, text, height);
        LayBadge(20, -2);
    }

    sealed record Chip(bool On) : Drawing
    {
        public override float Margin => 5;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var pill = Box(0, 0, width, height, 28);
            ink.Stroke(pill, On ? Line : Look.Frame, On ? 8 : 6);
            ink.Fill(pill, On ? Down(pill.Bounds, Hex("9a80d0"), Look.Tool) : Down(pill.Bounds, SKColors.White, Hex("fff3df")));
            if (On) ink.Edge(pill, 0, 4, SKColors.White.WithAlpha(120));
        }
    }
}
