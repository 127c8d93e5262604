/*
 * Adds a balance to the dialog, which Refresh fills with the collectable amount.
 */
namespace Game.Item;

partial class DialogUseBoosterItem
{
    Balance collectable = null!;

    protected override float Height => 680;

    protected override void Build()
    {
        base.Build();
        collectable = Balance.Add(Root, "Collectable", 356, isStrong: true);
    }
}
