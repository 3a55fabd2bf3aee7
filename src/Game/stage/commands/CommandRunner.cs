namespace SlimeFarm;

/// <summary>
/// Runs commands for one object, one after another. An emergency pushes the running work aside and brings it back afterwards.
/// </summary>
/// <param name="owner">Who carries them out.</param>
/// <param name="whole">The command whose steps they are, if any; it hears of them before everybody else.</param>
public sealed class CommandRunner(StageObjectBase owner, CompositeCommand? whole = null)
{
    const int Capacity = 101;

    readonly Queue<IStageCommand> _queue = new();
    float _currentTime;
    ParkedWork? _parked;

    /// <summary>Any runner begins a command or a step of one: long plays count what never runs.</summary>
    public static event Action<IStageCommand>? OnAnyCommandBegin;

    /// <summary>Each event tells the command and the runner's time.</summary>
    public event Action<IStageCommand, float>? OnCommandBegin;

    public event Action<IStageCommand, float>? OnCommandSuccess;

    public event Action<IStageCommand, float>? OnCommandFailed;

    /// <summary>Also follows every failure that ends the whole queue.</summary>
    public event Action<IStageCommand, float>? OnCommandCancelled;

    public event Action? OnEmergencyCommandStart;

    /// <summary>The emergency is over, and the work before it goes on.</summary>
    public event Action? OnEmergencyCommandEnd;

    public CommandContext Context => field ??= new CommandContext();

    public IStageCommand? CurrentCommand { get; private set; }

    /// <summary>While false, time stands still for the commands.</summary>
    public bool Enabled { get; private set; } = true;

    public bool IsEmergencyMode { get; private set; }

    /// <summary>Whether an emergency ends by itself with its last command.</summary>
    public bool AutoReleaseEmergencyMode { get; private set; } = true;

    public bool IsIdle => CurrentCommand == null && _queue.Count == 0;

    public bool IsRunning => CurrentCommand != null;

    /// <summary>Whether anything waits behind the current command.</summary>
    public bool IsQueueEmpty => _queue.Count == 0;

    public bool IsEmergencyQueueEmpty => IsEmergencyMode && IsQueueEmpty;

    bool IsLastOfEmergency => IsEmergencyQueueEmpty && AutoReleaseEmergencyMode;

    /// <summary>What waits behind the current command.</summary>
    public IStageCommand[] GetAllCommand() => _queue.ToArray();

    /// <summary>The waiting commands of exactly one class.</summary>
    public IEnumerable<IStageCommand> GetCommandsInQueue(Type type) => _queue.Where(command => command.GetType() == type);

    /// <summary>Does nothing when absurdly many commands wait already.</summary>
    public void Enqueue(IStageCommand command)
    {
        if (_queue.Count < Capacity)
            _queue.Enqueue(command);
    }

    /// <summary>Calls back once, however a waiting command ends, and also when it was dropped and another one begins.</summary>
    public void WhenOver(IStageCommand command, Action callback)
    {
        OnCommandBegin += OnBegin;
        OnCommandSuccess += OnEnd;
        OnCommandFailed += OnEnd;
        OnCommandCancelled += OnEnd;

        void OnBegin(IStageCommand next, float time)
        {
            if (next != command)
                Tell();
        }

        void OnEnd(IStageCommand ended, float time)
        {
            if (ended == command)
                Tell();
        }

        void Tell()
        {
            OnCommandBegin -= OnBegin;
            OnCommandSuccess -= OnEnd;
            OnCommandFailed -= OnEnd;
            OnCommandCancelled -= OnEnd;
            callback();
        }
    }

    /// <summary>What was under way rests meanwhile, and looks afterwards as it did before.</summary>
    public void SetActive(bool active)
    {
        if (active == Enabled)
            return;
        Enabled = active;
        if (CurrentCommand is not IPausableCommand current)
            return;
        if (active)
            current.OnResume();
        else
            current.OnPause();
    }

    /// <summary>One step of the current command. At most one command begins and one ends in it.</summary>
    public void Tick(float deltaTime)
    {
        if (!Enabled)
            return;
        _currentTime += deltaTime;
        if (IsIdle)
            return;
        if (!owner.IsValid)
        {
            Clear();
            return;
        }
        if (CurrentCommand == null)
            BeginNext();
        if (CurrentCommand is IValidatableCommand validatable && !validatable.IsValid())
        {
            Clear();
            return;
        }
        CurrentCommand?.Execute(owner, deltaTime); // it may clear this runner, as any handler may
        if (CurrentCommand != null)
            Conclude(CurrentCommand);
    }

    /// <summary>Cancels everything, work that waits behind an emergency as well. A command that refuses to be cancelled goes on.</summary>
    public void Clear()
    {
        if (CurrentCommand is { } current)
        {
            current.Cancel();
            if (current.State == EStageCommandState.None)
                return;
            TellEnd(current, OnCommandCancelled);
        }
        var parked = _parked;
        FlushQueueOnly();
        EndEmergency();
        if (parked?.Command is not { } waiting)
            return;
        waiting.Cancel(); // or what it holds would never be given back
        if (waiting.State == EStageCommandState.None)
            TakeUp(parked);
    }

    /// <summary>Forgets the current and all waiting commands without telling them.</summary>
    public void FlushQueueOnly()
    {
        _queue.Clear();
        CurrentCommand = null;
    }

