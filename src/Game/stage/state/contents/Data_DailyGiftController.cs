namespace SlimeFarm;

/// <summary>Draws the gifts of a day when they are first asked for, and keeps them by the number of the day.</summary>
public sealed class Data_DailyGiftController : Data_ContentControllerBase<Data_DailyGift>
{
    const int OptionCount = 3;

    /// <summary>Days. Who looks at a gift for long still gets what he saw.</summary>
    const int Memory = 10;

    /// <summary>Given in place of a slime for which the farm has no room.</summary>
    const string PlainGems = "ed62aa6f-851d-4452-a19b-6b0ba8990c8a";

    const int PlainGemAmount = 1500;

    protected override void OnNewInstanceGenerated(int instanceId, Data_DailyGift newInstance)
    {
        foreach (var past in DataInstanceDic.Keys.Where(day => day < instanceId - Memory).ToArray())
            Remove(past);
        newInstance.DayIndex = instanceId;
        CreateGiftOption(instanceId, newInstance);
    }

    /// <summary>Some days have their own gifts; all others draw from what fits them.</summary>
    public void CreateGiftOption(int dayIndex, Data_DailyGift gift)
    {
        gift.Options.Clear();
        var hasRoomForSlime = CurrentStage!.Logic.IsTakingNewActiveSlimeAvailable();
        IReadOnlyList<DailyGiftPack> packs = MasterData.DailyGiftData.FirstOrDefault(day => day.DayIndex == dayIndex)?.DailyGifts
            ?? [.. MasterData.DailyGiftPack
                .Where(pack => pack.IsEnabled && pack.MinGameDay <= dayIndex && dayIndex <= pack.MaxGameDay)
                .RandomElementTake(OptionCount)];
        foreach (var pack in packs)
            CreateOptionOne(gift, pack, hasRoomForSlime);
    }

    /// <summary>A pack without gifts spoils the day: a choice of fewer than three is never shown.</summary>
    public void CreateOptionOne(Data_DailyGift gift, DailyGiftPack pack, bool hasRoomForSlime)
    {
        if (Draw(pack.DailyGiftGroups.FindAll(group => group.IsEnabled), static group => group.Weight) is not { } group)
        {
            gift.Options.Clear();
            return;
        }
        if (group.SlimeRewards.Count > 0 && !hasRoomForSlime)
        {
            gift.Options.Add(new DailyGiftOptionState { GiftGroupGuid = PlainGems, Amount = PlainGemAmount });
            return;
        }
        gift.Options.Add(new DailyGiftOptionState
        {
            GiftGroupGuid = group.guid,
            Amount = group.DrawAmount(),
            SpecificSlimeGuid = DrawReward(group.SlimeRewards),
            SpecificFoodGuid = DrawReward(group.FoodRewards),
        });
    }

    static string DrawReward<T>(Dictionary<T, int> rewards) where T : Record =>
        Draw([.. rewards.Keys.Where(reward => rewards[reward] > 0)], reward => rewards[reward])?.guid ?? "";

    /// <summary>One of them by weight; the first has a little more luck than its weight says.</summary>
    static T? Draw<T>(List<T> entries, Func<T, int> weightOf) where T : Record
    {
        var left = Rng.Shared.Range(0, entries.Sum(weightOf));
        return entries.Find(entry => (left -= weightOf(entry)) <= 0);
    }
}
