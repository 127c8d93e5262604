namespace Game.Character;

/// <summary>A row of stars as high as its node. New stars can fall into it.</summary>
public class Rarity : Component
{
    const float Step = .84f, Beat = 1 / 6f, LandTime = .25f, AnimTime = .75f;

    readonly List<Node> stars = [];

    protected IReadOnlyList<Node> Stars => stars;

    /// <summary>The position of the row in its node: 0 is the left end, 1 the right.</summary>
    public float Align { get; set; } = .5f;

    public void Set(int rarity)
    {
        rarity = Math.Min(rarity, Tavix.Widgets.Stars.Max);
        if (rarity == stars.Count) return;
        foreach (var star in stars) star.Destroy();
        stars.Clear();
        while (stars.Count < rarity) AddStar(rarity);
    }

    /// <summary>Moves the stars aside for the new ones, which fall in from above the screen.</summary>
    public IEnumerator<Wait> PlayRarityUpAnim(int toRarity)
    {
        toRarity = Math.Min(toRarity, Tavix.Widgets.Stars.Max);
        foreach (var (i, star) in stars.Index()) star.DoMove(PlaceOf(i, toRarity), 2 * Beat);
        while (stars.Count < toRarity)
        {
            var star = AddStar(toRarity);
            star.Scale = new(20);
            star.Alpha = 0;
            star.DoScale(3, Beat);
            star.DoScale(1, LandTime).After(2 * Beat);
            star.DoFade(.3f, Beat).With(Eases.Linear);
            star.DoFade(.5f, Beat).With(Eases.Linear).After(Beat);
            star.DoFade(1, LandTime).With(Eases.Linear).After(2 * Beat);
        }
        yield return Wait.Seconds(AnimTime);
    }

    Node AddStar(int of)
    {
        var star = Node.Add("Star");
        star.Size = new(Node.Size.Y);
        star.Position = PlaceOf(stars.Count, of);
        star.AddSketch(new Stars(1));
        stars.Add(star);
        return star;
    }

    Vector2 PlaceOf(int index, int of)
    {
        float size = Node.Size.Y, free = Node.Size.X - size - (of - 1) * size * Step;
        return new((size - Node.Size.X) / 2 + free * Align + index * size * Step, 0);
    }
}
