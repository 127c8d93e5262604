using R3;

namespace Game.City;

/// <summary>The page of a building that works on tasks. It keeps up with the player, and with the clock while there is a task.</summary>
public abstract class CityWorkMenu : MenuUIBase
{
    static readonly TimeSpan RefreshInterval = TimeSpan.FromSeconds(.5);

    protected int BuildingId { get; set; }

    /// <summary>Shows the state as it now is. It runs often, so it leaves the rows in their places where it can.</summary>
    protected abstract void Refresh();

    protected override void OnUiAwake()
    {
        this.Follow(Refresh);
        Observable.Interval(RefreshInterval, Host.RealTime).Where(_ => Player.CityComp.GetBuildingTask(BuildingId) != null).Listen(this, _ => Refresh());
    }

    /// <summary>Names the target for the arrow of the link that has opened the page, and ends that link's wait for it.</summary>
    protected static void PointAt(Node? target)
    {
        var links = ParameterManager.Instance.JumpParameter;
        if (target is not null) links.SetAttentionTarget(target, AttentionDirection.Up);
        links.Resume();
    }

    protected void PlayFirstVisit(int trigger) => ParameterManager.Instance.TutorialParameter.PlayTrigger(trigger, DlgMgr, afterTutorial: true);
}
