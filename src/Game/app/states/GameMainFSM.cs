namespace SlimeFarm;

/// <summary>The way from the first picture to the title and into a farm.</summary>
public sealed class GameMainFSM : StateMachine<GameMain>
{
    public GameMainFSM(GameMain owner) : base(owner)
    {
        Add<GameMainFSMState_000_Init>();
        Add<GameMainFSMState_001_InitStoreSDK>();
        Add<GameMainFSMState_009_InitManagers>();
        Add<GameMainFSMState_010_Load>();
        Add<GameMainFSMState_020_Title>();
        Add<GameMainFSMState_030_GameStart>();
    }
}
