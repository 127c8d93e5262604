/*
 * Builds the lobby around the height Middle: the opponent's card above, the player's card below,
 * and the "VS" with the two stakes between them. Build fills the fields that the page's handlers,
 * Setup and Refresh rely on. AddSide, AddStake and AddTile hold the layouts that occur twice, and
 * AnnounceOpponent animates the page whenever Setup brings in an opponent.
 */
using Game.Battle.Results;
using Game.Quest;
using Game.UI;
using static Art.Ink;

namespace Game.Arena;

partial class ArenaTop
{
    const float Width = Canvas.Width - 2 * Look.Margin, Middle = 950, StakeWidth = 320, StakeHeight = 84;

    PlayerInfo peerInfo = null!, myInfo = null!;
    PreparationItem peerDeck = null!, myDeck = null!;
    GelButton btnRoll = null!, btnDuel = null!, btnProfile = null!;
    Tile btnLog = null!, btnRank = null!;
    Cost txtCost = null!;
    Label txtWin = null!, txtLose = null!;
    Node versus = null!;

    protected override void Build()
    {
        Node.AddBackdrop(new Sky(Hex("7a2f62"), Hex("c8527a"), Hex("ffb07a"), Hex("6a84d8"), Hex("3a4aa0")));
        Node.Add("Rays").At(Canvas.Width / 2, Middle).Add<Sunrays>();
        Node.Add("Arena").At(Canvas.Width / 2, Middle - 20, 570, 570).AddSketch(new ArenaBuilding());

        // This card is 582 high and the player's 484, because the roll button and its cost sit
        // below the deck, from 480 down.
        var peer = Node.Add("Peer").FromTop(Look.Margin, Page.Top, Width, 582);
        (peerInfo, peerDeck) = AddSide(peer);
        btnProfile = peer.Add("ButtonProfile").FromTop(734, 32, 244, GelButton.Small).AddButton(Role.Secondary, Localize("Label_profile"));
        btnRoll = peer.Add("ButtonRoll").FromTop(30, 480, 470, GelButton.Small).AddButton(Role.Secondary, Localize("Label_arena_other"));
        txtCost = peer.Add("Cost").FromTop(524, 484, Cost.Width, Cost.Height).Add<Cost>();
        (myInfo, myDeck) = AddSide(Node.Add("Me").FromTop(Look.Margin, 1132, Width, 484));

        versus = Node.Add("Versus").At(Canvas.Width / 2, Middle);
        versus.Add<Shout>().Show("VS", Hex("fff06a"), Hex("ffc02e"), Hex("b3232f"));
        versus.Turn = 6;
        txtWin = AddStake("Win", Look.Margin, Hex("3fae5a"));
        // The left edge is counted back from the right margin, so the two stakes mirror each
        // other.
        txtLose = AddStake("Lose", Canvas.Width - Look.Margin - StakeWidth, Hex("c8506a"));

        btnLog = AddTile("ButtonLog", 118, Hex("58b8a8"), Symbol.Of(ink => Art.Icons.Picture(ink, "scroll", 84)), "Label_arena_log_short");
        btnRank = AddTile("ButtonRank", 306, Hex("a67be8"), Symbols.Podium, "Label_arena_ranking");
        btnDuel = Node.Add("ButtonDuel").FromTop(420, 1712, 624, GelButton.Large).AddButton(Role.Primary, Localize("Label_arena_duel"));
        btnDuel.Symbol = Symbols.Quest;
    }

    /// <summary>
    /// Gives both cards the same inner layout and returns the two controls that are filled later,
    /// by Setup for the opponent and by Refresh for the player.
    /// </summary>
    static (PlayerInfo, PreparationItem) AddSide(Node card)
    {
        card.AddSketch(new Card());
        var info = card.Add("Player").FromTop(34, 10, 680, PlayerInfo.Height).Add<PlayerInfo>();
        return (info, card.Add("Deck").FromTop(20, 152, Width - 40, TeamRow.Height).Add<PreparationItem>());
    }

    Label AddStake(string name, float left, SKColor color)
    {
        // Half the height is taken off to centre the stake on Middle: 950 - 42 puts its top at
        // 908.
        var stake = Node.Add(name).FromTop(left, Middle - StakeHeight / 2, StakeWidth, StakeHeight);
        stake.AddSketch(new Sticker(color, StakeHeight / 2));
        return stake.Add("Text").FromTop(20, 0, StakeWidth - 40, StakeHeight).AddLabel(Styles.LightLarge with { Edge = Look.Deep(color) });
    }

    Tile AddTile(string name, float x, SKColor tint, Symbol symbol, string textId)
    {
        // The position is the tile's centre: with x = 118 and a width of 164 it spans 36 to 200,
        // and the one at 306 spans 224 to 388, short of the duel button at 420.
        var tile = Node.Add(name).At(x, 1774, 164, 164).Add<Tile>();
        tile.Tint = tint;
        tile.Symbol = symbol;
        tile.Text = Localize(textId);
        return tile;
    }

    void AnnounceOpponent()
    {
        peerDeck.Node.DoPop(from: .92f, .25);
        versus.DoPop(from: 1.8f, .35);
    }
}
