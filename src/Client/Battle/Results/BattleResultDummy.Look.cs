using Game.UI;
using static Art.Ink;

namespace Game.Battle.Results;

partial class BattleResultDummy
{
    const float Middle = Canvas.Width / 2, SunY = 960, CloudsY = 1430;
    const float CardHeight = 168, CardMiddle = 1570, Inset = 26, OutcomeWidth = 420;

    Node card = null!;
    Shout shout = null!;

    protected override void BuildPicture()
    {
        Node.Add("Sky").CoverCanvas().AddBackdrop(new Sky(Hex("4a3aa0"), Hex("c85a8a"), Hex("ffb87a")));
        Node.Add("Rays").At(Middle, SunY).Add<Sunrays>().Depth = CloudsY - SunY;
        Node.Add("Arena").FromTop(90, 600, 900, 900).AddSketch(new ArenaBuilding());
        Node.Add("Clouds").At(Middle, CloudsY).Add<CloudBank>();
        shout = Node.Add("Shout").At(Middle, 440).Add<Shout>();
        card = Node.Add("Outcome");
        card.AddSketch(new Card());
    }

    void ShowOutcome(bool isWon, bool hasTrophies)
    {
        if (isWon) shout.Show(Localize("Label_battle_won"), Hex("ffff58"), Hex("ff8a2a"), Hex("9a2a4a"));
        else shout.Show(Localize("Label_battle_lost"), Hex("f4f6ff"), Hex("8a8fe0"), Hex("3a3a8a"));
        card.At(Middle, CardMiddle, 2 * Inset + OutcomeWidth + (hasTrophies ? GainTray.Width + Look.Gap : 0), CardHeight);
        var outcome = card.Add("Text").FromTop(Inset, 0, OutcomeWidth, CardHeight).AddLabel(Styles.Huge with { Color = isWon ? Look.Good : Look.Soft });
        outcome.Text = Localize(isWon ? "Label_duel_won" : "Label_duel_lost");
    }

    GainTray AddTrophies(int change)
    {
        var tray = card.Add("Trophies").FromTop(Inset + OutcomeWidth + Look.Gap, Inset, GainTray.Width, GainTray.Height).Add<GainTray>();
        tray.Set(Symbols.Trophy, change);
        return tray;
    }
}
