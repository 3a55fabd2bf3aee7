namespace SlimeFarm;

/// <summary>Keeps a panel from covering the thing that it is about.</summary>
public static class PanelPlacing
{
    /// <summary>Slimes walk on while the player reads.</summary>
    const float Gap = 48;

    /// <summary>
    /// Moves a panel just past the thing, if it would lie on it. One that opens where the player has clicked always stands there, and
    /// reaches as low.
    /// </summary>
    public static void StayClearOf(this Control panel, StageObjectBase? thing, bool isNear = false)
    {
        panel.Offset = Vector2.Zero;
        Ui.Find<UIWorldFarmhouseGemCounter>()?.MakeWayFor(panel);
        if (thing is not { IsValid: true } || panel.FindParent<UiCanvas>() is not { } canvas)
            return;
        panel.LayoutNow();
        var (camera, body) = (Services.Get<ManagerCamera>().MainCamera, thing.Viewer.Collider.Bounds);
        var (one, other) = (camera.WorldToScreen(body.Min) / canvas.Density, camera.WorldToScreen(body.Max) / canvas.Density);
        var kept = new Bounds(Vector2.Min(one, other) - new Vector2(Gap, 0), Vector2.Max(one, other) + new Vector2(Gap, 0));
        var own = new Bounds(panel.Place, panel.Place + panel.Size);
        if (isNear || own.Touches(kept))
        {
            var shift = kept.Center.X > canvas.Size.X / 2 ? kept.Min.X - own.Max.X : kept.Max.X - own.Min.X;
            panel.Offset = new Vector2(
                Math.Clamp(shift, -own.Min.X, canvas.Size.X - own.Max.X), isNear ? Math.Max(0, kept.Max.Y - own.Max.Y) : 0);
        }
        CloseOthersBetween((own.Min.X + panel.Offset.X) * canvas.Density, (own.Max.X + panel.Offset.X) * canvas.Density, panel.GetType());
    }

    /// <summary>Of two that would lie on each other, the later one stays.</summary>
    static void CloseOthersBetween(float left, float right, Type newest)
    {
        foreach (var other in Ui.EnumerateVisible().Where(control => control is IGivesWay && control.GetType() != newest).ToArray())
        {
            if (other.ScreenBounds.Left < right && other.ScreenBounds.Right > left)
                ((IGivesWay)other).GiveWay();
        }
    }
}
