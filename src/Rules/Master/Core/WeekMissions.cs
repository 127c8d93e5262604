using Game.Players;
using Msg;

namespace Game.Master.Core;

/// <summary>All missions of the first seven days together, with the prize for the last one.</summary>
public partial class WeekMission : IBonus, IMission
{
    public int Id => 0;
    public int BonusId => Attribute.LastRewardId;
    public int RequestNum => Attribute.LastRewardDays;
    public Phrase? Title => null;

    /// <summary>The hero that is the prize. The number is that of the hero's stars.</summary>
    public ObjData Hero => this.GetBonus(tables).Rewards.FirstOrDefault(thing => thing.Type == ObjType.Chara)
        ?? throw new InvalidDataException("The last reward holds no hero.");

    public IEnumerable<WeekMissionRecord> OfDay(int day) => Records.Values.Where(mission => mission.Days == day);

    /// <summary>Whether every reward of a day is taken.</summary>
    public bool IsDayDone(int day, PlayerState player) => OfDay(day).All(mission => mission.GetState(player) == MissionState.Taken);

    public int GetArrivedNum(PlayerState player) => Enumerable.Range(1, RequestNum).Count(day => IsDayDone(day, player));

    public MissionState GetState(PlayerState player) =>
        player.MissionComp.IsSevenDaysMissionLastRewardTaken ? MissionState.Taken : this.OpenOrComplete(player);
}

public partial class WeekMissionRecord : IBonus, IMission, IMissionConditions, INavigation
{
    internal MissionGoal Goal => new((SevenDaysMissionType)Type, Value, Value2, Value3, tables);

    public int RequestNum => Goal.RequestNum;
    public Phrase Title => Goal.GetTitle(Text);
    public string NavigationCommand => Goal.Link;

    public int GetArrivedNum(PlayerState player) => player.MissionComp.GetSevenDaysMissionCurrentValue(Id);
    public MissionState GetState(PlayerState player) =>
        this.ConditionText(player) != null ? MissionState.Conditions
        : player.MissionComp.IsSevenDaysMissionRewardTaken(Id) ? MissionState.Taken
        : this.OpenOrComplete(player);
}
