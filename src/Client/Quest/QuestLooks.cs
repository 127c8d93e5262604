using static Art.Ink;

namespace Game.Quest;

/// <summary>Parts that several pages of the quest menu share.</summary>
static class QuestLooks
{
    /// <summary>Adds a picture with round corners and an outline, in the size of the node.</summary>
    public static Picture AddWindow(this Node node, float radius, bool hasGoldLine = true)
    {
        var (width, height) = (node.Size.X, node.Size.Y);
        var pane = node.Add("Pane").FromTop(0, 0, width, height);
        pane.Mask = new(radius);
        pane.Add("Ground").FromTop(0, 0, width, height).Add<Fill>().Color = Look.Track;
        node.Add("Rim").FromTop(0, 0, width, height).AddSketch(new WindowRim(radius, hasGoldLine));
        return pane.Add("Picture").FromTop(0, 0, width, height).Add<Picture>();
    }

    /// <summary>Returns the stars of a quest, or null if it has none to win.</summary>
    public static QuestStars? StarsOf(IQuestRecord quest) => quest.GetAchievement(Player) is { } won ? new(won.Bits) : null;

    /// <summary>Shows the rosette of a quest or an area that is won, or that has nothing left to win.</summary>
    public static void ShowRosette(this Picture picture, bool isClear, bool isComplete)
    {
        picture.Node.Active = isClear || isComplete;
        if (picture.Node.Active) picture.Show(isComplete ? "badge_icon_complete" : "badge_icon_clear_01");
    }

    sealed record WindowRim(float Radius, bool HasGoldLine) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Stroke(Box(-1, -1, width + 2, height + 2, Radius + 1), Line, 6);
            if (HasGoldLine) ink.Stroke(Box(6, 6, width - 12, height - 12, Radius - 6), Look.GlassRim, 4);
        }
    }
}
