using static SlimeFarm.EDailyGiftGroup;

namespace SlimeFarm;

/// <summary>The gift of the day: the player chose a card, and what is on it comes to the farm.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Part of the ground on which gifts fall; nothing lands in the fence.</summary>
    const float GiftReach = 0.8f;

    public void ProcessUIComponentDailyGiftItem(BM_UIComponentDailyGiftItem msg)
    {
        if (msg is { Command: BM_UIComponentDailyGiftItem.ECommand.SelectDailyGift, Payload: int optionIndex })
            TryTakeDailyGift(msg.DayIndex, optionIndex);
    }

    /// <summary>Takes one of a day's gifts. A slime needs room; without it the player may choose again.</summary>
    public void TryTakeDailyGift(int dayIndex, int optionIndex)
    {
        if (Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(dayIndex) is not { IsClaimed: false } gift
            || gift.Options.ElementAtOrDefault(optionIndex) is not { } option || FindGift(option) is not { } group)
            return;
        if (group.SlimeRewards.Count > 0 && !IsTakingNewActiveSlimeAvailable())
        {
            UI.NpcNoti.NeedActiveSlimeSeat();
            return;
        }
        gift.SetClaimComplete();
        Managers.UI.HideUI(EUIPanel.MobileDailyGift);
        HandOut(option, group).Forget("Handing out the gift of the day");
    }

    DailyGiftGroup? FindGift(DailyGiftOptionState option) =>
        Data.MasterData.DailyGiftGroup.FirstOrDefault(group => group.guid == option.GiftGroupGuid);

    async Task HandOut(DailyGiftOptionState option, DailyGiftGroup group)
    {
        foreach (var (type, count) in group.ItemRewards)
            OnTheWay.Send(type, count);
        if (Data.MasterData.ActorData.TryGetData(option.SpecificSlimeGuid, out SlimeData? kind))
            OnTheWay.Send(kind, group.Rarity);
        if (Data.MasterData.FoodData.TryGetData(option.SpecificFoodGuid, out var food))
            OnTheWay.Send(food.ItemType, option.Amount);
        foreach (var (type, count) in group.ItemRewards)
            await DropBonus(type, count, AnyPlaceForGift());
        if (kind != null)
            await WelcomeGift(kind, group.Rarity);
        if (food != null)
        {
            for (var i = 0; i < option.Amount; i++)
                await DropBonus(food.ItemType, 1, AnyPlaceForGift());
        }
        BeKind(group.GroupType, option.Amount);
    }

    async Task WelcomeGift(SlimeData kind, ERarity rarity)
    {
        OnTheWay.Arrive(kind, rarity);
        var slime = await TrySpawnSlime(
            kind, rarity, AnyPlaceForGift(), new Vector2(Unseen), npcPortraiteType: UINpcPortraitImage.EType.Normal);
        if (slime != null)
            Effect.SlimeSpawnEffect(slime, kind.StarGrade);
    }

    /// <summary>Some gifts are visitors, others are for those who are here already; one that is for a single slime goes to who needs it most.</summary>
    void BeKind(EDailyGiftGroup gift, int amount)
    {
        var slimes = GetSlimesOnStage();
        switch (gift)
        {
            case AddAllSlimeHappiness:
                slimes.ForEach(slime => slime.Status.Mood.ApplyChange(EMoodType.Happy, amount));
                break;
            case AddOneSlimeHappiness:
                slimes.MinBy(static slime => slime.Status.Mood.Get(EMoodType.Happy))?.Status.Mood.ApplyChange(EMoodType.Happy, amount);
                break;
            case AddAllSlimeHealth:
                slimes.ForEach(slime => HealthOf(slime)?.AdjustStatus(amount));
                break;
            case AddOneSlimeHealth:
                slimes.Select(HealthOf).MinBy(static health => health?.Current)?.AdjustStatus(amount);
                break;
            case SummonHappy:
                CreateHappy(amount).Forget("Inviting the dog");
                break;
            case SummonRobotCleaner:
                CreateRobotCleaner(amount).Forget("Inviting the robot");
                break;
            case RandomSlimeRarityUp:
                RaiseRarity(slimes.Where(static slime => slime.Context.Rarity < ERarity.Legend).RandomElement());
                break;
        }
    }

    void RaiseRarity(StageActor_Slime? slime)
    {
        if (slime == null)
            return;
        slime.Context.SetRarity(slime.Context.Rarity + 1);
        CountCaught(slime);
        Effect.ShowSlimeGetNew(slime, slime.SlimeData.EvolveEffectScale);
    }

    Vector2 AnyPlaceForGift() => new(GiftReach * HalfGround * Rng.Shared.Range(-1f, 1f), 0);

    static StatUnitFloat? HealthOf(StageActor_Slime slime) => slime.Status.Stats.Get(EStatusType.Health);
}
