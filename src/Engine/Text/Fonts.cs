using System.Text;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>The game's typeface in every size, and the system's fonts for letters that it lacks.</summary>
public static class Fonts
{
    static readonly string[] Files = ["NanumSquareRoundR.ttf", "NanumSquareRoundB.ttf", "NanumSquareRoundEB.ttf"];
    static readonly SKFontStyleWeight[] Weights = [SKFontStyleWeight.Normal, SKFontStyleWeight.Bold, SKFontStyleWeight.ExtraBold];

    static readonly SKTypeface?[] Faces = new SKTypeface?[Files.Length];
    static readonly Dictionary<(Rune, FontWeight), SKTypeface> Substitutes = [];
    static readonly Dictionary<(SKTypeface, float), SKFont> Sizes = [];

    public static SKFont Get(FontWeight weight, float size) => Sized(Face(weight), size);

    /// <summary>The font that can draw this letter: the game's own, or else one of the system.</summary>
    public static SKFont For(Rune letter, FontWeight weight, float size)
    {
        var own = Get(weight, size);
        return own.ContainsGlyph(letter.Value) ? own : Sized(Substitute(letter, weight), size);
    }

    /// <summary>Some font of the game or of the system has this letter.</summary>
    public static bool CanDraw(Rune letter) => For(letter, default, 1).ContainsGlyph(letter.Value);

    static SKTypeface Face(FontWeight weight) => Faces[(int)weight] ??= Load((int)weight);

    static SKTypeface Load(int weight)
    {
        var file = Path.Combine(Assets.Folder, "fonts", Files[weight]);
        if (File.Exists(file) && SKTypeface.FromFile(file) is { } face)
            return face;
        Log.Warning($"The font {Files[weight]} is missing; the system's font takes its place.");
        var style = new SKFontStyle(Weights[weight], SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        return SKFontManager.Default.MatchFamily("NanumSquareRound", style)
            ?? SKFontManager.Default.MatchCharacter(null, style, null, 'A') ?? SKTypeface.Default; // the default one may be empty
    }

    static SKTypeface Substitute(Rune letter, FontWeight weight)
    {
        if (!Substitutes.TryGetValue((letter, weight), out var face))
        {
            face = SKFontManager.Default.MatchCharacter(
                null, Weights[(int)weight], SKFontStyleWidth.Normal, SKFontStyleSlant.Upright, null, letter.Value);
            Substitutes[(letter, weight)] = face ??= Face(weight);
        }
        return face;
    }

    static SKFont Sized(SKTypeface face, float size)
    {
        if (!Sizes.TryGetValue((face, size), out var font))
        {
            font = new SKFont(face, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
            Sizes[(face, size)] = font;
        }
        return font;
    }
}
