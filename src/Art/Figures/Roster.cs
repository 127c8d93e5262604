/*
 * Holds the heroes as a fixed table of specs and looks them up by number or by name. Find turns
 * each hero's number into text and compares it exactly, so "10001" finds Aurel, while "010001"
 * matches nobody and gives the default value instead of an exception. Named is the strict
 * counterpart and throws when nobody has the name. Both scan from the top, so if a number or name
 * were repeated, the earlier line would win and the later one could not be reached.
 */
using static Art.Pieces;

namespace Art;

/// <summary>All heroes. A new one is a line here and a line in the table of characters.</summary>
public static class Roster
{
    /// <summary>
    /// The numbers run from 10001 to 10029 and then jump to 11001, so a hero's number can't be
    /// computed from the position in the array. Many arguments are plain strings given by position,
    /// so two swapped colours still compile. The last arguments are optional: Bram's line has
    /// nothing after "axe" where Aurel's has "wings", and therefore has to name Skin, while Sol's
    /// line fills that place with "glasses" and gives the next colour by position.
    /// </summary>
    public static readonly HeroSpec[] Heroes =
    [
        new(10001, "Aurel", Blue, "f7c948", "sweep", "long", "2f8fe0", "armor", "3f7fe0", "e4ebf7", "ffc93c", "sword", "wings", Cape: "e8505b"),
        new(10002, "Mirra", Purple, "b78be0", "straight", "wavy", "d8456a", "robe", "6a4bb8", "ffd75e", "f2a73c", "staff", "witch"),
        new(10003, "Fenn", Green, "8a5a3c", "spiky", "short", "3fa76a", "tunic", "4fae62", "f1e2c0", "ffcf5a", "bow",
            Ears: "elf", Cape: "3f8a52", Lashes: false),
        new(10004, "Kaede", Red, "4a3f5c", "side", "pony", "e07a2f", "kimono", "e5533d", "3d4a7a", "ffe2a8", "spear", "flower"),
        new(10005, "Sol", Green, "f2f0fa", "part", "short", "7a55d8", "coat", "2f9c95", "f5f0e4", "ffc93c", "book", "glasses", "d9a27c",
            Lashes: false),
        new(10006, "Tabi", Yellow, "ffb057", "spiky", "bob", "3fa76a", "tunic", "e2873a", "fff0d0", "6bc2c9", "sword", "cat"),
        new(10007, "Nyx", Purple, "5a6fd8", "side", "long", "d8456a", "dress", "3c3a6b", "cfd6ff", "c77df0", "staff", "horns"),
        new(10008, "Bram", Red, "b5482f", "slick", "short", "3f7fe0", "armor", "8a3a3a", "8f98b4", "ffb03c", "axe", Skin: "f0c09c", Lashes: false),
        new(10009, "Lumi", Blue, "fff0c8", "wisp", "wavy", "4fb8e8", "robe", "f4f6ff", "7fd0f0", "ffd75e", "staff", "halo"),
        new(10010, "Pip", Yellow, "7a4a32", "curl", "bob", "8a5a2a", "coat", "c0563c", "fff0d0", "ffc93c", "hammer", "goggles", "e8b48c"),
        new(10011, "Yuzu", Yellow, "ffd75e", "long", "bob", "e07a2f", "kimono", "ff9f3c", "4fae62", "fff3d6", "fan", "flower"),
        new(10012, "Orin", Green, "3a4a6a", "part", "pony", "2aa8a0", "tunic", "3f6fb8", "e4ecf8", "ffcf5a", "bow", "hood", Lashes: false),
        new(10013, "Cleo", Yellow, "2f2a3a", "straight", "bob", "3fa76a", "dress", "fff6e8", "2fb5c0", "ffc93c", "staff", "crown", "c98f62"),
        new(10014, "Maple", Red, "d9663a", "sweep", "tails", "5aa84a", "tunic", "b8553a", "ffeccb", "ffd23c", "spear", "bunny"),
        new(10015, "Theo", Blue, "c9d2e0", "wisp", "short", "5a6fd8", "coat", "3a4a8a", "f0f4ff", "7fd8f2", "sword", Cape: "2f3a6b", Lashes: false),
        new(10016, "Coral", Blue, "ff7a6a", "side", "wavy", "2f9fd0", "dress", "3fc0c8", "fff6ee", "ffd7a0", "lute", "flower"),
        new(10017, "Hazel", Green, "9a7a4a", "curl", "pony", "6a8a2a", "robe", "5f8a3c", "f4e2b0", "e8a03c", "book", "beret"),
        new(10018, "Vesper", Purple, "e8e0ff", "long", "long", "a04fe0", "armor", "5a3a8a", "4a4668", "e87fd0", "sword", "horns",
            Ears: "elf", Cape: "7a2f6a"),
        new(10019, "Dune", Yellow, "3a2c2c", "slick", "spiky", "e0a02a", "tunic", "d9a04a", "fff0d0", "c0563c", "spear", "band", "a86f4a",
            Lashes: false),
        new(10020, "Isla", Blue, "8fe0d0", "straight", "long", "2f8fe0", "kimono", "5fb8e8", "3a5a9a", "f4fbff", "fan", "crown"),
        new(10021, "Rook", Purple, "5a5a66", "spiky", "short", "d8456a", "coat", "3a3a48", "b8324a", "d8dce8", "axe",
            Cape: "8a2438", Lashes: false),
        new(10022, "Fleur", Red, "ffc0d8", "part", "tails", "d86a9a", "robe", "ff9fc0", "fff3f8", "7fcf7a", "staff", "flower"),
        new(10023, "Garnet", Red, "8a1f3a", "sweep", "pony", "ffb02e", "armor", "a8283c", "f0d8c0", "ffc93c", "spear", "wings"),
        new(10024, "Momo", Purple, "fff6f0", "curl", "bob", "e8506a", "kimono", "ff9fb0", "fff3e0", "e8506a", "hammer", "bunny"),
        new(10025, "Reed", Green, "6a8a4a", "wisp", "short", "8a5a2a", "tunic", "8a9a4a", "f0e8c8", "d9a04a", "lute", "beret",
            Ears: "elf", Lashes: false),
        new(10026, "Astra", Purple, "3a4fb8", "long", "tails", "ffc93c", "dress", "2f3f8a", "ffe08a", "ffd23c", "staff", "crown"),
        new(10027, "Ferro", Yellow, "d0a070", "slick", "short", "4f8ae0", "armor", "4a6a8a", "b8c4d8", "ff9a3c", "hammer", "goggles", "e0a880",
            Lashes: false),
        new(10028, "Luca", Green, "ffe08a", "sweep", "short", "3fa76a", "coat", "4fae8a", "fffaf0", "ffc93c", "bow", "band", Lashes: false),
        new(10029, "Selene", Blue, "c8d4f4", "side", "wavy", "6a7fe0", "robe", "4a5fb0", "e8f0ff", "cfe4ff", "fan", "halo"),
        new(11001, "Rosie", Red, "ff8fa8", "curl", "tails", "2aa8a0", "dress", "ff7f93", "fff3f0", "ffc94a", "hammer", "ribbon"),
    ];

    /// <summary>The hero that an address names by its number.</summary>
    public static HeroSpec? Find(string id) => Heroes.FirstOrDefault(hero => $"{hero.Id}" == id);

    /// <summary>
    /// The comparison is exact and respects case, so "Aurel" is found and "aurel" is not. First
    /// throws an InvalidOperationException when no hero matches, so a caller must be sure of the
    /// name; Find is the one that reports a miss without throwing.
    /// </summary>
    public static HeroSpec Named(string name) => Heroes.First(hero => hero.Name == name);
}
