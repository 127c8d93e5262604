using System.Globalization;

namespace Game.Battle.Views;

/// <summary>
/// All numbers that rise from fighters, drawn in one go. Hits of the same kind in quick succession add up to one number. The larger its share of the
/// fighter's hit points, the larger the number is drawn. Numbers and words do not overlap.
/// </summary>
public sealed class PopupTexts : Visual
{
    /// <summary>Seconds after a hit in which the next one of its kind is added to the same number.</summary>
    const float VolleyTime = .45f;
    /// <summary>
    /// Factors on the size given by their settings: for the smallest hits, and for those that take a share of <see cref="HeavyShare"/> or more of the
    /// hit points.
    /// </summary>
    const float MinScale = .85f, MaxScale = 1.45f, HeavyShare = .4f;
    /// <summary>The greatest width of a number. Longer ones are scaled down, so that they leave room for the neighbours.</summary>
    const float MaxWidthOnHero = 172, MaxWidthOnEnemy = 300;
    /// <summary>How far the word is above the number, as a factor on the number's size.</summary>
    const float WordLift = .78f;
    const float Edge = 7, MaxStartY = Canvas.Height - 240;
    /// <summary>How much of a tall fighter's head a number may cover at its start, since it rises at once.</summary>
    const float Forehead = 110;
    /// <summary>How much nearer a number must be to its own enemy than to any other. Otherwise it would seem to hang between two.</summary>
    const float Lead = 40;

    /// <summary>How many seconds ahead two numbers are checked for overlap. They rise at different speeds, so several moments are checked.</summary>
    static readonly float[] Moments = [0, .3f, .6f, .9f];

    /// <summary>Puts places below the first number, where the next one would cover the face, behind those beside it.</summary>
    const int Below = 500;

    /// <summary>Where numbers can start, relative to the place above the head. The best places come first, those that cover the face last.</summary>
    static readonly Vector2[] HeroPlaces = [.. Enumerable.Range(0, 10).Select(row => new Vector2(0, row * 40))];
    static readonly Vector2[] EnemyPlaces =
    [
        .. from row in Enumerable.Range(-8, 18)
           from x in new[] { 0, -80, 80, -160, 160, -240, 240 }
           orderby (row < 0 ? Below - 90 * row : 30 * row) + 2 * Math.Abs(x)
           select new Vector2(x, row * 30),
    ];

    readonly List<DisplayPopupText> shown = [];
    /// <summary>The feet and heads of the enemies that the number being placed is not about.</summary>
    readonly List<(Vector2 Feet, Vector2 Head)> others = [];
    IReadOnlyCollection<DisplayEnemy> enemies = null!;
    PopupLetters letters = null!;

    /// <summary>The visible numbers, oldest first.</summary>
    public IReadOnlyList<DisplayPopupText> Shown => shown;

    /// <param name="enemies">The enemies on the field. The battle keeps this collection up to date.</param>
    public void Set(IReadOnlyCollection<DisplayEnemy> enemies) => this.enemies = enemies;

    /// <summary>The letters are drawn one frame later, since the frame in which the battle is built already has enough work.</summary>
    protected override void OnStarted() => letters = new(Node);

    public void CreatePopupText(DisplayChara chara, int number, TextSetting setting)
    {
        var volley = shown.Find(older => older.Chara == chara && older.Setting == setting && AgeOf(older) < VolleyTime);
        if (volley is not null) shown.Remove(volley);
        var popup = Make(chara, Math.Abs(number) + (volley?.Number ?? 0), setting);
        Place(popup, wish: volley?.From);
        shown.Add(popup);
    }

    public float AgeOf(DisplayPopupText popup) => (float)(Host.Time.Now - popup.Start).TotalSeconds;

    DisplayPopupText Make(DisplayChara chara, int number, TextSetting setting)
    {
        string digits = setting.HasNumber ? number.ToString(CultureInfo.InvariantCulture) : "";
        var word = letters.Word(setting);
        float width = Math.Max(WidthOf(digits, setting), word?.Width ?? 0), size = setting.Style.Size;
        float weight = Math.Min(1, number / (HeavyShare * chara.Chara.CalcMaxHp));
        float scale = Math.Min(float.Lerp(MinScale, MaxScale, weight), (chara is DisplayHero ? MaxWidthOnHero : MaxWidthOnEnemy) / width);
        float above = word is not null && setting.HasNumber ? size * (WordLift + PopupLetters.WordSize / 2) : size * .42f;
        return new()
        {
            Chara = chara,
            Number = number,
            Digits = digits,
            Setting = setting,
            Scale = scale,
            Box = SKRect.Inflate(new(-width / 2 * scale, -size * .42f * scale, width / 2 * scale, above * scale), Edge, Edge),
            Start = Host.Time.Now,
        };
    }

