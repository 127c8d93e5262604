using static Art.Ink;

namespace Game.Boot;

partial class TitleSceneController
{
    const float BlinkAlpha = .2f, BlinkSeconds = 1;
    /// <summary>A tap in the margins of the window counts too, whatever the window's size.</summary>
    const float TapSize = 10 * Canvas.Height;

    static readonly TextStyle TapStyle = Styles.LightHuge with { Edge = Hex("7a3f5a"), EdgeWidth = .24f };
    static readonly TextStyle PercentStyle = new(Look.Large, Look.White), CaptionStyle = new(Look.Small, Look.White);

    TitleScenery scenery = null!;
    Button btnScreen = null!;
    Node downloadImage = null!;
    Gauge downloadBar = null!;
    Label downloadPercent = null!, tapText = null!;

    protected override void Build()
    {
        base.Build();
        scenery = Node.Add("Scenery").CoverCanvas().Add<TitleScenery>();

        downloadImage = Node.Add("Download").FromTop(90, 1772, 900, 92);
        downloadImage.AddSketch(new Glass(40));
        downloadBar = downloadImage.Add("Bar").FromTop(40, 32, 700, 28).Add<Gauge>();
        downloadPercent = downloadImage.Add("Percent").FromTop(746, 16, 140, 60).AddLabel(PercentStyle);
        downloadImage.Add("Caption").FromTop(0, 96, 900, 44).AddLabel(CaptionStyle, Localize("Title_loading"));

        tapText = Node.Add("Tap").FromTop(40, 1773, 1000, 90).AddLabel(TapStyle, Localize("Title_tap"));
        tapText.Node.Active = false;
        btnScreen = Node.Add("ButtonScreen").At(Canvas.Width / 2f, Canvas.Height / 2f, TapSize, TapSize).Add<Button>();
    }

    public void SetDownloadProgress(float percent)
    {
        downloadBar.Value = percent;
        downloadPercent.Text = CommonFunc.FormatPercent(percent);
    }

    /// <summary>Shows either the prompt, with which a tap anywhere counts, or the progress of the download.</summary>
    void ShowTapPrompt(bool isShown)
    {
        downloadImage.Active = !isShown;
        tapText.Node.Active = btnScreen.Node.Active = isShown;
        if (isShown) tapText.Node.DoFade(BlinkAlpha, BlinkSeconds).With(Eases.Linear).Swing();
    }

    /// <summary>Fades to a dark screen, so that the title does not appear again between the opening story and the garden.</summary>
    void DrawCurtain()
    {
        var curtain = Node.Add("Curtain").CoverCanvas().AddBackdrop(Look.Night).Node;
        curtain.Alpha = 0;
        curtain.DoFade(1, 1);
    }
}
