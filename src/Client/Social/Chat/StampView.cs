/*
 * Draws a sticker as a still picture or as an animation, with its words along the lower edge.
 * Build creates both layers and the label, Arrange fits them to the node's size, and Show fills
 * the layer that matches the record and empties the other.
 */
using Game.Master.Shop;

namespace Game.Social;

/// <summary>Shows a sticker, static or animated, with its text in the player's language.</summary>
sealed class StampView : Component
{
    const int Still = 0, Moving = 1;
    const float WordsHeight = 60, WordsInset = 8;

    static readonly SKColor[] WordColors = [new(0xFFFF8078), new(0xFFFF9FC4), new(0xFFFFC04A), new(0xFF9CE070), new(0xFFC8A8FF), new(0xFF8AD4FF)];

    Label words = null!;
    Picture still = null!;
    GifImage moving = null!;

    protected override void Build()
    {
        still = Node.Add("Still").Add<Picture>();
        still.KeepsAspect = true;
        moving = Node.Add("Moving").Add<GifImage>();
        words = Node.Add("Words").AddLabel(Styles.LightLarge);
    }

    protected override void Arrange()
    {
        still.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
        moving.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
        words.Node.FromTop(WordsInset, Node.Size.Y - WordsHeight, Node.Size.X - 2 * WordsInset, WordsHeight);
    }

    /// <param name="stamp">Null shows nothing.</param>
    public void Show(StampShopRecord? stamp)
    {
        // Without a stamp the left side is null, which does not equal Still although Still is 0,
        // so the picture is emptied then too.
        still.Show(stamp?.StampAnimation == Still ? AssetAddress.Stamp(stamp) : []);
        if (stamp?.StampAnimation == Moving) moving.SetGifFromAddress(stamp.StampName, autoPlay: true);
        else moving.Clear();
        words.Text = stamp is null ? "" : Localize(stamp.DisplayId);
        // The remainder ties the colour to the id, so a sticker looks the same each time: id 8
        // takes the colour at index 2.
        if (stamp is not null) words.Style = Styles.LightLarge with { Color = WordColors[stamp.Id % WordColors.Length], EdgeWidth = .34f };
    }
}
