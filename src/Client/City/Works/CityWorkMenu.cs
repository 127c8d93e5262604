using R3;

namespace Game.City;

/// <summary>The page of a building that works on tasks. It keeps up with the player, and with the clock while there is a task.</summary>
public abstract class CityWorkMenu : MenuUIBase
{
    static readonly TimeSpan RefreshInterval = TimeSpan.FromSeconds(.5);

    protected static PlayerState Player => PlayerManager.Instance.State;

    protected int BuildingId { get; set; }

    /// <summary>Shows the state as it now is. It runs often, so it leaves the rows in their places where it can.</summary>
    protected abstract void Refresh();

    protected override void OnUiAwake()
    {
        this.Follow(Refresh);
        Observable.Interval(RefreshInterval, Host.RealTime).Where(_ => Player.CityComp.GetBuildingTask(BuildingId) != null).Listen(this, _ => Refresh());
    }

    /// <summary>For the arrow of the link that has opened the page. That link goes on with its chain as soon as the page stands.</summary>
    protected static void PointAt(Node? target)
    {
        if (target is not null) ParameterManager.Instance.JumpParameter.SetAttentionTarget(target, AttentionDirection.Up);
    }

    protected void PlayFirstVisit(int trigger) => ParameterManager.Instance.TutorialParameter.PlayTrigger(trigger, DlgMgr, afterTutorial: true);
}
