/*
 * Builds the dock's three tiles and leaves them in fields that OnCreated then wires to their
 * clicks, so Build has to run before it.
 */
namespace Game.Debug;

partial class DebugDock
{
    public const float Height = 150;

    /// <summary>
    /// The outer tiles sit one Pitch from the middle one: half widths of 102 and 78 leave 256 - 180
    /// = 76 between neighbours.
    /// </summary>
    const float Middle = Canvas.Width / 2f, Pitch = 256;

    Tile btnSetUp = null!, btnQuest = null!, btnConsole = null!;

    protected override void Build()
    {
        Node.AddBackdrop(new Foot());
        btnSetUp = AddTile(Node.Add("ButtonSetUp").At(Middle - Pitch, 48, 156, 156), Role.Secondary, Symbols.Power, "Set-up");
        btnQuest = AddTile(Node.Add("ButtonQuest").At(Middle, 32, 204, 204), Role.Primary, Symbols.Quest, Localize("Label_home_quest"));
        btnConsole = AddTile(Node.Add("ButtonConsole").At(Middle + Pitch, 48, 156, 156), Role.Tool, Symbols.Gear, "Console");
    }

    static Tile AddTile(Node node, Role role, Symbol symbol, string text)
    {
        var tile = node.Add<Tile>();
        tile.Role = role;
        tile.Symbol = symbol;
        tile.Text = text;
        return tile;
    }
}
