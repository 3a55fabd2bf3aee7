namespace SlimeFarm;

public sealed partial class StageActorBehaviorAI
{
    const float InfectionReach = 1;
    const int MostInfected = 10;
    const float FaintestInfection = 0.01f;

    /// <summary>What one actor begins may draw idle neighbours along, the nearest first, each time half as likely.</summary>
    public void BehaviorInfectProcess(AIPlan plan)
    {
        var ratio = plan.BehaviorInfectRatio;
        if (ratio <= 0)
            return;
        var strength = GetInfectionStrength();
        var infected = 0;
        foreach (var slime in FindIdleNeighbors())
        {
            if (Rng.Shared.Chance(GetInfectionChance(slime, strength * ratio)))
            {
                slime.CommandRunner.Clear();
                slime.CommandRunner.Enqueue(new FollowObjectCommand(owner));
                infected++;
                ratio /= 2;
            }
            if (infected == MostInfected || ratio < FaintestInfection)
                return;
        }
    }

    IEnumerable<StageActor_Slime> FindIdleNeighbors()
    {
        List<StageActor_Slime> neighbors = [];
        foreach (var slime in owner.Actors.Slimes)
        {
            if (slime != owner && slime.Hold == EHold.None && slime.CommandRunner.CurrentCommand is null or IdleCommand
                && DistanceTo(slime) < InfectionReach)
                neighbors.Add(slime);
        }
        return neighbors.Count > 1 ? neighbors.OrderBy(DistanceTo) : neighbors;
    }

    float DistanceTo(StageActor_Slime slime) => Vector2.Distance(slime.GetLocalPosition(), owner.GetLocalPosition());

    /// <summary>Slimes look up to rare, happy and wakeful ones.</summary>
    float GetInfectionStrength()
    {
        if (owner is not StageActor_Slime slime)
            return 1;
        var status = slime.Status;
        var joy = status.GetMoodWithBuffs(EMoodType.Happy) > 0.8f ? 0.15f : 0;
        var weariness = Math.Max(0, (status.GetStatWithBuffs(EStatusType.Fatigue) - 60) / 100);
        return Math.Clamp(1 + 0.1f * slime.SlimeData.StarGrade + 0.12f * (int)slime.Context.Rarity + joy - weariness, 0.5f, 3);
    }

    /// <summary>Rare slimes keep their own counsel, tired ones don't.</summary>
    static float GetInfectionChance(StageActor_Slime slime, float strength)
    {
        var will = 1 - 0.08f * slime.SlimeData.StarGrade - 0.1f * (int)slime.Context.Rarity;
        var weariness = 1 + Math.Max(0, (slime.Status.GetStatWithBuffs(EStatusType.Fatigue) - 50) / 100);
        return Math.Clamp(strength * will * weariness, 0.01f, 0.95f);
    }
}
