namespace SlimeFarm.Game.Tests.Stage;

[Collection("Loop")]
public sealed class SpriteViewerTests
{
    [Fact]
    public void AnEffectThatWasHeldBackIsShownWithTheNextOne()
    {
        var viewer = new TestFarm().Create().Viewer;
        viewer.UpdateShader_Outline(Color.White, 0.5f, 1, 0.01f, applyPropertyBlock: false);
        Assert.Equal(0, viewer.Renderer.Effects[EffectNumber._OutlineAlpha]);

        viewer.UpdateShader_Shine(0.3f);
        Assert.Equal(0.5f, viewer.Renderer.Effects[EffectNumber._OutlineAlpha]);
    }
}
