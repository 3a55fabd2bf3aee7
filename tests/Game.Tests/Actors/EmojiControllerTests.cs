/*
 * Checks which picture an actor's emote bubble shows, for how long, and what may replace it. The
 * constructor resets the frame loop, loads a handful of made-up pictures and builds the bubble on
 * a bare actor. Tests then call the bubble, let time pass with Run and read the visible picture
 * through Shown.
 */
using SkiaSharp;

namespace SlimeFarm.Game.Tests.Actors;

[Collection("Loop")]
public sealed class EmojiControllerTests
{
    readonly EmojiController _bubble;

    public EmojiControllerTests()
    {
        FrameLoop.Reset();
        LoadPictures("Sleep", "Play", "Empty", "TalkBad0", "TalkBad1", "TalkBad2");
        var actor = SceneObject.Create("Actor", null, thing => EmojiController.Build(StageObjectSpriteViewer.Build(thing, null)));
        _bubble = actor.GetInChildren<EmojiController>(includeInactive: true)!;
    }

    [Fact]
    public void ABehaviourIsShownForTwoSecondsAndNothingTakesItsPlace()
    {
        Assert.Equal("", Shown);
        _bubble.ShowEmoji(EBehaviorType.Sleep);
        Run(1);
        _bubble.ShowEmoji(EBehaviorType.Play);
        _bubble.ShowCustomIcon(null);
        Assert.Equal("Sleep", Shown);

        // Together with the first second this makes 2.2, just past the two seconds for which a
        // behavior holds the bubble.
        Run(1.2f);
        Assert.Equal(("", false), (Shown, _bubble.EmojiRendererEnabled));

        _bubble.ShowEmoji(EBehaviorType.Sleep);
        Assert.Equal("Sleep", Shown);
    }

    [Fact]
    public void ATalkingFaceStaysUntilSomethingElseComes()
    {
        _bubble.ShowTalkEmoji(EmojiController.ETalkStatus.Bad);
        Run(5);
        // There are three pictures for bad talk and any of them may be chosen, so only the start
        // of the name is compared.
        Assert.StartsWith("TalkBad", Shown);

        _bubble.ShowCustomIcon(null);
        Assert.Equal("Empty", Shown);

        _bubble.ShowEmoji(EBehaviorType.Suicide); // it has no picture
        Assert.Equal("", Shown);
    }

    [Fact]
    public void WordsNeedNotLeaveRoomForABubbleThatCloses()
    {
        Assert.Equal(0, _bubble.Height);
        _bubble.ShowCustomIcon(null);
        Assert.Equal(1, _bubble.Height);
        _bubble.Close();
        // The picture is still visible while the bubble closes, but its height already counts as
        // 0.
        Assert.Equal(("Empty", 0), (Shown, _bubble.Height));
    }

    /// <summary>
    /// An inactive bubble reads as an empty string, whatever sprite it still holds.
    /// </summary>
    string Shown => _bubble.Object.Active ? _bubble.Get<SpriteRenderer>()!.Sprite!.Key["Emote/".Length..] : "";

    static void Run(float seconds)
    {
        for (var time = 0f; time < seconds; time += 0.1f)
            FrameLoop.Step(0.1f);
    }

    static void LoadPictures(params string[] emotes)
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        Directory.CreateDirectory(Path.Combine(folder, "art"));
        // The block closes the file before Assets.Load reads it; otherwise the data might not be
        // written out yet.
        using (var file = File.Create(Path.Combine(folder, "art", "sprites.bin")))
            SpriteFile.Write(file, [.. emotes.Select(emote => (Picture(emote), Array.Empty<byte>()))]);
        Assets.Load(folder);
        Directory.Delete(folder, recursive: true);
    }

    static Sprite Picture(string emote) => new()
    {
        Key = "Emote/" + emote,
        Size = new SKSizeI(1, 1),
        Pivot = default,
        PixelsPerUnit = 1,
        Opaque = default,
    };
}
