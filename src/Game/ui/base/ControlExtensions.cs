namespace SlimeFarm;

/// <summary>Small things that many panels do with their controls.</summary>
public static class ControlExtensions
{
    const double LongestRest = 3;

    /// <summary>Lets a caption give way to the left and the right edge of the screen, and to what stands there.</summary>
    public static void PushInside(this Control caption, float roomAtRight = Theme.ScreenMargin)
    {
        var canvas = caption.FindParent<UiCanvas>()!;
        var left = caption.Parent!.ToScreen(caption.Place).X / canvas.Density;
        var right = left + caption.Size.X;
        caption.Offset = new Vector2(Math.Max(0, Theme.ScreenMargin - left) - Math.Max(0, right + roomAtRight - canvas.Size.X), 0);
    }

    /// <summary>
    /// What opens by itself hears only a press that begins when it can have been seen: any earlier one was meant for the farm, and shows
    /// that he is still busy there, unless that goes on for so long that he is only impatient. Then a button takes the keyboard.
    /// </summary>
    public static void RestUntilSeen(this Control card, float seconds, Pressable first)
    {
        var latest = Clocks.Real.Now + LongestRest;
        card.Resting = true;
        Tween.Kill(card);
        WakeAfter(seconds);

        void WakeAfter(float rest) => Tween.Delay(card, rest, () =>
        {
            var missing = seconds - (float)Input.HeldNothingFor;
            if (missing > 0 && Clocks.Real.Now < latest)
            {
                WakeAfter(missing);
                return;
            }
            card.Resting = false;
            if (first.IsInReach) // the card may have been closed meanwhile
                first.TakeFocus();
        }).Real();
    }

    /// <summary>Does something with the control and goes on with it.</summary>
    public static T With<T>(this T control, Action<T> change) where T : Control
    {
        change(control);
        return control;
    }
}
