namespace Game.Character;

/// <summary>The symbols of the sort keys that stand for a number of a hero. The other keys have none.</summary>
public static class StatusSymbols
{
    public static Symbol? Of(CharaSortingMode mode) => mode switch
    {
        CharaSortingMode.Power => Symbols.Power,
        CharaSortingMode.Atk => Symbols.Attack,
        CharaSortingMode.Def => Symbols.Defence,
        CharaSortingMode.Hp => Symbols.Life,
        _ => null,
    };

    public static Symbol? Of(EquipSortingMode mode) => mode switch
    {
        EquipSortingMode.Atk => Symbols.Attack,
        EquipSortingMode.Def => Symbols.Defence,
        EquipSortingMode.Hp => Symbols.Life,
        EquipSortingMode.Cri => Symbols.Critical,
        EquipSortingMode.Dgr => Symbols.Dodge,
        _ => null,
    };
}
