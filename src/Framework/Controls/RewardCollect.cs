using System.Numerics;
using Game.Asset;
using Msg;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Sound;
using Tavix.Widgets;
using Action = System.Action;

namespace Tavix.Controls;

/// <summary>Lets received rewards fly to the counters that show how much the player owns.</summary>
public sealed class RewardCollect : SingletonBehaviour<RewardCollect>
{
    public const string GemSound = "item_pickup_diamond";

    const float IconSize = 84, Duration = .7f, LandingPunch = .04f;
    /// <summary>How far to the side a flight can begin.</summary>
    const int RandomRange = 500;

    /// <summary>How many icons of a resource fly, for amounts up to a limit.</summary>
    static readonly (int Amount, int Icons)[] Count = [(100, 1), (1000, 3), (int.MaxValue, 5)];

    readonly Dictionary<ObjType, Node> counters = [];
    Node layer = null!;

    /// <summary>The place to which everything flies as long as it is visible. A page that covers the counters sets it.</summary>
    public Node? Landing { get; set; }

    protected override void Build()
    {
        layer = Node.Add(nameof(RewardCollect)).CoverCanvas();
        layer.Sorting = new(Layers.Tip);
    }

    /// <summary>Sets the counter to which a resource flies. It replaces an earlier one.</summary>
    public void Register(ObjType type, Node counter) => counters[type] = counter;

    /// <summary>Sends a reward from a point of the canvas to its counter. The callback runs when it arrives, or at once if nothing flies.</summary>
    public void Collect(ObjData data, Vector2 from, Action? cb = null, bool playSe = true)
    {
        int icons = GetCount(data);
        if (icons == 0 || counters.GetValueOrDefault(data.Type).Alive is not { } counter)
        {
            cb?.Invoke();
            return;
        }
        var target = Landing is { IsActiveInTree: true } landing ? landing : counter;
        var arrived = Async.Passive(() =>
        {
            if (playSe && GetSound(data.Type) is { } clip) SoundEffects.Play(clip);
            if (target == counter) counter.Alive?.Get<ResourceCounter>()?.Pop();
            else target.Alive?.DoPunchScale(LandingPunch, .2, swings: 1);
            cb?.Invoke();
        }, icons);
        for (int i = 0; i < icons; i++) Fly(data.Type, from, Middle(target), Duration, arrived);
    }

    public void Collect(ObjData data, Node from, Action? cb = null) => Collect(data, Middle(from), cb);

    /// <summary>Sends each reward from its own place. The callback runs when all have arrived.</summary>
    public void Collect(IReadOnlyList<ObjData> data, IReadOnlyList<Node> from, Action? cb = null)
    {
        var arrived = Async.Passive(cb, data.Count);
        for (int i = 0; i < data.Count; i++) Collect(data[i], from[i], arrived);
    }

    /// <summary>Returns how many icons fly for a reward. It is 0 for rewards without a counter.</summary>
    public static int GetCount(ObjData data) => data.Type switch
    {
        ObjType.Unknown or ObjType.FreeGem or ObjType.PaidGem => 1,
        ObjType.Rice or ObjType.Iron or ObjType.Mana => Count.First(c => data.Num <= c.Amount).Icons,
        _ => 0,
    };

    /// <summary>Sends one icon along a curve from one point of the canvas to another.</summary>
    public void Fly(ObjType type, Vector2 from, Vector2 to, float seconds, Action? arrived)
    {
        if (type == ObjType.Unknown) Fly(from, to, seconds, arrived).Add<Picture>().Show(AssetAddress.BattleMaterial);
        else Fly(GetSymbol(type), from, to, seconds, arrived);
    }

    public void Fly(Symbol symbol, Vector2 from, Vector2 to, float seconds, Action? arrived) => Fly(from, to, seconds, arrived).AddSketch(symbol);

    static Symbol GetSymbol(ObjType type) => type switch
    {
        ObjType.Rice => Symbols.Rice,
        ObjType.Iron => Symbols.Iron,
        ObjType.Mana => Symbols.Mana,
        _ => Symbols.Gem,
    };

    /// <summary>Returns the node that flies, without a picture.</summary>
    Node Fly(Vector2 from, Vector2 to, float seconds, Action? arrived)
    {
        var icon = layer.Add("Icon").At(from.X, Canvas.Height - from.Y, IconSize, IconSize);
        var start = icon.Position;
        var end = start + to - from;
        var random = Host.Random;
        // An upright window shows nothing beside the canvas, so that an icon would disappear for a moment.
        float leftmost = Math.Min(0, IconSize / 2 - from.X), rightmost = Math.Max(0, Canvas.Width - IconSize / 2 - from.X);
        float side = Math.Clamp(random.Next(-RandomRange / 2, RandomRange / 2), leftmost, rightmost);
        var aside = Vector2.Lerp(start, end, random.NextSingle() * .2f) + new Vector2(side, 0);
        icon.DoPath(seconds, aside, end).With(Eases.InSine).OnComplete(() =>
        {
            icon.Destroy();
            arrived?.Invoke();
        });
        return icon;
    }

    static Vector2 Middle(Node node) => node.ToCanvas(node.Middle);

    /// <summary>Returns the sound that is played when a resource arrives, if any.</summary>
    public static string? GetSound(ObjType type) => type switch
    {
        ObjType.FreeGem or ObjType.PaidGem => GemSound,
        ObjType.Rice => "item_pickup_rice",
        ObjType.Iron => "item_pickup_metal",
        _ => null,
    };
}
