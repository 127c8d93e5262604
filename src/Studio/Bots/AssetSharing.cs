namespace Game.Bots;

/// <summary>
/// Shares decoded pictures between the games of a program, since decoding is most of the cost of a short game. The project files of the tests and of
/// the studio switch this on. Benchmarks leave it off, since they must measure the costs of a real game.
/// </summary>
static class AssetSharing
{
    public static readonly SharedAssets? Assets = AppContext.TryGetSwitch("GamesShareAssets", out bool isOn) && isOn ? new() : null;
}
