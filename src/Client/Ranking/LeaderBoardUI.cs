namespace Game.Ranking;

/// <summary>The arena's ranking as a list, which is loaded each time it is shown.</summary>
public sealed partial class LeaderBoardUI : Component
{
    protected override void OnEnabled() => StartRoutine(Fetch());

    /// <summary>Loads the ranking. If the server refuses, the rows stay as they were.</summary>
    IEnumerator<Wait> Fetch()
    {
        var request = new GetPvpRanksDataCmd().Request();
        yield return request.Wait();
        if (!request.IsError) Show([.. request.ResponseData!.Ranks.Where(player => player.PvpRanking > 0)]);
    }
}
