/*
 * Builds the dialog's view: rays behind a panel, a chest rising over its top, a row of rewards and
 * a foot. Refresh in the other half sets which of these are visible.
 */
using static Art.Ink;

namespace Game.Mission;

partial class DialogDailyMissionReward
{
    const float ChestSize = 340, RaysSize = 1160, IconSize = 136;

    Chest chest = null!;
    Node rays = null!;
    RewardIcons items = null!;
    GelButton btnGetReward = null!;
    Label txtPoint = null!;

    protected override void Build()
    {
        base.Build();
        rays = Node.Add("Rays").At(Canvas.Width / 2, 640, RaysSize, RaysSize);
        rays.AddSketch(new Sunburst(Hex("ffe9a0").WithAlpha(50), 12)).Overflows = true;
        rays.Active = false;
        // The rays were added after base.Build, so Root has to move behind them in the order to be
        // drawn on top.
        Root.MoveLast();
        AddPanel().HasClose = true;

        var column = AddColumn(inset: 50);
        var top = column.AddRow("Top", 124);
        chest = top.Add("Chest").At(top.Size.X / 2, -110, ChestSize, ChestSize).Add<Chest>();
        items = column.AddRow("Rewards", IconSize).Add<RewardIcons>();
        items.Align = .5f;
        var foot = column.AddRow("Foot", GelButton.Large + Look.Space);
        btnGetReward = foot.Add("ButtonOk").FromTop(foot.Size.X / 2 - 210, Look.Space + Look.Gap, 420, GelButton.Large)
            .AddButton(Role.Primary, Localize(Words.CollectReward));
        // Takes the same strip as the button, since Refresh shows only one of the two.
        txtPoint = foot.Add("Point").FromTop(0, Look.Space + Look.Gap, foot.Size.X, GelButton.Large).Add<Label>();
    }
}
