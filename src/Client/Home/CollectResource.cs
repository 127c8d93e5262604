namespace Game.Home;

/// <summary>Lets a resource fly from a point of the garden into the resource bar. Larger amounts have more icons.</summary>
public sealed class CollectResource : SingletonBehaviour<CollectResource>
{
    const float MinFlightTime = .5f, SecondsPerUnit = .0001f;

    /// <summary>How many icons fly, by the largest amount for which that number is used.</summary>
    static readonly (int Amount, int Icons)[] Count = [(100, 3), (int.MaxValue, 5)];

    /// <summary>The counter of each resource. A resource without one does not fly.</summary>
    public Dictionary<ObjType, ResourceCounter> Targets { get; } = [];

    /// <param name="position">On the canvas.</param>
    public void Set(int value, ObjType resourceType, Vector2 position)
    {
        if (!Targets.TryGetValue(resourceType, out var counter)) return;
        var target = counter.Node.ToCanvas(counter.Node.Middle);
        float seconds = MinFlightTime + Vector2.Distance(position, target) * SecondsPerUnit;
        int icons = Count.First(step => value <= step.Amount).Icons;
        for (int icon = 0; icon < icons; icon++) RewardCollect.Instance.Fly(resourceType, position, target, seconds, icon == 0 ? OnArrived : null);

        void OnArrived()
        {
            counter.Alive?.Pop();
            SoundEffects.Play(RewardCollect.GetSound(resourceType) ?? RewardCollect.GemSound);
        }
    }
}
