using Tavix.Engine;

namespace Art;

/// <summary>Draws the assets for the packer.</summary>
public static class Drawn
{
    /// <summary>Returns the assets of an address; empty if there are none. A sticker has two: a still and an animated one.</summary>
    public static PackedAsset[] Make(string address)
    {
        if (Moving(address) is { } moving) return [AssetFormat.Pack(address, moving)];
        if (Catalogue.Find(address) is not { } picture) return [];

        var sprite = picture.ToSprite();
        var still = AssetFormat.Pack(address, sprite);
        sprite.Image.Dispose();
        bool isSticker = address.StartsWith("Stamp/sticker_", StringComparison.Ordinal);
        return isSticker && Stickers.FindMoving(address) is { } gif ? [still, new(address, AssetFormat.Of(typeof(GifImageData)), gif)] : [still];
    }

    /// <summary>Returns a figure or an effect, which the engine animates.</summary>
    static object? Moving(string address) => address.Split('/') switch
    {
        ["Character", var id, "Prefab"] when Roster.Find(id) is { } hero => Baking.Bake(hero),
        ["Monster", var id, "Prefab"] when Monsters.Find(id) is { } monster => Baking.Bake(monster),
        ["Story", "Figure", var name] when Guests.Find(name) is { } guest => Baking.Bake(guest),
        _ when (Effects.Find(address) ?? Areas.FindWeather(address)) is var (plan, colour) => Baking.Bake(plan, colour),
        _ => null,
    };
}
