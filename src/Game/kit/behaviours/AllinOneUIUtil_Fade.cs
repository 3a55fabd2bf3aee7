/*
 * Runs an image's fade amount from 1 to 0 each time the control is shown, and clears its effects
 * when hidden.
 */
namespace SlimeFarm;

/// <summary>Fades an image in for a second whenever it is shown.</summary>
public sealed class AllinOneUIUtil_Fade : ControlBehaviour
{
    public enum ETimeScaleMode { Scaled, Unscaled }

    public ETimeScaleMode TimeScaleMode { get; init; }

    public void SetFadeAmount(float amount)
    {
        if (Control is Image { IsShown: true } image)
            image.Effects[EffectNumber._FadeAmount] = amount;
    }

    protected override void OnShown()
    {
        // Ends a fade still running from an earlier showing, so that two never write the same
        // amount.
        Tween.Kill(this);
        SetFadeAmount(1);
        var fade = Tween.Value(this, 1, 0, 1, static (part, amount) => part.SetFadeAmount(amount));
        if (TimeScaleMode == ETimeScaleMode.Unscaled)
            fade.Real();
    }

    protected override void OnHidden() => (Control as Image)?.ClearEffects();
}
