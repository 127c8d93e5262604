using Game.City;
using static Game.Parameter.JumpParameter;

namespace Game.Links;

/// <summary>The commands of links. They are in a folder of their own, because they open the screens of all features.</summary>
public static class LinkCommands
{
    /// <summary>Seconds for the view to move to a building.</summary>
    public const float FocusTime = .3f;

    static JumpParameter Jump => ParameterManager.Instance.JumpParameter;
    static CityController City => CityController.Instance;

    public static void Register()
    {
        Jump.Register("scene", ChangeScene);
        Jump.Register("wait", Wait);
        Jump.Register("select_building", InGarden(SelectBuilding));
        Jump.Register("building", InGarden(FocusBuilding));
        Jump.Register("wall", _ => WallManager.Instance.FogExpand(Jump.ResumeLater()));
        Jump.Register("menu", MenuLink.Open);
        Jump.Register("attention", AttentionLink.Show);
    }

    /// <summary>
    /// Changes to the garden. If the next command opens a menu, it runs while the garden is still covered. Otherwise the chain resumes when the
    /// garden starts.
    /// </summary>
    static void ChangeScene(Command command)
    {
        if (command.Param1 != SceneType.CityScene.Name)
        {
            GameHost.Current.Log.Warn($"No link leads to the scene \"{command.Param1}\".");
            Jump.Resume();
            return;
        }
        TransitionManager.Instance.ChangeScene(SceneType.CityScene, isReload: true, onNextSceneLoaded: () =>
        {
            if (Jump.NextCommand?.Name == "menu") Jump.Resume();
        });
    }

    /// <summary>Pauses the chain for a number of seconds or, without one, until a screen resumes it.</summary>
    static void Wait(Command command)
    {
        if (Number(command.Param1) is { } seconds) RoutineRunner.CallWaitForTime(seconds, Jump.ResumeLater());
    }

    /// <summary>Returns a command that ends the chain if a new object is being placed, since it could not open or point at anything then.</summary>
    static Action<Command> InGarden(Action<Command> run) => command =>
    {
        if (City.WarnIfPlacing()) Jump.Reset();
        else run(command);
    };

    static void SelectBuilding(Command command)
    {
        var resume = Jump.ResumeLater();
        ParameterManager.Instance.BuildingParameter.BuildingType = ParseBuilding(command.Param1);
        City.CreateSelectDialog();
        resume();
    }

    /// <summary>
    /// Opens the ring of a building of a kind: the one with the highest level or, if the link gives a number, the one with the lowest. If the player
    /// has fewer than that number, or none, the catalogue opens.
    /// </summary>
    static void FocusBuilding(Command command)
    {
        var type = ParseBuilding(command.Param1);
        int? wanted = Number(command.Param2);
        object chain = Jump.Chain;
        Cell cell = default;
        bool hasEnough = Player.CityComp.GetBuildingNumByMasterId((int)type) >= (wanted ?? 0);
        if (!hasEnough || !City.CenterToScreen(type, FocusTime, out cell, levelDescending: wanted == null, OpenRing))
            Jump.Exec($"[select_building:{type}][wait][attention]");

        void OpenRing()
        {
            if (chain != Jump.Chain) return;
            if (City.OpenCityBuildingEdit(cell) is { } building) Jump.SetAttentionRoot(building.Node);
            Jump.Resume();
        }
    }

    internal static int? Number(string parameter) => int.TryParse(parameter, out int number) ? number : null;

    static BuildingType ParseBuilding(string name) =>
        Enum.TryParse(name, out BuildingType type) && Enum.IsDefined(type) ? type : throw new FormatException("there is no such building");
}
