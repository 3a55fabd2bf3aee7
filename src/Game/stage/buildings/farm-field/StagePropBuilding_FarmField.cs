using R3;

namespace SlimeFarm;

/// <summary>Shows what grows on a field, and turns a click on it into what the field needs now.</summary>
public sealed partial class StagePropBuilding_FarmField : StagePropBuilding_WithRecord<Data_FarmField>
{
    /// <summary>A ripe crop still counts as growing.</summary>
    public enum EState { Init, Ready, Growing, Harvesting }

    const float SignSeconds = 5;

    readonly PocoStateMachine<EState> _fsm;

    public StagePropBuilding_FarmField() => _fsm = new PocoStateMachine<EState>(this);

    /// <summary>None until the building stands.</summary>
    public Data_FarmField? FarmField => InstanceData;

    public required UIWorldFeelIcon FeelIcon { get; init; }

    protected override void OnAwake()
    {
        base.OnAwake();
        BuildingProp.OnInstalled += OnInstalled;
        GameLocalization.LocaleChanged.Subscribe(_ => OnLocaleChanged()).AddTo(_disposables);
        OnHover(ShowNotes);
    }

    /// <summary>A click does what the field needs now. Words give way to the signs of what is done; if nothing is, they stay.</summary>
    public void Touch()
    {
        ShowNotes(BuildingProp.IsMouseOver() && FarmField is { IsWatered: true, IsDone: false });
        if (_fsm.CurrentState == EState.Ready)
            new BM_FarmField_Planting(FarmField).Invoke();
        else if (_fsm.CurrentState == EState.Growing)
            TouchCrop(FarmField!);
    }

    protected override void Bind(Data_FarmField data)
    {
        data.OnUpdate += OnFarmFieldUpdate;
        data.OnWateringGreatSuccess += OnWateringGreatSuccess;
        HideGreatSuccess();
        _fsm.SetInitialState(EState.Init);
    }

    protected override void Unbind(Data_FarmField data)
    {
        data.OnUpdate -= OnFarmFieldUpdate;
        data.OnWateringGreatSuccess -= OnWateringGreatSuccess;
    }

    void OnInstalled(bool isInstalled)
    {
        if (!isInstalled)
            ClearBed();
    }

    void OnFarmFieldUpdate(Data_FarmField farmField)
    {
        if (_fsm.CurrentState == EState.Ready && farmField.IsActive())
            _fsm.ChangeState(EState.Growing);
        else if (_fsm.CurrentState == EState.Growing && farmField.IsEmpty())
            _fsm.ChangeState(EState.Harvesting);
        else if (_fsm.CurrentState == EState.Growing)
            ShowGrowth(farmField);
    }

    void ShowGrowth(Data_FarmField farmField)
    {
        if (farmField.IsDone)
            FeelIcon.ShowBang(0); // until the harvest
        UpdatePlantsVisual(farmField);
    }

    void OnWateringGreatSuccess(Data_FarmField farmField, float boost) => ShowGreatSuccess();

    void TouchCrop(Data_FarmField farmField)
    {
        if (farmField.IsDone)
        {
            FeelIcon.ShowMelody(SignSeconds);
            new BM_FarmField_Harvesting(farmField).Invoke();
        }
        else if (!farmField.IsWatered)
        {
            new BM_FarmField_Watering(farmField).Invoke();
            Tween.Delay(this, WateringSeconds, ThankForWater);
        }
    }

    /// <summary>When the can has gone; the crop may have ripened meanwhile.</summary>
    void ThankForWater()
    {
        if (_fsm.CurrentState == EState.Growing && FarmField is { IsWatered: true, IsDone: false })
            FeelIcon.ShowLove(SignSeconds);
    }

    void Init_Enter() => _fsm.ChangeState(FarmField!.IsActive() ? EState.Growing : EState.Ready);

    void Ready_Enter()
    {
        FeelIcon.HideAll();
        ClearBed();
        ClearNotes();
        SayReady();
    }

    void Growing_Enter()
    {
        FeelIcon.HideAll();
        ClearBed();
        ClearNotes();
        WetSoil.Enabled = FarmField!.IsWatered;
        PlantRow(FarmField);
        ShowGrowth(FarmField);
    }

    void Harvesting_Enter()
    {
        ClearNotes();
        HideGreatSuccess();
        HarvestingProcess().Forget("Taking the plants out of a field");
    }
}
