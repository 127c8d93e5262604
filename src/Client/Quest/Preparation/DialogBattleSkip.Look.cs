/*
 * Lays out the dialog once and keeps in fields the nodes that Init connects to clicks and SetUse
 * refills, so Build must have run before either of them.
 */
using Game.Item;

namespace Game.Quest;

partial class DialogBattleSkip
{
    ItemInfoUI itemInfo = null!;
    Stepper use = null!;
    Label stamina = null!;
    GelButton btnClose = null!, btnUse = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(640);
        panel.Title = Localize("Label_quest_skip");
        itemInfo = Root.Add("Pass").At(210, 250, 220, 220).Add<ItemInfoUI>();
        itemInfo.HasStars = false;
        Root.Add("Question").FromTop(380, 104, 420, 56).AddLabel(Styles.SoftBody, Localize("Label_quest_skip_times"));
        use = Root.Add("Count").FromTop(380, 176, 420, Stepper.Height).Add<Stepper>();
        Root.Add("StaminaIcon").At(500, 340, 84, 84).AddSketch(Symbols.Stamina);
        // SetUse writes cost and owned stamina here, such as "30(12)" with the cost in red when
        // too little is owned, so the label must understand colour tags.
        stamina = Root.Add("Stamina").FromTop(544, 306, 270, 68).AddLabel(Styles.Title.Left());
        btnClose = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
        btnUse = panel.AddButton("ButtonUse", Role.Primary, Localize("Label_quest_skip_short"));
    }
}
