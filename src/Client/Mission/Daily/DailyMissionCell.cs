/*
 * Adds a star with the mission's points to the common mission row. Build creates the star and its
 * label, and Setup fills in the number for a record.
 */
using static Art.Ink;

namespace Game.Mission;

/// <summary>A daily mission, with its points on a star.</summary>
sealed class DailyMissionCell : MissionRow
{
    public const float Height = 156;

    static readonly TextStyle PointStyle = Styles.LightBody with { Edge = Hex("9a4a10"), EdgeWidth = .26f };
    /// <summary>
    /// One drawing for the row and for the star that flies to the counter after a claim.
    /// </summary>
    public static readonly Symbol Star = Symbol.Of(ink => ink.Shape(Soft(6, Corners(10, 50, 33)), Hex("ffd23c"), 3.5f, 6, 3));

    Label point = null!;

    /// <summary>
    /// DailyMission reads its position as the start of that flight.
    /// </summary>
    public Node PointStar { get; private set; } = null!;

    protected override Vector2 TitlePlace => new(170, 50);

    protected override void Build()
    {
        base.Build();
        PointStar = Node.Add("Star").At(82, Height / 2 + 2, 136, 136);
        PointStar.AddSketch(Star);
        point = Node.Add("Point").At(82, Height / 2 + 6, 124, 48).AddLabel(PointStyle);
    }

    public override void Setup(IMission record, Action<IMission> onClaim)
    {
        // The cast below requires a daily mission record; another IMission would throw.
        base.Setup(record, onClaim);
        point.Text = Localize("DailyMission_point＿preview", ((Master.Core.DailyMissionRecord)record).Point);
    }
}
