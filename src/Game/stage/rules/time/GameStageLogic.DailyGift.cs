using static SlimeFarm.EDailyGiftGroup;

namespace SlimeFarm;

/// <summary>The gift of the day: the player chose a card, and what is on it comes to the farm.</summary>
public sealed partial class GameStageLogic
{
    const float NearestGift = 0.1f, NextGift = 0.05f, RarityUpChance = 0.2f;

    /// <summary>Gems come down in so many places beside each other: a single heap would be overlooked.</summary>
    const int GemHeaps = 9;

    const float BetweenHeaps = 0.3f, HeapDepth = 0.35f;

    /// <summary>A slime needs room; without it the player may choose again.</summary>
    public void ProcessUIComponentDailyGiftItem(BM_UIComponentDailyGiftItem command)
    {
        if (command is not { Command: BM_UIComponentDailyGiftItem.ECommand.SelectDailyGift, Payload: int optionIndex }
            || GetGift(command.DayIndex) is not { IsClaimed: false } gift
            || gift.Options.ElementAtOrDefault(optionIndex) is not { } option || FindGift(option) is not { } group)
            return;
        if (group.SlimeRewards.Count > 0 && !IsTakingNewActiveSlimeAvailable())
        {
            UI.NpcNoti.NeedActiveSlimeSeat();
            return;
        }
        ClaimDailyGift(command.DayIndex, optionIndex).Forget("Handing out the gift of the day");
        Managers.UI.HideUI(EUIPanel.MobileDailyGift);
        Presenter.ResumeTimer();
        UI.ShowMobileHome();
    }

    /// <summary>The day counts as claimed at once; its gift comes piece by piece.</summary>
    public async Task ClaimDailyGift(int dayIndex, int optionIndex)
    {
        var gift = GetGift(dayIndex)!;
        gift.SetClaimComplete();
        var option = gift.Options[optionIndex];
        var group = FindGift(option)!;
        foreach (var (type, count) in group.ItemRewards)
            OnTheWay.Send(type, count);
        if (Data.MasterData.ActorData.TryGetData(option.SpecificSlimeGuid, out SlimeData? kind))
            OnTheWay.Send(kind, group.Rarity);
        if (Data.MasterData.FoodData.TryGetData(option.SpecificFoodGuid, out var food))
            OnTheWay.Send(food.ItemType, option.Amount);

        foreach (var (type, count) in group.ItemRewards)
            await DropHeaps(type, count);
        if (kind != null)
            await WelcomeGift(kind, group.Rarity);
        for (var i = 0; food != null && i < option.Amount; i++)
            await DropGift(food.ItemType, 1, AnyPlaceForGift());
        BeKind(group);
    }

    float LawnEnd => Yard.Around(Data.Contents.Context.StageGroundSize).LawnEnd;

    Data_DailyGift? GetGift(int dayIndex) => Data.Contents.Context.DailyGiftController.GetOrAddInstanceData(dayIndex);

    DailyGiftGroup? FindGift(DailyGiftOptionState option) =>
        Data.MasterData.DailyGiftGroup.FirstOrDefault(group => group.guid == option.GiftGroupGuid);

    async Task DropHeaps(EItemType type, int count)
    {
        var middle = AnyPlaceForGift();
        for (var (heap, left) = (GemHeaps, count); heap > 0; heap--)
        {
            var size = left / heap;
            left -= size;
            var place = middle + new Vector2((heap - (GemHeaps + 1) / 2f) * BetweenHeaps, Rng.Shared.Range(-HeapDepth, HeapDepth));
            await DropGift(type, size, place with { Y = Math.Clamp(place.Y, LawnEnd, 0) });
        }
    }

    async Task DropGift(EItemType type, int count, Vector2 place)
    {
        OnTheWay.Arrive(type, count);
        var items = new Dictionary<EItemType, int> { [type] = count };
        foreach (var root in await TryDropItemToWorld(items, place, pickupable: true, useChunk: true))
        {
            await root.WaitForObject(StageToken); // gems are only ordered so far
            Effect.BonusItemDropEffect(root.ObjectBase);
        }
        await Clocks.Scaled.Delay(NextGift, StageToken);
    }

    async Task WelcomeGift(SlimeData kind, ERarity rarity)
    {
        OnTheWay.Arrive(kind, rarity);
        var slime = await TrySpawnSlime(
            kind, rarity, AnyPlaceForGift(), new Vector2(Unseen), npcPortraiteType: UINpcPortraitImage.EType.Normal);
        if (slime != null)
            Effect.SlimeSpawnEffect(slime, kind.StarGrade);
    }

    /// <summary>
    /// Some gifts are visitors, others are for those who are here already; one that is for a single slime goes to who needs it most.
    /// </summary>
    void BeKind(DailyGiftGroup gift)
    {
        var slimes = GetSlimesOnStage();
        switch (gift.GroupType)
        {
            case AddAllSlimeHappiness:
                slimes.ForEach(Cheer);
                break;
            case AddOneSlimeHappiness when slimes.MinBy(static slime => slime.Status.Mood.Get(EMoodType.Happy)) is { } saddest:
                Cheer(saddest);
                break;
            case AddAllSlimeHealth:
                slimes.ForEach(Heal);
                break;
            case AddOneSlimeHealth when slimes.MinBy(HealthOf) is { } weakest:
                weakest.Status.Stats.Get(EStatusType.Health)?.AdjustStatus(gift.DrawAmount());
                ShowHeart(weakest);
                break;
            case SummonHappy:
                CreateHappy(gift.DrawAmount()).Forget("Inviting the dog");
                break;
            case SummonRobotCleaner:
                CreateRobotCleaner(gift.DrawAmount()).Forget("Inviting the robot");
                break;
            case RandomSlimeRarityUp when Rng.Shared.Chance(RarityUpChance):
                RaiseRarity(slimes.Where(MayBecomeRarer).RandomElement());
                break;
        }

        void Cheer(StageActor_Slime slime)
        {
            slime.Status.Mood.ApplyChange(EMoodType.Happy, gift.DrawAmount());
            ShowHeart(slime);
        }

        void Heal(StageActor_Slime slime)
        {
            slime.Status.Stats.Add(EStatusType.Health, gift.DrawAmount(), 0, 100);
            ShowHeart(slime);
        }

        static bool MayBecomeRarer(StageActor_Slime slime) => slime is { Hold: < EHold.Away, Context.Rarity: < ERarity.Legend };

        static float? HealthOf(StageActor_Slime slime) => slime.Status.Stats.Get(EStatusType.Health)?.Current;
    }

    /// <summary>In place of whatever it was saying.</summary>
    static void ShowHeart(StageActor_Slime slime)
    {
        slime.Interaction.HideEmoji();
        slime.Interaction.ShowEmote(EBehaviorType.Pet);
    }

    void RaiseRarity(StageActor_Slime? slime)
    {
        if (slime == null)
            return;
        slime.Context.SetRarity(slime.Context.Rarity + 1);
        CountCaught(slime);
        Effect.SlimeSpawnEffect(slime, slime.SlimeData.StarGrade);
    }

    /// <summary>Somewhere in a circle around the middle, which is pressed as flat as the lawn.</summary>
    Vector2 AnyPlaceForGift()
    {
        var (sin, cos) = MathF.SinCos(Rng.Shared.Range(0, MathF.Tau));
        var place = new Vector2(cos, sin) * MathF.Sqrt(Rng.Shared.Range(0f, 1f)) * Rng.Shared.Range(NearestGift, HalfGround);
        return place with { Y = LawnEnd / 2 * (1 + place.Y / HalfGround) };
    }
}
