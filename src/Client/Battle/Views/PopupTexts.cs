using System.Globalization;

namespace Game.Battle.Views;

/// <summary>All numbers that rise from fighters, drawn in one go. They keep out of each other's way.</summary>
public sealed class PopupTexts : Visual
{
    const float RandomOffset = 8;
    /// <summary>Of the size that their settings give.</summary>
    const float Size = .88f;
    /// <summary>Seconds in which a fighter's numbers do not repeat their word: a volley says "Strong!" once.</summary>
    const float WordPause = .9f;
    /// <summary>A longer number gets smaller, so that it does not run into that of a neighbour.</summary>
    const float Widest = 170;
    /// <summary>A number that is nearer to a new one than this share of the clearance cannot be read any more.</summary>
    const float Hidden = .72f;

    /// <summary>Two numbers that are further apart than this, across or upwards, do not touch.</summary>
    static readonly Vector2 Clearance = new(140, 80);

    /// <summary>Where numbers begin, from the fighter's middle: the best place first.</summary>
    static readonly Vector2[] HeroPlaces = [new(0, 0), new(0, 90), new(0, 180)];
    static readonly Vector2[] EnemyPlaces =
        [new(0, 0), new(0, 100), new(0, -100), new(-120, 50), new(120, 50), new(-120, -50), new(120, -50), new(-120, 150), new(120, 150)];

    readonly List<DisplayPopupText> shown = [];
    PopupLetters letters = null!;

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<DisplayPopupText> Shown => shown;

    protected override void OnCreated() => letters = new(Node);

    protected override void OnDestroyed() => letters.Dispose();

    public void Show(DisplayChara chara, int number, TextSetting setting)
    {
        var middle = chara.Center;
        var at = middle + (chara is DisplayHero ? HeroPlaces : EnemyPlaces).MaxBy(offset => ClearnessOf(middle + offset));
        at += new Vector2(Jitter(), Jitter());
        at.X = Math.Clamp(at.X, Widest / 2, Canvas.Width - Widest / 2);
        foreach (var older in shown)
        {
            bool isMoreImportant = older.Setting == TextSetting.Critical && setting != TextSetting.Critical;
            if (!isMoreImportant && Apart(older, at) < Hidden) older.MakeWay(AgeOf(older));
        }
        bool isSaid = shown.Exists(older => older.Chara == chara && older.Setting == setting && older.HasWord && AgeOf(older) < WordPause);
        shown.Add(new()
        {
            Chara = chara,
            Digits = setting.HasNumber ? Math.Abs(number).ToString(CultureInfo.InvariantCulture) : "",
            Setting = setting,
            HasWord = !isSaid || !setting.HasNumber,
            From = at,
            Start = Host.Time.Now,
        });
    }

    static float Jitter() => (Random.Shared.NextSingle() * 2 - 1) * RandomOffset;

    /// <summary>From 0 where another number is, to 1 where none is near.</summary>
    float ClearnessOf(Vector2 place)
    {
        float clearness = 1;
        foreach (var popup in shown)
            if (!popup.IsMakingWay) clearness = Math.Min(clearness, Apart(popup, place));
        return clearness;
    }

    /// <summary>How far a number is from a place, in clearances.</summary>
    float Apart(DisplayPopupText popup, Vector2 place)
    {
        var apart = Vector2.Abs(popup.PositionAt(AgeOf(popup)) - place) / Clearance;
        return Math.Max(apart.X, apart.Y);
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
        float age = AgeOf(popup), scale = popup.ScaleAt(age) * Math.Min(Size, Widest / width);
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
