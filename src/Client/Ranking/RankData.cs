namespace Game.Ranking;

/// <summary>The ranked players in their order, and the current player's position, starting at 1.</summary>
public sealed record RankData(IReadOnlyList<OtherPlayerInfo> List, int MyRank)
{
    public static readonly RankData Empty = new([], -1);

    /// <summary>The player's own entry; null if there is none in the list.</summary>
    public OtherPlayerInfo? OwnEntry => List.ElementAtOrDefault(MyRank - 1);

    /// <summary>Loads the ranking from the server. If the server refuses, the current data is passed on unchanged.</summary>
    public IEnumerator<Wait> GetRankData(DialogManager dialogs, Action<RankData> onEnd)
    {
        var request = new GetPvpRanksDataCmd().Request(dialogs);
        yield return request.Wait();
        if (request.IsLogout) yield break;
        onEnd(request is { IsError: false, ResponseData: { } reply } ? new([.. reply.Ranks.Where(card => card.PvpRanking > 0)], reply.MyRanking) : this);
    }
}
