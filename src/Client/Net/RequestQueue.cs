namespace Game.Net;

/// <summary>
/// Sends the requests of all screens one at a time. Each one waits until the previous one has completely ended, including any questions to the
/// player.
/// </summary>
sealed class RequestQueue
{
    readonly List<Turn> all = [];

    public bool IsIdle => all.Count == 0;

    public Turn Take()
    {
        all.Add(new(this));
        return all[^1];
    }

    /// <summary>Ends all requests, including those that are waiting, because the player is leaving the game.</summary>
    public void EndAll()
    {
        foreach (var turn in all) turn.IsCancelled = true;
        all.Clear();
    }

    public sealed class Turn(RequestQueue among) : IDisposable
    {
        public bool IsCancelled { get; set; }
        public bool CanStart => IsCancelled || among.all[0] == this;
        public void Dispose() => among.all.Remove(this);
    }
}
