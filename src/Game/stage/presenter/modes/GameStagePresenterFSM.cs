namespace SlimeFarm;

/// <summary>The modes of a farm: how it is entered, played, and what a click means meanwhile.</summary>
public sealed class GameStagePresenterFSM : StateMachine<GameStagePresenter>
{
    readonly GameStagePresenterFSM_400_FarmUpgrade _farmUpgrade;

    public GameStagePresenterFSM(GameStagePresenter owner) : base(owner)
    {
        Add<GameStagePresenterFSM_000_None>();
        Add<GameStagePresenterFSM_000_Init>();
        Add<GameStagePresenterFSM_010_Enter>();
        Add<GameStagePresenterFSM_020_LoadedComplete>();
        Add<GameStagePresenterFSM_001_ShowCutScene>();
        Add<GameStagePresenterFSM_100_Play>();
        Add<GameStagePresenterFSM_200_CursorActing>();
        Add<GameStagePresenterFSM_300_CursorActingForDecoMode>();
        _farmUpgrade = Add<GameStagePresenterFSM_400_FarmUpgrade>();
        ChangeTo<GameStagePresenterFSM_000_None>();
    }

    /// <summary>Lets the new farm house, which stands there unseen, take the place of the old one.</summary>
    public void ShowFarmUpgrade(StagePropBuilding oldHouse, StagePropBuilding house)
    {
        _farmUpgrade.Prepare(oldHouse, house);
        ChangeTo<GameStagePresenterFSM_400_FarmUpgrade>();
    }
}
