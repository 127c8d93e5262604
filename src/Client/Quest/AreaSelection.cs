namespace Game.Quest;

/// <summary>The areas of one family of quests.</summary>
public sealed partial class AreaSelection : PageTransition.IPage
{
    /// <summary>Story, daily dungeons and event dungeons. <see cref="Limit"/> has no areas of its own, and so no tab.</summary>
    public enum ToggleType { Main, Week, Limit, Event }
}
