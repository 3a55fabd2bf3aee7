namespace SlimeFarm.Playtest;

/// <summary>Gets somewhere with the keyboard alone, and fails where a player would not see the focus or never arrive.</summary>
public sealed class Keys(Player player)
{
    const int MostPresses = 200;

    static Pressable Shown => Ui.Focused is { ShowsFocus: true, IsInReach: true } focused
        ? focused
        : throw new PlaytestException("the focus cannot be seen");

    /// <summary>Goes to a control by its name with Tab, or along the farm to a kind of building.</summary>
    public void Reach(string name)
    {
        if (Ui.Find(name) == null && Enum.TryParse<EBuildingType>(name, out _))
        {
            Reach(Farms.Find(name));
            return;
        }
        PressUntil(() => Key.Tab, () => AreAt(name), name);
    }

    /// <summary>The focus shows itself on a control of that name or in it.</summary>
    public static bool AreAt(string name) =>
        Ui.Focused is { ShowsFocus: true } focused && Ui.Find(name) is { } goal && focused.IsInside(goal);

    /// <summary>Enter, on what the focus shows.</summary>
    public void Confirm()
    {
        _ = Shown;
        player.Press(Key.Return);
    }

    /// <summary>The focus is where the guide's finger points.</summary>
    public static bool IsAt(TutorialTarget target) =>
        target.Control != null ? Shown == target.Control : (Shown as FarmFocus)?.Thing == target.Thing;

    public void Reach(StageObjectBase thing)
    {
        Reach(FarmFocus.ControlName);
        var farm = (FarmFocus)Shown;
        PressUntil(
            () => farm.Thing!.GetLocalPosition().X < thing.GetLocalPosition().X ? Key.RightArrow : Key.LeftArrow,
            () => farm.Thing == thing, thing.ObjectName);
    }

    void PressUntil(Func<Key> key, Func<bool> isThere, string goal)
    {
        for (var presses = 0; !isThere(); presses++)
        {
            if (presses == MostPresses)
                throw new PlaytestException($"no key leads to '{goal}'");
            player.Press(key());
            player.Wait(0.05f);
        }
    }
}
