namespace Game.Character;

/// <summary>The symbols of the sort keys that refer to one of a hero's numbers. Other keys have none.</summary>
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
