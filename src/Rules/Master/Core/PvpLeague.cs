using Msg;

namespace Game.Master.Core;

public partial class PvpLeague
{
    const int MaxLeague = 6;

    /// <summary>The league to which a number of trophies belongs; -1 if it is above the limits of all leagues.</summary>
    public int GetLeague(int trophy) => Records.Values.FirstOrDefault(league => league.RequiredTrophy < 0 || league.RequiredTrophy > trophy)?.League ?? -1;

    /// <summary>Its name, as a text id.</summary>
    public string GetLeagueName(int trophy) => GetNameOf(GetLeague(trophy));
    public static string GetNameOf(int league) => $"PvP_league_text_0{(league is >= 1 and < MaxLeague ? league : MaxLeague)}";

    /// <summary>The fewest trophies that belong to the same league as these.</summary>
    public int GetFloor(int trophy) => Records.Values.Select(league => league.RequiredTrophy).Where(bound => bound <= trophy).Append(0).Max();
}

public partial class Pvp5MatchesRewardsRecord
{
    /// <summary>The factor for the mana in the reward letter, by league.</summary>
    public float GetFactor(int league) =>
        new[] { TrophiesGain1, TrophiesGain2, TrophiesGain3, TrophiesGain4, TrophiesGain5, TrophiesGain6, TrophiesGain7 }.ElementAtOrDefault(league - 1);
}

public partial class Pvp5MatchesRewardsAttribute
{
    /// <summary>The trophies gained by winning and lost by losing a duel, by league.</summary>
    public int GetGain(int league) =>
        NumberedColumns.Pick(league, [TrophiesGain1, TrophiesGain2, TrophiesGain3, TrophiesGain4, TrophiesGain5, TrophiesGain6]);
    public int GetLoss(int league) =>
        NumberedColumns.Pick(league, [TrophiesLeague1, TrophiesLeague2, TrophiesLeague3, TrophiesLeague4, TrophiesLeague5, TrophiesLeague6]);
}

public partial class PvpLeagueRecord
{
    /// <summary>The rewards for reaching the league for the first time.</summary>
    public IReadOnlyList<ObjData> Rewards => NumberedColumns.Things((RewardType1, RewardId1, RewardNum1), (RewardType2, RewardId2, RewardNum2));
}
