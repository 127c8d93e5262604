/*
 * Fills a drawn tray with one or two halves, depending on whether the building type has a product.
 * Set only adds nodes and removes none, so it is meant to be called once for each new tray, after
 * the node has its width.
 */
using Game.Item;

namespace Game.City;

/// <summary>
/// A building's capacity and its production per hour, side by side, each with its gain in green. A storehouse has only the capacity.
/// </summary>
public sealed class YieldTray : Component
{
    public const float Height = 168;

    protected override void Build() => Node.AddSketch(new Tray());

    public void Set(BuildingResourceRecord record, int storageGain, int productionGain)
    {
        var type = (BuildingType)record.Type;
        var symbol = ResourceSymbols.Of(record.Resource.ToObjType());
        bool produces = CityComponent.GetProduct(record.Type) != ResourceType.Unknown;
        float half = Node.Size.X / 2;
        // A single half is centred: in a tray of 800 units it starts at 200 and ends at 600.
        AddHalf("Storage", produces ? 0 : half / 2, CityUtil.GetStorageLabel(type), record.StorageTotal, storageGain);
        if (!produces) return;
        Node.Add("Separation").At(half, Height / 2, 3, 112).Add<Fill>().Color = Look.TrayEdge;
        AddHalf("Production", half, CityUtil.GetProductionLabel(type), record.ProductionPerHourTotal, productionGain);

        void AddHalf(string name, float left, string labelId, int num, int gain)
        {
            var part = Node.Add(name).FromTop(left, 0, half, Height);
            part.Add("Icon").At(62, Height / 2, 100, 100).AddSketch(symbol);
            part.Add("Label").FromTop(120, 32, half - 132, 44).AddLabel(Styles.SoftBody.Left(), Localize(labelId));
            var amount = part.Add("Num").FromTop(120, 84, half - 132, 54).Add<Amount>();
            amount.Style = Styles.Large.Left();
            // A gain of zero, as at the last level with a record, or below it adds no text, and
            // Show receives false.
            string added = gain > 0 ? " " + TextTags.Colored($"+{CommonFunc.ConvertNumber(gain)}", Look.GrowthEnough) : "";
            amount.Show(CommonFunc.ConvertNumber(num) + added, gain > 0);
        }
    }
}
