using System.Globalization;
using System.Numerics;
using SkiaSharp;
using Tavix.Engine;

namespace Game.Battle.Views;

/// <summary>All numbers that rise from fighters, drawn in one go. Those of one enemy keep out of each other's way.</summary>
public sealed class PopupTexts : Visual
{
    /// <summary>An enemy has three rows of three places for its numbers.</summary>
    const int Columns = 3, Slots = 9;
    const float SideOffset = 100, VerticalOffset = 90, RandomOffset = 20;
    /// <summary>How far the lowest row lies above its feet.</summary>
    const float Lowest = 40;
    /// <summary>No number begins nearer to the side of the screen.</summary>
    const float Edge = 110;

    readonly List<DisplayPopupText> shown = [];
    PopupLetters letters = null!;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<DisplayPopupText> Shown => shown;

    protected override void OnCreated() => letters = new(Node);

    protected override void OnDestroyed() => letters.Dispose();

    public void Show(DisplayChara chara, int number, TextSetting setting)
    {
        int slot = 0;
        var at = chara.Center + new Vector2(0, Jitter());
        if (chara is DisplayEnemy)
        {
            slot = FindSlot(chara);
            var offset = new Vector2((slot % Columns - 1) * SideOffset + Jitter(), Lowest + slot / Columns * VerticalOffset + Jitter());
            at = chara.VFXPosition(Anchor.Bottom) + offset;
        }
        at.X = Math.Clamp(at.X, Edge, Canvas.Width - Edge);
        string digits = setting.HasNumber ? Math.Abs(number).ToString(CultureInfo.InvariantCulture) : "";
        shown.Add(new(chara, digits, setting, slot, at, Host.Time.Now));
    }

    static float Jitter() => (Random.Shared.NextSingle() * 2 - 1) * RandomOffset;

    /// <summary>A free place as long as there is one, then any but the latest.</summary>
    int FindSlot(DisplayChara enemy)
    {
        var taken = shown.FindAll(popup => popup.Chara == enemy).ConvertAll(popup => popup.Slot);
        int[] free = [.. Enumerable.Range(0, Slots).Except(taken.Count < Slots ? taken : [taken[^1]])];
        return free[Random.Shared.Next(free.Length)];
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
        float age = AgeOf(popup), scale = popup.ScaleAt(age);
        var at = Node.FromCanvas(popup.PositionAt(age));
        var color = SKColors.White.WithAlpha((byte)(255 * popup.AlphaAt(age)));
        if (letters.Word(popup.Setting) is { } word) Put(word, 0, popup.Digits == "" ? 0 : popup.Setting.Style.Size * .72f);
        float left = 0;
        foreach (char digit in popup.Digits) left -= letters.Digit(popup.Setting, digit).Width / 2;
        foreach (char digit in popup.Digits)
        {
            var letter = letters.Digit(popup.Setting, digit);
            Put(letter, left + letter.Width / 2, 0);
            left += letter.Width;
        }

        void Put(PopupLetters.Letter letter, float x, float y) =>
            batch.Add(letter.Cell, at.X + x * scale, -at.Y - y * scale, 0, scale / PopupLetters.Density, letter.Cell.Width / 2, letter.Cell.Height / 2, color);
    }
}
