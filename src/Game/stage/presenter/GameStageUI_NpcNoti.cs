namespace SlimeFarm;

/// <summary>What the helper says to the player, each line in several wordings that take turns.</summary>
public sealed class GameStageUI_NpcNoti(GameStageUI parent)
{
    public void ShowNpcNotiBox(UINpcPortraitImage.EType type, string noti) => throw new NotImplementedException();

    public void ShowHintType(EHintType buildFromFarmMenu) => throw new NotImplementedException();
}
