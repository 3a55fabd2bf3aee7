using System.Runtime.InteropServices;
using SlimeFarm.ContentBuilder;

namespace SlimeFarm.Game.Tests;

public sealed class SoundRecipeTests : IDisposable
{
    const string Musicians = """
        music box | sin 60/note/900
        kalimba | sin 60/note/900
        pad | sin 60/note/900
        bass | sin 60/note/900
        shaker | noi 60/note/900 lp300 -40dB
        """;

    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public SoundRecipeTests()
    {
        Write("effect", "");
        Write("ui", "");
        Write("musician", Musicians);
        Write("music", "");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("effect", "Pop | sinus 440 5/90", "\"sinus\" is no wave, take sin, tri, saw, noi, voi")]
    [InlineData("effect", "Pop | sin 5/90", "\"5/90\" should look like 440 or 300>700")]
    [InlineData("effect", "Pop | sin 440", "the envelope is missing, like 5/120 or 5/200/120")]
    [InlineData("effect", "Pop | noi 440 5/90", "\"440\" should look like 5/120 or 5/200/120")]
    [InlineData("effect", "Pop | sin 0>440 5/90", "\"0>440\" should look like 440 or 300>700")]
    [InlineData("effect", "Pop | sin 440 5/90 x3/90", "\"x3/90\" should look like x3/90/0,4,7")]
    [InlineData("effect", "Pop | sin 440 5/90 -6,5dB", "\"-6,5dB\" should look like -6dB")]
    [InlineData("effect", "Pop | sin 440 5/90 loud", "nobody knows \"loud\"")]
    [InlineData("effect", "Pop | sin 440 5/90 room + noi 5/90", "\"room\" belongs to the end of the recipe")]
    [InlineData("effect", "Pop | voi 440 5/90", "voi needs a vowel: o, a or i")]
    [InlineData("effect", "Pop | sin 98.1 0/500/0 loop", "a loop takes steady layers of one length, whole swings, no fades, no room")]
    [InlineData("effect", "Pop |", "a layer is empty")]
    [InlineData("ui", "Pop0…3 | sin 440 5/90", "variants need a step: P, ~ or semitones like +1, not \"\"")]
    [InlineData("ui", "Pop,1 | sin 440 5/90", "\"Pop,1\" is no key, write it like Bark, Bark0…3 or Bark/0,4,8")]
    [InlineData("music", "Hop | 90", "\"90\" should be beats a minute and a bar, like 80 4/4, 96 3/4 or 100 4/4 swing")]
    [InlineData("music", "Hop | 90 4/4\na | \"H\"c8", "\"H\" is no chord, write it like C, Am or Bb")]
    [InlineData("music", "Hop | 90 4/4\na | c8 | h8", "\"h\" is no note, write them like c, ^f, g3, a' or z2 for a rest")]
    [InlineData("music", "Hop | 90 4/4\na | c8 | c4d3", "bar 2 has 7 eighths, not 8")]
    [InlineData("music", "Hop | 90 4/4\na | c4", "bar 1 has 4 eighths, not 8")]
    [InlineData(
        "music", "Hop | 90 4/4\na | c8\n= | tuba a", "no musician is called \"tuba\", there are music box, kalimba, pad, bass, shaker")]
    [InlineData("music", "Hop | 90 4/4\na | c8\n= | kalimba b", "there is no part for the kalimba")]
    [InlineData("music", "Hop | 90 4/4\na | c8\n= | kalimba a, bass 1...", "the bass finds no chords with who leads")]
    public void AFaultNamesItsPlaceAndNothingIsMade(string table, string line, string message)
    {
        Write(table, "# a note\n" + line);

        var result = Bake("out");

        Assert.Equal([$"sound/{table}.txt({1 + line.Split('\n').Length}): {message}"], result.Errors);
        Assert.False(Directory.Exists(Path.Combine(_folder, "out")));
    }

    [Fact]
    public void EveryBakeGivesTheSameFiles()
    {
        Write("effect", "Sweep0…1 | noi 5/90 bp900 + voi 300>400 5/90 a vib5/1 room | ~");
        Bake("one");
        Bake("two");

        Assert.Equal(Read("one/sound/effect/Sweep1.wav"), Read("two/sound/effect/Sweep1.wav"));
        Assert.NotEqual(Read("one/sound/effect/Sweep0.wav"), Read("one/sound/effect/Sweep1.wav"));
    }

