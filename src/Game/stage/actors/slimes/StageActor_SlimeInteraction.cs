namespace SlimeFarm;

/// <summary>How a slime deals with food and with others: meals reward it, and its bubble tells what moves it.</summary>
public sealed class StageActor_SlimeInteraction(StageActor_Slime owner) : StageActorInteraction(owner)
{
    new StageActor_Slime Owner => (StageActor_Slime)base.Owner;

    public override bool TryEat(
        StagePropBase prop, float initialDataNutrition, ref float remainingNutrition, float nutritionMax, float deltaTime,
        out float progress)
    {
        if (!base.TryEat(prop, initialDataNutrition, ref remainingNutrition, nutritionMax, deltaTime, out progress))
            return false;
        Owner.FSMBehavior.ChangeTo(EBehaviorType.Eat);
        if (progress >= 1 && prop is StagePropFood { Data: FoodData food })
            Digest(food);
        return true;
    }

    public override void TryTalkWith(StageActorBase target)
    {
        if (!Owner.Viewer.IsActiveRenderer)
            return;
        Owner.EmojiController.ShowTalkEmoji(Rng.Shared.Range(0, 100) switch
        {
            < 60 => EmojiController.ETalkStatus.Normal,
            < 90 => EmojiController.ETalkStatus.Nice,
            _ => EmojiController.ETalkStatus.Bad,
        });
    }

    public override void ShowEmote(EBehaviorType type, bool isHeard = true)
    {
        if (!Owner.Viewer.IsActiveRenderer)
            return;
        Owner.EmojiController.ShowEmoji(type);
        if (isHeard && Owner.EmojiController.EmojiRendererEnabled
            && type is EBehaviorType.Play or EBehaviorType.FollowMouse or EBehaviorType.TalkWith or EBehaviorType.Pet)
        {
            Owner.PlaySFXSound_Cute();
        }
    }

    public override void HideEmoji() => Owner.EmojiController.Close();

    /// <summary>Asks the stage for its next form.</summary>
    public override void TryEvolution()
    {
        if (Owner.SlimeData.EvolveData != null)
            WorldMessageBroker.Publish(new StageSlimeEvolve(owner));
    }

    /// <summary>What a finished meal gives.</summary>
    void Digest(FoodData food)
    {
        foreach (var (type, count) in food.ItemRewardsWhenEatComplete)
            Owner.Inventory.AddItem(type, count);
        if (Owner.Context.NeedFoodForEvolve.Contains(food.guid))
            Owner.Context.RequiredFoodForEvolve.Add(food.guid);
        if (Owner.SlimeData.EvolveData == null)
            Learn();
        else
            Learn(food);
    }

    /// <summary>A final form learns from every meal alike, up to a point.</summary>
    void Learn()
    {
        if (Owner.Context.EvolveExp < Owner.SlimeData.GetEvolveExpLimitByStarGrade())
            Owner.Context.EvolveExp += Owner.SlimeData.EvolveExp;
    }

    /// <summary>Favourite foods bring it nearer to its next form than others, and make it happy.</summary>
    void Learn(FoodData food)
    {
        var exp = Owner.SlimeData.EvolveFavorieFoodExp.GetValueOrDefault(food);
        if (exp < 1)
            exp = Owner.SlimeData.EvolveExp;
        if (exp < 1)
            return;
        Owner.Context.EvolveExp = Math.Min(Owner.Context.EvolveExp + exp, Owner.SlimeData.EvolveExpMax);
        ShowEmote(Rng.Shared.Chance(0.5f) ? EBehaviorType.Play : EBehaviorType.Pet);
    }
}
