using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>How pictures are drawn that are not drawn as they are: the paint fades them, the colours are changed beforehand.</summary>
readonly record struct Ink(SKPaint? Paint, ColoredCopy? Colors = null);
