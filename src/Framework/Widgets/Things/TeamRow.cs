/*
 * Shows a team in five fixed places, each made of a card, a symbol and a power text. Build creates
 * all of them hidden; Show fills and reveals one place, and Clear hides it again. Arrange
 * positions hidden places too, so a gap in the team stays a gap and neither Show nor Clear needs a
 * new layout.
 */
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>Up to five heroes side by side in a tray, each with its power below.</summary>
public sealed class TeamRow : Component
{
    public const float Height = 308;
    const int Places = 5;

    static readonly TextStyle Letters = Styles.Body;

    readonly (HeroCard Card, Sketch Stat, Label Power)[] places = new (HeroCard, Sketch, Label)[Places];

    protected override void Build()
    {
        Node.AddSketch(new Tray());
        for (int i = 0; i < Places; i++)
        {
            var place = places[i] = (Node.Add("Hero").Add<HeroCard>(), Node.Add("Stat").AddSketch(), Node.Add("Power").Add<Label>());
            place.Stat.Drawing = Symbols.Power;
            place.Power.Style = Letters;
            Clear(i);
        }
    }

    /// <summary>
    /// The place counts from 0 to 4; any other index throws.
    /// </summary>
    public void Show(int place, HeroLook hero, string level, string power)
    {
        var (card, stat, letters) = places[place];
        card.Node.Active = stat.Node.Active = letters.Node.Active = true;
        card.Show(hero, level);
        letters.Text = power;
    }

    public void Clear(int place)
    {
        var (card, stat, letters) = places[place];
        card.Node.Active = stat.Node.Active = letters.Node.Active = false;
    }

    protected override void Arrange()
    {
        // At a width of 1000, each is 196 and a card 184 wide; the last card runs from 800 to 984,
        // which leaves 16 free on both sides.
        float each = (Node.Size.X - 20) / Places, width = each - 12, height = Node.Size.Y - 78;
        for (int i = 0; i < Places; i++)
        {
            float left = 16 + i * each, middle = left + width / 2;
            places[i].Card.Node.FromTop(left, 20, width, height);
            places[i].Stat.Node.At(middle - 50, height + 50, 42, 42);
            places[i].Power.Node.FromTop(middle - 30, height + 30, width / 2 + 30, 42);
        }
    }
}