    [Fact]
    public void OnlyChangedSoundsAreMadeAgainAndForgottenOnesVanish()
    {
        Write("ui", "Click | sin 700 1/45\nPop | sin 300 1/45\nGem/0,1 | sin 659 1/90 | P");
        Assert.Equal((4, 0), Count(Bake("out")));
        Assert.Equal((0, 4), Count(Bake("out")));

        Write("ui", "Click | sin 800 1/45\nPop | sin 300 1/45\nGem/0 | sin 659 1/90");
        Assert.Equal((2, 1), Count(Bake("out"))); // the gem was as loud as both of its kind
        Assert.False(File.Exists(Path.Combine(_folder, "out/sound/ui/Gem/1.wav")));
    }

    /// <summary>Raised to the same peak, the last would be far softer.</summary>
    [Fact]
    public void VariantsAreEquallyLoudAndNoneIsCutOff()
    {
        Write("effect", "Cry/0,1 | voi 360>560 12/190 o | P\nCry/2 | voi 360>560 12/190 i\nCry/3 | sin 300 5/30 + noi 5/90 -20dB");
        Bake("out");

        var cries = Enumerable.Range(0, 4).Select(i => SoundClip.TryLoad(Path.Combine(_folder, "out/sound/effect"), $"Cry/{i}")!).ToList();

        Assert.All(cries, cry => Assert.Equal(new Loudness(cries[0]).Loudest, new Loudness(cry).Loudest, 0.5f));
        Assert.All(cries, static cry => Assert.InRange(cry.Samples.Max(), 5000, short.MaxValue - 500));
    }

    [Fact]
    public void ATuneBeginsAndEndsInSilence()
    {
        Write("music", """
            Hop | 480 3/4 swing
            a | g | "C7/E"c'2gae2 | "F"z4a,2
            = | music box a, kalimba 1.3.8., pad x-----, bass 1., shaker 11
            """);
        Bake("out");

        var samples = new MusicBook(Path.Combine(_folder, "out")).Find("Hop")!.Samples;

        Assert.All([.. samples[..2], .. samples[^200..]], static (short sample) => Assert.InRange(sample, -3, 3));
    }

    [Theory]
    [InlineData("music box a, kalimba 1.5.8.5.")]
    [InlineData("flute a, marimba b, bass 1...5..., shaker 1.1.1.1.")]
    [InlineData("marimba a, music box b, kalimba 1.x.5.x., pad x-------, bass 1...5...")]
    public void TheShippedMusiciansLetEveryMelodyStandOut(string players)
    {
        Write("musician", File.ReadAllText(Path.Combine(ContentFolder.Find(), MusicBook.MusicianTable)));
        Write("music", $"Hop | 90 4/4\na | \"C\"c2e2 g4 | \"F\"a2c'2 f'4 | \"G\"g4 b2d'2\nb | c4 G4 | A4 c4 | B8\n= | {players}");

        var (melodyClip, othersClip, _) = new MusicBook(_folder).TakeApart("Hop");
        var (melody, others) = (new Loudness(melodyClip).Between(0, 8), new Loudness(othersClip).Between(0, 8));

        Assert.InRange(melody, -21, -18);
        Assert.InRange(melody - others, 4, 8);
    }

    [Fact]
    public void ALoopRunsOnIntoItsStart()
    {
        Write("effect", "Hum | tri 98 0/500/0 -9dB + noi 0/500/0 lp300 loop");
        Bake("out");

        var samples = Read("out/sound/effect/Hum.wav");
        var bends = Enumerable.Range(0, samples.Length).Select(i => BendAt(samples, i)).ToList();

        Assert.InRange(Math.Max(bends[0], bends[^1]), 0, bends[1..^1].Max());
    }

    /// <summary>How sharply the wave turns there; a click is a turn that nothing else in the sound comes near.</summary>
    static int BendAt(short[] samples, int moment)
    {
        int At(int other) => samples[(other + samples.Length) % samples.Length];
        return Math.Abs(At(moment - 1) - 2 * At(moment) + At(moment + 1));
    }

    SoundBakeResult Bake(string output) => new SoundBaker().Bake(_folder, Path.Combine(_folder, output));

    static (int Made, int Kept) Count(SoundBakeResult result) => (result.Made, result.Kept);

    void Write(string table, string text)
    {
        Directory.CreateDirectory(Path.Combine(_folder, "sound"));
        File.WriteAllText(Path.Combine(_folder, "sound", table + ".txt"), text);
    }

    short[] Read(string file) => MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(Path.Combine(_folder, file)).AsSpan(44)).ToArray();
}
