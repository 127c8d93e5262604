using Tavix.Asset;
using Tavix.Engine;

namespace Game.Battle.Results;

/// <summary>The golden burst of something that was just won.</summary>
static class Sparkle
{
    const string Address = "VFX/Growth/star_4";

    public static void Play(Node on, float scale)
    {
        var node = on.Add("Sparkle");
        node.Scale = new(scale);
        var view = node.Add<EffectView>();
        node.Add<AssetSlot<EffectData>>().Load([Address], effect => view.Effect = effect);
    }
}
