using static SlimeFarm.StageSaveLoadManager;

namespace SlimeFarm;

/// <summary>Takes the player from the title into the farm of the slot that he chose, and back when he leaves it.</summary>
public sealed class GameMainFSMState_030_GameStart : State<GameMain>
{
    public override void OnEnter() => EnterFarm().Forget("Starting the farm");

    async Task EnterFarm()
    {
        var managers = new GameManagers();
        var result = await managers.Stage.CreateStage();
        if (result is LoadResultCode.Succeeded)
            Log.Info("The farm is entered.");
    }
}
