namespace SlimeFarm.Engine;

/// <summary>One movement of a drawing: how it is squashed, lifted and turned over time, and which faces it makes.</summary>
public sealed class AnimationClip
{
    public required float Length { get; init; }

    public bool Loops { get; init; } = true;

    /// <summary>Every drawing is at its own moment of the movement, so that a crowd does not breathe in step.</summary>
    public bool StartsAnywhere { get; init; }

    /// <summary>Shown in turn, equally long each; none leaves the face alone.</summary>
    public IReadOnlyList<Sprite> Faces { get; init; } = [];

    /// <summary>Shown for a moment now and then.</summary>
    public Sprite? Blink { get; init; }

    public Color Tint { get; init; } = Color.White;

    internal AnimationTrack? Width { get; init; }

    internal AnimationTrack? Height { get; init; }

    internal AnimationTrack? X { get; init; }

    internal AnimationTrack? Y { get; init; }

    internal AnimationTrack? Turn { get; init; }

    internal AnimationTrack? Alpha { get; init; }

    public Pose PoseAt(float time)
    {
        var height = Height?.At(time, 1) ?? 1;
        return new Pose(
            new Vector2(X?.At(time, 0) ?? 0, Y?.At(time, 0) ?? 0),
            Turn?.At(time, 0) ?? 0,
            new Vector2(Width?.At(time, 1) ?? 1 / height, height), // jelly keeps its volume unless the clip says otherwise
            Tint.Fade(Alpha?.At(time, 1) ?? 1));
    }

    internal Sprite? FaceAt(float time) => Faces.Count == 0 ? null : Faces[Math.Min((int)(time / Length * Faces.Count), Faces.Count - 1)];
}
