namespace Game.Ranking;

/// <summary>The ranked players in their order, and the player's own position, from 1.</summary>
public sealed record RankData(IReadOnlyList<OtherPlayerInfo> List, int MyRank)
{
    public static readonly RankData Empty = new([], -1);

    /// <summary>None when he is not in the list.</summary>
    public OtherPlayerInfo? OwnEntry => List.ElementAtOrDefault(MyRank - 1);

    /// <summary>Asks the server. When it refuses, this is handed on as it is.</summary>
    public IEnumerator<Wait> GetRankData(DialogManager dialogs, Action<RankData> onEnd)
    {
        var request = new GetPvpRanksDataCmd().Request(dialogs);
        yield return request.Wait();
        if (request.IsLogout) yield break;
        onEnd(request is { IsError: false, ResponseData: { } reply } ? new([.. reply.Ranks.Where(card => card.PvpRanking > 0)], reply.MyRanking) : this);
    }
}
