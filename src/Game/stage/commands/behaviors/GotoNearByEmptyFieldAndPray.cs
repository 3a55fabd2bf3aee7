using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>A hungry slime kneels before a field that nobody has planted for a while, and dances when somebody does.</summary>
public sealed class GotoNearByEmptyFieldAndPray : CompositeCommand
{
    /// <summary>It takes any of the nearest ones, so that not everybody prays at the same field.</summary>
    const int NearFields = 3;

    const float PrayerSeconds = 5;

    /// <summary>Who stands so near does not sigh about the way.</summary>
    const float Near = 0.5f;

    readonly List<FoodData> _foods;
    StagePropBuilding? _building;
    Data_FarmField? _field;
    bool _isPraying;

    /// <param name="foods">What it wishes for.</param>
    public GotoNearByEmptyFieldAndPray(List<FoodData> foods) => _foods = foods;

    /// <summary>From a save: the wish is forgotten.</summary>
    public GotoNearByEmptyFieldAndPray() : this([]) => State = EStageCommandState.Failed;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(
        new SearchOption<StagePropBuilding> { Reservable = true, CustomFilter = IsWaiting }, (_, all) => Choose(all)));

    protected override void Watch()
    {
        if (_building?.ReservedBy is { } holder && holder != Actor)
            Cancel();
        else if (_isPraying && _field is { IsDone: false } && _field.IsActive())
            Rejoice();
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is CheckDistanceToObjectCommand && _foods.Count > 0 && Actor is StageActor_Slime slime)
            Pray(slime);
    }

    protected override void OnStepFailed(IStageCommand step) => End(EStageCommandState.Success);

    /// <summary>All in vain: it won't look for food again too soon.</summary>
    protected override void OnStepsDone(float deltaTime)
    {
        if (!_isPraying)
        {
            End(EStageCommandState.Success);
            return;
        }
        Actor.BehaviorAI.SetPlanLastExecutedTime("EatWhenHungry", 15);
        Cancel();
    }

    protected override void OnEnd(bool hasSucceeded) => _field?.UnregisterPrayingSlime();

    static bool IsWaiting(StagePropBuilding building) =>
        building is { BuildingType: EBuildingType.FarmField, IsInstalled: true } && FindField(building)?.CanAcceptPraying() == true;

    static Data_FarmField? FindField(StagePropBuilding building) => building.Get<StagePropBuilding_FarmField>()?.FarmField;

    void Choose(IReadOnlyList<StagePropBuilding> fields)
    {
        var building = fields
            .OrderBy(field => Vector2.DistanceSquared(field.GetLocalPosition(), Actor.GetLocalPosition()))
            .Take(NearFields).RandomElement()!;
        var field = FindField(building)!;
        if (!field.TryRegisterPrayingSlime())
        {
            Cancel();
            return;
        }
        (_building, _field) = (building, field);
        if (Vector2.Distance(Actor.GetLocalPosition(), building.GetPlaceInYard()) > Near)
            Actor.Interaction.ShowEmote(EBehaviorType.Die);
        EnqueueApproach(building, Rng.Shared.Range(-0.6f, -0.3f));
    }

    void Pray(StageActor_Slime slime)
    {
        _isPraying = true;
        slime.Animator.Play(AnimNamesHash.Sick);
        slime.EmojiController.ShowCustomIcon(_foods.RandomElement()?.icon);
        if (_field!.IsEmpty())
            _building!.Get<StagePropBuilding_FarmField>()!.FeelIcon.ShowBang(3);
        Steps.Enqueue(new IntervalCommand(PrayerSeconds));
        Steps.Enqueue(new IdleCommand());
    }

    void Rejoice()
    {
        Actor.Interaction.ShowEmote(EBehaviorType.Pet);
        End(EStageCommandState.Success);
        Actor.CommandRunner.Enqueue(new PlayDanceCommand());
    }
}
