/*
 * Build makes the show and one button for each entry of the clip list. The buttons and the opening
 * of the menu both go through PlayAnim to the same controller, whose time OnFrame polls for the
 * clock.
 */
namespace Game.Gacha;

/// <summary>For developers: plays any step of the show with the steps that follow it, and shows the time of the clip.</summary>
public sealed class GachaAnimViewerMenu : GachaMenuBase
{
    const int Columns = 4;
    const float ButtonWidth = 240;

    GachaAnimDataManager controller = null!;
    Label clock = null!;
    /// <summary>
    /// Starts below zero, so that a clip standing at 0 still differs from it and the first frame
    /// writes the clock.
    /// </summary>
    float shownTime = -1;

    protected override void Build()
    {
        base.Build();
        controller = Node.Add("Show").CoverCanvas().Add<GachaAnimDataManager>();
        Node.Add("Bar").FromTop(0, 0, Canvas.Width, Bar.Height).Add<Bar>().Title = Localize(Words.Summon);
        clock = Node.Add("Clock").FromTop(700, 30, 344, 80).AddLabel(Styles.LightLarge.Right());
        // Fills rows from the left: entry 5 gets column 1 of row 1, so its top is at 1700 + 104 =
        // 1804.
        foreach (var (i, setting) in GachaAnimData.GachaAnimList.Index())
            Node.Add(setting.Name).FromTop(Look.Margin + i % Columns * (ButtonWidth + Look.Gap), 1700 + i / Columns * 104, ButtonWidth, GelButton.Small)
                .AddButton(Role.Tool, setting.Name).OnClickExt(() => PlayAnim(setting.Name, null));
    }

    protected override void OnUiAwake() => PlayAnim(GachaAnimData.Intro1, null);

    public void PlayAnim(string name, Action? onComplete) => controller.Play(name, onComplete);

    protected override void OnFrame()
    {
        if (controller.Time == shownTime) return;
        var time = TimeSpan.FromSeconds(shownTime = controller.Time);
        clock.Text = $"{time.Hours:00}:{time.Minutes:00}:{time.Seconds:00}:{time.Milliseconds:00}";
    }

    internal override void Leave() => CloseUi();
}
