/*
 * Keeps one table from the last part of an address to its picture, filled once when the class is
 * first used. Numbered supplies the entries whose names are counted, and the initializer adds the
 * named ones, mostly by reusing drawings of other classes at a fitting size and scale. Find cuts
 * the folders off an address before it looks it up.
 */
using SkiaSharp;
using static Art.Ink;
using static Art.Picture;

namespace Art;

/// <summary>The symbols of the interface with an address of their own, such as "UI/Common/ressources_icon01".</summary>
public static class Marks
{
    /// <summary>
    /// The constructor copies the numbered entries first and would throw on a name that occurs
    /// twice among them. The entries below are set through the indexer, so one with the same name
    /// as a numbered entry would replace it.
    /// </summary>
    static readonly Dictionary<string, Picture> All = new(Numbered())
    {
        ["ressources_icon01"] = Icon(Icons.Mana, 96, .98f),
        ["ressources_icon02"] = Icon(Icons.Iron, 96, .98f),
        ["ressources_icon03"] = Icon(Icons.Rice, 96, .98f),
        ["ressources_icon04"] = Icon(Icons.Gem, 96, .98f),

        ["core_gui_TargetWeak"] = Icon(ink =>
        {
            Things.Way(ink, false, Hex("ffcf3c"));
            Letters.Draw(ink, "!", 0, -6, 40, SKColors.White);
        }),
        ["core_gui_TargetEnemy"] = Icon(ink => Things.Way(ink, false, Hex("f2453d"))),
        ["core_gui_TargetPlayer"] = Icon(ink => Things.Way(ink, false, Hex("5fd84a"))),
        ["core_icon_materials"] = Icon(ink => Goods.Draw(ink, "Material/wood"), 96, 1.1f),

        ["icon_100_rice"] = Icon(Icons.Rice, 120, 1.2f),
        ["icon_100_mine"] = Icon(Icons.Iron, 120, 1.2f),
        ["icon_100_mana"] = Icon(Icons.Mana, 120, 1.2f),
        ["icon_100_gacha"] = Icon(ink => Goods.Draw(ink, "General/crescent-moon"), 120, 1.12f),
        ["icon_100_fight"] = Icon(ink => ink.Mirrored(() => Stats.Attack(ink)), 120, 1.2f),
        ["icon_100_forge"] = Icon(ink => Researches.Draw(ink, "anvil"), 120, 1.12f),
        ["icon_100_equip"] = Icon(ink => Equipment.Draw(ink, "breastplate", Hex("4fa3e8")), 120, 1.3f),
        ["icon_100_craft"] = Icon(ink => Researches.Draw(ink, "gears"), 120, 1.12f),
        ["icon_100_research"] = Icon(ink => Researches.Draw(ink, "notebook"), 120, 1.12f),
        ["icon_100_board"] = Icon(Props.Frog, 120, 1.2f),
        ["icon_100_quest"] = Icon(ink => Goods.Draw(ink, "General/scroll"), 120, 1.12f),
        ["icon_80_construction"] = Icon(ink => ink.At(18, 36, () => Tools.Hammer(ink, Hex("e8554a")), .62f, -28), 96, .9f),
        ["icon_80_building_up"] = Icon(ink => Things.Way(ink, true, Hex("8fe85a")), 96, 1.2f),
        ["icon_80_research_up"] = Icon(ink =>
        {
            // The notebook is shifted to the lower left and the arrow to the upper right; the
            // arrow comes second to lie on top of it.
            ink.At(-6, 4, () => Researches.Draw(ink, "notebook"), .9f);
            ink.At(22, -14, () => Things.Way(ink, true, Hex("8fe85a")), .62f);
        }, 96, 1.1f),

        ["badge_icon_clear_01"] = Icon(ink => Rosette(ink, false), scale: 1.62f),
        ["badge_icon_complete"] = Icon(ink => Rosette(ink, true), scale: 1.62f),
    };

    /// <summary>
    /// "UI/Common/ressources_icon01" is looked up as "ressources_icon01". Without a slash
    /// LastIndexOf gives -1, so the cut starts at 0 and keeps the whole name. Folders are ignored,
    /// which means that names must be unique across them.
    /// </summary>
    public static Picture? Find(string path) => All.GetValueOrDefault(path[(path.LastIndexOf('/') + 1)..]);

    /// <summary>Returns the pieces of the board and the rings below enemies, whose names end with the number of their colour.</summary>
    static IEnumerable<KeyValuePair<string, Picture>> Numbered()
    {
        for (int colour = 0; colour < Pieces.All.Length; colour++)
        {
            // The lambda needs a copy of its own: it would otherwise share the loop variable and,
            // if drawn after the loop, see its final value, which is no valid index.
            int own = colour;
            foreach (var kind in Enum.GetValues<Pieces.Kind>())
                yield return new($"core_piece_{colour + 1}_{(int)kind}", Icon(ink => Pieces.Draw(ink, own, kind), 160, 1));
        }
        // This loop includes the length itself, because 0 is taken by the ring without a colour.
        // Ring 1 therefore matches "core_piece_1_…", both using index 0 of Pieces.All.
        for (int colour = 0; colour <= Pieces.All.Length; colour++) yield return new($"core_enemy_cycle_{colour}", Ring(colour));
    }

    /// <summary>Draws a rosette for a completed quest, with or without all stars.</summary>
    static void Rosette(Ink ink, bool complete)
    {
        var ribbon = Path("M2,16 L22,10 L30,50 L14,42 L4,52Z");
        ink.Mirrored(() => ink.Shape(ribbon, Hex(complete ? "f2453d" : "4fa3e8"), 4.4f, 4));
        var color = Hex(complete ? "ffc93c" : "6fd05a");
        ink.Shape(Soft(5, Corners(24, 42, 34)), color, 4.4f, 6);
        // The radius of 27 stays below the inner 34 of the edge behind it, so the toothed border
        // remains visible.
        ink.Shape(Oval(0, 0, 27, 27), Light(color, .6f), 3, 4);
        if (complete)
        {
            ink.At(0, 0, () => Things.Star(ink), .86f);
            return;
        }
        var tick = Path("M-14,0 L-4,11 L15,-11");
        ink.Wire(tick, SKColors.White, 8, 15);
    }

    /// <summary>Draws the ring below an enemy; 0 is the one without a colour.</summary>
    static Picture Ring(int colour)
    {
        var color = colour == 0 ? Hex("d8d0e8") : Pieces.All[colour - 1].Color;
        // The origin (160, 67) is the middle of the 320 × 134 area. The widest line adds half of
        // its 13 units to the radii, giving 158.5 and 64.5, which just fits; a thicker line or
        // larger ring needs a larger area.
        return new(320, 134, 160, 67, ink =>
        {
            var ring = Oval(0, 0, 152, 58);
            ink.Fill(ring, Dark(color, 1.5f).WithAlpha(170));
            ink.Stroke(ring, Line.WithAlpha(170), 13);
            ink.Stroke(ring, Light(color, .9f), 7);
            ink.Stroke(Oval(0, 0, 124, 45), SKColors.White.WithAlpha(170), 3);
        });
    }
}
