using Tavix.Engine;

namespace Tavix.Asset;

/// <summary>
/// Shows one asset at a time. It is empty while the asset is loading. An asset that arrives late, for an earlier request or for the previous content
/// of a list cell, is dropped, and assets are released when they are no longer shown.
/// </summary>
public sealed class AssetSlot<T> : Component where T : class
{
    Routine? loading;
    string? address;

    /// <summary>Shows the first of these addresses that can be loaded. An asset in memory is shown within this call.</summary>
    public void Load(IEnumerable<string> keys, Action<T?> show)
    {
        Clear();
        bool isShown = false;
        loading = StartRoutine(Find());
        if (!isShown) show(null);

        IEnumerator<Wait> Find()
        {
            foreach (string key in Host.Assets.FindExisting<T>(keys))
            {
                address = key;
                var task = Host.Assets.Load<T>(key);
                if (!task.IsCompleted) yield return task;
                if (task.IsCompletedSuccessfully)
                {
                    isShown = true;
                    show(task.Result);
                    yield break;
                }
                Host.Log.Error(key, task.Exception!.InnerException!);
                Host.Assets.Release<T>(key);
            }
            address = null;
        }
    }

    /// <summary>Removes the asset that it shows or is loading.</summary>
    public void Clear()
    {
        loading?.Stop();
        if (address is not null) Host.Assets.Release<T>(address);
        address = null;
    }

    protected override void OnDestroyed() => Clear();
}

public static class AssetSlots
{
    /// <summary>Shows the first of these pictures that can be loaded.</summary>
    public static void Show(this Picture picture, params IEnumerable<string> keys) => picture.Slot<Sprite>().Load(keys, sprite => picture.Sprite = sprite);

    /// <summary>Shows the first of these figures that can be loaded, and plays a clip.</summary>
    public static void Show(this FigureView view, IEnumerable<string> keys, string clip = "idle") => view.Slot<FigureData>().Load(keys, figure =>
    {
        view.Figure = figure;
        if (figure is not null) view.Play(clip);
    });

    /// <summary>Plays the first of these effects that can be loaded.</summary>
    public static void Show(this EffectView view, params IEnumerable<string> keys) => view.Slot<EffectData>().Load(keys, effect => view.Effect = effect);

    /// <summary>Returns the slot beside a component, for code that does more with an asset than show it.</summary>
    public static AssetSlot<T> Slot<T>(this Component component) where T : class =>
        component.Node.Get<AssetSlot<T>>() ?? component.Node.Add<AssetSlot<T>>();
}
