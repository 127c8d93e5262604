namespace Client.Tests;

/// <summary>
/// Remembers what a monkey has pressed and where that led. It makes the monkey prefer what it has seldom tried, even several screens away.
/// </summary>
/// <param name="isDull">Whether the control with a name only leads back. These are tried after the others.</param>
sealed class Curiosity(Random random, Func<string, bool> isDull)
{
    /// <summary>
    /// How many presses ahead something new still attracts the monkey, and the share of the attraction that is left after each press.
    /// </summary>
    const int Foresight = 6;
    const double Fading = .7;
    /// <summary>Added to the tries of every control on the expected next screen.</summary>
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

    /// <summary>Chooses the name of the control to press next. The rows of a list lose their novelty more slowly than a single button.</summary>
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
        // The controls of the next place lose some novelty too. Otherwise, one that cannot be reached would attract the monkey forever.
        foreach (var kind in chosen.LeadsTo?.Kinds ?? []) kind.Tries += Wear;
        return offers[index].Name;
    }

    /// <summary>Must be called when the next screen does not result from the last choice.</summary>
    public void LoseTrack() => chosen = null;

    void SpreadPromise()
    {
        foreach (var place in places.Values) place.Promise = 0;
        for (int step = 0; step < Foresight; step++)
            foreach (var place in places.Values) place.Promise = place.Kinds.Max(kind => kind.Appeal);
    }
}
