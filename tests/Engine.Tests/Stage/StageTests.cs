using SkiaSharp;

namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class StageTests : IDisposable
{
    readonly TestArt _art;

    public StageTests()
    {
        FrameLoop.Reset();
        SortingLayers.Define("Back", "Default", "Front");
        _art = new TestArt();
    }

    public void Dispose()
    {
        Screen.Size = Screen.Reference;
        _art.Dispose();
    }

    [Theory]
    [InlineData("Default", 0, "Default", 0, true)] // the younger one lies on top
    [InlineData("Default", 1, "Default", 0, false)]
    [InlineData("Front", -5, "Default", 9, false)]
    [InlineData("Front", 0, "Back", 0, false)]
    public void WhatLiesOnTopIsAlsoTouchedFirst(
        string olderLayer, int olderOrder, string youngerLayer, int youngerOrder, bool isYoungerOnTop)
    {
        var older = Thing("Red", olderLayer, olderOrder);
        var younger = Thing("Green", youngerLayer, youngerOrder);

        var hits = new BoxCollider[StageHits.Most];
        Assert.Equal(2, StageHits.At(new Vector2(0, 0.2f), hits));
        Assert.Same(isYoungerOnTop ? younger : older, hits[1].Object);
        Assert.Equal(isYoungerOnTop ? SKColors.Lime : SKColors.Red, ColorAt(100, 80));
    }

    [Fact]
    public void NothingSlipsBetweenThePartsOfAGroup()
    {
        var group = new SceneObject("group");
        group.Add<SortingGroup>();
        var shade = Thing("Red", "Back", 0, group);
        var flag = Thing("Green", "Front", 0, group);
        var younger = Thing("BlueAndWhite", "Default", 0);

        var hits = new BoxCollider[StageHits.Most];
        Assert.Equal(3, StageHits.At(new Vector2(0, 0.2f), hits));
        Assert.Equal([shade, flag, younger], hits[..3].Select(h => h.Object));

        younger.SetParent(group);
        StageHits.At(new Vector2(0, 0.2f), hits);
        Assert.Equal([shade, younger, flag], hits[..3].Select(h => h.Object));
    }

    [Fact]
    public void WhoIsSeenIsTouchedAndABoxCountsOnlyWhereNobodyIs()
    {
        var before = Thing("Green", "Default", 1).Get<BoxCollider>()!;
        var behind = Thing("Red", "Default", 0).Get<BoxCollider>()!;
        var width = before.Size.X;
        before.Size *= 4;
        behind.Transform.LocalPosition = new Vector2(width, 0);

        Assert.Same(before, TopAt(before.Object));
        Assert.Same(behind, TopAt(behind.Object));
        before.Priority = 1;
        Assert.Same(behind, TopAt(behind.Object));
        behind.Get<SpriteRenderer>()!.Alpha = 0;
        Assert.Same(before, TopAt(behind.Object));
        before.NeedsToBeSeen = true;
        Assert.Same(behind, TopAt(behind.Object));

        static BoxCollider TopAt(SceneObject thing)
        {
            var hits = new BoxCollider[StageHits.Most];
            return hits[StageHits.At(thing.Get<SpriteRenderer>()!.Bounds.Center, hits) - 1];
        }
    }

    [Fact]
    public void AnUnknownLayerIsRefused()
    {
        var renderer = Thing("Red", "Front", 0).Get<SpriteRenderer>()!;
        Assert.Throws<ArgumentException>(() => renderer.SortingLayer = "Frnt");
        Assert.Equal("Front", renderer.SortingLayer);
    }

    [Fact]
    public void ABoxFollowsItsObject()
    {
        var thing = Thing("Red", "Default", 0);
        var box = thing.Get<BoxCollider>()!;
        thing.Transform.LocalPosition = new Vector2(5, 0);
        thing.Transform.LocalRotation = 90;
        thing.Transform.LocalScale = new Vector2(1, 3);

        Assert.True(box.Contains(new Vector2(5 - 1.1f, 0.1f)));
        Assert.False(box.Contains(new Vector2(5, 0.4f)));
        thing.Transform.LocalScale = Vector2.Zero;
        Assert.False(box.Contains(new Vector2(5, 0)));
        thing.Transform.LocalScale = Vector2.One;
        box.Enabled = false;
        Assert.False(box.Contains(new Vector2(5 - 0.1f, 0)));
    }

    [Theory]
    [InlineData(1920, 1080, 960, 540)]
    [InlineData(2400, 1080, 1200, 540)]
    [InlineData(960, 1200, 480, 600)]
    public void TheWholeFieldIsInViewWhateverTheWindowsShape(int width, int height, int middleX, int middleY)
    {
        Screen.Size = new Vector2(width, height);
        var camera = new Camera { Position = new Vector2(1, 2) };
        Assert.Equal(new Vector2(middleX, middleY), camera.WorldToScreen(camera.Position));
        foreach (var corner in new[] { camera.Position - camera.Field / 2, camera.Position + camera.Field / 2 })
        {
            var place = camera.WorldToViewport(corner);
            Assert.True(place is { X: > -0.001f and < 1.001f, Y: > -0.001f and < 1.001f });
            Assert.True(Vector2.Distance(corner, camera.ScreenToWorld(camera.WorldToScreen(corner))) < 0.001f);
            Assert.True(Vector2.Distance(corner, camera.ViewportToWorld(place)) < 0.001f);
        }
    }

    [Fact]
    public void TilesFillTheirBoxAndWrap()
    {
        var renderer = Thing("BlueAndWhite", "Default", 0).Get<SpriteRenderer>()!;
        renderer.Mode = SpriteMode.Tiled;
        renderer.Size = new Vector2(1.2f, 0.4f);
        Assert.Equal([SKColors.Blue, SKColors.White, SKColors.Blue, SKColors.White], Row(45, 65, 85, 105));

        renderer.Effects[EffectNumber._OffsetUvX] = -7.5f;
        Assert.Equal([SKColors.White, SKColors.Blue, SKColors.White, SKColors.Blue], Row(45, 65, 85, 105));
        Assert.Equal([SKColors.Black, SKColors.Black], Row(35, 165));
    }

    [Fact]
    public void EffectsStayWithTheirOwner()
    {
        var grey = Thing("Red", "Default", 0).Get<SpriteRenderer>()!;
        Thing("Red", "Default", 0).Transform.LocalPosition = new Vector2(0.5f, 0);
        grey.Effects[EffectNumber._GreyscaleBlend] = 1;

        var color = ColorAt(100, 80);
        Assert.True(color.Red == color.Green && color.Green == color.Blue);
        Assert.Equal(SKColors.Red, ColorAt(150, 80));
        grey.Effects[EffectNumber._GreyscaleBlend] = 0;
        Assert.Equal(SKColors.Red, ColorAt(100, 80));
    }

    [Theory]
    [InlineData("#808080", 1, 128, 128, 128)]
    [InlineData("#808080", 1.5f, 192, 192, 192)]
    [InlineData("#808080", 9, 255, 255, 255)]
    [InlineData("#0070ff", 9, 0, 112, 255)]
    public void GlowLiftsAnOutlineToItsFullBrightnessAndKeepsItsHue(string color, float glow, int red, int green, int blue)
    {
        var effects = Thing("Red", "Default", 0).Get<SpriteRenderer>()!.Effects;
        effects[EffectColor._OutlineColor] = Color.Hex(color);
        (effects[EffectNumber._OutlineAlpha], effects[EffectNumber._OutlineGlow]) = (1, glow);
        effects[EffectNumber._OutlineWidth] = 0.008f;

        Assert.Equal((red, green, blue), Parts(ColorAt(77, 80)), IsAlike);
    }

    [Fact]
    public void AnOutlineThatSwellsForHoursKeepsOnlyAFewShapes()
    {
        var effects = Thing("Red", "Default", 0).Get<SpriteRenderer>()!.Effects;
        effects[EffectNumber._OutlineAlpha] = 1;
        using var surface = SKSurface.Create(new SKImageInfo(200, 200));
        var camera = new Camera { Field = new Vector2(2) };
        Swell(steps: 100);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Swell(steps: 97);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);

        void Swell(int steps)
        {
            for (var i = 1; i <= steps; i++)
            {
                effects[EffectNumber._OutlineWidth] = 0.02f * i / steps;
                StageView.Draw(surface.Canvas, new Vector2(200), camera);
            }
        }
    }

    [Theory]
    [InlineData("Scenery", 127)]
    [InlineData("Default", 216)]
    [InlineData("Words", 255)]
    public void ThingsTakeLessOfTheNightThanTheSceneryAndWordsNone(string layer, int red)
    {
        SortingLayers.Define(scenery: ["Scenery"], onGround: ["Default"], inFront: [], unlit: ["Words"]);
        Thing("BlueAndWhite", layer, 0).Transform.LocalScale = new Vector2(5);
        StageLight.Color = new Color(0.5f, 1, 1);

        using var picture = TestArt.Shoot(203, 197);

        Assert.Equal((red, 255, 255), Parts(picture.GetPixel(108, 92)), IsAlike);
    }

    [Fact]
    public void LampsShineInTheDarkHoweverTheStageIsDrawn()
    {
        SortingLayers.Define(scenery: ["Default"], onGround: [], inFront: [], unlit: []);
        Thing("BlueAndWhite", "Default", 0).Transform.LocalScale = new Vector2(5);
        StageLight.Color = new Color(0.5f, 0.25f, 1);
        new SceneObject("lamp").Add(new Lamp { Color = new Color(1, 0.5f, 0), Reach = 0.4f, Offset = new Vector2(0.5f, 0.5f) });
        new SceneObject("spark").Add(new Lamp { Reach = 0.03f, Offset = new Vector2(0.52f, -0.55f) });

        using var inMemory = TestArt.Shoot(203, 197);
        Assert.Equal((127, 63, 255), Parts(inMemory.GetPixel(108, 92)), IsAlike);
        Assert.InRange(inMemory.GetPixel(151, 49).Red, 240, 255);
        Assert.InRange(inMemory.GetPixel(153, 153).Green, 200, 255);

        var light = StageLight.Color;
        StageLight.Color = Color.Black;
        Record().Dispose(); // the light of other moments, before and after, must not show through
        StageLight.Color = light;
        using var recorded = Record();
        StageLight.Color = Color.Black;
        Record().Dispose();
        using var played = new SKBitmap(inMemory.Info);
        played.Erase(SKColors.Black);
        using (var canvas = new SKCanvas(played))
            canvas.DrawPicture(recorded);
        for (var y = 3; y < 197; y += 10)
        {
            for (var x = 103; x < 203; x += 10)
                Assert.InRange(Math.Abs(inMemory.GetPixel(x, y).Green - played.GetPixel(x, y).Green), 0, 4);
        }
    }

    static SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        StageView.Draw(
            recorder.BeginRecording(new SKRect(0, 0, 203, 197)), new Vector2(203, 197), new Camera { Field = new Vector2(2.03f, 1.97f) });
        return recorder.EndRecording();
    }

    static SceneObject Thing(string picture, string layer, int order, SceneObject? parent = null) =>
        SceneObject.Create(picture, parent, thing =>
        {
            var renderer = thing.Add(new SpriteRenderer { Sprite = Assets.Sprite(picture), SortingLayer = layer, SortingOrder = order });
            thing.Add<BoxCollider>().Fit(renderer.Sprite!);
        });

    static SKColor ColorAt(int x, int y) => Row(y, [x]).Single();

    static SKColor[] Row(params int[] places) => Row(80, places);

    static SKColor[] Row(int y, int[] places)
    {
        using var picture = TestArt.Shoot();
        return [.. places.Select(x => picture.GetPixel(x, y))];
    }

    static (int, int, int) Parts(SKColor color) => (color.Red, color.Green, color.Blue);

    /// <summary>Each pass of light rounds by itself.</summary>
    static bool IsAlike((int, int, int) a, (int, int, int) b) =>
        Math.Abs(a.Item1 - b.Item1) <= 2 && Math.Abs(a.Item2 - b.Item2) <= 2 && Math.Abs(a.Item3 - b.Item3) <= 2;
}
