using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class SceneHelperTests : IDisposable
{
    readonly Hand _hand = new();
    readonly TestArt _art = new();

    public void Dispose() => _art.Dispose();

    [Fact]
    public void SwitchingOnAgainPutsOffADestructionButNotADeactivation()
    {
        var (doomed, napping) = (new SceneObject(), new SceneObject());
        doomed.Add(new SelfDestroy(1));
        napping.Add(new SelfDeactive(1));
        _hand.Frame(30);

        foreach (var on in (bool[])[false, true])
        {
            doomed.SetActive(on);
            napping.SetActive(on);
        }
        _hand.Frame(30);
        Assert.Equal((false, false), (doomed.IsDestroyed, napping.Active));
        _hand.Frame(30);

        Assert.True(doomed.IsDestroyed);
    }

    [Fact]
    public void AFollowerShowsItsSourceWhileItIsOnAndCatchesUpAfterwards()
    {
        var body = new SceneObject();
        body.Add(new SpriteRenderer { Sprite = Assets.Sprite("Red") });
        var source = body.Add<SpriteSource>();
        var shown = new SceneObject("Copy", body).Add<SpriteRenderer>();
        var follower = shown.Object.Add<SpriteFollowTarget>();

        source.SetSprite(Assets.Sprite("Green"));
        follower.Enabled = false;
        source.SetSprite(null);
        Assert.Equal("Green", shown.Sprite?.Key);
        follower.Enabled = true;

        Assert.Null(shown.Sprite);
    }

    [Fact]
    public void AnUnknownColourTableLeavesTheLastOne()
    {
        var camera = new SceneObject();
        var grading = camera.Add<MobilePostProcessing>();
        var changer = camera.Add(new MobilePostProcessingCameraLutChanger(Assets.Sprite("Red")!, Assets.Sprite("Green")!));

        changer.ChangeLut("Green");
        changer.ChangeLut("red");
        changer.LutAmout(1.5f);

        Assert.Equal(("Green", 1), (grading.SourceLut?.Key, grading.LutAmount));
    }

    [Theory]
    [InlineData(null, 255)]
    [InlineData("uniform half4 _KeyColor; uniform float _Threshold;"
        + "half4 main(half4 c) { return distance(c.rgb, _KeyColor.rgb) <= _Threshold ? half4(0) : c; }", 0)]
    public void TheKeyColourTurnsTransparentOnlyWithAShader(string? shader, int alpha)
    {
        using var feature = new ForceWindowAlphaFeature(new ForceWindowAlphaFeature.Settings { Shader = shader });
        using var picture = new SKBitmap(2, 1);
        using var canvas = new SKCanvas(picture);
        using var green = new SKPaint { Color = SKColors.Lime };

        var restore = feature.Begin(canvas);
        canvas.Clear(new SKColor(1, 0, 1));
        canvas.DrawRect(1, 0, 1, 1, green);
        canvas.RestoreToCount(restore);

        Assert.Equal((alpha, SKColors.Lime), (picture.GetPixel(0, 0).Alpha, picture.GetPixel(1, 0)));
    }
}
