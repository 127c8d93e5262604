using Tavix.Scene;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>The battle is over.</summary>
public sealed class Result : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        owner.Host.TimeScale = 1;
        TransitionManager.Instance.ChangeScene(SceneType.CityScene);
    }
}
