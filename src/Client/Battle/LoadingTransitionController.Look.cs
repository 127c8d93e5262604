/*
 * Builds the look of the loading screen: a night backdrop over the whole canvas, scattered stars
 * and a loading sign.
 */
using Art;

namespace Game.Battle;

partial class LoadingTransitionController
{
    const int StarCount = 46;

    protected override void Build()
    {
        base.Build();
        // Starts invisible, because Cover fades the node in to 1 after the scene has loaded.
        Node.Alpha = 0;
        var night = Node.Add("Night").CoverCanvas().AddBackdrop(Look.Night);
        night.Node.Add<TouchArea>().FillsMargins = true;
        for (int i = 0; i < StarCount; i++)
        {
            // The sizes repeat as 3, 5, 7 with the index.
            float size = 3 + i % 3 * 2;
            var star = Node.Add("Star").At(View.Chance(i, 1) * Canvas.Width, View.Chance(i, 2) * Canvas.Height, size, size);
            star.AddSketch(new Disc(SKColors.White));
            star.Alpha = .12f + .3f * View.Chance(i, 3);
        }
        Node.AddMarginStars(top: 60);
        var sign = Node.Add("Sign").At(Canvas.Width / 2, 940);
        sign.Scale = new(1.4f);
        sign.Add<LoadingSign>();
    }
}
