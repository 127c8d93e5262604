namespace Msg;

/// <summary>A team with the records of its heroes, equipment and items, as other players see it and as a deck goes into battle.</summary>
public sealed partial class TeamData
{
    public CharaData?[] Charas => [Chara1, Chara2, Chara3, Chara4, Chara5];
    public EquipmentData?[] Equipments => [Equipment1, Equipment2, Equipment3, Equipment4, Equipment5];
    public ObjData?[] Items => [Item1, Item2, Item3, Item4];
}
