using R3;
using Tavix.Engine;

namespace Tavix.StateMachine;

/// <summary>A state of an owner. Override the methods that are needed.</summary>
public abstract class IState<Owner>
{
    public virtual void Begin(Owner owner) { }
    public virtual void Update(Owner owner, float deltaTime) { }
    public virtual void End(Owner owner) { }
}

/// <summary>Keeps an owner in one of several states, each of which has a key.</summary>
public class StateBehaviour<Owner, Key> : IDisposable where Key : struct
{
    readonly Dictionary<Key, IState<Owner>> stateDic = [];
    readonly Owner owner;
    readonly IDisposable? task;
    IState<Owner>? currentState;

    /// <param name="autoUpdate">Whether the state is updated in every frame until the machine is disposed of.</param>
    public StateBehaviour(Owner owner, bool autoUpdate)
    {
        this.owner = owner;
        if (autoUpdate) task = FollowFrames(GameHost.Current);
    }

    IDisposable FollowFrames(GameHost host)
    {
        var last = host.Time.Now;
        return Observable.EveryUpdate(host.Frames).Subscribe(_ =>
        {
            var now = host.Time.Now;
            float passed = (float)(now - last).TotalSeconds;
            last = now;
            Update(passed);
        }, fault => host.Log.Error($"{currentState} of {owner}", fault), static _ => { });
    }

    /// <summary>The key of the current state, or the default value if there is none.</summary>
    public Key CurrentState { get; private set; }

    public void AddState(Key key, IState<Owner> state) => stateDic.Add(key, state);

    public void RemoveState(Key key)
    {
        if (stateDic.Remove(key, out var state) && state == currentState) CurrentState = default;
    }

    /// <summary>Ends the current state and starts another one, or the same one again.</summary>
    public void ChangeState(Key key)
    {
        currentState?.End(owner);
        currentState = stateDic[key];
        CurrentState = key;
        currentState.Begin(owner);
    }

    public void Update(float deltaTime) => currentState?.Update(owner, deltaTime);

    /// <summary>Removes all states without ending the current one.</summary>
    public virtual void Dispose()
    {
        stateDic.Clear();
        CurrentState = default;
        task?.Dispose();
    }
}
