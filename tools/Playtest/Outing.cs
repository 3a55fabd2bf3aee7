namespace SlimeFarm.Playtest;

/// <summary>Sends a company on an outing of our choice, with friends who all may come along.</summary>
public sealed class Outing
{
    readonly Player _player;

    /// <summary>On the farm that is played. The slimes make no plans of their own.</summary>
    public Outing(Player player, Data_ContentSlimeCompany.EActionType action, int friends = 5)
    {
        using var loop = FrameLoop.Enter();
        _player = player;
        var farm = Farms.Current;
        var kinds = farm.Data.MasterData.ActorData.SlimeDataList
            .Where(static kind => kind is { StarGrade: 2, ShouldPersist: true }).ToArray();
        var areAlike = action == Data_ContentSlimeCompany.EActionType.SleepWithSameSlime;
        Slimes = [.. Enumerable.Range(0, friends + 1).Select(i => Add(kinds[^(areAlike ? 2 : 1 + i % kinds.Length)], i))];
        foreach (var slime in farm.Data.Actors.Slimes)
        {
            slime.BehaviorAI.SetPlans([]);
            slime.CommandRunner.Clear();
            slime.Inventory.SetItemCount(EItemType.Gem, slime.GetMaxGemCount());
        }
        Leader.CommandRunner.Enqueue(Command);
        player.WaitUntil(() => Command.Company != null);
        Command.Company!.ActionType = action;
    }

    public CompanyCommand Command { get; } = new();

    public StageActor_Slime[] Slimes { get; }

    public StageActor_Slime Leader => Slimes[0];

    /// <summary>False when the outing has ended before.</summary>
    public bool WaitFor<TStep>() where TStep : CompanyStep => _player.WaitUntil(() => Command.Step is TStep, 300);

    StageActor_Slime Add(SlimeData kind, int number)
    {
        var place = new Vector2(number * 0.8f - 2.5f, -0.4f - number % 2 * 0.3f);
        var arrival = Farms.Current.Logic.TrySpawnSlime(
            kind, number == 0 ? ERarity.Mythic : ERarity.Common, place, Vector2.One, isIntroduced: false);
        _player.WaitUntil(() => arrival.IsCompleted);
        _player.Wait(1.2f);
        return arrival.Result!;
    }
}
