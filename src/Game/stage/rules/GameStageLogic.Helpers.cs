namespace SlimeFarm;

/// <summary>Dogs and robots that come to help.</summary>
public sealed partial class GameStageLogic
{
    const float HelperAppears = 0.5f;

    readonly Dictionary<string, Task<StageActor_Helper?>> _helpersOnTheirWay = [];

    /// <summary>The helper with this name. One that isn't here comes to the place; nobody comes twice.</summary>
    public async Task<StageActor_Helper?> CallHelper(string name, Vector2 place)
    {
        if (Data.Actors.GetActorsOfType<StageActor_Helper>().FirstOrDefault(helper => helper.Data.title == name) is { } present)
            return present;
        if (_helpersOnTheirWay.TryGetValue(name, out var arrival))
            return await arrival;
        try
        {
            return await (_helpersOnTheirWay[name] = Create());
        }
        finally
        {
            _helpersOnTheirWay.Remove(name);
        }

        async Task<StageActor_Helper?> Create()
        {
            var record = Data.MasterData.ActorData.NpcDataList.Single(npc => npc.title == name);
            var helper = await Presenter.Creator.Create(record, 1, place, new Vector2(Unseen)).WaitForFirst<StageActor_Helper>(StageToken);
            if (helper != null)
                Tween.Scale(helper.Transform, 1, HelperAppears).Ease(Ease.OutBack);
            return helper;
        }
    }

    /// <summary>Happy comes for some days, or stays so much longer.</summary>
    public async Task CreateHappy(int days)
    {
        if (await Invite("Happy", days))
            UI.NpcNoti.IncreaseTimeWithHappy();
    }

    /// <summary>The same with the robot.</summary>
    public async Task CreateRobotCleaner(int days)
    {
        if (await Invite("RobotCleaner", days))
            UI.NpcNoti.IncreaseTimeWithRobotCleaner();
    }

    async Task<bool> Invite(string name, int days)
    {
        var helper = await CallHelper(name, AnyPlaceForGift());
        helper?.AddLife(days * Player.InGameTime.DayTimeSeconds);
        return helper != null;
    }

    /// <summary>The dogs spend the night before their house.</summary>
    void SendDogsToSleep()
    {
        foreach (var dog in Data.Actors.GetActorsOfType<StageActor_NpcHappy>())
        {
            if (dog.FindHome() is not { } house)
                continue;
            dog.CommandRunner.Clear();
            dog.CommandRunner.Enqueue(new MoveToObjectCommand(house, useBuildingOffset: true));
            dog.Sleep(DayNightSystemInstance.RemainNightLength);
        }
    }
}
