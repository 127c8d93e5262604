/*
 * Shows the materials for the next star and sends them to the hero one after another when the star
 * is gained. The new state appears only after the last flight.
 */
namespace Game.Character;

/// <summary>The materials for the next star, or all five stars if the hero already has them.</summary>
public sealed class CharaRarityUpUI : CharaStrengthUIBase
{
    const double FlightPause = .2, EndPause = .5;

    CostItemRows materials = null!;
    Sketch allStars = null!;

    protected override void Build()
    {
        materials = Node.Add("Materials").FromTop(40, 26, Node.Size.X - 60, CostItemRows.Height).Add<CostItemRows>();
        allStars = Node.Add("AllStars").At(Node.Size.X / 2, 146, 640, 130).AddSketch();
    }

    public override void Refresh(CharaData chara)
    {
        materials.Set(chara);
        allStars.Drawing = materials.Items.Any() ? null : new Stars(chara.Rarity);
    }

    public override IEnumerator<Wait> OnStrength(CharaSpineStrength spine, Action grow)
    {
        // Copied before grow, which refreshes the rows. The array must not be empty, as its last
        // item is read below.
        var costs = materials.Items.ToArray();
        foreach (var item in costs.SkipLast(1))
        {
            // Not awaited, so the flights overlap: three items start at 0, .2 and .4 seconds, and
            // only the last is waited for.
            StartRoutine(Fly(item, spine, "star", "evt_char_evolution"));
            yield return Wait.Seconds(FlightPause);
        }
        yield return StartRoutine(Fly(costs[^1], spine, "star", "evt_char_evolution"));
        grow();
        yield return Wait.Seconds(EndPause);
    }
}
