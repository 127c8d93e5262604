namespace Game.Battle.Views;

/// <summary>What the beaten enemies have dropped so far: rice and iron as amounts, other things as a count.</summary>
public sealed class DisplayRewards : Component
{
    static readonly TextStyle CountStyle = Styles.Body.Right() with { Color = Look.White };

    static readonly Symbol Food = Symbol.Of(ink =>
    {
        ink.At(-14, -4, () => Symbols.Iron.Paint(ink), .74f);
        ink.At(14, 4, () => Symbols.Rice.Paint(ink), .8f);
    });

    Label txtFood = null!, txtMaterial = null!;
    int currentFood, currentMaterial;

    protected override void Build()
    {
        var food = Counter("Food", 0, 210, out txtFood);
        food.AddSketch(Food);
        var material = Counter("Material", 226, 170, out txtMaterial);
        material.Add<Picture>().Show(AssetAddress.BattleMaterial);
        if (RewardCollect.Existing is not { } flights) return;
        flights.Register(ObjType.Rice, food);
        flights.Register(ObjType.Iron, food);
        flights.Register(ObjType.Unknown, material);
    }

    /// <summary>Adds a counter and returns the node of its symbol.</summary>
    Node Counter(string name, float x, float width, out Label count)
    {
        var node = Node.Add(name).FromTop(x, 0, width, 68);
        node.AddSketch(new Glass(34, 205, false));
        count = node.Add("Count").FromTop(80, 0, width - 104, 68).AddLabel(CountStyle, "0");
        return node.Add("Symbol").FromTop(6, -2, 72, 72);
    }

    /// <summary>Lets a reward fly from a beaten enemy to its counter, which goes up when the reward arrives.</summary>
    public void Collect(ObjData reward, Vector2 from) => RewardCollect.Existing?.Collect(reward, from, () =>
    {
        if (IsDestroyed) return;
        SoundEffects.Play("item_pickup_common");
        Count(reward);
    });

    public void Count(ObjData reward)
    {
        if (reward.Type == ObjType.Unknown) Count(txtMaterial, ref currentMaterial, 1);
        else if (reward.Type is ObjType.Rice or ObjType.Iron) Count(txtFood, ref currentFood, reward.Num);
    }

    static void Count(Label label, ref int count, int more)
    {
        count += more;
        label.Text = $"{count}";
        var counter = label.Node.Parent!;
        counter.Scale = new(1.15f);
        counter.DoScale(1, .2);
    }
}
