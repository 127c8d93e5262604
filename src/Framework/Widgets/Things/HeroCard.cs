using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Tavix.Widgets;

/// <summary>The properties of a hero that a portrait shows.</summary>
/// <param name="Portrait">A picture of head and shoulders.</param>
public sealed record HeroLook(Sprite? Portrait, int Attribute, int Rarity, int Rank = 0);

/// <summary>One of the player's heroes: portrait, colour, rank and stars, and a strip with the level and, if there is room, a value.</summary>
public sealed class HeroCard : Component
{
    const float Foot = 40, Wide = 200, Inset = 14;
    /// <summary>The usual size of the green arrow, and that for a new rank or star.</summary>
    const float SmallArrow = 34, LargeArrow = 52;

    static readonly TextStyle LevelStyle = new(Look.Small, Look.White, Align: SKTextAlign.Left), NarrowStyle = new(Look.Small, Look.White);
    static readonly TextStyle ValueStyle = new(Look.Small, Look.Cream, Align: SKTextAlign.Right);
    static readonly TextStyle WordStyle = ValueStyle with { Color = Hex("a8ecff") };

    Sketch light = null!, picture = null!, strip = null!, stars = null!, emblem = null!, crest = null!, stat = null!, better = null!;
    Label level = null!, value = null!;
    UsedShade used = null!;

    /// <summary>Whether the green arrow shows that the hero can be improved now.</summary>
    public bool CanGrow { get => better.Node.Active; set => better.Node.Active = value; }

    /// <summary>Whether the arrow is large, to point out a new rank or star, and not only a level.</summary>
    public bool CanAscend
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            Arrange();
        }
    }

    public bool Chosen { get => light.Active; set => light.Active = value; }

    protected override void Build()
    {
        light = Node.AddSketch(new ChosenLight());
        picture = Node.AddSketch();
        // These are separate from the portrait, so that all cards share their images and a new row of a list is painted quickly.
        strip = Node.Add("Strip").AddSketch(new Strip());
        stars = Node.Add("Stars").AddSketch();
        emblem = Node.Add("Emblem").AddSketch();
        crest = Node.Add("Crest").AddSketch();
        level = Node.Add("Level").Add<Label>();
        value = Node.Add("Value").Add<Label>();
        stat = Node.Add("Stat").AddSketch();
        used = Node.Add("Used").Add<UsedShade>();
        better = Node.Add("Better").AddSketch(new Better());
        Chosen = CanGrow = false;
    }

    /// <param name="value">A number with the symbol of its meaning, or a word without a symbol.</param>
    public void Show(HeroLook hero, string level, string value = "", Symbol? stat = null)
    {
        picture.Drawing = new PortraitFrame(hero.Attribute, hero.Rarity, hero.Portrait, Foot);
        stars.Drawing = new Stars(hero.Rarity);
        emblem.Drawing = new Emblem(hero.Attribute);
        crest.Drawing = hero.Rank > 0 ? new RankCrest(hero.Rank) : null;
        this.level.Text = level;
        this.value.Text = value;
        this.stat.Drawing = stat;
        Arrange();
    }

    /// <summary>Darkens the card and names the teams that use the hero. Null removes the shade.</summary>
    public void ShowUsed(string? by) => used.Show(by);

    protected override void Arrange()
    {
        float width = Node.Size.X, height = Node.Size.Y;
        float middle = height - 32;
        bool wide = width >= Wide;
        strip.Node.At(width / 2, middle, width - 18, 46);
        stars.Node.At(width / 2, height - 65, width, width * .15f);
        emblem.Node.At(30, 30, 52, 52);
        crest.Node.At(30, 88, 46, 46);
        value.Node.Active = stat.Node.Active = wide;
        level.Style = wide ? LevelStyle : NarrowStyle;
        float levelWidth = wide ? width * .36f : width - 28;
        level.Node.FromTop(Inset, middle - 20, levelWidth, 40);
        value.Style = stat.Drawing is null ? WordStyle : ValueStyle;
        float room = stat.Drawing is null ? width - 2 * Inset - 5 - Math.Min(levelWidth, level.PreferredSize.X) : width * .36f;
        float text = Math.Min(room, value.PreferredSize.X);
        value.Node.FromTop(width - Inset - room, middle - 20, room, 40);
        stat.Node.At(width - Inset - 17 - text, middle, 32, 32);
        used.Node.FromTop(0, 0, width, height);
        // On the corner of the frame the arrow does not cover the hair.
        float arrow = CanAscend ? LargeArrow : SmallArrow;
        better.Node.At(width - arrow * .38f, arrow * .38f, arrow, arrow);
    }

    sealed record Strip : Drawing
    {
        public override float Margin => 4;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var strip = Box(0, 0, width, height, 15);
            ink.Stroke(strip, Line, 5);
            ink.Fill(strip, Down(strip.Bounds, Hex("54407a"), Hex("3a2b56")));
        }
    }

    sealed record ChosenLight : Drawing
    {
        public override float Margin => 44;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            new Halo().Draw(canvas, width, height);
            new Ink(canvas).Stroke(Box(0, 0, width, height, 24), Look.Primary, 20);
        }
    }
}

/// <summary>A hero that the player has won: a tall portrait with colour, stars and a mark if the hero is new.</summary>
public sealed class WonHero : Component
{
    Sketch picture = null!;
    NewMark newMark = null!;

    protected override void Build()
    {
        picture = Node.AddSketch();
        newMark = Node.Add("New").Add<NewMark>();
    }

    public void Show(HeroLook hero, bool isNew)
    {
        picture.Drawing = new Portrait(hero);
        newMark.Text = isNew ? Localize("Label_new") : "";
    }

    protected override void Arrange() => newMark.Node.At(Node.Size.X - 44, 8);

    sealed record Portrait(HeroLook Hero) : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            new PortraitFrame(Hero.Attribute, Hero.Rarity, Hero.Portrait).Draw(canvas, width, height);
            var dusk = Down(new SKRect(0, height - 92, 1, height - 16), Line.WithAlpha(0), Line.WithAlpha(170));
            ink.Inside(Box(9, 9, width - 18, height - 18, 17), () => ink.Fill(Box(0, height - 92, width, 92, 0), dusk));
            Frames.Put(canvas, new Emblem(Hero.Attribute), 34, 34, 62, 62);
            Frames.Put(canvas, new Stars(Hero.Rarity), width / 2, height - 40, width, 46);
        }
    }
}
