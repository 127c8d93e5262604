/*
 * Draws one condition as a text beside a dim star, with a lit star hidden at the same place. The
 * owner sets the text, then calls LightAtOnce for a star won earlier or Light for one that falls
 * into place; both end in the same look.
 */
namespace Game.Battle.Results;

/// <summary>A quest's condition for one of its stars. It is dim until the star lands on it.</summary>
public sealed class ConditionRow : Component
{
    public const float Height = 84;
    const float StarSize = 70, TextLeft = 110;
    const double FallTime = .2;

    Sketch ground = null!;
    Node star = null!;
    Label label = null!;

    public string Text { get => label.Text; set => label.Text = value; }
    public bool IsLit => star.Active;

    protected override void Build()
    {
        ground = Node.AddSketch(new Row());
        // Takes its width from the node, which must have its size before this component is added.
        label = Node.Add("Text").FromTop(TextLeft, 0, Node.Size.X - TextLeft - 30, Height).AddLabel(Styles.Large.Left());
        AddStar("Off", won: 0);
        star = AddStar("On", won: 1);
        star.Active = false;
    }

    Node AddStar(string name, int won)
    {
        var node = Node.Add(name).At(56, Height / 2, StarSize, StarSize);
        node.AddSketch(new QuestStars(won, Count: 1));
        return node;
    }

    /// <summary>Shows a star that was won earlier, without an animation.</summary>
    public void LightAtOnce()
    {
        star.Active = true;
        ground.Drawing = new Row(Marked: true);
    }

    public void Light()
    {
        // IsLit is true from here on, although the star is still falling.
        star.Active = true;
        star.Scale = new(3);
        star.Turn = 120;
        star.DoTurn(0, FallTime);
        star.DoScale(1, FallTime).With(Eases.InQuad).OnComplete(() =>
        {
            // The row is marked only when the star lands, together with the jolt and the sparks.
            ground.Drawing = new Row(Marked: true);
            Node.DoPunch(new(0, -7), .25, swings: 3);
            Sparkle.Play(star, radius: 110);
        });
    }
}
