namespace SlimeFarm;

/// <summary>Pinwheels that turn lazily, and whirl whenever they cheer somebody up.</summary>
public sealed class StagePropBuilding_PinwheelGarden : StagePropBuilding_Ambient<Data_BuildingPinwheelGarden>
{
    const float Whirl = 9, SpeedUpSeconds = 0.4f, SlowDownSeconds = 3;

    SpriteAnimator[] _wheels = [];

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_PinwheelGarden { Text_NextBuffDesc = UIWorldNote.Build(thing, height: 0.8f) });

    protected override void OnAwake()
    {
        base.OnAwake();
        _wheels = [.. BuildingProp.Viewer.FindAnchors("wheel").Select(static wheel => wheel.Object.Get<SpriteAnimator>()!)];
    }

    /// <summary>A gust comes quickly and dies away slowly.</summary>
    protected override void SetLively(bool isLively)
    {
        var (speed, seconds) = isLively ? (Whirl, SpeedUpSeconds) : (1, SlowDownSeconds);
        foreach (var wheel in _wheels)
        {
            Tween.Kill(wheel);
            Tween.To(wheel, static w => w.Speed, speed, seconds, static (w, value) => w.Speed = value);
        }
    }
}
