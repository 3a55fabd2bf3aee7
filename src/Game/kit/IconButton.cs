namespace SlimeFarm;

/// <summary>A square button that shows a picture only.</summary>
public class IconButton : JellyButton
{
    public IconButton(string icon, float size = 76, float part = 0.62f) : base(icon: icon)
    {
        (MinWidth, Sides) = (0, 0);
        Size = new Vector2(size);
        IconSize = size * part;
        With(new MultiGraphicTintFollower { Disabled = Engine.Color.White }); // a button that is off shows its picture flat
    }

    protected override float Corner => Size.Y * 0.36f;
}
