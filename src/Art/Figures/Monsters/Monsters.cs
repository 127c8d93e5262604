using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <param name="Size">The scale of the drawing at which the monster has the right size beside heroes.</param>
public sealed record Monster(string Name, float Size, Figure Figure);

/// <summary>
/// All monsters. They are jointed figures that look to the left. Each kind can have other colours and decorations, which gives many monsters.
/// </summary>
public static class Monsters
{
    /// <summary>The monsters in the order of their numbers in the tables, from 1.</summary>
    public static readonly Monster[] All =
    [
        new("Lime Jelly", 1, Jelly.Build(Hex("a6e05a"), Hex("4fae62"), Hex("e8506a"), Jelly.Cherry)),
        new("Peach Jelly", 1, Jelly.Build(Hex("ffb08a"), Hex("7fbf4a"), Hex("d8487a"), Jelly.Blossom)),
        new("Grape Jelly", 1, Jelly.Build(Hex("b58cf0"), Hex("5fae7a"), Hex("7a3fb0"), Jelly.Grapes)),
        new("Jade Drake", 1.3f, Drake.Build(Hex("2fb5a0"), Hex("fff0c8"), Hex("b078e8"), Hex("f4ead8"), Drake.Fin)),
        new("Ember Drake", 1.3f, Drake.Build(Hex("8a4a5a"), Hex("ffd8a8"), Hex("ff8a4a"), Hex("4a3a4a"), Drake.Flame)),
        new("Frost Drake", 1.45f, Drake.Build(Hex("a8c8f0"), Hex("f6fbff"), Hex("5f7fe0"), Hex("7fd8f2"), Drake.Icicles)),
        new("Dozy Cap", .95f, Mushroom.Build(Hex("6a6fd8"), Hex("ffe08a"), Hex("f4e6d0"), Mushroom.Moons, isSleepy: true)),
        new("Moss Cap", .95f, Mushroom.Build(Hex("5a9a5a"), Hex("f4f0b0"), Hex("e0d0a8"), Mushroom.Moss)),
        new("Plum Cap", .95f, Mushroom.Build(Hex("a0487a"), Hex("ffc0d8"), Hex("f4e6d0"), Mushroom.Blossoms)),
        new("Stone Golem", 1.2f, Golem.Build(Hex("a8a0b4"), Hex("5fe8e0"), Golem.Moss)),
        new("Sand Golem", 1.2f, Golem.Build(Hex("dcb47a"), Hex("ff7a5a"), Golem.Castle)),
        new("Ice Golem", 1.35f, Golem.Build(Hex("a8d0f0"), Hex("f08aff"), Golem.Icicles)),
        new("Dusk Bat", .9f, Bat.Build(Hex("7a5fb8"), Hex("c94f86"))),
        new("Cave Bat", .9f, Bat.Build(Hex("6a6a7a"), Hex("4fa0b0"), Bat.Lamp)),
        new("Sun Bat", .9f, Bat.Build(Hex("e08a3c"), Hex("ffc94a"), Bat.Sunglasses)),
        new("Pale Ghost", 1, Ghost.Build(Hex("e8ecff"), Hex("7fe0ff"), Ghost.Lantern)),
        new("Tea Ghost", 1, Ghost.Build(Hex("c8e8b8"), Hex("ffb83c"), Ghost.TeaCup)),
        new("Night Ghost", 1.1f, Ghost.Build(Hex("6a64a8"), Hex("ff7fc0"), Ghost.Candle, Ghost.Nightcap)),
        new("Leaf Beetle", 1, Beetle.Build(Hex("4fae62"), Hex("ffd24a"), Hex("5a4a5a"), Beetle.Veins)),
        new("Iron Beetle", 1.1f, Beetle.Build(Hex("5a7ab8"), Hex("d8e2f0"), Hex("4a4a5a"), Beetle.Rivets)),
        new("Ruby Beetle", 1.1f, Beetle.Build(Hex("d8485a"), Hex("ffe0b0"), Hex("5a3a4a"), Beetle.Facets)),
    ];

    /// <summary>Returns the monster with the number in an address. For "Default" this is the first one.</summary>
    public static Monster? Find(string id) => id == "Default" ? All[0] : int.TryParse(id, out int number) ? All.ElementAtOrDefault(number - 1) : null;

    public static Monster Named(string name) => All.First(monster => monster.Name == name);
}
