namespace SlimeFarm;

/// <summary>A building that does good every so often: it is lively for a moment then, and tells the pointer when.</summary>
public abstract class StagePropBuilding_Ambient<T> : StagePropBuilding_Buff<T> where T : Data_BuildingAmbient, new()
{
    const float LivelySeconds = 1;

    public required UIWorldNote Text_NextBuffDesc { get; init; }

    /// <summary>Begins a lively moment, or ends it.</summary>
    protected abstract void SetLively(bool isLively);

    protected override void Hover(bool isHovered) => Text_NextBuffDesc.Show(isHovered);

    protected override void OnBuffUpdated(T data)
    {
        var left = (data.CachedBuffData?.ApplyInterval ?? 0) - data.ElapsedTime;
        Text_NextBuffDesc.Text = GameLocalization.GetProp_Building(
            "NextBuff", new TextArgs { ["time"] = TimeUtils.GetRemainTimeString((int)MathF.Ceiling(left)) });
    }

    protected override void OnBuffed(T data)
    {
        Text_NextBuffDesc.Text = "";
        SetLively(true);
        Tween.Delay(this, LivelySeconds, () => SetLively(false)).Real();
    }
}
