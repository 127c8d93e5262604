using Game.Server;

namespace Game.Bots;

/// <summary>Prepares players with work for academy, forge and workshop, and opens these buildings.</summary>
public static class Working
{
    /// <summary>
    /// Prepares a veteran who knows the first four recipes of each kind, and has completed half of the first levels of the garden's research tree.
    /// </summary>
    public static void Prepare(PlayerState player)
    {
        Veteran.Prepare(player);
        player.Learn(research => research.Category <= (int)ResearchCategory.Equipment ? research.Rank <= 4 : research.Id is 30201 or 30301);
    }

    public static void Learn(this PlayerState player, Func<BuildingAcademySettingRecord, bool> which)
    {
        foreach (var research in player.Tables.Core.BuildingAcademySetting.Records.Values.Where(which))
            player.ResearchList.Put(new() { GroupId = research.GroupId, ResearchId = research.Id });
    }

    /// <summary>Starts a task in a building at no cost.</summary>
    /// <param name="progress">How many of its pieces are completed.</param>
    public static void Begin(this PlayerState player, BuildingType type, int targetId, int num, double progress)
    {
        var building = player.Find(type);
        var task = new BuildingTaskData { Id = building.Id, TaskType = CityComponent.GetTaskType(building), TargetId = targetId, TargetNum = num };
        task.StartTime = player.CurrentServerTime - (long)(player.CityComp.GetBuildingTaskState(task).Duration * progress);
        player.CityComp.BuildingTaskList.Put(task);
    }

    /// <summary>Gives the player a number of pieces of equipment, of all kinds in turn.</summary>
    public static void GivePieces(this PlayerState player, int num)
    {
        int[] kinds = [.. player.Tables.Core.EquipmentTable.Records.Keys];
        for (int i = 0; i < num; i++) player.Give(ObjType.Equipment, 1, kinds[i % kinds.Length]);
    }

    /// <summary>Opens a building's page through its ring menu, and then taps further controls.</summary>
    public static void Enter(this PlayedGame game, BuildingType type, params string[] taps)
    {
        game.OpenRing(type);
        game.TapAndWait([TargetNames.ButtonExpansion1, .. taps]);
    }

    public static void EnterEquipment(this PlayedGame game, params string[] taps)
    {
        game.OpenRing(BuildingType.Forge);
        game.TapAndWait(["ButtonExpansion2", .. taps]);
    }

    public static void FollowLink(this PlayedGame game, string link, params string[] taps)
    {
        game.Run(() => ParameterManager.Instance.JumpParameter.Exec(link));
        game.Step(Playing.Rest);
        game.TapAndWait(taps);
    }

    /// <summary>Taps tiles of the top page by their index in the list.</summary>
    public static void TapTiles(this PlayedGame game, params IEnumerable<int> indices)
    {
        foreach (int index in indices)
        {
            game.Tap(game.Run(() => SceneController.Top.MenuUIManager.GetTopMenu()!.Node.Find<ListView>()!.Find(index)!.Node.CanvasPosition));
            game.Step(Playing.Rest);
        }
    }
}
