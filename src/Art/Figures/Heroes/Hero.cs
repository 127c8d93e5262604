/*
 * Assembles a hero as a tree of named parts, each with a joint relative to its parent, a layer and
 * a drawing action. Build runs the steps in order: trunk, limbs, hands, head; within them a part
 * is added after the parent it names. Nothing is painted then: the actions run when the figure is
 * drawn, and Painted gives them a fresh Brush with the hero, the line width and the fit. Poses
 * find parts by name, as DrawAboutFace does with "head", so the names matter beyond this class.
 */
using SkiaSharp;

namespace Art;

/// <summary>Builds a hero's figure. Heroes look to the right: "near" is their side on the left, "far" the one on the right.</summary>
public sealed class Hero
{
    /// <summary>The widths of outlines. Those of the head are wider, since the head is drawn larger than it is shown.</summary>
    public const float BodyLine = 3.1f, HeadLine = 4.4f;

    /// <summary>
    /// The drawing order, from back to front. Forearms are drawn above the head, so that a raised hand is always visible, and weapons below it.
    /// </summary>
    enum Layer
    {
        /// <summary>
        /// The numeric value is what the figure receives, so moving a name changes what covers
        /// what. Held lies between Forearm and Hand, so that the fingers close over a keepsake.
        /// </summary>
        Aura, Back, Tail, Mane, Leg, Foot, Skirt, Drape, Arm, Torso, Shoulder, Braid, Weapon, Skin, Face, Glasses, Bangs, Brows, Hat, Forearm, Held, Hand,
    }

    readonly Figure figure = new();
    readonly HeroSpec hero;
    readonly Body body;

    Hero(HeroSpec hero)
    {
        this.hero = hero;
        body = hero.Body;
    }

    public static Figure Build(HeroSpec hero)
    {
        var builder = new Hero(hero);
        builder.AddTrunk();
        builder.AddLimbs("Near", -1);
        builder.AddLimbs("Far", 1);
        builder.AddHands();
        builder.AddHead();
        return builder.figure;
    }

    /// <summary>Draws a hero with the centre of the face on (0, 0). The head has the same size for all heroes, whatever their proportions.</summary>
    public static void DrawAboutFace(Ink ink, HeroSpec hero, Stance stance)
    {
        var (figure, pose) = (Build(hero), stance.Of(hero));
        var face = figure.PlaceOf("head", pose).MapPoint(Head.Middle, Head.EyeLevel);
        // Dividing by the size of the head undoes its scale. With a size of .5 and the face at
        // (10, -300), the shift is (-20, 600) and the scale 2, which brings the face to 10 * 2 -
        // 20 = 0 and -300 * 2 + 600 = 0.
        ink.At(-face.X / hero.Body.Head, -face.Y / hero.Body.Head, () => figure.Draw(ink, pose), 1 / hero.Body.Head);
    }

    void AddTrunk()
    {
        // The hips are a joint without a drawing, one leg's length above the ground at y = 0.
        figure.Add("hips", null, 0, -body.Leg, 0, null);
        Add("skirt", "hips", 0, -Body.Belly, Layer.Skirt, All(hero.Outfit.Skirt), body.SkirtFit);
        Add("torso", "hips", 0, -Body.Belly, Layer.Torso, All([Tops.Neck, .. hero.Outfit.Top]), body.TorsoFit);
        if (hero.Back.Length > 0) Add("back", "torso", 0, -body.Torso, Layer.Back, All(hero.Back), body.BackFit);
        // What follows is only for rare heroes; parts meant for all have to be added above.
        if (!hero.IsRare) return;
        Add("aura", "hips", 0, -body.Torso - 44, Layer.Aura, Aura.Ring);
        figure.Add("charms", "hips", 0, -body.Torso, 0, null);
        Add("charmNear", "charms", -108, 76, Layer.Skirt, Aura.Charm);
        Add("charmFar", "charms", 118, 92, Layer.Skirt, Aura.Charm);
    }

    void AddLimbs(string side, int sign)
    {
        var fit = SKMatrix.CreateScale(body.Limbs, 1);
        Add("leg" + side, "hips", sign * body.Hip, 0, Layer.Leg, Limbs.Leg, fit);
        // The sign mirrors the near foot. In the rest pose its joint ends at -Leg + Leg - Ankle,
        // so the ankle is Limbs.Ankle above the ground.
        Add("foot" + side, "leg" + side, 0, body.Leg - Limbs.Ankle, Layer.Foot, Limbs.Foot, SKMatrix.CreateScale(sign * body.Limbs, 1));
        // Puffed and plated sleeves have to cover the edge of the torso, so the upper arm moves
        // from the layer below it to one above.
        bool hasShoulders = hero.Outfit.Sleeves is Sleeves.Puffed or Sleeves.Plated;
        Add("arm" + side, "torso", sign * body.Shoulder.X, body.Shoulder.Y, hasShoulders ? Layer.Shoulder : Layer.Arm, Limbs.UpperArm, fit);
        Add("forearm" + side, "arm" + side, 0, body.Arm, Layer.Forearm, Limbs.Forearm, fit);
        if (hero.Outfit.Sleeves == Sleeves.Hanging) Add("drape" + side, "forearm" + side, 0, body.Arm * .4f, Layer.Drape, Limbs.Drape);
    }

