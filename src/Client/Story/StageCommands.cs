/*
 * Carries out rows of a chapter that change the stage or its music at once; on a stage without a
 * place sign or buttons, such as TutorialSpeech, the commands for those do nothing.
 */
namespace Game.Story;

sealed class MainPlaceNameCommand : InstantCommand
{
    protected override void Do() => Engine.Stage.PlaceName?.SetMainPlaceName(Row.Text!.Localized());
}

sealed class SubPlaceNameCommand : InstantCommand
{
    protected override void Do() => Engine.Stage.PlaceName?.SetSubPlaceName(Row.Text!.Localized());
}

sealed class HidePlaceNameCommand : InstantCommand
{
    protected override void Do() => Engine.Stage.PlaceName?.HidePlaceName();
}

/// <summary>
/// Goes through the story's audio, which notes the music first and so can start it again at the
/// end.
/// </summary>
sealed class PauseGameBgmCommand : InstantCommand
{
    protected override void Do() => Engine.Audio.PauseGameMusic();
}

sealed class RaycastCommand : InstantCommand
{
    protected override void Do() => Engine.Stage.CatchesTouches = Row.Flag(0);
}

/// <summary>
/// Ends fast-forward; the skip button is not affected.
/// </summary>
sealed class SkipCancelCommand : InstantCommand
{
    protected override void Do() => Engine.Stage.Controls?.SetForward(false);
}
