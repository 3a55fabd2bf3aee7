namespace SlimeFarm;

/// <summary>A sheet that is as high as it may, whatever size the player has chosen for the interface.</summary>
public abstract class ScreenPanel(string icon) : MilkPanel(icon: icon), IUpdate
{
    UIHelperItemTypeCount? _gems;
    float _room;

    /// <summary>The player's gems in the cap, for panels with prices over which the farm's own count is not seen.</summary>
    public bool ShowsGems
    {
        get => _gems is { Visible: true };
        set
        {
            if (_gems == null && value)
                AddToCap(_gems = new UIHelperItemTypeCount { IsShort = true });
            _gems?.Visible = value;
        }
    }

    void IUpdate.Update()
    {
        if (Parent!.Size.Y == _room)
            return;
        _room = Parent.Size.Y;
        InvalidateLayout();
    }

    /// <summary>The height on a screen that has so much room.</summary>
    protected abstract float Fit(float content, float room);

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var size = base.MeasureContent(maxWidth);
        return size with { Y = Fit(size.Y, Parent!.Size.Y) };
    }
}
