namespace SlimeFarm;

/// <summary>Wanders about in its own manner: the tired hardly move, the happy hop around, the rare ones go exploring.</summary>
public sealed class IdleLookAroundCommand : CompositeCommand
{
    const float Tired = 30, Overjoyed = 0.98f;
    const float ChanceOfFavoritePlace = 0.2f;

    /// <summary>What lies nearer is not worth a walk.</summary>
    const float Near = 0.5f;

    static readonly RarityOdds<ELookAroundPattern> Manners = new()
    {
        [ERarity.Common] = [(0.6f, ELookAroundPattern.Quick), (0.9f, ELookAroundPattern.Cautious), (1, ELookAroundPattern.Lazy)],
        [ERarity.Uncommon] =
        [
            (0.35f, ELookAroundPattern.Quick), (0.65f, ELookAroundPattern.Cautious), (0.85f, ELookAroundPattern.Playful),
            (0.95f, ELookAroundPattern.Lazy), (1, ELookAroundPattern.Quick),
        ],
        [ERarity.Rare] =
        [
            (0.25f, ELookAroundPattern.Quick), (0.5f, ELookAroundPattern.Cautious), (0.75f, ELookAroundPattern.Playful),
            (0.85f, ELookAroundPattern.Energetic), (0.95f, ELookAroundPattern.Quick), (1, ELookAroundPattern.Lazy),
        ],
        [ERarity.Epic] =
        [
            (0.15f, ELookAroundPattern.Cautious), (0.45f, ELookAroundPattern.Playful), (0.65f, ELookAroundPattern.Energetic),
            (0.75f, ELookAroundPattern.Explorer), (0.9f, ELookAroundPattern.Quick), (1, ELookAroundPattern.Lazy),
        ],
        [ERarity.Legend] =
        [
            (0.05f, ELookAroundPattern.Cautious), (0.2f, ELookAroundPattern.Playful), (0.45f, ELookAroundPattern.Energetic),
            (0.7f, ELookAroundPattern.Explorer), (0.9f, ELookAroundPattern.Quick), (1, ELookAroundPattern.Lazy),
        ],
        [ERarity.Mythic] =
        [
            (0.05f, ELookAroundPattern.Cautious), (0.15f, ELookAroundPattern.Playful), (0.3f, ELookAroundPattern.Energetic),
            (0.65f, ELookAroundPattern.Explorer), (0.9f, ELookAroundPattern.Quick), (1, ELookAroundPattern.Lazy),
        ],
    };

    public enum ELookAroundPattern { FavoirtePlace, Quick, Cautious, Playful, Lazy, Energetic, Explorer }

    /// <summary>A manner that finds nothing to do leaves no steps: the actor has looked around enough.</summary>
    protected override void Begin()
    {
        switch (DetermineLookAroundPattern())
        {
            case ELookAroundPattern.FavoirtePlace:
                EnqueueFavoritePlace();
                break;
            case ELookAroundPattern.Cautious:
                EnqueueCautious(FindPlace(1, 2));
                break;
            case ELookAroundPattern.Playful:
                EnqueuePlayful();
                break;
            case ELookAroundPattern.Lazy:
                EnqueueLazy(FindPlace(0.5f, 1));
                break;
            case ELookAroundPattern.Energetic:
                EnqueueStroll(FindPlace(2, 4));
                break;
            case ELookAroundPattern.Explorer:
                EnqueueExplorer();
                break;
            case ELookAroundPattern.Quick:
                EnqueueStroll(FindPlace(1, 2.5f));
                break;
        }
    }

    ELookAroundPattern DetermineLookAroundPattern()
    {
        if (Actor is not StageActor_Slime slime)
            return ELookAroundPattern.Quick;
        if (slime.Status.GetStatWithBuffs(EStatusType.Energy) < Tired)
            return ELookAroundPattern.Lazy;
        if (slime.Status.Mood.Get(EMoodType.Happy) > Overjoyed)
            return ELookAroundPattern.Playful;
        return slime.SlimeData.FavoriteBuildings.Count > 0 && Rng.Shared.Chance(ChanceOfFavoritePlace)
            ? ELookAroundPattern.FavoirtePlace
            : Manners.Draw(slime.Context.Rarity);
    }

    /// <summary>Anywhere around, as far as a distance between both.</summary>
    Vector2 FindPlace(float min, float max)
    {
        var distance = Rng.Shared.Range(min, max);
        return Actor.GetLocalPosition().OffsetX(-distance, distance).OffsetY(-distance, distance);
    }

    bool IsNear(Vector2 place) => Vector2.Distance(Actor.GetLocalPosition(), place) <= Near;

    void EnqueueMove(Vector2 place) => Steps.Enqueue(new MoveToPositionCommand(place, useExactlyPosition: true));

    void EnqueueStroll(Vector2 place)
    {
        if (!IsNear(place))
            EnqueueMove(place);
    }

    void EnqueueLazy(Vector2 place)
    {
        if (IsNear(place))
            return;
        EnqueueMove(place);
        Steps.Enqueue(new WaitCommand(1, 3));
    }

    /// <summary>Stops half-way for a good look.</summary>
    void EnqueueCautious(Vector2 place)
    {
        if (IsNear(place))
            return;
        EnqueueMove(Vector2.Lerp(Actor.GetLocalPosition(), place, 0.5f));
        Steps.Enqueue(new WaitCommand(0.5f, 1.5f));
        EnqueueMove(place);
    }

    void EnqueuePlayful()
    {
        for (var hops = Rng.Shared.Range(2, 4); hops > 0; hops--)
            EnqueueMove(FindPlace(0, 1));
    }

    /// <summary>To the end of the world, in three legs.</summary>
    void EnqueueExplorer()
    {
        var start = Actor.GetLocalPosition();
        var edge = start with { X = GameRandom.Direction1D(Actor.GameStageDataContents.Context.StageGroundSize / 2f) };
        if (Math.Abs(edge.X - start.X) <= 2)
            return;
        EnqueueMove(Vector2.Lerp(start, edge, 1 / 3f));
        Steps.Enqueue(new WaitCommand(0.3f, 0.8f));
        EnqueueMove(Vector2.Lerp(start, edge, 2 / 3f));
        Steps.Enqueue(new WaitCommand(0.3f, 0.8f));
        EnqueueMove(edge);
        Steps.Enqueue(new WaitCommand(1, 2));
        Steps.Enqueue(new CallbackCommand(() => Actor.Interaction.ShowEmote(EBehaviorType.Die)));
    }

    void EnqueueFavoritePlace()
    {
        var building = Actor.FindFavoriteBuilding();
        if (building != null)
            EnqueueStroll(building.GetLocalPosition().OffsetX(-0.25f, 0.25f).OffsetY(-0.25f, 0.25f));
    }
}
