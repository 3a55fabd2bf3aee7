using System.Reflection;

namespace SlimeFarm;

/// <summary>
/// A state machine over an enumeration that calls its target's methods by name: "Ready_Enter", "Ready_Exit", "Ready_Update".
/// </summary>
public sealed class PocoStateMachine<TState> where TState : struct, Enum
{
    readonly Dictionary<TState, Action> _enter = [];
    readonly Dictionary<TState, Action> _exit = [];
    readonly Dictionary<TState, Action> _update = [];
    bool _isInitialized;

    public PocoStateMachine(object target)
    {
        ArgumentNullException.ThrowIfNull(target);
        var methods = Methods(target.GetType());
        foreach (var state in Enum.GetValues<TState>())
        {
            Bind(_enter, state, "Enter");
            Bind(_exit, state, "Exit");
            Bind(_update, state, "Update");
        }

        void Bind(Dictionary<TState, Action> handlers, TState state, string moment)
        {
            if (methods.TryGetValue($"{state}_{moment}", out var method))
                handlers[state] = method.CreateDelegate<Action>(target);
        }
    }

    public TState CurrentState { get; private set; }

    /// <summary>Begins in a state and enters it at once.</summary>
    public void SetInitialState(TState state)
    {
        CurrentState = state;
        _isInitialized = true;
        Call(_enter);
    }

    /// <summary>Leaves the current state and enters the new one, inside the call; the current state again changes nothing.</summary>
    public void ChangeState(TState state)
    {
        if (!_isInitialized)
            throw new InvalidOperationException("Call SetInitialState() before ChangeState().");
        if (EqualityComparer<TState>.Default.Equals(state, CurrentState))
            return;
        Call(_exit);
        CurrentState = state;
        Call(_enter);
    }

    public void Update()
    {
        if (_isInitialized)
            Call(_update);
    }

    void Call(Dictionary<TState, Action> handlers)
    {
        if (handlers.TryGetValue(CurrentState, out var handler))
            handler();
    }

    /// <summary>Handlers of the class and its bases; a class's own method comes before its base's.</summary>
    static Dictionary<string, MethodInfo> Methods(Type type)
    {
        if (MethodsByType.TryGetValue(type, out var known))
            return known;
        var found = new Dictionary<string, MethodInfo>();
        for (var at = type; at != null; at = at.BaseType)
        {
            foreach (var method in at.GetMethods(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (method.ReturnType == typeof(void) && method.GetParameters().Length == 0)
                    found.TryAdd(method.Name, method);
            }
        }
        return MethodsByType[type] = found;
    }

    static readonly Dictionary<Type, Dictionary<string, MethodInfo>> MethodsByType = [];
}
