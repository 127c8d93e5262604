namespace Game.Net;

/// <summary>The player of the running game. Every file of the client imports these names, through Usings.props.</summary>
public static class CurrentPlayer
{
    public static PlayerState Player => PlayerManager.Instance.State;

    /// <inheritdoc cref="PlayerManager.LocalData"/>
    public static LocalPlayerData LocalData => PlayerManager.Instance.LocalData;
}
