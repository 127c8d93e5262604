using Tavix.Inputs;

namespace Game.Net;

/// <summary>
/// Gives the player his input for a question that he must answer, though others hold it: they may well be waiting for that answer. Not while
/// scenes change, when nothing turns input on.
/// </summary>
sealed class InputLoan : IDisposable
{
    readonly InputManager input = InputManager.Instance;
    int steps;

    public InputLoan()
    {
        for (; !input.Enabled; steps++) input.EnableInput(true);
    }

    public void Dispose()
    {
        for (; steps > 0; steps--) input.EnableInput(false);
    }
}
