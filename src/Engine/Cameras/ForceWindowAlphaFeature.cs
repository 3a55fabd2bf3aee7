using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Runs the finished frame through a filter that may make one colour transparent. Without a shader it does nothing.</summary>
public sealed class ForceWindowAlphaFeature : IDisposable
{
    readonly SKPaint? _material;

    public ForceWindowAlphaFeature(Settings settings)
    {
        if (settings.Shader == null)
            return;
        using var effect = SKRuntimeEffect.CreateColorFilter(settings.Shader, out var errors) ?? throw new ArgumentException(errors);
        using var uniforms = new SKRuntimeEffectUniforms(effect)
        {
            ["_KeyColor"] = (SKColorF)settings.KeyColor,
            ["_Threshold"] = settings.Threshold,
        };
        using var filter = effect.ToColorFilter(uniforms);
        _material = new SKPaint { ColorFilter = filter, BlendMode = SKBlendMode.Src };
    }

    /// <summary>What is drawn from now on goes through the filter as soon as the canvas is restored to the answered count.</summary>
    public int Begin(SKCanvas canvas) => _material == null ? canvas.Save() : canvas.SaveLayer(_material);

    public void Dispose() => _material?.Dispose();

    public sealed record Settings
    {
        /// <summary>A colour filter in SkSL with the uniforms _KeyColor and _Threshold.</summary>
        public string? Shader { get; init; }

        public Color KeyColor { get; init; } = new(1 / 255f, 0, 1 / 255f);

        public float Threshold { get; init; } = 0.01f;
    }
}
