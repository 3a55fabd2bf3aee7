namespace SlimeFarm;

/// <summary>A slime: it makes gems, grows, longs for food and evolves, and it can be petted and carried about.</summary>
public sealed partial class StageActor_Slime : StageActorBase
{
    readonly PocoStateMachine<EState> _fsm;
    readonly SlimeVoice _voice;

    public StageActor_Slime()
    {
        _fsm = new PocoStateMachine<EState>(this);
        _voice = new SlimeVoice(this);
    }

    enum EState
    {
        SlimeStateNone = 0,
        SlimeStateNormal = 2,
        SlimeInBungalow = 6,
        SlimeStateEvolveComplete = 8,
        SlimeStateLeaveWait = 10,
        SlimeStateLeaveComplete = 11,
        SlimeStateDragging = 12,
    }

    /// <summary>The bubble over its head.</summary>
    public required EmojiController EmojiController { get; init; }

    public SlimeData SlimeData => (SlimeData)Data;

    public StageActor_SlimeContext Context { get; private set; } = new();

    public StageActor_SlimeInteraction SlimeInteraction => (StageActor_SlimeInteraction)Interaction;

    /// <summary>It has had enough and thinks of leaving.</summary>
    public bool IsWaitForLeave => _fsm.CurrentState == EState.SlimeStateLeaveWait;

    /// <summary>Nothing greater is going on in its life.</summary>
    public bool MayThinkOfLeaving => _fsm.CurrentState is EState.SlimeStateNormal or EState.SlimeStateLeaveWait && Hold < EHold.Away;

    /// <summary>It is done with this form; the next one is on its way.</summary>
    public bool IsEvolved => _fsm.CurrentState == EState.SlimeStateEvolveComplete;

