namespace Game.Net;

/// <summary>
/// Enables the input for a question that the player has to answer, even if other code has blocked it or has forced the player to press a single
/// control. That code may itself be waiting for the answer. It must not be used during a change of scenes, when nothing would enable the input again.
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
