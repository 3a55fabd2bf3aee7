namespace SlimeFarm;

/// <summary>The slimes that love a food.</summary>
public sealed class UIToolTipSimplePreferFood() : UIToolTipSection("Tooltip.LovedBy", UIPreferSlimeIconItem.SlimeWidth)
{
    FoodData? _data;

    public void Setup(FoodData data)
    {
        _data = data;
        RefreshForce();
    }

    public override void Refresh(GameStage currentStage)
    {
        var slimes = currentStage.Data.MasterData.ActorData.SlimeDataList;
        if (_data != null)
            ShowSlimes(slimes.Where(slime => slime.EvolveFavorieFoodExp.ContainsKey(_data)), currentStage);
    }
}
