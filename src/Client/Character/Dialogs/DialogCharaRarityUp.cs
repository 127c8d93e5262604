using Tavix.Language;

namespace Game.Character;

/// <summary>Shows the materials for a hero's next star again, and requests the star from the server. It stays open if the server refuses.</summary>
public sealed class DialogCharaRarityUp : DialogBehaviour
{
    const float Height = 600, Width = 980, Edge = 44;

    CostItemRows materials = null!;
    GelButton noBtn = null!, yesBtn = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height, Width);
        panel.Title = Localize("Label_star_question");
        materials = Root.Add("Materials").FromTop(Edge, 110, Width - 2 * Edge + 12, CostItemRows.Height).Add<CostItemRows>();
        noBtn = panel.AddAnswer("ButtonNo", Role.Secondary, Localize("Label_growth_not_yet"));
        yesBtn = panel.AddAnswer("ButtonYes", Role.Primary, CharaStrengthMode.RarityUp.Description());
    }

    protected override void Init() => noBtn.OnClickExt(CloseDialog, UiSound.Cancel);

    /// <param name="onRarityUp">Runs when the hero has the star and the dialog has closed.</param>
    public void Set(CharaData charaData, Action onRarityUp)
    {
        materials.Set(charaData);
        yesBtn.OnClickExt(() =>
        {
            var cmd = new RarityUpCharaCmd { MasterId = charaData.MasterId };
            if (cmd.Passes(Manager)) cmd.Request(Manager, _ => Answer(onRarityUp));
        }, UiSound.Select);
    }
}
