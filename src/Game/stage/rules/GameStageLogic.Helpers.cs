namespace SlimeFarm;

/// <summary>Dogs and robots that come to help.</summary>
public sealed partial class GameStageLogic
{
    public const string HappyName = "Happy", BuddyName = "Buddy", RobotCleanerName = "RobotCleaner";

    const float HelperAppears = 0.5f;

    /// <summary>How far from the middle of the farm a helper may appear.</summary>
    const float HelperScatter = 0.15f;

    readonly Dictionary<string, Task<StageActor_Helper?>> _helpersOnTheirWay = [];

    public StageActor_NpcHappy? GetDog(string name) => FindHelper<StageActor_NpcHappy>(name);

    public StageActor_RobotCleaner? GetRobotCleaner(string name) => FindHelper<StageActor_RobotCleaner>(name);

    /// <summary>Happy comes for some days, or stays so much longer, and so does the friend whom he has brought.</summary>
    public async Task CreateHappy(int days)
    {
        if (GetDog(BuddyName) is { } buddy)
            Hire(buddy, BuddyName, days).Forget("Keeping Buddy");
        if (await Hire(GetDog(HappyName), HappyName, days))
            UI.NpcNoti.IncreaseTimeWithHappy();
    }

    /// <summary>Happy has found the dogs' house: his friend comes for as long as he stays.</summary>
    public async Task BringBuddy(StageActor_NpcHappy happy)
    {
        if (GetDog(BuddyName) == null && await Hire(null, BuddyName, 1) && happy.IsValid)
            GetDog(BuddyName)?.AddLife((int)happy.RemainLifeTime - (int)Player.InGameTime.DayTimeSeconds);
    }

    /// <summary>The same with the robot.</summary>
    public async Task CreateRobotCleaner(int days)
    {
        if (await Hire(GetRobotCleaner(RobotCleanerName), RobotCleanerName, days))
            UI.NpcNoti.IncreaseTimeWithRobotCleaner();
    }

    T? FindHelper<T>(string name) where T : StageActor_Helper =>
        Data.Actors.GetActorsOfType<T>().FirstOrDefault(helper => helper.Data.title == name);

    /// <summary>A helper gets his days when he is there; until then a save keeps them.</summary>
    async Task<bool> Hire(StageActor_Helper? present, string name, int days)
    {
        OnTheWay.Visits.Increment(name, days);
        if (present == null)
            return await CallHelper(name) != null;
        GiveDays(present);
        return true;
    }

    void GiveDays(StageObjectBase made)
    {
        if (made is StageActor_Helper helper && OnTheWay.Visits.Remove(helper.Data.title, out var days))
            helper.AddLife(days * (int)Player.InGameTime.DayTimeSeconds);
    }

    /// <summary>Nobody comes twice, however quickly he is asked again.</summary>
    async Task<StageActor_Helper?> CallHelper(string name)
    {
        if (_helpersOnTheirWay.TryGetValue(name, out var arrival))
            return await arrival;
        try
        {
            return await (_helpersOnTheirWay[name] = CreateHelper(name));
        }
        finally
        {
            _helpersOnTheirWay.Remove(name);
        }
    }

    async Task<StageActor_Helper?> CreateHelper(string name)
    {
        var record = Data.MasterData.ActorData.NpcDataList.SingleOrDefault(npc => npc.title == name)
            ?? throw new InvalidOperationException(name == HappyName ? "no happy data" : $"no {name} data");
        var place = Vector2.Zero.OffsetX(-HelperScatter, HelperScatter);
        var roots = Presenter.Creator.Create(record, 1, place, new Vector2(Unseen));
        roots[0].OnCreated += GiveDays; // a second may end before we go on here, and without days he would leave at once
        var helper = await roots.WaitForFirst<StageActor_Helper>(StageToken);
        if (helper != null)
            Tween.Scale(helper.Transform, 1, HelperAppears).Ease(Ease.OutBack);
        return helper;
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
