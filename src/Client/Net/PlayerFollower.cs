namespace Game.Net;

/// <summary>Keeps screens up to date with the player's state.</summary>
public static class PlayerFollower
{
    /// <summary>Runs an action at once, whenever the player's state changes, and when the screen is shown again after it was hidden.</summary>
    /// <param name="others">Further events that run the action.</param>
    public static void Follow(this Component screen, Action refresh, params GameEventData[] others)
    {
        var follower = screen.Node.Add<Follower>();
        follower.Refresh = refresh;
        GameEvent.Listen(screen, refresh, [GameEventData.PlayerStateChanged, GameEventData.PlayerSync, .. others]);
        refresh();
    }

    sealed class Follower : Component
    {
        public Action? Refresh { get; set; }

        protected override void OnEnabled() => Refresh?.Invoke();
    }
}
