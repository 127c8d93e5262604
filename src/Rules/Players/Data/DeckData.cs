namespace Msg;

public sealed partial class DeckData
{
    /// <summary>The heroes, equipment and battle items by place; 0 leaves a place empty.</summary>
    public int[] Charas => [Chara1, Chara2, Chara3, Chara4, Chara5];
    public int[] Equipments => [Equipment1, Equipment2, Equipment3, Equipment4, Equipment5];
    public int[] Items => [Item1, Item2, Item3, Item4];

    public bool HasAnyChara => Charas.Any(id => id != 0);
}
