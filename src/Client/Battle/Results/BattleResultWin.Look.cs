/*
 * Builds the picture of a won quest and fits it around the cards with stars and rewards.
 * BuildPicture creates the nodes, mostly without a place, because the cards' height is known only
 * when Set passes the rewards to UpdateLayout. That stacks the cards from the bottom up and gives
 * the hero, rays, confetti and clouds what is left above. The rows, trays and list made here stay
 * in fields, through which the reward routines animate them later.
 */
using Art;
using Game.UI;
using static Art.Ink;

namespace Game.Battle.Results;

partial class BattleResultWin
{
    const float Middle = Canvas.Width / 2, CardWidth = Canvas.Width - 2 * Look.Margin, CardsEnd = 1672, CardGap = 28, Inset = 24;
    const float ConditionStep = 98, GainStep = 325, FindStep = 172, MaxHeroHeight = 860, MaxGroundY = 1520, ShoutHeight = 200;
    const int FindsInRow = 5, FindRowsSeen = 2;

    /// <summary>
    /// Has the order of the rewards' stars, because Set and PlayRewards pair the two by position.
    /// </summary>
    readonly List<ConditionRow> conditions = [];
    readonly List<GainTray> gains = [];
    Sunrays rays = null!;
    Node confetti = null!, clouds = null!, cards = null!;
    StandingHero hero = null!;
    Shout shout = null!;
    LevelGauge? experience;
    ListView drops = null!;

    protected override void BuildPicture()
    {
        Node.Add("Sky").CoverCanvas().AddBackdrop(new Sky(Hex("3f9cf0"), Hex("9adcf8"), Hex("ffe9b0"), Hex("ffc27a")));
        rays = Node.Add("Rays").Add<Sunrays>();
        confetti = Node.Add("Confetti");
        confetti.AddConfetti();
        clouds = Node.Add("Clouds");
        clouds.Add<CloudBank>();
        Node.AddMarginClouds(top: 860);
        hero = Node.Add("Hero").Add<StandingHero>();
        shout = Node.Add("Shout").Add<Shout>();
        shout.ShowTriumph(Localize("Label_battle_won"), after: Shout.MenuDelay);
        cards = Node.Add("Cards").CoverCanvas();
    }

    /// <summary>Places the cards above the buttons, as high as their contents need. The hero gets the remaining room.</summary>
    void UpdateLayout(BattleRewards rewards)
    {
        // Starts one gap too low, so that the first card, whichever it is, ends exactly at
        // CardsEnd.
        float top = CardsEnd + CardGap;
        if (rewards.Exp + rewards.Iron + rewards.Rice + rewards.Items.Count > 0) top = AddRewards(rewards, top - CardGap);
        if (rewards.Stars.Count > 0) top = SetupConditions(rewards.Stars, top - CardGap);

        // With low cards or none, the ground stays at 1520, so the hero does not sink towards the
        // buttons.
        top = Math.Min(top, MaxGroundY);
        float feet = top - 18;
        float room = feet - ShoutHeight - 30;
        float heroHeight = Math.Min(room, MaxHeroHeight);
        hero.Node.At(Middle, feet - heroHeight / 2, 0, heroHeight);
        // Room that the hero can't use moves the shout down by 70% of it. Without cards, room is
        // 1272 and the hero 860, so the shout is centred at 122 + 288 = 410.
        shout.Node.At(Middle, 22 + ShoutHeight / 2 + (room - heroHeight) * .7f);
        rays.Node.At(Middle, feet - heroHeight / 2);
        rays.Depth = heroHeight / 2;
        confetti.FromTop(0, 0, Canvas.Width, top);
        clouds.At(Middle, top);
    }

    Node AddCard(string name, float end, float height)
    {
        var card = cards.Add(name).FromTop(Look.Margin, end - height, CardWidth, height);
        card.AddSketch(new Card());
        return card;
    }

    /// <returns>The top of the card.</returns>
    float SetupConditions(IReadOnlyList<QuestStar> stars, float end)
    {
        float height = 2 * Inset + (stars.Count - 1) * ConditionStep + ConditionRow.Height + 4;
        var card = AddCard("Conditions", end, height);
        foreach (var star in stars)
        {
            // The rows added so far give the index of this one, so the list must be empty before
            // the loop.
            float top = Inset + conditions.Count * ConditionStep;
            var row = card.Add("Condition").FromTop(Inset, top, CardWidth - 2 * Inset, ConditionRow.Height).Add<ConditionRow>();
            row.Text = star.Condition.GetText(Localize);
            conditions.Add(row);
        }
        return end - height;
    }

    /// <returns>The top of the card.</returns>
    float AddRewards(BattleRewards rewards, float end)
    {
        (Symbol Symbol, int Amount)[] all = [(Symbols.Experience, rewards.Exp), (Symbols.Iron, rewards.Iron), (Symbols.Rice, rewards.Rice)];
        var gained = all.Where(gain => gain.Amount > 0).ToArray();
        float gainsHeight = gained.Length > 0 ? Inset + GainTray.Height : 0;
        float findsHeight = Math.Min(FindRowsSeen, GridLayout.RowsFor(rewards.Items.Count, FindsInRow)) * FindStep;
        float height = gainsHeight + findsHeight + Inset + 4;
        var card = AddCard("Rewards", end, height);

        foreach (var (symbol, amount) in gained)
        {
            // Centres the trays as a group: two stand 162.5 to the left and right of the middle,
            // three at -325, 0 and 325.
            float x = CardWidth / 2 + (gains.Count - (gained.Length - 1) / 2f) * GainStep;
            var tray = card.Add("Gain").At(x, Inset + GainTray.Height / 2, GainTray.Width, GainTray.Height).Add<GainTray>();
            tray.Set(symbol, amount);
            gains.Add(tray);
        }
        // Experience comes first in the list above, so its tray is the first one whenever any was
        // gained.
        if (rewards.Exp > 0) experience = gains[0].AddLevel(rewards.ExpBefore);

        drops = card.Add("Finds").FromTop(Inset, gainsHeight + 14, CardWidth - 2 * Inset, findsHeight).Add<ListView>();
        // Reads findsShown whenever a cell is filled, so items not yet revealed stay hidden. Set
        // must therefore raise it before the layout if the quest was skipped.
        drops.Show<FindCell>(rewards.Items.Count, FindStep, (cell, i) => cell.Set(rewards.Items[i], isSeen: i < findsShown), FindsInRow);
        card.Add("Bar").FromTop(CardWidth - Inset, gainsHeight + 22, ScrollBar.Width, findsHeight - 16).Add<ScrollBar>().View = drops;
        return end - height;
    }
}
