namespace SlimeFarm;

/// <summary>A building that does good every so often: it is lively for a moment then, and tells the pointer when.</summary>
public abstract class StagePropBuilding_Ambient<T> : StagePropBuilding_Buff<T> where T : Data_BuildingAmbient, new()
{
    const float LivelySeconds = 1;

    public required UIWorldNote Text_NextBuffDesc { get; init; }

    /// <summary>Begins a lively moment, or ends it.</summary>
    protected abstract void SetLively(bool isLively);

    protected override void Hover(bool isHovered)
    {
        Text_NextBuffDesc.Text = GetCountdown();
        Text_NextBuffDesc.Show(isHovered);
    }

    protected override void OnBuffUpdated(T data)
    {
        if (Text_NextBuffDesc.IsShown)
            Text_NextBuffDesc.Text = GetCountdown();
    }

    protected override void OnBuffed(T data)
    {
        Text_NextBuffDesc.Text = "";
        SetLively(true);
        Tween.Delay(this, LivelySeconds, () => SetLively(false)).Real();
    }

    string GetCountdown() => InstanceData is not { CachedBuffData: { } buff } data ? "" : GameLocalization.GetProp_Building(
        "NextBuff", new TextArgs { ["time"] = TimeUtils.GetRemainTimeString((int)MathF.Ceiling(buff.ApplyInterval - data.ElapsedTime)) });
}
