namespace Game.UI;

/// <summary>A hero who says that a page has no entries yet, and how to get some. Its node must have the size of the canvas.</summary>
public sealed class EmptyShelf : Component
{
    const float Middle = Canvas.Width / 2, Feet = 1180, TextWidth = 900;

    FigureView hero = null!;
    Label title = null!, hint = null!;

    protected override void Build()
    {
        Node.Add("Light").At(Middle, Feet - 260, 860, 860).AddSketch(new Glow(Art.Ink.Hex("ffd8ec").WithAlpha(230)));
        Node.Add("Shadow").At(Middle, Feet, 256, 40).AddSketch(new FootShadow());
        var stand = Node.Add("Stand").At(Middle, Feet);
        stand.Add<Popping>();
        hero = stand.Add("Hero").Add<FigureView>();
        hero.Node.Scale = new(1.8f);
        title = Node.Add("Title").At(Middle, Feet + 110, TextWidth, 70).AddLabel(Styles.Title);
        hint = Node.Add("Hint").At(Middle, Feet + 184, TextWidth, 56).AddLabel(Styles.SoftBody);
    }

    public void Show(int heroId, string title, string hint)
    {
        hero.Show(AssetAddress.CharacterModel(heroId));
        this.title.Text = title;
        this.hint.Text = hint;
    }
}
