/*
 * Adds the top part of an enemy's dialog: the attribute's emblem, then the hit points across the
 * remaining width.
 */
namespace Game.Battle.Dialogs;

partial class DialogCoreEnemyDetail
{
    const float HeadHeight = 104, HpLeft = 130;

    void AddHead(int attribute, string hp)
    {
        var head = AddPart("Head", HeadHeight);
        head.Add("Attribute").At(54, HeadHeight / 2, 98, 98).AddSketch(new Emblem(attribute));
        AddValue(head.Add("Hp").FromTop(HpLeft, 0, Width - HpLeft, HeadHeight), Symbols.Life, hp);
    }
}
