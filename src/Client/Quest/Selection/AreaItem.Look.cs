/*
 * Builds the banner in layers: the glow, the picture, the dark glass of a locked area, then the
 * texts, the rosette and the lock's tag. Setup later switches these parts on or off for its area,
 * and OnClick reads the lock's node to tell whether the area is locked.
 */
namespace Game.Quest;

partial class AreaItem
{
    public const float Height = 290;
    const float Radius = 28, TextLeft = 40;

    PressArea item = null!;
    InfoButton info = null!;
    Picture banner = null!, state = null!;
    Label stageNo = null!, stageName = null!;
    Sketch light = null!;
    Node goLock = null!;
    Tag txtLock = null!;

    protected override void Build()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        var face = Node.Add(TargetNames.Attention).FromTop(0, 0, width, height);
        light = face.AddSketch(new Halo(Radius));
        item = face.Add<PressArea>();
        banner = face.AddWindow(Radius);
        goLock = face.Add("Lock").FromTop(0, 0, width, height);
        goLock.AddSketch(new Glass(Radius, Alpha: 150, Rim: false));
        stageNo = face.Add("Title").FromTop(TextLeft, height - 142, width * .5f, 48).AddLabel(Styles.LightBody.Left() with { Color = Look.Cream });
        stageName = face.Add("Name").FromTop(TextLeft, height - 98, width * .56f, 72).AddLabel(Styles.LightTitle.Left());
        state = face.Add("Rosette").At(82, 76, 116, 116).Add<Picture>();
        var line = face.Add("LockText");
        // Set before the tag is placed, so that 28 is its left edge and a longer text grows to the
        // right.
        line.Pivot = new(0, .5f);
        txtLock = line.At(28, 60).Add<Tag>();
        txtLock.Symbol = Symbols.Padlock;
        // Added to the cell rather than the face, so it lies outside the area that opens the
        // quests.
        info = Node.Add("ButtonInfo").At(width - 64, 62).Add<InfoButton>();
    }
}
