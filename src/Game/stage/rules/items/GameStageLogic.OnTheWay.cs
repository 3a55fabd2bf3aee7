namespace SlimeFarm;

/// <summary>Nothing is lost or doubled by leaving the farm in the middle of something.</summary>
public sealed partial class GameStageLogic
{
    Data_OnTheWay _owed = new();

    public Data_OnTheWay OnTheWay => Data.Contents.Context.OnTheWay;

    /// <summary>Hands over what was on its way when the farm was saved. Items go to the player, and food from there to its store.</summary>
    public void DeliverWhatWasOnTheWay()
    {
        (var owed, _owed) = (_owed, new Data_OnTheWay());
        foreach (var (type, count) in owed.Items)
            PlayerInventory.AddItem(type, count);
        foreach (var slime in owed.Slimes)
        {
            if (Data.MasterData.ActorData.TryGetData(slime.Guid, out SlimeData? kind))
                TrySpawnSlime(kind, slime.Rarity, Vector2.Zero, Vector2.One).Forget("Bringing a slime that was on its way");
            else
                OnTheWay.Slimes.Add(slime);
        }
        foreach (var (helper, days) in owed.Visits)
            SendForHelper(helper, days).Forget("Bringing a helper who was on his way");
        foreach (var id in owed.Evolving)
        {
            if (Data.Actors.Get(id) is StageActor_Slime slime)
                TrySlimeEvolve(slime, showMergeCompleteEffect: false).Forget("Going on with an evolution");
        }
    }

    /// <summary>Before anything else can be sent: a field that harvests itself during the load brings its crop on its own.</summary>
    void SetAsideWhatWasOnTheWay() => (_owed, Data.Contents.Context.OnTheWay) = (OnTheWay, new Data_OnTheWay());

    Task SendForHelper(string title, int days) => title switch
    {
        HappyName => CreateHappy(days),
        RobotCleanerName => CreateRobotCleaner(days),
        _ => Task.CompletedTask,
    };

    /// <summary>Its successor is on the farm already: while it waves goodbye, a save keeps its price in its place.</summary>
    void CountAsSold(StageActor_Slime slime)
    {
        var price = GetProceeds(slime);
        slime.IsCounted = true;
        OnTheWay.Send(EItemType.Gem, price);
        slime.OnDespawnEvent += () => OnTheWay.Arrive(EItemType.Gem, price);
    }

    static int GetProceeds(StageActor_Slime slime) => slime.GetPriceSellByGem() + slime.Inventory.GetItemCount(EItemType.Gem);
}
