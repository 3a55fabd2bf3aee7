using SkiaSharp;

namespace SlimeFarm.Tests;

[Collection("Loop")]
public sealed class BehaviourTests
{
    public BehaviourTests() => FrameLoop.Reset();

    [Fact]
    public void AThirdClickBeginsANewPairAndSlowClicksAreNoPair()
    {
        var (button, doubles) = (Ui.Main.Add(new Pressable()), 0);
        button.With(new UIDoubleClickHelper()).OnDoubleClick += () => doubles++;

        foreach (var pause in (float[])[1, 0.2f, 0.1f, 0.3f, 0.3f])
        {
            Pass(pause);
            button.Click();
        }

        Assert.Equal(1, doubles);
    }

    [Fact]
    public void AButtonRestsAfterAClickAndShowsIt()
    {
        var clicks = 0;
        var button = Ui.Main.Add(new Pressable { Clicked = () => clicks++ });
        var icon = button.Add(new Image());
        button.With(new ButtonCD { IsChangeColor = true });

        button.Click();
        Pass(0.05f);
        button.Click();
        Assert.Equal((1, 0.78f), (clicks, icon.Tint.R));
        Pass(0.1f);
        Assert.Equal(Color.White, icon.Tint);
        button.Click();

        Assert.Equal(2, clicks);
    }

    [Fact]
    public void TogglesAndButtonsSwitchTheirControls()
    {
        var (page, other) = (new Control { Visible = false }, new Control());
        var toggle = Ui.Main.Add(new Toggle { IsOn = true });
        var button = Ui.Main.Add(new Pressable());
        toggle.With(new UIToggleObjects { Active = [page, null], Deactive = [other] });
        button.With(new UIActiveObjects { Active = [page] });
        Assert.Equal((true, false), (page.Visible, other.Visible));

        toggle.Click();
        Assert.Equal((false, true), (page.Visible, other.Visible));
        button.Click();

        Assert.True(page.Visible);
    }

    [Fact]
    public void APartSlidesInWithItsPanelWhileTheFarmStandsStill()
    {
        var panel = Ui.Main.Add(new Control());
        var (part, hidden) = (panel.Add(new Control()), panel.Add(new Control { Visible = false }));
        part.With(
            new UIComAnimation { Direction = UIComAnimation.UIAnimMovingDirection.ToUp, Offset = new(0, -10), IgnoreTimescale = true });
        hidden.With(new UIComAnimation());
        Pass(1);
        Clocks.Scaled.Scale = 0;

        new UIComAnimationManager(panel).Play();
        Assert.Equal((new Vector2(0, 20), 0, 1), (part.Offset, part.Alpha, hidden.Alpha));
        Pass(0.8f);

        Assert.Equal((new Vector2(0, -10), 1), (part.Offset, part.Alpha));
    }

    [Fact]
    public void ThePicturesOfAButtonFollowItOffAndOnAgain()
    {
        var button = Ui.Main.Add(new Pressable());
        var icon = button.Add(new Image());
        var follower = button.With(new MultiGraphicTintFollower());

        button.Enabled = false;
        Pass(0.3f);
        Assert.Equal(follower.Disabled, icon.Tint);
        button.Enabled = true;
        Pass(0.3f);

        Assert.Equal(follower.Normal, icon.Tint);
    }

    [Fact]
    public void AnImageFadesInAnewEachTimeThatItIsShown()
    {
        var image = Ui.Main.Add(new Image());
        image.With(new AllinOneUIUtil_Fade());
        Pass(1.1f);
        Assert.Equal(0, image.Effects[EffectNumber._FadeAmount]);

        (image.Visible, image.Visible) = (false, true);
        Pass(0.2f);

        Assert.InRange(image.Effects[EffectNumber._FadeAmount], 0.4f, 0.9f);
    }

    [Theory]
    [InlineData(false, 20, 0, 20, 39)]
    [InlineData(true, 0, 20, 39, 20)]
    public void AGradientDarkensWhatIsDrawnTowardsItsFarEdge(bool horizontal, int nearX, int nearY, int farX, int farY)
    {
        Screen.Size = Screen.Reference;
        Ui.Main.Add(new RedBox { Size = new Vector2(40) }).With(new GradientEx { Horizontal = horizontal });
        Pass(0.05f);
        using var picture = new SKBitmap(40, 40);
        using var canvas = new SKCanvas(picture);

        Ui.Draw(canvas);

        var (near, far) = (picture.GetPixel(nearX, nearY), picture.GetPixel(farX, farY));
        Assert.True(near is { Red: > 240, Green: 0 } && far is { Red: < 15, Alpha: 255 }, $"{near} to {far}");
    }

    static void Pass(float seconds)
    {
        for (var step = 0; step < seconds / 0.05f - 0.01f; step++)
            FrameLoop.Step(0.05f);
    }

    sealed class RedBox : Control
    {
        protected override void Draw(SKCanvas canvas) => canvas.DrawRect(0, 0, Size.X, Size.Y, Brush.Fill(new Color(1, 0, 0)));
    }
}
