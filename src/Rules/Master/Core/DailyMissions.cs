/*
 * Turns the daily mission tables into missions and bonus chests with state, progress and links.
 * Progress and taken rewards are read from the player's MissionComp, by type for a mission and by
 * id for a chest. Control runs from missions to chests: a mission whose reward is taken adds its
 * Point to DailyMission.GetPoints, and that sum is the progress of the chests.
 */
using Game.Players;
using Msg;

namespace Game.Master.Core;

public partial class DailyMission
{
    /// <summary>The points that the player has taken today.</summary>
    public int GetPoints(PlayerState player) => Records.Values.Where(mission => mission.GetState(player) == MissionState.Taken).Sum(mission => mission.Point);
}

public partial class DailyMissionRecord : IMission, IMissionConditions, INavigation
{
    /// <summary>Progress and reward belong to the type: two missions of one type share them.</summary>
    DailyMissionType Kind => (DailyMissionType)Type;

    public int RequestNum => Value;
    /// <summary>
    /// For the two item types Value2 is a resource code and is replaced by a text id, while for the
    /// others it goes into the text as a number.
    /// </summary>
    public Phrase Title => new(Text, Value,
        Kind is DailyMissionType.UseAddResourceItemTimes or DailyMissionType.UseBoostItemTimes ? MissionGoal.NameOfResource(Value2) : Value2);

    public int GetArrivedNum(PlayerState player) => player.MissionComp.GetDailyMissionNum(Kind);
    /// <summary>
    /// Conditions are tested first, so a mission with an unmet condition does not report Taken even
    /// if its reward was taken, and GetPoints then leaves its points out.
    /// </summary>
    public MissionState GetState(PlayerState player) =>
        this.ConditionText(player) != null ? MissionState.Conditions
        : player.MissionComp.IsDailyMissionPointTaken(Kind) ? MissionState.Taken
        : this.OpenOrComplete(player);

    /// <summary>
    /// A new type needs a case here, or reading the link of its missions throws.
    /// </summary>
    public string NavigationCommand => Kind switch
    {
        DailyMissionType.PveNormalTimes or DailyMissionType.UseQuestBattleItemTimes => MissionGoal.Stages,
        DailyMissionType.PvpTimes => MissionGoal.Arena,
        DailyMissionType.MakeItemNum => MissionGoal.Factory,
        DailyMissionType.MakeEquipmentNum => "[menu:forge]",
        DailyMissionType.LevelUpBuildingTimes => "[menu:closeall]",
        DailyMissionType.LevelUpCharaTimes => MissionGoal.Characters,
        DailyMissionType.LevelUpEquipmentTimes => MissionGoal.ForgeUpgrade,
        DailyMissionType.PveDungeonTimes => MissionGoal.DailyDungeons,
        DailyMissionType.CollectRiceTimes => Collect(Msg.BuildingType.RiceField),
        DailyMissionType.CollectIronTimes => Collect(Msg.BuildingType.Mine),
        DailyMissionType.CollectManaTimes => Collect(Msg.BuildingType.CardExp),
        DailyMissionType.PlayGachaTimes => MissionGoal.Gacha,
        DailyMissionType.UseAddResourceItemTimes => MissionGoal.ResourceItems,
        DailyMissionType.UseBoostItemTimes => MissionGoal.Boosters,
        _ => throw MissionGoal.Unsupported(Type),
    };

    /// <summary>
    /// The enum name becomes part of the command, as in [building:RiceField], so renaming a member
    /// changes the link.
    /// </summary>
    static string Collect(Msg.BuildingType building) => $"[menu:closeall][building:{building}][attention:ButtonExpansion1]";
}

/// <summary>A chest on the bar of the day's points.</summary>
public partial class DailyMissionBounsRecord : IBonus, IMission
{
    public int RequestNum => Point;
    public Phrase? Title => null;

    /// <summary>
    /// With missions of 10 and 20 points taken this is 30, whichever chest asks; chests differ in
    /// their RequestNum.
    /// </summary>
    public int GetArrivedNum(PlayerState player) => tables.DailyMission.GetPoints(player);
    public MissionState GetState(PlayerState player) => player.MissionComp.IsDailyMissionBonusTaken(Id) ? MissionState.Taken : this.OpenOrComplete(player);
}
