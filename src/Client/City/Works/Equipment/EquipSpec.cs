using System.Globalization;
using Game.Character;

namespace Game.City;

/// <summary>One of its wearer's numbers that a piece of equipment increases, at some level.</summary>
/// <param name="Rate">0.055 means 5.5 % more.</param>
readonly record struct EquipSpec(EquipSortingMode Status, float Rate)
{
    public Symbol? Symbol => StatusSymbols.Of(Status);
    public string Percent => Rate.ToString("0.##%", CultureInfo.InvariantCulture);

    /// <summary>Returns those of the given numbers that a kind of equipment increases.</summary>
    public static EquipSpec[] Of(EquipmentTableRecord kind, int level, EquipSortingMode[] order) =>
    [
        .. from status in order
           where CharaSorting.GetRate(kind, 1, status) > 0
           select new EquipSpec(status, CharaSorting.GetRate(kind, level, status) ?? 0),
    ];
}
