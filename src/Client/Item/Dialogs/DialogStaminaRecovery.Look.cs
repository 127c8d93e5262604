/*
 * Builds the stamina display above the list: a well with an icon and a number, held by one node so
 * that PopStamina moves them together.
 */
namespace Game.Item;

partial class DialogStaminaRecovery
{
    const float ListTop = 244;

    Node store = null!;
    Label stamina = null!;

    protected override void Build()
    {
        base.Build();
        Panel.Title = Localize("Label_stamina");
        store = Root.Add("Store").At(DialogPanel.Width / 2, 148, 480, 124);
        store.AddSketch(new Well(62));
        store.Add("Icon").At(80, 60, 130, 130).AddSketch(Symbols.Stamina);
        stamina = store.Add("Stamina").FromTop(130, 0, 320, 124).AddLabel(Styles.Huge);
    }

    void PopStamina() => store.DoPop(1.2f, .3);
}
