/*
 * Plays at random against the real clock: Play repeats one deed and a short wait until its seconds
 * have run out, and Act draws which deed it is. Left clicks go through Click, which first asks
 * what control lies under the point and drops the click if IsForbidden names it.
 */
namespace SlimeFarm.Playtest;

/// <summary>Does anything anywhere, and sometimes saves, leaves and comes back.</summary>
public sealed class Monkey(Player player, Random random)
{
    static readonly Key[] Keys = [Key.Escape, Key.Tab, Key.Return, Key.Space, Key.LeftArrow, Key.RightArrow, Key.UpArrow, Key.DownArrow];

    /// <summary>The control, or what it belongs to, would end the play, or choose keys that do.</summary>
    public static bool IsForbidden(Control? control) =>
        control?.FindParent<Pressable>() is QuickQuitKeysButton or { Name: "QuitGame" or "ToTheTitle" };

    public void Play(float seconds)
    {
        // The clock is read only between deeds, so a long one, such as a wait of seven seconds,
        // can overrun the given time.
        for (var until = Clocks.Real.Now + seconds; Clocks.Real.Now < until;)
        {
            Act();
            player.Wait(random.Next(4) == 0 ? 1 : 0.1f);
        }
    }

    void Act()
    {
        // Draws 0 to 19, so a blind click has nine chances in twenty. An 18 comes back to the farm
        // only while one is playing; otherwise it falls through to the wait, as 19 does.
        switch (random.Next(20))
        {
            case < 9:
                Click(Anywhere());
                break;
            case < 13:
                ClickSomething();
                break;
            case < 15:
                player.Drag(Anywhere(), Anywhere());
                break;
            case < 17:
                player.Press(Keys[random.Next(Keys.Length)]);
                break;
            case < 18:
                player.Click(Anywhere(), PointerButton.Right);
                break;
            case < 19 when Farms.IsPlaying():
                Farms.ComeBack(player);
                break;
            default:
                player.Wait(random.Next(8));
                break;
        }
    }

    Vector2 Anywhere() => new(random.Next((int)Screen.Size.X), random.Next((int)Screen.Size.Y));

    void Click(Vector2 place)
    {
        if (!IsForbidden(Ui.Hit(place)))
            player.Click(place);
    }

    /// <summary>Rather a button or a thing on the farm than the sky.</summary>
    void ClickSomething()
    {
        var buttons = Ui.EnumerateVisible().OfType<Pressable>().Select(static button => button.ToScreen(button.Size / 2));
        var things = Farms.IsPlaying()
            ? Farms.Current.Data.Props.GetAll().Select(static prop => Farms.ToScreen(prop.GetPlaceInYard().OffsetY(0.1f)))
            : [];
        Vector2[] places = [.. buttons, .. things];
        // With no places, Next(0) would give 0 and the index would throw.
        if (places.Length > 0)
            Click(places[random.Next(places.Length)]);
    }
}
