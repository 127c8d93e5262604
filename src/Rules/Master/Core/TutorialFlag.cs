using Game.Players;

namespace Game.Master.Core;

public partial class TutorialFlag
{
    /// <summary>The step that a player is to take next. Null after the tutorial, and for an id that is not in the table.</summary>
    public TutorialFlagRecord? GetCurrent(PlayerState player) => player.BaseComp switch
    {
        { IsTutorialFinished: true } => null,
        { TutorialId: 0 } => Records.Values.MinBy(step => step.Id),
        var me => Find(me.TutorialId),
    };
}

/// <summary>The commands by which a chapter leads the player, as stories and the table of steps spell them.</summary>
public static class TutorialCommands
{
    public const string Attention = "Tutorial_Attention", AttentionOff = "Tutorial_AttentionOff", Menu = "Tutorial_Menu";
    public const string CameraMove = "Tutorial_CameraMove", CameraZoom = "Tutorial_CameraZoom", WallUnlock = "Tutorial_WallUnlock";
    public const string UseBuilding = "Tutorial_UseBuilding", QuestSelect = "Tutorial_QuestSelect", DeckEdit = "Tutorial_DeckEdit";

    // Each of these is the goal of a step: the request to which it leads advances the tutorial.
    public const string InputName = "Tutorial_InputName", Collect = "Tutorial_Collect", UpgradeBuilding = "Tutorial_UpgradeBuilding";
    public const string Gacha = "Tutorial_Gacha", Battle = "Tutorial_Battle", RemoveObstacle = "Tutorial_RemoveObstacle";
    public const string Strength = "Tutorial_Strength", CreateBuilding = "Tutorial_CreateBuilding", Finished = "Tutorial_Finished";
}
