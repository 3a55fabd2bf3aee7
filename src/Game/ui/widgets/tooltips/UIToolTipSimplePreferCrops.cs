namespace SlimeFarm;

/// <summary>The slimes that a crop attracts.</summary>
public sealed class UIToolTipSimplePreferCrops() : UIToolTipSection("Tooltip.Attracts", UIPreferSlimeIconItem.SlimeWidth)
{
    CropData? _data;

    public void Setup(CropData data)
    {
        _data = data;
        RefreshForce();
    }

    public override void Refresh(GameStage currentStage)
    {
        if (_data != null)
            ShowSlimes(_data.SlimeAppearanceWeight.Where(static entry => entry.Value > 0).Select(static entry => entry.Key), currentStage);
    }
}
