namespace SlimeFarm.Playtest;

/// <summary>A hand on a mouse: it needs a moment to get anywhere, follows what moves, and rests after every click.</summary>
public sealed class Hand(Player player)
{
    const float Way = 0.4f, Rest = 0.5f;

    /// <summary>Opening a page and finding the button.</summary>
    const float Browsing = 3;

    /// <summary>Where on a thing to look for a place that nothing else covers, in parts of its size.</summary>
    static readonly Vector2[] Spots =
        [new(0.5f, 0.5f), new(0.3f, 0.3f), new(0.7f, 0.3f), new(0.12f, 0.5f), new(0.88f, 0.5f), new(0.5f, 0.85f)];

    static readonly BoxCollider[] Hits = new BoxCollider[StageHits.Most];

    /// <summary>Nothing covers the button.</summary>
    public static bool CanReach(Pressable button) => Ui.Hit(MiddleOf(button))?.FindParent<Pressable>() == button;

    /// <summary>Where it is.</summary>
    public void Click()
    {
        player.Click(Input.Pointer);
        player.Wait(Rest);
    }

    public void Click(Control control)
    {
        Reach(() => MiddleOf(control));
        Click();
    }

    /// <summary>Does nothing when something else has come between.</summary>
    public void Click(StageObjectBase thing)
    {
        Reach(thing);
        if (Find(thing) != null)
            Click();
    }

    /// <summary>Gives the command of a button on some page, and takes the time of the way there. Always true: it was a deed.</summary>
    public bool Send<T>(T command) where T : IMethod =>
        Choose(command is BM_MobileBase ? () => UIMessageBroker.Publish(command) : command.Invoke);

    /// <summary>The same for a button without a command.</summary>
    public bool Choose(Action click)
    {
        click();
        player.Wait(Browsing);
        return true;
    }

    /// <summary>Does nothing when the list of crops does not come up.</summary>
    public void ChooseCrop(CropData crop)
    {
        var name = "ui.farmfield.buycrop." + crop.name.ToLowerInvariant();
        if (!player.WaitUntil(() => Ui.Find(name) != null, 1))
            return;
        var button = Ui.Find(name)!;
        button.FindParent<ScrollArea>()?.Reveal(button);
        Click(button);
    }

    /// <summary>Lets go of what hangs from the pointer.</summary>
    public void PutAway()
    {
        player.Wait(Rest);
        Farms.Current.Logic.TryCancelWork();
        player.Wait(Rest);
    }

    /// <summary>Carries a thing to another one.</summary>
    public void Drag(StageObjectBase thing, StageObjectBase onto)
    {
        Reach(thing);
        Input.FeedButton(PointerButton.Left, true);
        Reach(onto);
        player.Wait(Rest);
        Input.FeedButton(PointerButton.Left, false);
        player.Wait(Rest);
    }

    public void Reach(StageObjectBase thing) => Reach(() => Find(thing) ?? Input.Pointer);

    /// <summary>None when the thing is gone or behind others.</summary>
    public static Vector2? Find(StageObjectBase thing)
    {
        if (!thing.IsValid || thing.Viewer.Collider is not { } body)
            return null;
        foreach (var spot in Spots)
        {
            var place = body.Bounds.Min + spot * (body.Bounds.Max - body.Bounds.Min);
            var count = StageHits.At(place, Hits);
            var pixel = thing.MainCamera.WorldToScreen(place);
            if (count > 0 && Hits[count - 1] == body && Ui.Hit(pixel) == null)
                return pixel;
        }
        return null;
    }

    void Reach(Func<Vector2> place)
    {
        var from = Input.Pointer;
        for (var time = 0f; time < Way; time += Player.Frame)
            player.Point(Vector2.Lerp(from, place(), time / Way));
        player.Point(place());
    }

    static Vector2 MiddleOf(Control control) => new(control.ScreenBounds.MidX, control.ScreenBounds.MidY);
}
