namespace SlimeFarm.Playtest;

/// <summary>Begins a prank by the clicks that a player needs for it. What the hand does next comes in the middle of that.</summary>
public sealed class Mischief(Player player, Random random, RestlessHand hand)
{
    const string Click = "=", Hold = "~", Ground = "@", Slime = "slime", Decoration = "decoration", Twin = ">twin", Used = "~used";

    /// <summary>Seconds that it waits for a button to come.</summary>
    const float Patience = 0.6f;

    const int ScrollFrames = 18;

    /// <summary>What would take hours has come about.</summary>
    public Action? Prepared { get; init; }

    /// <summary>All its clicks found their aim.</summary>
    public Action<Prank>? Succeeded { get; init; }

    static GameStage Farm => Farms.Current;

    static StageActor_Slime[] Slimes => Estate.SlimesAbout;

    static StagePropBuilding[] Buildings => [.. Estate.Buildings];

    /// <summary>Answers what was begun, and how far it got.</summary>
    public string Begin()
    {
        var prank = Prank.All.Draw(random, static one => one.Weight);
        prank.Farm?.Invoke();
        if (prank.Slime != null && Slimes.Draw(random) is { } slime)
        {
            hand.Favourite = slime;
            prank.Slime(slime);
        }
        Prepared?.Invoke();
        var (done, steps) = (new List<string>(), prank.Path.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        foreach (var step in steps)
        {
            if (Find(step) is not { } place)
                break;
            done.Add(Do(step, place));
        }
        if (done.Count == steps.Length)
            Succeeded?.Invoke(prank);
        return $"begins {prank.Name}{(done.Count > 0 ? ": " : "")}{string.Join(", ", done)}";
    }

    /// <summary>Twice now and then; and it does not always wait until the next thing is there.</summary>
    string Do(string step, Vector2 place)
    {
        var isDouble = step != Twin && !step.StartsWith(Hold) && random.Next(5) == 0;
        if (step == Twin)
            hand.Drag(place, PointAt(hand.Favourite) ?? place);
        else if (step.StartsWith(Hold))
            player.Hold(place);
        else if (isDouble)
            hand.ClickTwice(place);
        else
            player.Click(place);
        hand.Pass(random.Next(4) == 0 ? random.Next(12) : random.Next(20, 50));
        return isDouble ? step + " twice" : step;
    }

    Vector2? Find(string step)
    {
        if (step == Slime)
            return PointAt(hand.Favourite ?? Slimes.Draw(random));
        if (step == Twin)
            return PointAt(FindTwin());
        if (step == Decoration)
            return PointAt(Farm.Data.Props.GetPropsOfType<StagePropDecoration>().ToArray().Draw(random));
        if (step == Ground)
            return FindGround();
        if (step == Used)
            return PointAt(Array.FindAll(Buildings, IsUsed).Draw(random) ?? Buildings.Draw(random));
        return step.StartsWith(Click) || step.StartsWith(Hold)
            ? PointAt(Array.FindAll(Buildings, building => $"{building.BuildingType}" == step[1..]).Draw(random))
            : FindButton(step);
    }

    static Vector2? PointAt(StageObjectBase? thing) => thing == null ? null : RestlessHand.PointAt(thing);

    /// <summary>Rather beside somebody who is busy.</summary>
    Vector2 FindGround() => Farms.ToScreen(hand.Favourite is { IsValid: true } slime && random.Next(2) == 0
        ? slime.GetLocalPosition() with { Y = 0 }
        : new Vector2((random.NextSingle() - 0.5f) * Farm.Data.Contents.Context.StageGroundSize, 0));

    /// <summary>Somebody who can be laid on another one of his kind; that one becomes the hand's favourite.</summary>
    StageActor_Slime? FindTwin()
    {
        var twins = Array.FindAll(Slimes, static slime => slime.SlimeData.EvolveData == null).GroupBy(static slime => slime.Data)
            .Where(static kind => kind.Count() > 1).ToArray().Draw(random)?.ToArray();
        hand.Favourite = twins?[1] ?? hand.Favourite;
        return twins?[0];
    }

    static bool IsUsed(StagePropBuilding building) =>
        building.IsReserved || Array.Exists(Farm.Data.Actors.GetAll(), actor => actor.Perch == building || actor.ReservedBy == building);

    /// <summary>One that is scrolled out of sight comes into it. Whom the button is about becomes the hand's favourite.</summary>
    Vector2? FindButton(string names)
    {
        Pressable? button = null;
        player.WaitUntil(() => (button = FindAll().Draw(random)) != null, Patience);
        if (button == null)
            return null;
        hand.Favourite = Array.Find(Slimes, slime => button.Name!.EndsWith($"{slime.InstanceID}")) ?? hand.Favourite;
        button.FindParent<ScrollArea>()?.Reveal(button);
        hand.Pass(ScrollFrames);
        return button.ToScreen(button.Size / 2);

        Pressable[] FindAll() =>
            [.. Ui.EnumerateVisible().OfType<Pressable>().Where(one => one.Enabled && names.Split('|').Any(name => IsCalled(one, name)))];
    }

    static bool IsCalled(Control control, string name) => name.Split('*') is [var start, var end]
        ? control.Name?.Length >= name.Length && control.Name.StartsWith(start) && control.Name.EndsWith(end)
        : control.Name == name;
}
