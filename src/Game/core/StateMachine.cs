namespace SlimeFarm;

/// <summary>One state of a <see cref="StateMachine{TOwner}"/>.</summary>
public abstract class State<TOwner>
{
    public StateMachine<TOwner> Machine { get; internal set; } = null!;

    public TOwner Owner => Machine.Owner;

    public virtual void OnEnter() { }

    public virtual void OnExit() { }

    public virtual void OnUpdate() { }
}

/// <summary>A state machine with a class per state. Changing to the current state leaves it and enters it again.</summary>
public class StateMachine<TOwner>(TOwner owner)
{
    readonly Dictionary<Type, State<TOwner>> _states = [];

    public TOwner Owner => owner;

    public State<TOwner>? Current { get; private set; }

    public T Add<T>() where T : State<TOwner>, new() => (T)Add(new T());

    public State<TOwner> Add(State<TOwner> state)
    {
        state.Machine = this;
        return _states[state.GetType()] = state;
    }

    public bool Is<T>() where T : State<TOwner> => Current is T;

    public void ChangeTo<T>() where T : State<TOwner> => ChangeTo(typeof(T));

    /// <summary>An unknown state changes nothing.</summary>
    public void ChangeTo(Type type)
    {
        if (!_states.TryGetValue(type, out var next))
            return;
        Guard(() => Current?.OnExit());
        Current = next;
        Guard(next.OnEnter);
    }

    public void Update()
    {
        try
        {
            Current?.OnUpdate();
        }
        catch (Exception e)
        {
            TellFailure(e);
        }
    }

    /// <summary>A state that fails is logged; the machine goes on.</summary>
    void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception e)
        {
            TellFailure(e);
        }
    }

    void TellFailure(Exception error) => Log.Exception(error, $"The state {Current?.GetType().Name} failed");
}
