namespace Game.City;

/// <summary>Writes to the log when the player has dropped an object.</summary>
public sealed class MovableManager : SingletonBehaviour<MovableManager>
{
    protected override void Init() => GameEvent.Listen(this, () => Host.Log.Trace("On Building Moved"), GameEventData.CityBuildingMoved);
}
