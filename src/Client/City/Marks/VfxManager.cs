using static Art.Ink;

namespace Game.City;

/// <summary>The last three are looping effects of buildings at work.</summary>
public enum CityVfxType { SimpleSmoke, Complete, LayoutSmoke, Sparkle, WallSparkle, UnderStudy, EquipDevelopment, ItemDevelopment }

/// <summary>Plays the effects of the garden, and reuses those that have ended. They are hidden while a menu is open.</summary>
public sealed class VfxManager : Component
{
    /// <summary>The effects are drawn for an object that is this many cells wide.</summary>
    const float UsualCells = 3;
    const float AmountRise = 70, AmountTime = 1.2f;

    static readonly TextStyle AmountStyle = Styles.LightHuge with { Color = Hex("fff3c0"), Edge = Hex("7a3f2a"), EdgeWidth = .24f };

    readonly Dictionary<CityVfxType, EffectData?> effects = [];
    readonly List<EffectView> vfxCache = [];
    readonly Dictionary<CityBase, EffectView> vfxLoopCache = [];
    Node vfx = null!;

    static bool IsMenu => !CityController.Instance.Scene.MenuUIManager.IsEmpty;

    protected override void Build()
    {
        vfx = Node.Add("Vfx");
        vfx.Sorting = CityLayers.Effects;
        foreach (var type in Enum.GetValues<CityVfxType>()) vfx.Add<AssetSlot<EffectData>>().Load([GetAddress(type)], effect => effects[type] = effect);
    }

    /// <summary>Moves the looping effects with their buildings. They are hidden while the building is being dragged.</summary>
    protected override void OnFrame()
    {
        vfx.Active = !IsMenu;
        foreach (var (building, loop) in vfxLoopCache)
        {
            loop.Active = !building.IsMove;
            loop.Node.Position = building.Node.Position;
        }
    }

    public void PlaySimpleSmoke(CellArea cells)
    {
        PlayCityVfx(CityVfxType.SimpleSmoke, cells);
        SoundEffects.Play("ui_building_tekkyo");
    }

    public void PlayCityVfx(CityVfxType type, CellArea cells) => PlayCityVfx(type, cells.Middle, MathF.Sqrt(cells.Width / UsualCells));

    public void PlayCityVfx(CityVfxType type, Vector2 place, float scale)
    {
        if (IsMenu) return;
        var view = vfxCache.Find(idle => !idle.IsPlaying);
        if (view is null) vfxCache.Add(view = vfx.Add("Effect").Add<EffectView>());
        view.Node.Position = place;
        view.Node.Scale = new(scale);
        view.Effect = effects[type];
    }

    public void PlayCityLoopVfx(CityBase building, CityVfxType type)
    {
        if (!vfxLoopCache.TryGetValue(building, out var loop)) vfxLoopCache.Add(building, loop = vfx.Add("Loop").Add<EffectView>());
        loop.Node.Position = building.Node.Position;
        if (loop.Effect != effects[type]) loop.Effect = effects[type];
    }

    public void StopCityLoopVfx(CityBase building)
    {
        if (vfxLoopCache.Remove(building, out var loop)) loop.Node.Destroy();
    }

    /// <summary>Shows the amount above a point of the garden, from where the resource flies to its counter.</summary>
    public void PlayResourceCollect(ObjData gain, Vector2 place)
    {
        float unit = 1 / CityController.Instance.Camera.CitySize;
        var amount = Node.Add("Amount");
        amount.Sorting = CityLayers.Amounts;
        amount.Position = place;
        amount.Scale = new(unit);
        amount.Add("Num").At(0, -40, 420, 90).AddLabel(AmountStyle, "+" + CommonFunc.Grouped(gain.Num)).Node.DoPop(.4f, .25);
        amount.DoMoveBy(new(0, AmountRise * unit), AmountTime).OnComplete(amount.Destroy);
        amount.DoFade(0, AmountTime / 3).After(AmountTime * 2 / 3);
        PlayCityVfx(CityVfxType.Sparkle, place, 1.4f * unit);
        RewardCollect.Instance.Collect(gain, Node.ToCanvas(place));
    }

    static string GetAddress(CityVfxType type) => "VFX/City/" + type switch
    {
        CityVfxType.SimpleSmoke => "smoke",
        CityVfxType.Complete => "built",
        CityVfxType.LayoutSmoke => "dust",
        CityVfxType.Sparkle => "collect",
        CityVfxType.WallSparkle => "wall",
        CityVfxType.UnderStudy => "studying",
        CityVfxType.EquipDevelopment => "forging",
        _ => "brewing",
    };
}
