using Msg;

namespace Game.Master.Core;

public partial class PvpLeague
{
    const int Highest = 6;

    /// <summary>The first league that these trophies do not lead out of; -1 when all are behind.</summary>
    public int GetLeague(int trophy) => Records.Values.FirstOrDefault(league => league.RequiredTrophy < 0 || league.RequiredTrophy > trophy)?.League ?? -1;

    /// <summary>Its name, as a text id.</summary>
    public string GetLeagueName(int trophy)
    {
        int league = GetLeague(trophy);
        return $"PvP_league_text_0{(league is >= 1 and < Highest ? league : Highest)}";
    }
}

public partial class Pvp5MatchesRewardsAttribute
{
    /// <summary>Trophies for a duel in a league, won and lost.</summary>
    public int GetGain(int league) =>
        NumberedColumns.Pick(league, [TrophiesGain1, TrophiesGain2, TrophiesGain3, TrophiesGain4, TrophiesGain5, TrophiesGain6]);
    public int GetLoss(int league) =>
        NumberedColumns.Pick(league, [TrophiesLeague1, TrophiesLeague2, TrophiesLeague3, TrophiesLeague4, TrophiesLeague5, TrophiesLeague6]);
}

public partial class PvpLeagueRecord
{
    /// <summary>On reaching the league for the first time.</summary>
    public IReadOnlyList<ObjData> Rewards => NumberedColumns.Things((RewardType1, RewardId1, RewardNum1), (RewardType2, RewardId2, RewardNum2));
}
