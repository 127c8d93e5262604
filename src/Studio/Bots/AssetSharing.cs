namespace Game.Bots;

/// <summary>
/// Decoding pictures is most of what a short game costs, so the tests and the gallery share them among their games. Their project files say so.
/// A benchmark does not, since it must pay what a player pays.
/// </summary>
static class AssetSharing
{
    public static readonly SharedAssets? Assets = AppContext.TryGetSwitch("GamesShareAssets", out bool isOn) && isOn ? new() : null;
}
