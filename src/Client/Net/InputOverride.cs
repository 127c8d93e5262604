namespace Game.Net;

/// <summary>
/// Gives the player his input for a question that he must answer, though others hold it or want him to press one control only: they may well
/// be waiting for that answer. Not while scenes change, when nothing turns input on.
/// </summary>
sealed class InputOverride : IDisposable
{
    readonly InputManager input = InputManager.Instance;
    readonly Node? forced = ButtonExtension.Target;
    int steps;

    public InputOverride()
    {
        for (; !input.Enabled; steps++) input.EnableInput(true);
        ButtonExtension.Target = null;
    }

    public void Dispose()
    {
        for (; steps > 0; steps--) input.EnableInput(false);
        if (forced.Alive is { IsActiveInTree: true }) ButtonExtension.Target ??= forced;
    }
}
