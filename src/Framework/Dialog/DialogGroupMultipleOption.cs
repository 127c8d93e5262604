using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Language;
using Tavix.Sound;
using Tavix.Widgets;

namespace Tavix.Dialog;

/// <summary>Lets the player choose one of the values of an enumeration.</summary>
public sealed class DialogGroupMultipleOption : DialogBehaviour
{
    const int Columns = 2;
    const float Left = 74, Top = 130, Bottom = 60;
    const float ButtonWidth = 366, ColumnStep = 386, RowStep = 158;

    DialogPanel panel = null!;
    Node group = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        panel.HasClose = true;
        group = Root.Add("Group");
    }

    /// <summary>Shows the values with their descriptions in the player's language.</summary>
    public void Set<T>(string title, Action<T> callback) where T : struct, Enum =>
        Set(title, [.. Enum.GetValues<T>().Select(value => value.Description())], callback);

    /// <param name="textList">The labels in the order of the values. A value without a label shows its name.</param>
    public void Set<T>(string title, IReadOnlyList<string> textList, Action<T> callback) where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        Fit(Top + RowStep * GridLayout.RowsFor(values.Length, Columns) + Bottom);
        panel.Title = title;
        group.DestroyChildren();
        group.FromTop(0, 0, Root.Size.X, Root.Size.Y);
        for (int i = 0; i < values.Length; i++)
        {
            var value = values[i];
            var place = group.Add(value.ToString()).FromTop(Left + i % Columns * ColumnStep, Top + i / Columns * RowStep, ButtonWidth, GelButton.Large);
            var button = place.AddButton(Role.Secondary, i < textList.Count ? textList[i] : value.ToString());
            button.OnClickExt(() =>
            {
                CloseDialog();
                callback(value);
            }, UiSound.Select);
        }
    }
}
