namespace Game.Net;

/// <summary>The one way for a screen to keep up with the player.</summary>
public static class PlayerFollower
{
    /// <summary>Runs an action at once, at every change of the player, and whenever the screen is shown again after it was hidden.</summary>
    /// <param name="others">Further events at which it runs.</param>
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