    void AddHands()
    {
        var technique = hero.Weapon.Technique;
        float size = .3f + .75f * body.Limbs; // the hands of strong arms are enlarged less than the arms
        bool isClenched = hero.Keepsake is not null || technique == Technique.Shoot || hero.Stance.Free == Arm.Akimbo;
        Action<Brush> freeHand = isClenched ? Limbs.Fist : Limbs.OpenHand;
        Add("handNear", "forearmNear", 0, body.Arm, Layer.Hand, brush => brush.Put(0, 0, () => freeHand(brush), size));
        Add("handFar", "forearmFar", 0, body.Arm, Layer.Hand, brush => brush.Put(0, 0, () => Limbs.Fist(brush), size));
        if (hero.Keepsake is { } keepsake) Add("keepsake", "handNear", 0, 0, Layer.Held, keepsake);
        Add("weapon", "handFar", 0, 0, Layer.Weapon, hero.Weapon.Draw);
        // The rest is the bow: two halves of the string, each with its own joint at a tip, and an
        // arrow tied to the aiming expression, which AddHead adds under the same condition.
        if (technique != Technique.Shoot) return;
        Add("stringUp", "weapon", Weapons.BowTipX, Weapons.BowTipY, Layer.Shoulder, Weapons.BowString);
        Add("stringDown", "weapon", Weapons.BowTipX, -Weapons.BowTipY, Layer.Shoulder, Weapons.BowString);
        figure.Add("arrow", "weapon", 0, 0, (int)Layer.Held, Painted(Weapons.Arrow, BodyLine), face: Expression.Aim.Name);
    }

    void AddHead()
    {
        // A long chin still covers a little of the neck.
        float neck = body.Torso + hero.Face.Jaw.Chin * body.Head * .8f;
        figure.Add("head", "torso", 0, -neck, (int)Layer.Skin, Painted(Head.Skin, HeadLine), body.Head);
        // Each expression gets two parts, since the brows belong above the bangs and the eyes and
        // mouth below them.
        foreach (var expression in hero.Weapon.Technique == Technique.Shoot ? [.. Expression.All, Expression.Aim] : Expression.All)
        {
            OnHead("face-" + expression.Name, Layer.Face, brush => Head.EyesAndMouth(brush, expression), expression.Name);
            OnHead("brows-" + expression.Name, Layer.Brows, brush => Head.Brows(brush, expression), expression.Name);
        }
        if (hero.Face.Over.Length > 0) OnHead("glasses", Layer.Glasses, All(hero.Face.Over));
        OnHead("hairFront", Layer.Bangs, Hair.Front);
        if (hero.Hair.Back is { } mane) figure.Add("hairBack", "head", 0, Hair.ManeJoint, (int)Layer.Mane, Painted(brush => Hair.Back(brush, mane), HeadLine));
        foreach (var (index, tail) in hero.Hair.Tails.Index())
        {
            var layer = tail.IsInFront ? Layer.Braid : Layer.Tail;
            // The line is divided by the scale that the figure applies to the tail: at .5, a width
            // of 8.8 is shown as 4.4, like the rest of the head.
            figure.Add($"tail{index}", "head", tail.X, tail.Y, (int)layer, Painted(brush => Hair.Tail(brush, tail), HeadLine / tail.Scale), tail.Scale);
        }
        if (hero.Hat is { } hat) OnHead("hat", Layer.Hat, hat.Draw);
    }

    void Add(string name, string parent, float x, float y, Layer layer, Action<Brush> draw, SKMatrix? fit = null) =>
        figure.Add(name, parent, x, y, (int)layer, Painted(draw, BodyLine, fit));

    void OnHead(string name, Layer layer, Action<Brush> draw, string? face = null) =>
        figure.Add(name, "head", 0, 0, (int)layer, Painted(draw, HeadLine), face: face);

    /// <summary>
    /// The fit is nullable because a default SKMatrix is all zeros, not the identity.
    /// </summary>
    Action<Ink> Painted(Action<Brush> draw, float line, SKMatrix? fit = null) => ink => draw(new(ink, hero, line, fit ?? SKMatrix.Identity));

    /// <summary>
    /// Draws the pieces in the order of the array, so later garments cover earlier ones; an empty
    /// array draws nothing.
    /// </summary>
    static Action<Brush> All(Action<Brush>[] pieces) => brush => Array.ForEach(pieces, piece => piece(brush));
}
