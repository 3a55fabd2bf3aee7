namespace SlimeFarm;

/// <summary>A building that does good every so often: it is lively for a moment then, and tells the pointer when.</summary>
public abstract class StagePropBuilding_Ambient<T> : StagePropBuilding_Buff<T> where T : Data_BuildingAmbient, new()
{
    const float LivelySeconds = 1;

    /// <summary>Until it does good again; none in the moment after.</summary>
    float? _secondsLeft;

    public required UIWorldNote Text_NextBuffDesc { get; init; }

    /// <summary>Begins a lively moment, or ends it.</summary>
    protected abstract void SetLively(bool isLively);

    protected override void Hover(bool isHovered)
    {
        Text_NextBuffDesc.Show(isHovered);
        CountDown();
    }

    protected override void OnBuffUpdated(T data)
    {
        _secondsLeft = (data.CachedBuffData?.ApplyInterval ?? 0) - data.ElapsedTime;
        CountDown();
    }

    protected override void OnBuffed(T data)
    {
        _secondsLeft = null;
        CountDown();
        SetLively(true);
        Tween.Delay(this, LivelySeconds, () => SetLively(false)).Real();
    }

    void CountDown()
    {
        if (Text_NextBuffDesc.IsShown)
            Text_NextBuffDesc.Text = _secondsLeft is not { } left ? "" : GameLocalization.GetProp_Building(
                "NextBuff", new TextArgs { ["time"] = TimeUtils.GetRemainTimeString((int)MathF.Ceiling(left)) });
    }
}
