/*
 * Sets up the arena's pages under a shared bar, then requests an opponent and shows the arena page
 * only once the answer has arrived. Build has to run first, because both the routine started in
 * OnUiAwake and the back action use the page transition created there. The music changes on
 * opening and returns to the home track on hiding.
 */
namespace Game.Arena;

/// <summary>The arena: the next opponent, and the log of past duels.</summary>
public sealed class ArenaUI : MenuUIBase
{
    const int GuideTrigger = 3;

    PageTransition pageTransition = null!;

    protected override void Build()
    {
        base.Build();
        var bar = Node.Add<Page>().Bar;
        bar.Title = Localize("Label_arena");
        pageTransition = Node.Add("Pages").CoverCanvas().Add<PageTransition>();
        pageTransition.Init(bar, onLeave: CloseUi);
        pageTransition.Add<ArenaTop>();
        pageTransition.Add<ArenaLog>().BackTo<ArenaTop>();
        // The pages cover the canvas and were added after the bar, so they would otherwise be
        // drawn over it.
        bar.Node.MoveLast();
    }

    protected override void OnUiAwake()
    {
        StartRoutine(GetPvpTarget());
        SoundManager.Existing?.PlayBGM(Music.Quests);
        ParameterManager.Instance.TutorialParameter.PlayTrigger(GuideTrigger, DlgMgr, afterTutorial: true);
    }

    /// <summary>Loads the next opponent. If there is none, the player gets a message and the arena closes.</summary>
    IEnumerator<Wait> GetPvpTarget()
    {
        var request = new GetPvpTargetCmd().RequestResult(DlgMgr);
        yield return request.Wait();
        // After a logout, neither a page nor a message follows.
        if (request.IsLogout) yield break;
        if (request.IsError) DlgMgr.CreateOkDialog(request.Result, CloseUi);
        else pageTransition.Change<ArenaTop>(request.ResponseData);
    }

    protected override void OnBack() => pageTransition.Reentry();

    protected override void OnUiHide(Action? onComplete)
    {
        base.OnUiHide(onComplete);
        SoundManager.Existing?.PlayBGM(Music.Home);
    }
}
