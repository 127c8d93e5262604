using Game.Master.Gacha;
using Game.Utility;
using static Art.Ink;

namespace Game.Gacha;

/// <summary>
/// A banner in the strip: its small picture with its name, the time at which it ends, if any, and a badge while a free draw is available.
/// </summary>
public sealed class GachaBanner : ListCell
{
    public const float Width = 455, Height = 150;
    const float Radius = 30, PeriodEdge = 12;

    Sketch light = null!, picture = null!;
    AssetSlot<Sprite> slot = null!;
    Label title = null!;
    Period period = null!;
    Badge free = null!;
    Sprite? sprite;
    GachaTopMenu menu = null!;
    GachaData gachaData = null!;

    public static string GetName(GachaConfigRecord banner) => Localize(banner.NameId == "" ? Words.Summon : banner.NameId);

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        light = Node.AddSketch(new Halo(Radius));
        picture = Node.AddSketch();
        slot = Node.Add<AssetSlot<Sprite>>();
        title = Node.Add("Name").AddLabel(Styles.LightBody.Left() with { LineHeight = 1.15f });
        period = Node.Add("Period").Add<Period>();
        period.Node.Pivot = new(0, .5f);
        period.Node.At(PeriodEdge, 119);
        period.MaxWidth = Width - 2 * PeriodEdge;
        free = Node.Add("Free").At(Width - 28, 26).Add<Badge>();
        ShowInMargins(Node);
    }

    /// <summary>Lets a wide window show the parts of the outer banners that are beside the canvas.</summary>
    static void ShowInMargins(Node node)
    {
        foreach (var visual in node.Components.OfType<Visual>()) visual.Overflows = true;
        foreach (var child in node.Children) ShowInMargins(child);
    }

    public void Set(GachaTopMenu menu, GachaData gachaData)
    {
        this.menu = menu;
        this.gachaData = gachaData;
        period.Text = "";
        // A banner stays after its end while the player has yet to decide whether to keep a draw.
        if (gachaData.OpGachaData is { } schedule && schedule.EndTime > Player.CurrentServerTime)
        {
            var end = DateTimeEx.LongToDateTime(schedule.EndTime, utcFormat: true);
            period.Text = Localize(Words.BannerEnd, end.Year, end.Month, end.Day, end.Hour, end.Minute);
        }
        title.Text = GetName(gachaData.MasterDataRecord);
        title.Wraps = title.Text.Contains(' '); // A name without spaces would break before its last letter.
        title.Node.FromTop(22, 8, 230, period.Text == "" ? Height - 16 : 90);
        slot.Load(AssetAddress.GachaBanner(gachaData.MasterDataRecord), loaded =>
        {
            sprite = loaded;
            RefreshCellView();
        });
        IconPressArea.On(Node).SetCallbacks(MoveToMiddle, clipName: UiSound.Select);
    }

    void MoveToMiddle() => menu.OnBannerClicked((int)MathF.Round((Node.CanvasPosition.X - Canvas.Width / 2) / Width));

    public override void RefreshCellView()
    {
        light.Active = menu.CurrentBannerIndex == DataIndex;
        picture.Drawing = new Framed(sprite, light.Active);
        free.Text = Badge.Mark(GachaUtility.IsFree(Player, gachaData));
    }

    sealed class Period : Plate
    {
        static readonly PlateStyle Dark = new(new Glass(20, 210, false), new(Look.Small, Look.White), 40, 28);

        protected override PlateStyle Style => Dark;
    }

    sealed record Framed(Sprite? Picture, bool IsCurrent) : Drawing
    {
        public override float Margin => 12;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var form = Box(0, 0, width, height, Radius);
            ink.Fill(Move(form, 0, 8), Line.WithAlpha(80));
            ink.Stroke(form, Line, IsCurrent ? 20 : 9);
            if (IsCurrent) ink.Stroke(form, Look.Gold, 11);
            ink.Fill(form, Look.BarLow);
            ink.Inside(form, () => ink.Cover(Picture, form.Bounds));
            if (!IsCurrent) ink.Fill(form, Line.WithAlpha(70));
        }
    }
}
