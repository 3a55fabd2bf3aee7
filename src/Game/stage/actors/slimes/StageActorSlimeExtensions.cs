namespace SlimeFarm;

/// <summary>What a slime earns and is worth, and when it grows or evolves.</summary>
public static partial class StageActorSlimeExtensions
{
    public static float GetLevel(this StageActor_Slime slime) => slime.Status.Stats.Get(EStatusType.Level)?.Current ?? 1;

    /// <summary>Gems that a buyer pays.</summary>
    public static int GetPriceSellByGem(this StageActor_Slime slime)
    {
        var worth = slime.SlimeData.GetPriceSellByGem() * slime.ENV.GetSellRatioBySlimeRarity(slime.Context.Rarity);
        var price = MathF.Round(slime.GetLevel() * worth);
        return (int)MathF.Floor(price * (1 + slime.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Economy_SlimeSellPrice)));
    }

    /// <summary>What the farm's laboratory has found out; nothing helps a slime that is not on a farm.</summary>
    public static float GetSlimeLaboratoryEffectValue(this StageActor_Slime slime, ESlimeLabEffectType type) =>
        slime.IsValid ? slime.Props.GetSlimeLaboratoryEffectValue(type) : 0;

    /// <summary>Gems that it makes in so many seconds. High levels make up to three times as many, unhappy slimes half.</summary>
    public static float GetProduceGemAmountPerSecond(this StageActor_Slime slime, float deltaTime)
    {
        var (skill, most) = slime.Status.Stats.TryGet(EStatusType.Level, out var level) ? (2 * level.Current, level.Max) : (2, 100);
        var happy = slime.Status.GetMoodWithBuffs(EMoodType.Happy);
        var joy = happy > 0.9f ? 1 : Math.Max(0.5f, happy);
        return joy * slime.ENV.GetSlimeGemRatioByRarity(slime.Context.Rarity) * deltaTime
            * (skill / most + 1 + slime.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Economy_GemGeneration))
            * slime.SlimeData.ProduceAmountPerSecond;
    }

    /// <summary>Lets it make gems for a time, as many as it can carry. Whole seconds count, what is left over waits.</summary>
    public static void ProduceGem(this StageActor_Slime slime, float deltaTime, out bool isGemMax)
    {
        var context = slime.Context;
        context.ProduceGemDeltaTime += deltaTime;
        if (context.ProduceGemDeltaTime > 1)
        {
            var seconds = MathF.Floor(context.ProduceGemDeltaTime);
            context.ProduceGemDeltaTime -= seconds;
            context.AccumulatedGemFraction += slime.GetProduceGemAmountPerSecond(seconds);
            var made = (int)MathF.Floor(context.AccumulatedGemFraction);
            context.AccumulatedGemFraction -= made;
            PutAway(slime, made);
        }
        isGemMax = slime.IsGemMax();
    }

    public static int GetMaxGemCount(this StageActor_Slime slime) =>
        slime.SlimeData.ProduceStorageMax
        + (int)MathF.Floor(slime.GetSlimeLaboratoryEffectValue(ESlimeLabEffectType.Economy_GemCapacityUp));

    /// <summary>It can't carry any more.</summary>
    public static bool IsGemMax(this StageActor_Slime slime) => slime.Inventory.GetItemCount(EItemType.Gem) >= slime.GetMaxGemCount();

    /// <summary>How full of gems it is: 1 is full, gifts may lift it higher.</summary>
    public static float GetGemProductionRate(this StageActor_Slime slime) =>
        slime.Inventory.GetItemCount(EItemType.Gem) / (float)slime.GetMaxGemCount();

    /// <summary>Brings the next level nearer.</summary>
    public static void GrowUp(this StageActor_Slime slime, float deltaTime) => slime.Context.GrowUpRemainTime -= deltaTime;

    public static bool IsGrowUpAvailable(this StageActor_Slime slime) =>
        slime.FSMHealth.Is(EHealthType.Normal) && !slime.Context.IsOnTutorial && slime.Context.GrowUpRemainTime < 0
        && slime.Status.Stats.Get(EStatusType.Level) is not { IsFull: true };

    /// <summary>A slime with enough experience longs for some of its favourite foods first.</summary>
    public static bool IsEvolveAvailable(this StageActor_Slime slime)
    {
        var (data, context) = (slime.SlimeData, slime.Context);
        if (!slime.FSMHealth.Is(EHealthType.Normal) || context.IsOnTutorial)
            return false;
        if (data.EvolveData == null || context.EvolveExp < data.EvolveExpMax)
            return false;
        if (context.NeedFoodForEvolve.Count == 0)
        {
            var wishes = data.EvolveFavorieFoodExp.Keys.RandomElementTake(data.StarGrade, allowDuplicate: true);
            context.NeedFoodForEvolve.AddRange(wishes.Select(static food => food.guid));
        }
        return context.RequiredFoodForEvolve.Count >= context.NeedFoodForEvolve.Count;
    }

    /// <summary>One food for each meal that it still wants before it evolves. A second helping of one wish counts for another.</summary>
    public static List<FoodData> GetOpenWishes(this StageActor_Slime slime)
    {
        var (wished, eaten) = (slime.Context.NeedFoodForEvolve, slime.Context.RequiredFoodForEvolve);
        if (slime.SlimeData.EvolveData == null || slime.IsEvolved)
            return [];
        var open = wished.ToList();
        eaten.ForEach(guid => open.Remove(guid));
        var foods = Services.Get<MasterData>().FoodData;
        return [.. open.Take(wished.Count - eaten.Count).Select(Find).OfType<FoodData>()];

        FoodData? Find(string guid) => foods.TryGetData(guid, out var food) ? food : null;
    }

    /// <summary>Lets it tremble more and more for some seconds, as long as something new is made of it. Returns at once.</summary>
    public static void MergeHandDrawnEffect(this StageActor_Slime slime, float duration, float toAmount, float toSpeed) =>
        Tremble(slime, duration, toAmount, toSpeed).Forget("Letting a slime tremble");

    /// <summary>What a meal has given beyond the limit stays; making more only stops.</summary>
    static void PutAway(StageActor_Slime slime, int made)
    {
        var type = slime.SlimeData.ProduceItemType;
        var kept = Math.Min(made, slime.GetMaxGemCount() - slime.Inventory.GetItemCount(type));
        if (kept < 1)
            return;
        slime.Inventory.AddItem(type, kept);
        slime.Context.Statistics.TotalProduceGemCount += kept;
    }

    static async Task Tremble(StageActor_Slime slime, float duration, float toAmount, float toSpeed)
    {
        const float step = 0.3f;
        var firstSpeed = 3 + Rng.Shared.Value;
        for (var time = 0f; time < duration; time += step)
        {
            slime.Viewer.UpdateShader_HandDrawnEffect(0.25f + time * toAmount / duration, firstSpeed + time * toSpeed / duration);
            await Clocks.Scaled.Delay(step, slime.UntilDisabled);
        }
        slime.Viewer.UpdateShader_HandDrawnEffect(0, 1);
    }
}
