using System.Globalization;
using Game.Character;

namespace Game.City;

/// <summary>One number of its wearer that a piece of equipment raises, at some level.</summary>
/// <param name="Rate">0.055 stands for 5.5 % more.</param>
readonly record struct EquipSpec(EquipSortingMode Status, float Rate)
{
    public Symbol? Symbol => StatusSymbols.Of(Status);
    public string Percent => Rate.ToString("0.##%", CultureInfo.InvariantCulture);

    /// <summary>Those of some numbers that a kind raises at all.</summary>
    public static EquipSpec[] Of(EquipmentTableRecord kind, int level, EquipSortingMode[] order) =>
    [
        .. from status in order
           where CharaSorting.GetRate(kind, 1, status) > 0
           select new EquipSpec(status, CharaSorting.GetRate(kind, level, status) ?? 0),
    ];
}
