using Tavix.Utility;

namespace Game.Debug;

/// <summary>The switches of developers. For players all of them are off.</summary>
public sealed class Configs : Singleton<Configs>
{
    /// <summary>The game was started with "--dev".</summary>
    public bool IsDeveloper { get; set; }
}
