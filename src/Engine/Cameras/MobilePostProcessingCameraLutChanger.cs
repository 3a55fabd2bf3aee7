namespace SlimeFarm.Engine;

/// <summary>What a camera's colours are graded with.</summary>
public sealed class MobilePostProcessing : Component
{
    public bool LUT { get; set; }

    public float LutAmount { get; set; }

    public Sprite? SourceLut { get; set; }
}

/// <summary>Chooses a colour table by its key, and how strongly it acts.</summary>
public sealed class MobilePostProcessingCameraLutChanger(params Sprite[] luts) : Component
{
    MobilePostProcessing? _grading;

    public void EnableLut(bool enable) => _grading?.LUT = enable;

    public void LutAmout(float amount) => _grading?.LutAmount = Math.Clamp(amount, 0, 1);

    public void ChangeLut(string lutName)
    {
        if (_grading == null)
            return;
        if (Array.Find(luts, lut => lut.Key == lutName) is { } found)
            _grading.SourceLut = found;
        else
            Log.Warning($"LUT with name {lutName} not found");
    }

    protected override void OnAwake()
    {
        _grading = Get<MobilePostProcessing>();
        if (luts.Length == 0)
            Log.Error("LUTs not assigned or empty");
    }
}
