using System.Globalization;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Boot;

partial class TitleSceneController
{
    static readonly TextStyle TapStyle = new(58, Look.White, Hex("7a3f5a")) { EdgeWidth = .24f }, PercentStyle = new(38, Look.White);

    Button btnScreen = null!;
    Node downloadImage = null!;
    Gauge downloadBar = null!;
    Label downloadPercent = null!, tapText = null!;

    protected override void Build()
    {
        base.Build();
        downloadImage = Node.Add("Download").FromTop(90, 1772, 900, 92);
        downloadImage.Add<Sketch>().Drawing = new Glass(40);
        downloadBar = downloadImage.Add("Bar").FromTop(40, 32, 690, 28).Add<Gauge>();
        downloadPercent = downloadImage.Add("Percent").FromTop(740, 16, 140, 60).Add<Label>();
        downloadPercent.Style = PercentStyle;
        tapText = Node.Add("Tap").FromTop(40, 1760, 1000, 90).Add<Label>();
        (tapText.Style, tapText.Text, tapText.Node.Active) = (TapStyle, Localize("Title_tap"), false);
        btnScreen = Node.Add("ButtonScreen").FromTop(0, 0, Canvas.Width, Canvas.Height).Add<Button>();
    }

    void SetDownloadProgress(float percent)
    {
        downloadBar.Value = percent;
        downloadPercent.Text = string.Create(CultureInfo.InvariantCulture, $"{percent * 100:0}%");
    }

    void ShowTapPrompt()
    {
        downloadImage.Active = false;
        tapText.Node.Active = true;
    }
}