    /// <summary>
    /// Puts a number in the first free place that is clearly nearest to its own enemy. If there is none, the oldest numbers in the way fade early.
    /// </summary>
    void Place(DisplayPopupText popup, Vector2? wish)
    {
        var own = FeetAndHead(popup.Chara);
        others.Clear();
        if (popup.Chara is DisplayEnemy)
            foreach (var enemy in enemies)
                if (enemy != popup.Chara) others.Add(FeetAndHead(enemy));

        var start = StartOf(popup);
        var best = wish ?? start;
        float least = Hidden(best);
        foreach (var offset in popup.Chara is DisplayHero ? HeroPlaces : EnemyPlaces)
        {
            if (least == 0) break;
            float hidden = Hidden(start + offset);
            if (hidden < least) (best, least) = (start + offset, hidden);
        }
        MoveTo(best);
        foreach (var older in shown)
            if (WouldOverlap(popup, older)) older.FadeEarly(AgeOf(older));

        void MoveTo(Vector2 at) => popup.From = new(Math.Clamp(at.X, popup.Box.Right, Canvas.Width - popup.Box.Right), Math.Min(at.Y, MaxStartY));

        float Hidden(Vector2 at)
        {
            MoveTo(at);
            if (IsNearAnother(popup.From) || IsNearAnother(popup.From + new Vector2(0, DisplayPopupText.Rise))) return float.MaxValue;
            float hidden = 0;
            foreach (var older in shown)
                if (WouldOverlap(popup, older)) hidden += older.Box.Width / (AgeOf(older) + VolleyTime);
            return hidden;
        }

        bool IsNearAnother(Vector2 at)
        {
            float leastToOthers = Distance(at, own) + Lead;
            foreach (var other in others)
                if (Distance(at, other) < leastToOthers) return true;
            return false;
        }
    }

    /// <summary>Returns where a fighter stands, even while its figure falls from the sky or leaps at a hero.</summary>
    static (Vector2 Feet, Vector2 Head) FeetAndHead(DisplayChara chara) => (chara.VFXPosition(Anchor.Bottom), chara.VFXPosition(Anchor.Top));

    /// <summary>Returns the distance to the upright line between the feet and the head.</summary>
    static float Distance(Vector2 at, (Vector2 Feet, Vector2 Head) figure) => Vector2.Distance(at, Vector2.Clamp(at, figure.Feet, figure.Head));

    /// <summary>Returns the place above the fighter's head, or the one below the face if the fighter is too tall for that.</summary>
    static Vector2 StartOf(DisplayPopupText popup)
    {
        var head = popup.Chara.VFXPosition(Anchor.Top) - new Vector2(0, popup.Box.Top);
        return head.Y - Forehead > MaxStartY ? popup.Chara.Center - new Vector2(0, DisplayPopupText.Rise) : head;
    }

    bool WouldOverlap(DisplayPopupText popup, DisplayPopupText older)
    {
        if (older.IsFadingEarly) return false;
        float age = AgeOf(older);
        foreach (float moment in Moments)
            if (!older.IsOver(age + moment) && popup.BoxAt(moment).IntersectsWith(older.BoxAt(age + moment))) return true;
        return false;
    }

    float WidthOf(string digits, TextSetting setting)
    {
        float width = 0;
        foreach (char digit in digits) width += letters.Digit(setting, digit).Width;
        return width;
    }

    protected override void OnFrame()
    {
        for (int i = shown.Count - 1; i >= 0; i--)
            if (shown[i].IsOver(AgeOf(shown[i]))) shown.RemoveAt(i);
    }

    protected override void Draw(Painter painter)
    {
        if (shown.Count == 0) return;
        foreach (var popup in shown) Draw(painter.Batch, popup);
        painter.Draw(letters.Picture);
    }

    void Draw(Batch batch, DisplayPopupText popup)
    {
        float age = AgeOf(popup), scale = popup.ScaleAt(age);
        var at = Node.FromCanvas(popup.PositionAt(age));
        var color = SKColors.White.WithAlpha((byte)(255 * popup.AlphaAt(age)));
        if (letters.Word(popup.Setting) is { } word) Put(word, 0, popup.Setting.HasNumber ? popup.Setting.Style.Size * WordLift : 0);
        float left = -WidthOf(popup.Digits, popup.Setting) / 2;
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
