using SkiaSharp;

namespace SlimeFarm;

/// <summary>Lets a button swell under the pointer, give way under the finger like a slime, and spring back.</summary>
sealed class UIButtonFeedbackDriver
{
    Glide _hover = new(0);
    Glide _down = new(0);

    /// <summary>False lets even a button that is off answer.</summary>
    public bool InteractableOnly { get; init; } = true;

    public bool CanPlay(Pressable button) => !InteractableOnly || button.IsEnabled;

    /// <summary>Bends the canvas for a body that begins at its origin, and for all that stands on it; hits are not touched.</summary>
    public void Pose(SKCanvas canvas, Pressable button, Vector2 size)
    {
        var isHovered = CanPlay(button) && button.IsHovered;
        var isPressed = isHovered && button.IsPressed;
        _down.To(isPressed ? 1 : 0, isPressed ? 0.07f : 0.18f, isPressed ? Ease.OutQuad : Ease.OutBack);
        _hover.To(isHovered && !isPressed ? 1 : 0, 0.09f);
        var (swell, squash) = (_hover.Value, _down.Value);
        if (squash != 0)
        {
            canvas.Translate(0, 4 * squash);
            canvas.Scale(1 + 0.03f * squash, 1 - 0.07f * squash, size.X / 2, size.Y);
        }
        if (swell != 0)
            canvas.Scale(1 + 0.03f * swell, 1 + 0.03f * swell, size.X / 2, size.Y / 2);
    }
}
