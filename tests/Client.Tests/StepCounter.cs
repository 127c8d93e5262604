namespace Client.Tests;

/// <summary>Takes the place of a step of the tutorial, and counts what the screens report to it.</summary>
sealed class StepCounter : ICommandStep
{
    public int Reports { get; private set; }

    public void Next(StepReport report) => Reports++;

    public static StepCounter In(PlayedGame game)
    {
        var counter = new StepCounter();
        game.Run(() => ServiceLocator<ICommandStep>.SetLocator(counter));
        return counter;
    }
}
