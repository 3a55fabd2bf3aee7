using static SlimeFarm.AllInOneShaderUtil;

namespace SlimeFarm;

/// <summary>
/// The effects on an object's picture. Each is written into its state, and shown at once unless the caller applies them all later.
/// </summary>
public sealed partial class StageObjectSpriteViewer
{
    /// <summary>An effect is written and not shown yet: it comes with the next one that is.</summary>
    bool _isEffectWaiting;

    public ShaderPropertyState ShaderState { get => field ??= new ShaderPropertyState(); set; }

    /// <summary>Those of the glow behind the body.</summary>
    public ShaderPropertyState ShaderStateBack { get => field ??= new ShaderPropertyState(); set; }

    /// <summary>Shows the state as it is: what it lacks is switched off.</summary>
    public void ApplyPropertyBlock()
    {
        _isEffectWaiting = false;
        ShaderState.ApplyTo(Renderer.Effects);
    }

    public void ApplyPropertyBlockBack()
    {
        if (RendererBack != null)
            ShaderStateBack.ApplyTo(RendererBack.Effects);
    }

    public void UpdateShader_Outline(Color color, float alpha, float glow, float width, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.OutlineBase ??= new OutlineBaseParams();
        (effect.Color, effect.Alpha, effect.Glow, effect.Width) = (color, alpha, glow, width);
        Apply(effect, applyPropertyBlock);
    }

    public void UpdateShaderBack_Outline(Color color, float alpha, float glow, float width, bool applyPropertyBlock = true)
    {
        var effect = ShaderStateBack.OutlineBase ??= new OutlineBaseParams();
        (effect.Color, effect.Alpha, effect.Glow, effect.Width) = (color, alpha, glow, width);
        if (applyPropertyBlock && RendererBack != null)
            effect.ApplyTo(RendererBack.Effects);
    }

    public void UpdateShader_InnerOutline(Color color, float thickness, float alpha, float glow, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.InnerOutline ??= new InnerOutlineParams();
        (effect.Color, effect.Thickness, effect.Alpha, effect.Glow) = (color, thickness, alpha, glow);
        Apply(effect, applyPropertyBlock);
    }

    public void UpdateShader_Glow(Color color, float glow, float glowGlobal = 1, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.Glow ??= new GlowParams();
        (effect.Color, effect.Glow, effect.GlowGlobal) = (color, glow, glowGlobal);
        Apply(effect, applyPropertyBlock);
    }

    public void UpdateShader_Ghost(float boost, float transparency, float blend, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.Ghost ??= new GhostParams();
        (effect.Boost, effect.Transparency, effect.Blend) = (boost, transparency, blend);
        Apply(effect, applyPropertyBlock);
    }

    /// <summary>Wobbles as if every frame had been drawn anew; an amount of 0 stops it.</summary>
    public void UpdateShader_HandDrawnEffect(float amount, float speed, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.HandDrawnEffect ??= new HandDrawnEffectParams();
        (effect.Amount, effect.Speed) = (amount, speed);
        Apply(effect, applyPropertyBlock);
    }

    /// <summary>Sways about its foot as in a breeze; an amount of 0 stops it.</summary>
    public void UpdateShader_Wind(float amount, float speed, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.Wind ??= new WindParams();
        (effect.GrassAmount, effect.GrassSpeed) = (amount, speed);
        Apply(effect, applyPropertyBlock);
    }

    public void UpdateShader_Shine(float location, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.Shine ??= new ShineParams();
        effect.ShineLocation = location;
        Apply(effect, applyPropertyBlock);
    }

    /// <summary>Cuts off a share of the picture at each side.</summary>
    public void UpdateShader_Clipping(float uvleft, float uvRight, float uvTop, float uvBottom, bool applyPropertyBlock = true)
    {
        var effect = ShaderState.Clipping ??= new ClippingParams();
        (effect.ClipUvLeft, effect.ClipUvRight, effect.ClipUvUp, effect.ClipUvDown) = (uvleft, uvRight, uvTop, uvBottom);
        Apply(effect, applyPropertyBlock);
    }

    /// <summary>The odd colours of some slimes.</summary>
    public void SetColorMutation(Hue hue) =>
        Apply(ShaderState.HSV = new HSVParams { Shift = hue.H, Saturation = hue.S, Brightness = hue.V }, now: true);

    public void ClearColorMutation()
    {
        ShaderState.HSV = null;
        ApplyPropertyBlock();
    }

    void Apply(EffectParams effect, bool now)
    {
        if (!now)
            _isEffectWaiting = true;
        else if (_isEffectWaiting)
            ApplyPropertyBlock();
        else
            effect.ApplyTo(Renderer.Effects);
    }
}
