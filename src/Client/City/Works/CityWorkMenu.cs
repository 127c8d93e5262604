using R3;

namespace Game.City;

/// <summary>The page of a building that works on tasks. It follows the player's state and, while there is a task, the time.</summary>
public abstract class CityWorkMenu : MenuUIBase
{
    static readonly TimeSpan RefreshInterval = TimeSpan.FromSeconds(.5);

    protected int BuildingId { get; set; }

    /// <summary>Shows the current state. It runs often, so it should leave the rows in their places where possible.</summary>
    protected abstract void Refresh();

    protected override void OnUiAwake()
    {
        this.Follow(Refresh);
        Observable.Interval(RefreshInterval, Host.RealTime).Where(_ => Player.CityComp.GetBuildingTask(BuildingId) != null).Listen(this, _ => Refresh());
    }

    /// <summary>Sets the target for the arrow of the link that has opened the page, and lets the waiting link continue.</summary>
    protected static void PointAt(Node? target)
    {
        var links = ParameterManager.Instance.JumpParameter;
        if (target is not null) links.SetAttentionTarget(target, AttentionDirection.Up);
        links.Resume();
    }

    protected void PlayFirstVisit(int trigger) => ParameterManager.Instance.TutorialParameter.PlayTrigger(trigger, DlgMgr, afterTutorial: true);
}
