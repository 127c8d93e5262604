namespace Game.Net;

/// <summary>The player of the running game. Usings.props imports these names into every file of the client.</summary>
public static class CurrentPlayer
{
    public static PlayerState Player => PlayerManager.Instance.State;

    /// <inheritdoc cref="PlayerManager.LocalData"/>
    public static LocalPlayerData LocalData => PlayerManager.Instance.LocalData;
}
