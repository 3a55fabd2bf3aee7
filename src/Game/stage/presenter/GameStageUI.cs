namespace SlimeFarm;

/// <summary>The farm's one door to panels, questions and notices.</summary>
public sealed partial class GameStageUI : GameStageBase
{
    readonly ManagerCursor _managerCursor;

    public GameStageUI(GameStage currentStage, ManagerUI managerUI, ManagerCursor managerCursor) : base(currentStage)
    {
        ManagerUI = managerUI;
        _managerCursor = managerCursor;
        NpcNoti = new GameStageUI_NpcNoti(this);
    }

    public ManagerUI ManagerUI { get; }

    public GameStageUI_NpcNoti NpcNoti { get; }

    /// <summary>The card of a slime that the player has never had before.</summary>
    public void ShowNewSlime(SlimeData newSlimeData, ERarity rarity) => throw new NotImplementedException();
}
