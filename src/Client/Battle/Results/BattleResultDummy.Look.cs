/*
 * Builds the picture of a duel's end and fills the card that names the outcome. BuildPicture
 * creates the scenery and the hero but leaves the card unplaced, since its width depends on the
 * result. Set then calls ShowOutcome, and after it AddTrophies if trophies were at stake.
 */
using Game.UI;
using static Art.Ink;

namespace Game.Battle.Results;

partial class BattleResultDummy
{
    const float Middle = Canvas.Width / 2, SunY = 900, CloudsY = 1400, HeroHeight = 640, Feet = 1462;
    const float CardHeight = 168, CardMiddle = 1570, Inset = 26, OutcomeWidth = 430, TrophiesWidth = 430;

    Node card = null!, confetti = null!;
    Shout shout = null!;
    StandingHero hero = null!;

    protected override void BuildPicture()
    {
        Node.Add("Sky").CoverCanvas().AddBackdrop(new Sky(Hex("4a3aa0"), Hex("c85a8a"), Hex("ffb87a")));
        Node.Add("Rays").At(Middle, SunY).Add<Sunrays>().Depth = CloudsY - SunY;
        Node.Add("Arena").At(Middle, 960, 1000, 1000).AddSketch(new ArenaBuilding(HasSwords: false));
        confetti = Node.Add("Confetti").FromTop(0, 0, Canvas.Width, CloudsY);
        Node.Add("Clouds").At(Middle, CloudsY).Add<CloudBank>();
        hero = Node.Add("Hero").At(Middle, Feet - HeroHeight / 2, 0, HeroHeight).Add<StandingHero>();
        shout = Node.Add("Shout").At(Middle, 300).Add<Shout>();
        card = Node.Add("Outcome");
        card.AddSketch(new Card());
    }

    void ShowOutcome(bool isWon, bool hasTrophies)
    {
        if (isWon)
        {
            shout.ShowTriumph(Localize("Label_battle_won"), after: Shout.MenuDelay);
            confetti.AddConfetti();
        }
        else shout.ShowDefeat(Localize("Label_battle_lost"));
        // The card stays centred and widens for the tray that AddTrophies puts to the right of the
        // text: 2 * 26 + 430 = 482 without trophies, another 430 and the gap with them.
        card.At(Middle, CardMiddle, 2 * Inset + OutcomeWidth + (hasTrophies ? TrophiesWidth + Look.Gap : 0), CardHeight);
        var outcome = card.Add("Text").FromTop(Inset, 0, OutcomeWidth, CardHeight).AddLabel(Styles.Huge with { Color = isWon ? Look.Good : Look.Soft });
        outcome.Text = Localize(isWon ? "Label_duel_won" : "Label_duel_lost");
    }

    GainTray AddTrophies(int change)
    {
        var tray = card.Add("Trophies").FromTop(Inset + OutcomeWidth + Look.Gap, Inset, TrophiesWidth, GainTray.Height).Add<GainTray>();
        // The player's total already includes the change, so it is taken off again: with 1230
        // trophies after a gain of 30, the tray starts at 1200 and ends at 1230.
        tray.Set(Symbols.Trophy, change, before: Player.BaseComp.Trophy - change);
        return tray;
    }
}
