using Game.Master.Shop;

namespace Game.Social;

/// <summary>Shows a sticker, still or moving.</summary>
sealed class StampView : Component
{
    const int Still = 0, Moving = 1;

    Picture still = null!;
    GifImage moving = null!;

    protected override void Build()
    {
        still = Node.Add("Still").Add<Picture>();
        still.KeepsAspect = true;
        moving = Node.Add("Moving").Add<GifImage>();
    }

    protected override void Arrange()
    {
        still.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
        moving.Node.FromTop(0, 0, Node.Size.X, Node.Size.Y);
    }

    /// <param name="stamp">Null shows nothing.</param>
    public void Show(StampShopRecord? stamp)
    {
        still.Show(stamp?.StampAnimation == Still ? AssetAddress.Stamp(stamp) : []);
        if (stamp?.StampAnimation == Moving) moving.SetGifFromAddress(stamp.StampName, autoPlay: true);
        else moving.Clear();
    }
}
