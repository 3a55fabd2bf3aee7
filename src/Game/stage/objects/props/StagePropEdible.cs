namespace SlimeFarm;

/// <summary>A prop that is eaten bit by bit.</summary>
public abstract class StagePropEdible<T> : StagePropWithProperties<T> where T : EdibleProperties, new()
{
    /// <summary>A bite. Who eats it up remembers that.</summary>
    protected bool TryBite(StageActorBase actor, float nutrition, float deltaTime, out float progress)
    {
        var remaining = _properties.RemainingNutrition;
        var hasEaten = actor.Interaction.TryEat(this, nutrition, ref remaining, _properties.NutritionMax, deltaTime, out progress);
        _properties.RemainingNutrition = remaining;
        if (hasEaten && remaining <= 0 && actor is StageActor_Slime slime)
            slime.Context.Statistics.TotalItemConsumeCount.Increment(((StagePropData)Data).ItemType);
        return hasEaten;
    }
}