    /// <summary>Nobody and nothing keeps it busy.</summary>
    bool IsAtLeisure => CommandRunner.IsIdle && Hold == EHold.None;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Interaction = new StageActor_SlimeInteraction(this);
        Status.SetFullnessMultiple(SlimeData.BaseFullnessMultipleValue);
    }

    public override void Ready()
    {
        base.Ready();
        if (!Context.IsLeaved)
        {
            Settle();
            return;
        }
        WorldMessageBroker.Publish(new SlimeLeftMeanwhile(this));
        Despawn();
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        Context.Statistics.LiveTime += deltaTime;
        DisplayRariryOutline(); // a new slime learns only after its arrival how rare it is
        switch (_fsm.CurrentState)
        {
            case EState.SlimeStateEvolveComplete or EState.SlimeStateLeaveComplete:
                return;
            case EState.SlimeInBungalow:
                this.ProduceGem(deltaTime, out _);
                return;
        }
        TellOfGems(); // before its mind finds something to do
        base.OnTickSec_ForSlowUpdate(deltaTime);
        if (Hold >= EHold.Away) // something greater is being made of it
            return;
        if (_fsm.CurrentState == EState.SlimeStateNormal)
            Thrive(deltaTime);
        else if (IsWaitForLeave)
            Ponder(deltaTime);
    }

    /// <summary>Moves into a bungalow; false for a slime that is busy with itself or lives in one already.</summary>
    public bool ArchiveToBungalow(int bungalowInstanceId)
    {
        if (_fsm.CurrentState != EState.SlimeStateNormal || Context.IsInBungalow)
            return false;
        Context.BungalowInstanceId = bungalowInstanceId;
        Context.Statistics.VisitBuildingCount.Increment(EBuildingType.SlimeBungalow);
        ClearReserve();
        _fsm.ChangeState(EState.SlimeInBungalow);
        return true;
    }

    public bool TakeOutFromBungalow()
    {
        if (!Context.IsInBungalow)
            return false;
        ClearReserve();
        Transform.LocalScale = Vector2.One;
        Context.BungalowInstanceId = 0;
        Viewer.SetActiveRendererGameObject(true);
        BehaviorAI.StartAI();
        _fsm.ChangeState(EState.SlimeStateNormal);
        return true;
    }

    /// <summary>Makes it think of leaving; false for a slime that has other things in mind.</summary>
    public bool ChangeStateToLeave()
    {
        var isFree = _fsm.CurrentState == EState.SlimeStateNormal;
        Context.Statistics.AddBehaviorHistory(EBehaviorType.ChangeMindToWaitForLeave, true, isFree ? 100 : 1);
        if (isFree)
            _fsm.ChangeState(EState.SlimeStateLeaveWait);
        return isFree;
    }

    /// <summary>Whatever it had in mind, it goes on with its life.</summary>
    public void ChangeStateToNormal()
    {
        if (IsWaitForLeave)
            Context.Statistics.AddBehaviorHistory(EBehaviorType.ChangeMindToDoNotLeave, true, 100);
        if (!Context.IsInBungalow)
            _fsm.ChangeState(EState.SlimeStateNormal);
    }

    public void ResetLeaveScore()
    {
        Context.ResetLeaveScore();
        if (!Context.IsInBungalow)
            _fsm.ChangeState(EState.SlimeStateNormal);
    }

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        base.GetDataForRestore(data);
        if (data is StageActorRestoreData actor)
            actor.Payload = Context;
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        if (data is StageActorRestoreData { Payload: { } payload })
            Context = (StageActor_SlimeContext)payload;
    }

    protected override void OnCommandSuccess(IStageCommand cmd, float time)
    {
        base.OnCommandSuccess(cmd, time);
        if (BehaviorKinds.Find(cmd)?.CountsAs is not { } behavior)
            return;
        Context.Statistics.BehaviorCount.Increment(behavior);
        Context.Statistics.AddBehaviorHistory(behavior, true, 1);
    }

    protected override void OnCommandFailed(IStageCommand cmd, float time)
    {
        base.OnCommandFailed(cmd, time);
        if (BehaviorKinds.Find(cmd)?.CountsAs is { } behavior)
            Context.Statistics.AddBehaviorHistory(behavior, false, 1);
    }

    /// <summary>Takes up its life on the farm, a new one or that of the save.</summary>
    void Settle()
    {
        var width = Viewer.Collider.Size.X;
        NavAgent.SetAgentDistance(0.45f * width, 0.5f * width, isOriginal: true);
        Status.SetUpIntelligence();
        BehaviorAI.ModifyBehaviorAI(Context.AIPlanBehaviorCustomCondition);
        UpdateColorMutation();
        DisplayRariryOutline();
        Context.GrowUpRemainTimeMax = GetGrowUpTime();
        if (float.IsNaN(Context.GrowUpRemainTime))
            Context.GrowUpRemainTime = SlimeData.GetInitialStatValue(EStatusType.GrowUpRemains);
        _fsm.SetInitialState(Context.IsInBungalow ? EState.SlimeInBungalow : EState.SlimeStateNormal);
    }

    void Thrive(float deltaTime)
    {
        if (FSMHealth.Is(EHealthType.Normal))
        {
            this.ProduceGem(deltaTime, out var isGemMax);
            this.GrowUp(deltaTime);
            UpdateGemMaxEffect(isGemMax);
        }
        if (this.IsGrowUpAvailable())
            LevelUp();
        else if (this.IsEvolveAvailable())
            _fsm.ChangeState(EState.SlimeStateEvolveComplete);
    }

    /// <summary>It still makes gems, until it has had enough.</summary>
    void Ponder(float deltaTime)
    {
        if (FSMHealth.Is(EHealthType.Normal))
        {
            this.ProduceGem(deltaTime, out var isGemMax);
            UpdateGemMaxEffect(isGemMax && IsAtLeisure);
        }
        if (this.IsLeaveScoreMax())
            _fsm.ChangeState(EState.SlimeStateLeaveComplete);
    }

    /// <summary>Each level takes longer than the one before. A slime with its feet on the ground dances for joy.</summary>
    void LevelUp()
    {
        if (!Status.Stats.TryGet(EStatusType.Level, out var level))
            return;
        _voice.PlaySFXSound_LevelUp();
        level.AdjustStatus(1);
        Context.GrowUpRemainTime = Context.GrowUpRemainTimeMax = GetGrowUpTime();
        if (Hold <= EHold.Absorbed)
            CommandRunner.PauseAndExecuteEmergency(new PlayDanceCommand());
        WorldMessageBroker.Publish(new SlimeLevelUp(this, level));
        Context.Statistics.AddBehaviorHistory(EBehaviorType.GrowUpComplete, true, 25);
    }

    /// <summary>Seconds that the present level takes.</summary>
    float GetGrowUpTime() =>
        SlimeData.GetInitialStatValue(EStatusType.GrowUpRemains) * MathF.Floor(Status.Stats.Get(EStatusType.Level)!.Current);

    void SlimeStateNormal_Enter() => ApplyOutlineEffect(false);

    void SlimeInBungalow_Enter()
    {
        BehaviorAI.StopAI();
        EmojiController.Hide();
        Viewer.SetActiveRendererGameObject(false);
    }

    void SlimeStateEvolveComplete_Enter()
    {
        Context.Statistics.AddBehaviorHistory(EBehaviorType.EvolveComplete, true, 100);
        Interaction.TryEvolution();
    }

    void SlimeStateLeaveWait_Enter()
    {
        Context.MaxLeaveScore = Context.LeaveScore + ENV.SlimeLeaveScore.LeaveScoreLimit;
        _outline?.Kill(); // the colours of a Mythic one under the pointer would be taken for the warning
        ApplyOutlineEffect(true);
    }

    void SlimeStateLeaveComplete_Enter()
    {
        Context.IsLeaved = true;
        ApplyOutlineEffect(false);
        WorldMessageBroker.Publish(new SlimeLeave(this));
    }
}
