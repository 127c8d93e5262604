namespace Client.Tests;

/// <summary>What a monkey remembers of what he has pressed and where it led. It draws him to what he has seldom tried, also several screens away.</summary>
/// <param name="isDull">Tells the names that only lead back, which are tried after the others.</param>
sealed class Curiosity(Random random, Func<string, bool> isDull)
{
    /// <summary>How many presses ahead something new still attracts him, and the share of its pull that each press leaves.</summary>
    const int Foresight = 6;
    const double Fading = .7;
    /// <summary>The share of a try that is counted for all controls of a place to which he sets out.</summary>
    const double Wear = .03;

    /// <summary>All controls of one name on one screen.</summary>
    sealed class Kind
    {
        public double Tries;
        public Place? LeadsTo;
        public double Novelty => 1 / ((1 + Tries) * (1 + Tries));
        public double Appeal => Math.Max(Novelty, Fading * (LeadsTo?.Promise ?? 0));
    }

    /// <summary>A screen with one set of controls, so that its pages and tabs are places of their own.</summary>
    sealed class Place(Kind[] kinds)
    {
        public double Promise;
        public Kind[] Kinds => kinds;
    }

    readonly Dictionary<(string Screen, string Name), Kind> kinds = [];
    readonly Dictionary<string, Place> places = [];
    Kind? chosen;

    /// <summary>The name of what he wants to press next. The rows of a list wear out more slowly than a single button.</summary>
    public string Choose(string screen, IReadOnlyList<(string Name, int Count)> offers)
    {
        foreach (var offer in offers) kinds.TryAdd((screen, offer.Name), new() { Tries = isDull(offer.Name) ? 1 : 0 });
        Kind[] here = [.. offers.Select(offer => kinds[(screen, offer.Name)])];
        string key = $"{screen} {string.Join(' ', offers.Select(offer => offer.Name))}";
        places.TryAdd(key, new(here));
        chosen?.LeadsTo = places[key];
        SpreadPromise();
        double[] weights = [.. here.Select(kind => Math.Pow(kind.Appeal, 3))];
        double lot = random.NextDouble() * weights.Sum();
        int index = Math.Max(0, Array.FindIndex(weights, weight => (lot -= weight) < 0));
        chosen = here[index];
        chosen.Tries += 1 / Math.Sqrt(offers[index].Count);
        // A promise that he follows wears out too, or one that cannot be kept would hold him for ever.
        foreach (var kind in chosen.LeadsTo?.Kinds ?? []) kind.Tries += Wear;
        return offers[index].Name;
    }

    /// <summary>Where he finds himself next is not the doing of his last choice.</summary>
    public void LoseTrack() => chosen = null;

    void SpreadPromise()
    {
        foreach (var place in places.Values) place.Promise = 0;
        for (int step = 0; step < Foresight; step++)
            foreach (var place in places.Values) place.Promise = place.Kinds.Max(kind => kind.Appeal);
    }
}
