namespace Game.Net;

/// <summary>
/// Screens may ask for several things at once. The server is asked for one after the other, and only when the one before it has come to its
/// end, with all that the player had to decide on the way.
/// </summary>
sealed class RequestTurns
{
    readonly List<Turn> all = [];

    public bool IsIdle => all.Count == 0;

    public Turn Take()
    {
        all.Add(new(this));
        return all[^1];
    }

    /// <summary>The player leaves, and with him everything that still waits.</summary>
    public void EndAll()
    {
        foreach (var turn in all) turn.IsOver = true;
        all.Clear();
    }

    public sealed class Turn(RequestTurns among) : IDisposable
    {
        public bool IsOver { get; set; }
        public bool HasCome => IsOver || among.all[0] == this;
        public void Dispose() => among.all.Remove(this);
    }
}
