namespace SlimeFarm.Playtest;

/// <summary>What must never happen on a farm, whatever its slimes do. It is asked once a game second.</summary>
public sealed class FarmRules
{
    /// <summary>Game seconds that something may hold on before it counts as stuck.</summary>
    const float Patience = 180;

    /// <summary>A large company gathers for a minute or two and then patrols the whole ground, at night slowly.</summary>
    const float LongestOuting = 480;

    /// <summary>Whoever holds a slime still, a seat, a hand or a machine, gives it back within this time.</summary>
    const float LongestHold = 25;

    /// <summary>A show may lead a slime over the fence, but not for long.</summary>
    const float LongestShow = 5;

    /// <summary>How far a seat or a roof reaches beyond its building's foot.</summary>
    const float Overhang = 0.35f;

    /// <summary>A slime that breathes is a little larger or smaller than itself.</summary>
    const float Breath = 0.03f;

    const float Starving = 5;

    /// <summary>Who stands on the very edge of the yard is in it.</summary>
    const float Rounding = 0.01f;

    /// <summary>How far a slime smells food.</summary>
    const float NoseReach = 1;

    static readonly EStatusType[] Stats = Enum.GetValues<EStatusType>();
    static readonly EMoodType[] Moods = Enum.GetValues<EMoodType>();

    /// <summary>Since when something holds, and when it was last seen to.</summary>
    readonly Dictionary<(object Subject, string Trouble), (float Since, float Seen)> _troubles = [];

    readonly List<string> _broken = [];
    float _now;

    static GameStage Farm => Farms.Current;

    /// <summary>One line for everything that is wrong now.</summary>
    public IReadOnlyList<string> Check(float now)
    {
        _now = now;
        _broken.Clear();
        foreach (var actor in Farm.Data.Actors.GetAll())
        {
            CheckHolder(actor);
            CheckStats(actor);
            if (actor is StageActor_Slime { Context.IsInBungalow: false } slime)
                CheckLife(slime);
        }
        foreach (var prop in Farm.Data.Props.GetAll())
        {
            CheckHolder(prop);
            if (prop is StagePropFood && Math.Abs(prop.Transform.LocalScale.Y - 1) > Breath && IsOverdue(prop, "size", LongestShow))
                _broken.Add($"{Describe(prop)} is {prop.Transform.LocalScale.Y:0.00} times as large as itself");
            if (prop is StagePropBuilding { IsInstalled: true } building && !GameStageMouseEventDispatcher.CanTouch(building)
                && IsOverdue(building, "deaf", LongestShow))
                _broken.Add($"{Describe(building)} cannot be touched since second {Since(building, "deaf")}");
        }
        foreach (var past in _troubles.Where(trouble => trouble.Value.Seen < now).ToArray())
            _troubles.Remove(past.Key);
        return _broken;
    }

    void CheckLife(StageActor_Slime slime)
    {
        if (Services.Get<ManagerCursor>().CursorInteraction.Target == slime)
            return; // the player carries it about, as long as he likes
        var (place, runner, mind) = (slime.GetLocalPosition(), slime.CommandRunner, slime.BehaviorAI);
        var isInYard = Farm.Logic.IsInGround(place.OffsetX(-MathF.CopySign(Rounding, place.X)))
            && place.Y >= Yard.Around(Farm.Data.Contents.Context.StageGroundSize).LawnEnd - Rounding;
        var isAloft = place.Y > Yard.Terrace + Rounding;
        Expect(slime, "is outside the yard", !isInYard, LongestShow);
        Expect(slime, "hangs in the air", isAloft && slime.Perch == null, LongestShow);
        Expect(slime, "has no reason to be up there", slime.Perch != null && runner is { IsIdle: true, Enabled: true }, LongestShow);
        var isInCompany = Farm.Data.Contents.Context.SlimeCompanyController.IsInCompany(slime.InstanceID);
        var patience = isInCompany ? LongestOuting : Patience;
        Expect(slime, "has a locked mind", mind.IsBehaviorLocked, patience);
        var waits = mind.IsBehaviorLocked && runner is { IsIdle: true, Enabled: true };
        Expect(slime, "waits for nobody", waits && !IsHeldByOther(slime), isInCompany ? patience : LongestHold);
        var patienceWithHolder = slime.Context.IsLeaved ? Patience : LongestHold; // the fence may be far
        Expect(slime, "has legs that were stopped", slime.Get<NavAgent>() is { Enabled: false }, patienceWithHolder);
        Expect(slime, "has a runner that was stopped", !runner.Enabled, patienceWithHolder);
        Expect(slime, "is not as large as itself", slime.Perch == null && Math.Abs(slime.Transform.LocalScale.Y - 1) > Breath, LongestShow);
        var isBeside = slime is { Context.IsLeaved: false, Perch: { } perch } && !IsOn(perch, slime);
        Expect(slime, "is beside the building that it is on", isBeside, LongestShow);
        Expect(slime, "cannot be touched", !GameStageMouseEventDispatcher.CanTouch(slime), LongestShow);
        Expect(slime, "does not get on", runner.IsRunning && !slime.FSMBehavior.Is(EBehaviorType.Sleep), patience, runner.CurrentCommand);
        var isHungry = !isInCompany && IsStarving(slime) && !slime.FSMBehavior.Is(EBehaviorType.Sleep);
        Expect(slime, "starves beside food", isHungry && HasFood(slime), LongestOuting);
    }

