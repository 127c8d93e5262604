using Game.Character;

namespace Game.Battle.Results;

/// <summary>A hero with a shadow, scaled to the height of the node, including any hat.</summary>
public sealed class StandingHero : Component
{
    public void Show(int heroId, string clip)
    {
        float height = Node.Size.Y;
        Node.Add("Shadow").At(Node.Size.X / 2, height, height * .52f, height * .09f).AddSketch(new FootShadow());
        Node.Add("Figure").At(Node.Size.X / 2, height).Add<FigureView>().ShowHero(heroId, height, clip);
    }
}
