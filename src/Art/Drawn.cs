using SkiaSharp;
using Tavix.Engine;

namespace Art;

/// <summary>Draws what an address stands for, as the packer wants it. Pictures get as many pixels as the largest place needs in which they are shown.</summary>
public static class Drawn
{
    const float FigureZoom = 2;

    /// <summary>Nothing where there is no such picture.</summary>
    public static PackedAsset[] Make(string address)
    {
        if (Effects.Find(address) is var (plan, colour)) return [Pack(Baking.Bake(plan, colour, 1))];
        switch (address.Split('/'))
        {
            case ["Character", var hero, "Prefab"]: return [Pack(Baking.Bake(Roster.Heroes[Portraits.Of(int.Parse(hero))], FigureZoom))];
            case ["Monster", var monster, "Prefab"]: return [Pack(Baking.BakeMonster(monster == "Default" ? 0 : int.Parse(monster) - 1, 1, FigureZoom))];
        }
        if (Catalogue.Find(address) is not { } picture) return [];
        using var pixels = picture.Bake(picture.Detail);
        pixels.SetImmutable();
        using var image = SKImage.FromBitmap(pixels);
        var still = Pack(new Sprite(image, new(picture.Width, picture.Height), new(picture.PivotX, picture.PivotY)));
        return address.StartsWith("Stamp/sticker_", StringComparison.Ordinal) ? [still, new(address, AssetFormat.Of(typeof(GifData)), Moving(int.Parse(address["Stamp/sticker_".Length..])))] : [still];

        PackedAsset Pack(object asset) => AssetFormat.Pack(address, asset);
    }

    static byte[] Moving(int sticker)
    {
        string file = Path.GetTempFileName();
        Stickers.Save(file, sticker);
        byte[] gif = File.ReadAllBytes(file);
        File.Delete(file);
        return gif;
    }
}