    static bool IsOn(StagePropBuilding building, StageActorBase actor) =>
        building.IsInstalled && actor.GetSideDistance(building.GetLocalPosition()) <= building.Viewer.BodyWidth / 2 + Overhang;

    /// <summary>Somebody who has something to do, such as a talk.</summary>
    static bool IsHeldByOther(StageActorBase actor) => actor.ReservedBy is { } holder && holder != actor && !IsAtLeisure(holder);

    /// <summary>A subject of its own lets the time begin anew with every other one.</summary>
    void Expect(StageActor_Slime slime, string trouble, bool isTrue, float patience, object? subject = null)
    {
        if (isTrue && IsOverdue(subject ?? slime, trouble, patience))
            _broken.Add($"{Describe(slime)} {trouble} since second {Since(subject ?? slime, trouble)}: {DescribeState(slime)}");
    }

    bool IsOverdue(object subject, string trouble, float patience)
    {
        var since = _troubles.TryGetValue((subject, trouble), out var known) ? known.Since : _now;
        _troubles[(subject, trouble)] = (since, _now);
        return _now - since > patience;
    }

    string Since(object subject, string trouble) => $"{_troubles[(subject, trouble)].Since:0}";

    void CheckHolder(StageObjectBase thing)
    {
        if (thing.HasOwner && !Exists(thing.OwnerInstanceId))
            _broken.Add($"{Describe(thing)} belongs to {thing.OwnerInstanceId}, who is not on the farm");
        if (thing.ReservedBy is not { } holder)
            return;
        if (!Exists(holder.InstanceID))
            _broken.Add($"{Describe(thing)} is held by {Describe(holder)}, who is not on the farm");
        else if (holder != thing && IsAtLeisure(holder) && IsOverdue(thing, "held", Patience))
            _broken.Add($"{Describe(thing)} is still held by {Describe(holder)}, who has long done with it");
    }

    void CheckStats(StageActorBase actor)
    {
        foreach (var type in Stats)
        {
            if (actor.Status.Stats.TryGet(type, out var stat) && !(stat.BaseValue >= stat.Min && stat.BaseValue <= stat.Max))
                _broken.Add($"{Describe(actor)}: {type} is {stat.BaseValue}, not from {stat.Min} to {stat.Max}");
        }
        foreach (var type in Moods)
        {
            if (actor.Status.Mood.TryGet(type, out var mood) && !(mood.BaseValue >= mood.Min && mood.BaseValue <= mood.Max))
                _broken.Add($"{Describe(actor)}: {type} is {mood.BaseValue}, not from {mood.Min} to {mood.Max}");
        }
    }

    static bool Exists(int id) => Farm.Data.Actors.Get(id) != null || Farm.Data.Props.GetAll().Exists(prop => prop.InstanceID == id);

    static bool IsAtLeisure(StageObjectBase holder) => holder is StageActorBase { CommandRunner: { IsIdle: true, Enabled: true } };

    static bool IsStarving(StageActorBase actor) => actor.Status.Stats.Get(EStatusType.Fullness)!.Current < Starving;

    static bool HasFood(StageActorBase actor) => Farm.Data.Props.GetPropsOfType<StagePropFood>().Any(food =>
        food is { IsValid: true, IsReserved: false, HasOwner: false }
        && actor.GetSideDistance(food.GetLocalPosition()) < NoseReach);

    static string Describe(StageObjectBase thing) => $"{thing.Data.title} #{thing.InstanceID}";

    static string DescribeState(StageActor_Slime slime)
    {
        var (runner, mind, stats) = (slime.CommandRunner, slime.BehaviorAI, slime.Status.Stats);
        var command = runner.CurrentCommand?.GetType().Name ?? "none";
        return $"at {slime.GetLocalPosition()}, behaviour {slime.FSMBehavior.GetCurrentBehaviorType()}, "
            + $"command {command}{(runner.IsEmergencyMode ? " in an emergency" : "")}, plan {mind.CurrentPlan?.plan.title ?? "none"}, "
            + $"last lock {mind.LockName}, held by {(slime.ReservedBy is { } holder ? Describe(holder) : "nobody")}, "
            + $"energy {stats.Get(EStatusType.Energy)!.Current:0}, fullness {stats.Get(EStatusType.Fullness)!.Current:0}, "
            + $"fatigue {stats.Get(EStatusType.Fatigue)!.Current:0}";
    }
}
