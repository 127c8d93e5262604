/*
 * Story commands that act on the home screen, the attention arrow and the city, with arguments
 * read by position from their Row. The instant ones do their work in Do and let the story go on.
 * The others return a wait that ends when the callback handed to the city, the wall or the
 * tutorial is invoked. The two attention commands share one slot held by the game host, so an
 * arrow set by one row can be removed by a later one.
 */
using Game.City;
using Game.Home;
using Game.Links;
using Game.Story;

namespace Game.Tutorial;

/// <summary>
/// Shows or hides parts of the home screen. If the footer is hidden, the speech moves to its place, so that the garden stays visible.
/// </summary>
sealed class ShowMenuCommand : InstantCommand
{
    protected override void Do()
    {
        if (HomeUI.Existing is not { } home) return;
        bool isShown = Row.Flag(0);
        string bar = Row.Word(1).ToLowerInvariant();
        // Any other word, even an empty one, means all three parts, so "Footer" changes only the
        // footer but "" changes everything.
        bool isAll = bar is not ("resource" or "header" or "footer");
        if (isAll || bar == "resource") home.ShowResource(isShown);
        if (isAll || bar == "header") home.ShowHeader(isShown);
        if (isAll || bar == "footer") home.ShowFooter(isShown);
        (Engine.Stage as TutorialSpeech)?.KeepClearOf(FooterPanel.Instance.Root.Active ? Canvas.Height : Canvas.Height / 2);
    }
}

/// <summary>Points at something until the chapter removes the arrow or ends. The player need not press it.</summary>
sealed class AttentionCommand : InstantCommand
{
    sealed class Slot
    {
        /// <summary>
        /// May still refer to an arrow that is already gone, hence the Alive check in Remove.
        /// </summary>
        public Attention? AttentionObject;
    }

    static Slot Shown => GameHost.Current.GetOrCreate<Slot>();

    public static void Remove() => Shown.AttentionObject.Alive?.Close();

    protected override void Do()
    {
        // Comes before the lookups, so the old arrow disappears even if the new target or template
        // is not found.
        Remove();
        string address = Row.Word(1) is "" ? Attention.Address : Row.Word(1);
        if (AttentionLink.Find(Row.Word(0)) is not { } target) LogError($"nothing called {Row.Word(0)} is shown");
        else if (GameHost.Current.Templates.Find(address) is not { } template) LogError($"there is no arrow {address}");
        else Point(target, template);
    }

    void LogError(string cause) => GameHost.Current.Log.Error(Row.Id, cause);

    void Point(Node target, Template template)
    {
        var arrow = Shown.AttentionObject = Attention.Create(target, AttentionLink.ParseDirection(Row.Word(2)), template);
        arrow.SetManualRelease(true);
        // Bound to this arrow and not to the slot, so it cannot close a later arrow.
        Engine.Stage.Keep(R3.Disposable.Create(arrow.Close));
    }
}

sealed class AttentionOffCommand : InstantCommand
{
    protected override void Do() => AttentionCommand.Remove();
}

sealed class CameraMoveCommand : StoryCommand
{
    public override IEnumerable<Wait> DoCommand() =>
        [Wait.For(done => CityController.Instance.FocusCellPos(new(Row.Integer(0), Row.Integer(1)), Row.Number(2), done))];
}

sealed class CameraZoomCommand : StoryCommand
{
    public override IEnumerable<Wait> DoCommand() => [Wait.For(done => CityController.Instance.Zoom(Row.Number(0), Row.Number(1), done))];
}

sealed class WallUnlockCommand : StoryCommand
{
    public override IEnumerable<Wait> DoCommand() => [Wait.For(WallManager.Instance.FogExpand)];
}

sealed class FinishedCommand : StoryCommand
{
    public override IEnumerable<Wait> DoCommand()
    {
        var tutorial = ParameterManager.Instance.TutorialParameter;
        // The check runs before Finished is started by the returned wait.
        tutorial.Check(Row.Id, 0);
        return [Wait.For(tutorial.Finished)];
    }
}
