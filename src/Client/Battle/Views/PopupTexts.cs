using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Game.Battle.Views;

/// <summary>All numbers that rise from fighters, drawn in one go. Those of one enemy keep out of each other's way.</summary>
public sealed class PopupTexts : Visual
{
    const float RandomOffset = 20, WordPause = .9f;
    /// <summary>A longer number gets smaller, so that it does not run into that of a neighbour.</summary>
    const float Widest = 180;
    /// <summary>Two numbers that are further apart than this do not hide each other.</summary>
    static readonly Vector2 Clearance = new(150, 86);
    /// <summary>The places of an enemy's numbers, from its middle: the best first.</summary>
    static readonly Vector2[] ReferencedPosition =
        [new(0, 0), new(0, 100), new(0, -100), new(-100, 0), new(100, 0), new(-100, 100), new(100, 100), new(-100, -100), new(100, -100)];

    readonly List<DisplayPopupText> shown = [];
    PopupLetters letters = null!;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<DisplayPopupText> Shown => shown;

    protected override void OnCreated() => letters = new(Node);

    protected override void OnDestroyed() => letters.Dispose();

    public void Show(DisplayChara chara, int number, TextSetting setting)
    {
        var at = chara.Center + new Vector2(0, Jitter());
        if (chara is DisplayEnemy) at = FindPlace(chara.Center) + new Vector2(Jitter(), Jitter()) / 2;
        at.X = Math.Clamp(at.X, Widest / 2, Canvas.Width - Widest / 2);
        string digits = setting.HasNumber ? Math.Abs(number).ToString(CultureInfo.InvariantCulture) : "";
        // A volley says "Strong!" once, and not with every piece.
        bool isSaid = shown.Exists(popup => popup.Chara == chara && popup.Setting == setting && popup.HasWord && AgeOf(popup) < WordPause);
        shown.Add(new(chara, digits, setting, HasWord: !isSaid || !setting.HasNumber, at, Host.Time.Now));
    }

    static float Jitter() => (Random.Shared.NextSingle() * 2 - 1) * RandomOffset;

    /// <summary>The first place that is clear of all numbers in the air, or else the one that is clearest.</summary>
    Vector2 FindPlace(Vector2 middle) => middle + ReferencedPosition.MaxBy(offset => ClearnessOf(middle + offset));

    /// <summary>From 0 where another number is, to 1 where none is near.</summary>
    float ClearnessOf(Vector2 place)
    {
        float clearness = 1;
        foreach (var popup in shown)
        {
            var apart = Vector2.Abs(popup.PositionAt(AgeOf(popup)) - place) / Clearance;
            clearness = Math.Min(clearness, Math.Max(apart.X, apart.Y));
        }
        return clearness;
    }

    float AgeOf(DisplayPopupText popup) => (float)(Host.Time.Now - popup.Start).TotalSeconds;

    protected override void OnFrame()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
            if (shown[i].IsOver(AgeOf(shown[i]))) shown.RemoveAt(i);
    }

    protected override void Draw(Painter painter)
    {
        foreach (var popup in shown) Draw(painter.Batch, popup);
        painter.Draw(letters.Picture);
    }

    void Draw(Batch batch, DisplayPopupText popup)
    {
        float width = 0;
        foreach (char digit in popup.Digits) width += letters.Digit(popup.Setting, digit).Width;
        float age = AgeOf(popup), scale = popup.ScaleAt(age) * Math.Min(1, Widest / width);
        var at = Node.FromCanvas(popup.PositionAt(age));
        var color = SKColors.White.WithAlpha((byte)(255 * popup.AlphaAt(age)));
        if (popup.HasWord && letters.Word(popup.Setting) is { } word) Put(word, 0, popup.Setting.HasNumber ? popup.Setting.Style.Size * .72f : 0);
        float left = -width / 2;
        foreach (char digit in popup.Digits)
        {
            var letter = letters.Digit(popup.Setting, digit);
            Put(letter, left + letter.Width / 2, 0);
            left += letter.Width;
        }

        void Put(PopupLetters.Letter letter, float x, float y)
        {
            var cell = letter.Cell;
            var place = at + new Vector2(x, y) * scale;
            batch.Add(cell, place.X, -place.Y, 0, scale / PopupLetters.Density, cell.Width / 2, cell.Height / 2, color);
        }
    }
}
