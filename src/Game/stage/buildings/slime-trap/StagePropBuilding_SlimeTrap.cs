using static SlimeFarm.Data_BuildingSlimeTrap;

namespace SlimeFarm;

/// <summary>Shows a trap with its bait and its guest, and opens it when the player clicks on a guest.</summary>
public sealed class StagePropBuilding_SlimeTrap : StagePropBuilding_WithRecord<Data_BuildingSlimeTrap>, IStorageValidatable
{
    public enum EState { TrapStateNone, TrapStateInit, TrapStateNormal, TrapStateTrapped, TrapStateCaptured }

    /// <summary>So long an empty trap waits for a slime that comes in by mistake.</summary>
    public const float AttractTimeWithoutFood = 1200;

    const float BaitSize = 0.7f;
    const int Frames = 4;
    const float FrameSeconds = 0.1f;
    const float SignSeconds = 5, ShakeSeconds = 1, ShakePause = 5;

    readonly PocoStateMachine<EState> _fsm;

    public StagePropBuilding_SlimeTrap() => _fsm = new PocoStateMachine<EState>(this);

    public required SpriteRenderer TrapFood { get; init; }

    public required UIWorldProgressBar TrapProgressBar { get; init; }

    public required UIWorldFeelIcon FeelIcon { get; init; }

    /// <summary>The player may bait it.</summary>
    public bool IsReadyForBait => _fsm.CurrentState == EState.TrapStateNormal;

    StageObjectSpriteViewer Viewer => BuildingProp.Viewer;

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var plate = new SceneObject("TrapFood", viewer.Renderer.Object);
        plate.Transform.LocalScale = new Vector2(BaitSize);
        plate.Transform.LocalPosition = viewer.Renderer.Sprite?.AnchorAt("seat-0") ?? Vector2.Zero;
        thing.Add(new StagePropBuilding_SlimeTrap
        {
            TrapFood = plate.Add<SpriteRenderer>(),
            TrapProgressBar = UIWorldProgressBar.Build(thing, height: 0.66f),
            FeelIcon = UIWorldFeelIcon.Build(thing, lift: 0.1f),
        });
    }

    public bool CanBeStored(out string reason)
    {
        var isFree = InstanceData is { State: ETrapState.Empty };
        reason = isFree ? "" : InstanceData == null ? "no has instance data. something wrong" : GameLocalization.GetNpcNoti("WaitAMonent0");
        return isFree;
    }

    /// <summary>Sets the trap, with a food or without one.</summary>
    public void SetFoodInTrap(FoodData? food, float waitDuration)
    {
        if (InstanceData == null || _fsm.CurrentState is not (EState.TrapStateInit or EState.TrapStateNormal))
            return;
        InstanceData.Clear();
        InstanceData.SetFood(food?.guid ?? "", food?.AttractTime ?? AttractTimeWithoutFood, waitDuration);
        TrapFood.Sprite = food?.icon;
        TrapFood.Enabled = false;
        FeelIcon.HideAll();
        _fsm.ChangeState(EState.TrapStateTrapped);
    }

    /// <summary>Opens the trap for its guest; false when there is none.</summary>
    public bool TryLetOut()
    {
        if (_fsm.CurrentState != EState.TrapStateCaptured)
            return false;
        WorldMessageBroker.Publish(
            new SlimeTrapCapturedSlime(InstanceData!.FoodID, BuildingProp.GetLocalPosition(), BuildingProp.GetWorldPosition()));
        Stage.Effect.ShowSlimeGetNew(BuildingProp);
        _fsm.ChangeState(EState.TrapStateNormal);
        return true;
    }

    /// <summary>No time passes in the store, nor while the trap is moved.</summary>
    protected override void OnDisabled() => Rest();

    protected override void Bind(Data_BuildingSlimeTrap data) => _fsm.SetInitialState(EState.TrapStateInit);

    void Rest()
    {
        Tween.Kill(this);
        Tween.Kill(Viewer.VisualRoot);
        // it may have been opened in the middle of a shake
        (Viewer.VisualRoot.LocalPosition, Viewer.VisualRoot.LocalScale) = (Vector2.Zero, Vector2.One);
        TrapProgressBar.Hide();
        if (InstanceData == null)
            return;
        InstanceData.OnProgressChanged -= OnProgressChanged;
        InstanceData.StopTrapTimer();
    }

    static FoodData? FindFood(string guid) => Services.Get<MasterData>().FoodData.TryGetData(guid, out var food) ? food : null;

    void ShowFrame(string frame) => Viewer.SetSprite("Building", frame);

    /// <summary>The lid opens, and stays open over the bait.</summary>
    void PlayMotion()
    {
        var motion = Sequence.For(this);
        for (var i = 0; i < Frames; i++)
        {
            var frame = $"SlimeTrap_Motion_{i}";
            motion.CallAt(i * FrameSeconds, () => ShowFrame(frame));
        }
        motion.Call(() => TrapFood.Enabled = true);
    }

    void OnProgressChanged(float progress)
    {
        TrapProgressBar.SetProgress(progress);
        TrapProgressBar.SetRemainTime(InstanceData!.RemainTime);
        if (InstanceData.State != ETrapState.Captured)
            return;
        _fsm.ChangeState(EState.TrapStateCaptured);
        Snap();
    }

    /// <summary>The lid falls over whoever is at the bait.</summary>
    void Snap()
    {
        Viewer.VisualRoot.LocalScale = new Vector2(0.9f, 1.35f);
        Tween.Scale(Viewer.VisualRoot, 1, 0.35f).Ease(Ease.OutBounce);
        Stage.Effect.ShowSlimeGetNew(BuildingProp, 0.7f);
    }

    /// <summary>Takes up what the record says, however long the trap has waited.</summary>
    void TrapStateInit_Enter()
    {
        if (InstanceData!.State == ETrapState.Captured)
            _fsm.ChangeState(EState.TrapStateCaptured);
        else if (InstanceData.State == ETrapState.Trapped)
            SetFoodInTrap(FindFood(InstanceData.FoodID), InstanceData.WaitDuration);
        else
            _fsm.ChangeState(EState.TrapStateNormal);
    }

    void TrapStateNormal_Enter()
    {
        Rest();
        InstanceData!.Clear();
        ShowFrame("SlimeTrap_Motion_0");
        TrapFood.Sprite = null;
        FeelIcon.HideAll();
    }

    void TrapStateTrapped_Enter()
    {
        Rest();
        PlayMotion();
        TrapProgressBar.Show();
        InstanceData!.OnProgressChanged += OnProgressChanged;
        InstanceData.StartTrapTimer();
    }

    void TrapStateCaptured_Enter()
    {
        Rest();
        ShowFrame("SlimeTrap1");
        TrapFood.Sprite = null;
        Sequence.For(Viewer.VisualRoot)
            .Append(Tween.ShakePosition(Viewer.VisualRoot, new Vector2(0.03f, 0), ShakeSeconds, vibrato: 5))
            .Wait(ShakePause)
            .Repeat();
        FeelIcon.ShowQuestion(SignSeconds);
    }
}
