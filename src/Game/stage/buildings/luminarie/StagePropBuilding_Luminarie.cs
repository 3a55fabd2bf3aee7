using static SlimeFarm.Data_BuildingLuminarie;

namespace SlimeFarm;

/// <summary>An arch of lamps: calm between the shows, and sparkling while one plays.</summary>
public sealed class StagePropBuilding_Luminarie : StagePropBuilding_Buff<Data_BuildingLuminarie>
{
    public required LanternShow FireworksPlayer { get; init; }

    public required UIWorldFeelIcon FeelIcon { get; init; }

    public required UIWorldNote Text_State { get; init; }

    public required LampChain Bulbs { get; init; }

    public EEventType EventType => InstanceData?.EventType ?? EEventType.Waiting;

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add(new StagePropBuilding_Luminarie
    {
        FireworksPlayer = LanternShow.Build(thing),
        FeelIcon = UIWorldFeelIcon.Build(thing),
        Text_State = UIWorldNote.Build(thing, height: 1.2f),
        Bulbs = LampChain.Build(viewer.Renderer),
    });

    protected override void OnBound(Data_BuildingLuminarie data) => OnBuffed(data);

    protected override void Hover(bool isHovered)
    {
        Text_State.Text = Describe();
        Text_State.Show(isHovered);
    }

    protected override void OnBuffUpdated(Data_BuildingLuminarie data)
    {
        if (Text_State.IsShown)
            Text_State.Text = Describe();
    }

    protected override void OnBuffed(Data_BuildingLuminarie data)
    {
        Text_State.Text = Describe();
        Bulbs.IsLively = data.IsOpen;
        if (data.EventType == EEventType.InProgress)
            FireworksPlayer.Play();
        else
            FireworksPlayer.Stop();
        if (data.EventType == EEventType.Ready)
            FeelIcon.ShowQuestion(0);
        else
            FeelIcon.HideAll();
    }

    string Describe()
    {
        if (InstanceData == null)
            return "-";
        var state = GameLocalization.GetProp_Building($"Luminarie{EventType}");
        float? seconds = EventType switch
        {
            EEventType.Waiting => InstanceData.ElapsedTimeRemains,
            EEventType.WaitingForSlimes => InstanceData.WaitForSlimeRemainTime,
            EEventType.InProgress => InstanceData.EventPlayRemainTime,
            _ => null,
        };
        return seconds is { } left ? $"{state} {TimeUtils.GetRemainTimeString((int)MathF.Ceiling(left))}" : state;
    }
}
