using System.Runtime.CompilerServices;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>How a picture is drawn: the paint fades it, its colours are changed beforehand.</summary>
/// <param name="Paint">None draws it as it is.</param>
/// <param name="Colors">None keeps its own.</param>
/// <param name="IsMoving">Glides, swells or sways: it need not sit on whole pixels, and its size is only passing through.</param>
readonly record struct Ink(SKPaint? Paint, StrongBox<Matrix4x4>? Colors = null, bool IsMoving = false)
{
    public SKImage Dye(SKImage image) => Colors == null ? image : ColoredCopies.Of(image, Colors.Value);
}
