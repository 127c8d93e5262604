using Art;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Tavix.Widgets;

/// <summary>A framed picture with a short text at its lower right.</summary>
public abstract class ThingIcon : Component
{
    /// <summary>The place of the "new" mark if there is an emblem at the upper left.</summary>
    protected const float BesideEmblem = .78f;

    Sketch frame = null!;
    Label letters = null!;
    NewMark? newMark;
    float lift;

    /// <summary>As shares of its width: the font size, the right end of the text, and its height above the lower edge.</summary>
    protected abstract (float Size, float Right, float Up) LettersPlace { get; }

    /// <summary>The horizontal place of the "new" mark, as a share of its width.</summary>
    protected virtual float NewPlace => .22f;

    /// <summary>The "new" mark while it is shown, otherwise null.</summary>
    protected Node? ShownNewMark => newMark is { Text: not "" } ? newMark.Node : null;

    protected override void Build()
    {
        frame = Node.AddSketch();
        letters = Node.Add("Num").Add<Label>();
    }

    protected override void Arrange()
    {
        float side = Node.Size.X;
        var (size, right, up) = LettersPlace;
        letters.Style = new(Math.Max(Look.Small, side * size), Look.White, Line, SKTextAlign.Right) { EdgeWidth = .3f };
        letters.Node.FromTop(side * (right - .9f), side * (1 - up - lift) - 30, side * .9f, 60);
        newMark?.Node.At(side * NewPlace, side * .06f);
    }

    /// <param name="lift">How much higher the text is than usual, as a share of its width.</param>
    protected void Show(Drawing look, string text, bool isNew, float lift = 0)
    {
        frame.Drawing = look;
        letters.Text = text;
        if (isNew) newMark ??= Node.Add("New").Add<NewMark>();
        if (newMark is not null) newMark.Text = isNew ? Localize("Label_new") : "";
        this.lift = lift;
        Arrange();
    }

    /// <summary>Adds a "×" before a short amount, which makes it easier to read.</summary>
    protected static string Times(string count) => count.Length is 0 or > 3 ? count : "×" + count;
}

/// <summary>An item in the square frame of its rarity, with its amount.</summary>
public sealed class ItemIcon : ThingIcon
{
    const float MarksHeight = 8, StackStep = 38;

    StrengthMark? strength;

    protected override (float, float, float) LettersPlace => (.24f, .92f, .2f);

    /// <param name="picture">The item's sprite, or a symbol.</param>
    /// <param name="strength">The strength of the item, such as "24h".</param>
    public void Show(Symbol? picture, int rarity, string count = "", int stars = 0, bool isNew = false, string strength = "")
    {
        if (strength != "") this.strength ??= Node.Add("Strength").Add<StrengthMark>();
        if (this.strength is { } mark) mark.Text = strength;
        Show(new ItemFrame(rarity, picture, stars), Times(count), isNew, stars > 0 ? .1f : 0);
    }

    protected override void Arrange()
    {
        base.Arrange();
        if (strength is not { Text: not "" }) return;
        // Both marks lie side by side on the upper edge, so that the picture stays free. If they would cover a neighbour, one lies above the other.
        float middle = Node.Size.X / 2, newWidth = ShownNewMark?.Size.X ?? 0;
        bool areStacked = newWidth > 0 && newWidth + strength.Node.Size.X > Node.Size.X + 2 * Look.Gap;
        strength.Node.At(areStacked ? middle : middle + newWidth / 2, areStacked ? MarksHeight + StackStep / 2 : MarksHeight);
        ShownNewMark?.At(areStacked ? middle : middle - strength.Node.Size.X / 2, areStacked ? MarksHeight - StackStep / 2 : MarksHeight);
    }
}

/// <summary>A piece of equipment, with its level or amount.</summary>
public sealed class GearIcon : ThingIcon
{
    protected override (float, float, float) LettersPlace => (.2f, .88f, .28f);
    protected override float NewPlace => BesideEmblem;

    public void Show(Symbol? picture, int attribute, int rarity, string text = "", bool isNew = false) =>
        Show(new GearFrame(attribute, rarity, picture), text, isNew);
}

/// <summary>A hero or a monster as an item, with its level if needed.</summary>
public sealed class HeroIcon : ThingIcon
{
    protected override (float, float, float) LettersPlace => (.18f, .87f, .28f);
    protected override float NewPlace => BesideEmblem;

    public void Show(Sprite? face, int attribute, int rarity, string level = "", bool isNew = false) =>
        Show(new FaceFrame(rarity, attribute, face), level, isNew);
}

/// <summary>The shard that the player receives for a hero that is already owned: a cut jewel with the face in it.</summary>
public sealed class ShardIcon : ThingIcon
{
    protected override (float, float, float) LettersPlace => (.24f, .92f, .2f);
    protected override float NewPlace => BesideEmblem;

    /// <param name="attribute">The hero's colour; 0 for no emblem.</param>
    public void Show(Sprite? jewel, string count = "", bool isNew = false, int attribute = 0) =>
        Show(new Jewel(jewel, attribute), Times(count), isNew);

    /// <summary>The jewel. Its sprite has an empty border, which makes room for a frame.</summary>
    sealed record Jewel(Sprite? Sprite, int Attribute) : Drawing
    {
        const float Room = .15f;

        public override float Margin => 30;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            new Ink(canvas).Cover(Sprite, new SKRect(-width * Room, -height * Room, width * (1 + Room), height * (1 + Room)));
            if (Attribute > 0) Frames.Put(canvas, new Emblem(Attribute), width * .15f, height * .2f, width * .3f, height * .3f);
        }
    }
}

/// <summary>A player's avatar.</summary>
public sealed class Avatar : Component
{
    Sketch frame = null!;

    protected override void Build() => frame = Node.AddSketch();

    public void Show(Sprite? face) => frame.Drawing = new AvatarFrame(face);
}
