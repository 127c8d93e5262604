using Game.City;
using static Game.Parameter.JumpParameter;

namespace Game.Links;

/// <summary>What the commands of a link do. They stand above all features, into whose screens they lead.</summary>
public static class LinkCommands
{
    /// <summary>Seconds in which the view moves to a building.</summary>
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

    /// <summary>A menu opens while the new garden is still covered. Anything else waits until the garden starts, and resumes the chain itself.</summary>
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

    /// <summary>Without a number of seconds, the chain rests until a screen resumes it.</summary>
    static void Wait(Command command)
    {
        if (Number(command.Param1) is { } seconds) RoutineRunner.CallWaitForTime(seconds, Jump.ResumeLater());
    }

    /// <summary>A chain ends where it meets a new object that is being placed: it would find nothing to open or to point at.</summary>
    static Action<Command> InGarden(Action<Command> run) => command =>
    {
        if (City.TellIfPlacing()) Jump.Reset();
        else run(command);
    };

    static void SelectBuilding(Command command)
    {
        var resume = Jump.ResumeLater();
        ParameterManager.Instance.BuildingParameter.BuildingType = ParseBuilding(command.Param1);
        City.CreateSelectDialog();
        resume();
    }

    /// <summary>Opens the ring of the highest building of a kind, or with a number that of the lowest. Who has too few is led to the catalogue.</summary>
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
