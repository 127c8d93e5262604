using Game.Home;
using Game.Story;

namespace Game.Tutorial;

/// <summary>
/// Registers the commands with which chapters lead through the game. They are in a folder of their own, because they use the screens of all features,
/// while the screens only send reports.
/// </summary>
public static class TutorialCommandSet
{
    public static void Register()
    {
        GameHost.Current.Templates.Add(Attention.Address, Attention.Usual);
        var commands = ScenixCustomCommandManager.Instance;
        commands.Register<AttentionCommand>(TutorialCommands.Attention);
        commands.Register<AttentionOffCommand>(TutorialCommands.AttentionOff);
        commands.Register<BattleCommand>(TutorialCommands.Battle);
        commands.Register<CameraMoveCommand>(TutorialCommands.CameraMove);
        commands.Register<CameraZoomCommand>(TutorialCommands.CameraZoom);
        commands.Register<CollectCommand>(TutorialCommands.Collect);
        commands.Register<CreateBuildingCommand>(TutorialCommands.CreateBuilding);
        commands.Register<DeckEditCommand>(TutorialCommands.DeckEdit);
        commands.Register<FinishedCommand>(TutorialCommands.Finished);
        commands.Register<GachaCommand>(TutorialCommands.Gacha);
        commands.Register<InputNameCommand>(TutorialCommands.InputName);
        commands.Register<QuestSelectCommand>(TutorialCommands.QuestSelect);
        commands.Register<RemoveObstacleCommand>(TutorialCommands.RemoveObstacle);
        commands.Register<ShowMenuCommand>(TutorialCommands.Menu);
        commands.Register<StrengthCommand>(TutorialCommands.Strength);
        commands.Register<UpgradeBuildingCommand>(TutorialCommands.UpgradeBuilding);
        commands.Register<UseBuildingCommand>(TutorialCommands.UseBuilding);
        commands.Register<WallUnlockCommand>(TutorialCommands.WallUnlock);
    }
}
