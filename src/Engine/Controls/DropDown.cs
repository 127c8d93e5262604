/*
 * A press released over the control leads to Open, which builds a temporary node with a touch area
 * over the whole canvas and a list filled through Rows. A touch outside the list, a click on a
 * row, new Options or disabling the control leads to Close, which destroys that node. A click on a
 * row also sets Selected, which informs derived classes through OnChanged and listeners through
 * Changes.
 */
using System.Numerics;
using R3;
using SkiaSharp;

namespace Tavix.Engine;

/// <summary>Selects one of several texts from a list that opens below it, or above it if there is more room.</summary>
public class DropDown : Control
{
    /// <summary>Places the list above everything else.</summary>
    static readonly Sorting Top = new(int.MaxValue);

    readonly Subject<int> changes = new();
    int selected;
    Node? opened;

    /// <summary>The texts to choose from. Setting them selects the first.</summary>
    public IReadOnlyList<string> Options
    {
        get;
        set
        {
            field = value;
            Close();
            Selected = 0;
            // Needed even if the index was already 0 and Selected returned early, since the
            // caption can differ with the new texts.
            OnChanged();
        }
    } = [];

    /// <summary>The index of the selected option. Listeners are notified of every change, also of one by code.</summary>
    public int Selected
    {
        get => selected;
        set
        {
            // The inner Max keeps the upper bound at 0 without options, where Math.Clamp would
            // throw for a maximum of -1. With three options, 7 becomes 2.
            value = Math.Clamp(value, 0, Math.Max(0, Options.Count - 1));
            if (value == selected) return;
            selected = value;
            OnChanged();
            changes.OnNext(value);
        }
    }

    /// <summary>The text of the selected option.</summary>
    public string Caption => selected < Options.Count ? Options[selected] : "";
    public Observable<int> Changes => changes;
    public bool IsOpen => opened.Alive is not null;

    /// <summary>Returns the cell that shows an option in the list.</summary>
    protected virtual ListCell GetRow(ListView list, string option)
    {
        var row = list.Take<Option>();
        row.Text = option;
        return row;
    }

    protected override void OnPressEnded(bool inside)
    {
        if (inside) Open();
    }

    public void Open()
    {
        if (IsOpen || Options.Count == 0) return;
        opened = Node.Add("Options");
        opened.Sorting = Top;
        opened.Add("Outside").Add<Outside>().Pressed = Close;
        var (lower, upper) = (Node.FromCanvas(default), Node.FromCanvas(new(Canvas.Width, Canvas.Height)));
        // Children[0] is the Outside node, so that has to be added first. It gets the canvas
        // rectangle in this node's coordinates.
        opened.Children[0].Position = (lower + upper) / 2;
        opened.Children[0].Size = upper - lower;

        float half = Node.Size.Y / 2, below = Node.Middle.Y - half - lower.Y, above = upper.Y - Node.Middle.Y - half, whole = Options.Count * Node.Size.Y;
        // Y grows upwards here. Five rows of 40 need 200: with 150 below and 300 above, the list
        // opens upwards at 200; with 150 below and 100 above, it opens downwards, cut to 150.
        bool drops = below >= Math.Min(whole, above);
        var list = opened.Add("List");
        list.Size = new(Node.Size.X, Math.Min(whole, drops ? below : above));
        list.Position = Node.Middle + new Vector2(0, (drops ? -1 : 1) * (half + list.Size.Y / 2));
        var view = list.Add<ListView>();
        view.Source = new Rows(this);
        view.Reload();
        view.JumpTo(selected, .5f, .5f);
    }

    public void Close() => opened.Alive?.Destroy();

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    protected override void OnDestroyed() => changes.OnCompleted();

    sealed class Rows(DropDown owner) : IListSource
    {
        public int GetNumberOfCells(ListView list) => owner.Options.Count;
        /// <summary>
        /// Open multiplies the same height by the number of options to get the length of the list,
        /// so the two must agree.
        /// </summary>
        public float GetCellViewSize(ListView list, int dataIndex) => owner.Node.Size.Y;

        public ListCell GetCellView(ListView list, int dataIndex)
        {
            var row = owner.GetRow(list, owner.Options[dataIndex]);
            var button = row.Node.Get<Button>() ?? row.Node.Add<Button>();
            button.Clicks.Listen(row, _ =>
            {
                // Closing comes first, so that a listener of Changes that calls Open is not turned
                // away because the old list is still open.
                owner.Close();
                owner.Selected = dataIndex;
            });
            return row;
        }
    }

    sealed class Option : ListCell
    {
        Label label = null!;

        public string Text { set => label.Text = value; }

        protected override void Build()
        {
            Node.Add<Fill>().Color = SKColors.White;
            label = Node.Add("Label").Add<Label>();
        }

        protected internal override void Arrange() => label.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
    }

    sealed class Outside : TouchArea
    {
        public Action Pressed { get; set; } = null!;

        protected internal override void OnPressed(Finger finger) => Pressed();
    }
}
