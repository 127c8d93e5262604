/*
 * Builds the ranking card from top to bottom: the player with their league, two boxes for rank and
 * trophies, and the team with its power. Build fixes the symbols and captions and keeps the
 * widgets that change, which Set then fills from a player's entry. Init attaches the close button,
 * so it relies on closeBtn from here.
 */
using Game.Quest;
using Game.Social;

namespace Game.Ranking;

partial class DialogPlayerRankingData
{
    const float Left = 56, FactWidth = 386;

    FaceIcon icon = null!;
    Picture leagueIcon = null!;
    Label nameText = null!, leagueText = null!, rankText = null!, pointText = null!, teamName = null!, powerText = null!;
    PreparationItem defenseTeam = null!;
    GelButton closeBtn = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(1020);
        panel.HasClose = true;
        icon = Root.Add("Icon").At(156, 162, 190, 190).Add<FaceIcon>();
        nameText = Root.Add("Name").FromTop(280, 84, 540, 72).AddPlainLabel(Styles.Title.Left());
        leagueIcon = Root.Add("Shield").At(310, 200, 68, 68).Add<Picture>();
        leagueText = Root.Add("League").FromTop(354, 172, 460, 56).AddLabel(Styles.SoftBody.Left());
        rankText = AddFact("Rank", Left, Symbols.Podium, "Label_ranking_rank");
        // The right box keeps the same distance from the right edge as the left box from the left
        // one.
        pointText = AddFact("Points", DialogPanel.Width - Left - FactWidth, Symbols.Trophy, Words.Trophies);
        teamName = Root.Add("TeamName").FromTop(Left + 4, 436, 500, 60).AddLabel(Styles.Large.Left());
        Root.Add("PowerIcon").At(656, 464, 56, 56).AddSketch(Symbols.Power);
        powerText = Root.Add("Power").FromTop(690, 436, 150, 60).AddLabel(Styles.Large.Left());
        // The team keeps 36 free on both sides, less than the boxes above it.
        defenseTeam = Root.Add("Deck").FromTop(36, 510, DialogPanel.Width - 72, 284).Add<PreparationItem>();
        closeBtn = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
    }

    /// <summary>
    /// Builds a box with a symbol and a localized caption, and returns only the label for the
    /// number, since the rest does not change.
    /// </summary>
    Label AddFact(string name, float left, Symbol symbol, string textId)
    {
        var fact = Root.Add(name).FromTop(left, 286, FactWidth, 116);
        fact.AddSketch(new Well(26));
        fact.Add("Icon").At(62, 60, 100, 100).AddSketch(symbol);
        fact.Add("Name").FromTop(120, 12, 240, 40).AddLabel(Styles.SoftSmall.Left(), Localize(textId));
        return fact.Add("Num").FromTop(120, 48, 240, 66).AddLabel(Styles.Title.Left());
    }
}
