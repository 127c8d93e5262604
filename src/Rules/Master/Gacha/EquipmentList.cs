using Game.Master.Core;

namespace Game.Master.Gacha;

public partial class EquipmentListRecord
{
    /// <summary>Whether a recipe of the forge can make this piece. Recipes without a column of their own share the last one.</summary>
    public bool IsMadeBy(int recipeId) => 1 == NumberedColumns.Pick(recipeId is >= 1 and <= 19 ? recipeId : 20, [
        ChooseRule1, ChooseRule2, ChooseRule3, ChooseRule4, ChooseRule5, ChooseRule6, ChooseRule7, ChooseRule8, ChooseRule9, ChooseRule10,
        ChooseRule11, ChooseRule12, ChooseRule13, ChooseRule14, ChooseRule15, ChooseRule16, ChooseRule17, ChooseRule18, ChooseRule19, ChooseRule20]);
}

public partial class EquipmentSettingRecord
{
    /// <summary>How likely the recipe with this id is to make a piece of a rarity.</summary>
    public int GetWeight(int rarity) => NumberedColumns.Pick(rarity, [Rare1, Rare2, Rare3, Rare4, Rare5]);
}

public static class ForgeYield
{
    /// <summary>The kinds of equipment that a recipe can make, in the order of their list.</summary>
    public static IEnumerable<EquipmentTableRecord> GetForgeYield(this MasterSet tables, int recipeId) =>
        tables.Gacha.EquipmentList.Records.Values.Where(row => row.IsMadeBy(recipeId)).Select(row => tables.Core.EquipmentTable[row.Id]);
}