    /// <summary>Runs a command at once and goes on with the present work afterwards. A running emergency is replaced.</summary>
    public void PauseAndExecuteEmergency(
        IStageCommand emergencyCommand, bool replaceIfEmergency = true, bool autoReleaseEmergencyMode = true)
    {
        if (IsEmergencyMode && !replaceIfEmergency)
            return;
        var begins = !IsEmergencyMode;
        if (begins)
            Park();
        else
            CurrentCommand?.Cancel();
        FlushQueueOnly();
        IsEmergencyMode = true;
        AutoReleaseEmergencyMode = autoReleaseEmergencyMode;
        _queue.Enqueue(emergencyCommand);
        if (begins)
            OnEmergencyCommandStart?.Invoke();
    }

    /// <summary>Begins an emergency, or adds to the running one.</summary>
    public void EnqueueEmergency(IStageCommand emergencyCommand, bool autoReleaseEmergencyMode = true)
    {
        if (!IsEmergencyMode)
        {
            PauseAndExecuteEmergency(emergencyCommand, autoReleaseEmergencyMode: autoReleaseEmergencyMode);
            return;
        }
        AutoReleaseEmergencyMode &= autoReleaseEmergencyMode;
        _queue.Enqueue(emergencyCommand);
    }

    /// <summary>Breaks an emergency off and goes on with the work before it; false when there is none.</summary>
    public bool ResumeFromEmergencyManually()
    {
        if (!IsEmergencyMode)
            return false;
        CurrentCommand?.Cancel();
        ResumeFromEmergency();
        return true;
    }

    /// <summary>Forgets what is left of an emergency, without cancelling it, and goes on with the work before it.</summary>
    public void ResumeFromEmergency()
    {
        if (_parked is not { } parked)
        {
            OnEmergencyCommandEnd?.Invoke();
            return;
        }
        FlushQueueOnly();
        EndEmergency();
        TakeUp(parked);
        owner.Animator.Play(owner.HasNaviPath() ? AnimNamesHash.Move : AnimNamesHash.Idle);
        (parked.Command as IPausableCommand)?.OnResume();
        OnEmergencyCommandEnd?.Invoke();
        if (parked.Command != null && parked.Command == CurrentCommand)
            Conclude(parked.Command); // it may have ended in the very step that called for the emergency
    }

    /// <summary>An emergency is not saved, only what it has pushed aside.</summary>
    public void GetDataForRestore(CommandRunnerSaveData data)
    {
        data.CurrentCommandData = (IsEmergencyMode ? _parked?.Command : CurrentCommand)?.GetSaveData();
        foreach (var command in IsEmergencyMode ? _parked?.Queue ?? [] : GetAllCommand())
        {
            if (command.GetSaveData() is { } saved)
                data.QueueData.Add(saved);
        }
    }

    public void Restore(CommandRunnerSaveData? data)
    {
        if (data == null)
            return;
        FlushQueueOnly();
        EndEmergency();
        if (data.CurrentCommandData != null)
            CurrentCommand = CommandFactory.Create(data.CurrentCommandData);
        foreach (var saved in data.QueueData)
        {
            if (CommandFactory.Create(saved) is { } command)
                _queue.Enqueue(command);
        }
    }

    void BeginNext()
    {
        CurrentCommand = _queue.Dequeue();
        OnAnyCommandBegin?.Invoke(CurrentCommand);
        whole?.HearBegin(CurrentCommand);
        OnCommandBegin?.Invoke(CurrentCommand, _currentTime);
    }

    /// <summary>A command that has ended is forgotten before anybody hears of it, so that they may begin something new.</summary>
    void Conclude(IStageCommand command)
    {
        if (command.State == EStageCommandState.Failed && !IsLastOfEmergency)
        {
            TellEnd(command, OnCommandFailed);
            Clear();
            return;
        }
        var ended = command.State switch
        {
            EStageCommandState.Success => OnCommandSuccess,
            EStageCommandState.CancelledAndNextStep => OnCommandCancelled,
            EStageCommandState.Failed or EStageCommandState.FailedAndNextStep => OnCommandFailed,
            _ => null,
        };
        if (command.State < EStageCommandState.Success)
            return;
        CurrentCommand = null;
        TellEnd(command, ended, hasSucceeded: command.State == EStageCommandState.Success);
        if (IsLastOfEmergency)
            ResumeFromEmergency();
    }

    void TellEnd(IStageCommand command, Action<IStageCommand, float>? ended, bool hasSucceeded = false)
    {
        whole?.HearEnd(command, hasSucceeded);
        ended?.Invoke(command, _currentTime);
    }

    void Park()
    {
        (CurrentCommand as IPausableCommand)?.OnPause();
        _parked = new ParkedWork(CurrentCommand, GetAllCommand());
    }

    void TakeUp(ParkedWork work)
    {
        CurrentCommand = work.Command;
        foreach (var command in work.Queue)
            _queue.Enqueue(command);
    }

    void EndEmergency()
    {
        _parked = null;
        IsEmergencyMode = false;
        AutoReleaseEmergencyMode = true;
    }

    /// <summary>What an emergency has pushed aside.</summary>
    sealed record ParkedWork(IStageCommand? Command, IStageCommand[] Queue);
}
