namespace SlimeFarm.Playtest;

/// <summary>Begins a prank by the clicks that a player needs for it. What the hand does next comes in the middle of that.</summary>
public sealed class Mischief(Player player, Random random, RestlessHand hand)
{
    const string Click = "=", Hold = "~", Ground = "@", Slime = "slime", Used = "~used";

    /// <summary>Seconds that it waits for a button to come.</summary>
    const float Patience = 0.6f;

    static GameStage Farm => Farms.Current;

    static StageActor_Slime[] Slimes =>
    [
        .. Farm.Data.Actors.GetActorsOfType<StageActor_Slime>()
            .Where(static slime => slime is { IsValid: true, Context: { IsInBungalow: false, IsLeaved: false } }),
    ];

    static StagePropBuilding[] Buildings =>
    [
        .. Farm.Data.Props.GetPropsOfType<StagePropBuilding>()
            .Where(static building => building is { IsInstalled: true, Data.ShouldPersist: true }),
    ];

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
        var done = new List<string>();
        foreach (var step in prank.Path.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (Find(step) is not { } place)
                break;
            done.Add(Do(step, place));
        }
        return $"begins {prank.Name}{(done.Count > 0 ? ": " : "")}{string.Join(", ", done)}";
    }

    /// <summary>Twice now and then; and it does not always wait until the next thing is there.</summary>
    string Do(string step, Vector2 place)
    {
        var isDouble = random.Next(5) == 0;
        if (step.StartsWith(Hold))
            player.Hold(place);
        else
            player.Click(place);
        if (isDouble)
        {
            hand.Pass(random.Next(10));
            player.Click(place);
        }
        hand.Pass(random.Next(4) == 0 ? random.Next(12) : random.Next(20, 50));
        return isDouble ? step + " twice" : step;
    }

    Vector2? Find(string step)
    {
        if (step == Slime)
            return PointAt(hand.Favourite ?? Slimes.Draw(random));
        if (step == Ground)
            return FindGround();
        if (step == Used)
            return PointAt(Array.FindAll(Buildings, IsUsed).Draw(random) ?? Buildings.Draw(random));
        return step.StartsWith(Click) || step.StartsWith(Hold)
            ? PointAt(Array.FindAll(Buildings, building => $"{building.BuildingType}" == step[1..]).Draw(random))
            : FindButton(step);
    }

    static Vector2? PointAt(StageObjectBase? thing) =>
        thing == null ? null : Hand.Find(thing) ?? thing.MainCamera.WorldToScreen(thing.Viewer.Collider.Bounds.Center);

    /// <summary>Rather beside somebody who is busy.</summary>
    Vector2 FindGround() => Farms.ToScreen(hand.Favourite is { IsValid: true } slime && random.Next(2) == 0
        ? slime.GetLocalPosition() with { Y = 0 }
        : new Vector2((random.NextSingle() - 0.5f) * Farm.Data.Contents.Context.StageGroundSize, 0));

    static bool IsUsed(StagePropBuilding building) =>
        building.IsReserved || Array.Exists(Farm.Data.Actors.GetAll(), actor => actor.Perch == building || actor.ReservedBy == building);

    /// <summary>One that is scrolled out of sight comes into it. Whom the button is about becomes the hand's favourite.</summary>
    Vector2? FindButton(string name)
    {
        var (start, end) = (name.Split('*')[0], name.Split('*')[^1]);
        Pressable? button = null;
        player.WaitUntil(() => (button = FindAll().Draw(random)) != null, Patience);
        if (button == null)
            return null;
        hand.Favourite = Array.Find(Slimes, slime => button.Name!.EndsWith($"{slime.InstanceID}")) ?? hand.Favourite;
        button.FindParent<ScrollArea>()?.Reveal(button);
        hand.Pass(2);
        return button.ToScreen(button.Size / 2);

        Pressable[] FindAll() => [.. Ui.EnumerateVisible().OfType<Pressable>().Where(IsMeant)];

        bool IsMeant(Pressable one) => one is { Enabled: true, Name: { } own }
            && (own == name || (name.Contains('*') && own.StartsWith(start) && own.EndsWith(end)));
    }
}
