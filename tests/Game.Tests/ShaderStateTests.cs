namespace SlimeFarm.Game.Tests;

public sealed class ShaderStateTests
{
    [Fact]
    public void AbsentEffectsAreSwitchedOff()
    {
        var effects = new SpriteEffects();
        var state = new AllInOneShaderUtil.ShaderPropertyState { HSV = new() { Shift = 90, Brightness = 0.5f }, Hit = new() { Blend = 1 } };
        state.ApplyTo(effects);
        Assert.Equal((90, 0.5f, 1),
            (effects[EffectNumber._HsvShift], effects[EffectNumber._HsvBright], effects[EffectNumber._HitEffectGlow]));

        state.Clear();
        state.ApplyTo(effects);
        foreach (var number in Enum.GetValues<EffectNumber>())
            Assert.Equal(new SpriteEffects()[number], effects[number]);
        foreach (var color in Enum.GetValues<EffectColor>())
            Assert.Equal(Color.White, effects[color]);
    }

    [Fact]
    public void ACopySharesNothing()
    {
        var state = new AllInOneShaderUtil.ShaderPropertyState { OffsetUV = new() { X = 1 } };
        var copy = new AllInOneShaderUtil.ShaderPropertyState { Wind = new() };
        state.CopyTo(copy);
        state.OffsetUV.X = 2;
        Assert.Equal(1, copy.OffsetUV?.X);
        Assert.Null(copy.Wind);
    }
}
