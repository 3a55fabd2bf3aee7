using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace SlimeFarm.ContentBuilder;

/// <summary>One SVG source: its picture and the invisible elements that mark places in it.</summary>
sealed class Drawing
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    readonly XElement _root;
    readonly string _file;

    public Drawing(string file)
    {
        _file = file;
        _root = XDocument.Load(file).Root!;
        var box = Numbers(_root.Attribute("viewBox")?.Value);
        if (box.Length != 4 || box[0] != 0 || box[1] != 0)
            throw new BakeException($"{file}: the viewBox must begin at 0 0");
        Width = box[2];
        Height = box[3];
    }

    public float Width { get; }

    public float Height { get; }

    /// <summary>Parts that keep their size when stretched (left, top, right, bottom), from the root's data-border.</summary>
    public float[] Border => Numbers(_root.Attribute("data-border")?.Value);

    public bool Has(string id) => Find(id) != null;

    /// <summary>Both ends of the line on the ground, or null.</summary>
    public (Vector2 From, Vector2 To)? Footprint =>
        Find("footprint") is { } line ? (new(Get(line, "x1"), Get(line, "y1")), new(Get(line, "x2"), Get(line, "y2"))) : null;

    public IEnumerable<(string Name, Vector2 Point, float Radius)> Anchors =>
        from element in _root.Descendants(Svg + "circle")
        let id = element.Attribute("id")?.Value
        where id != null && id.StartsWith("anchor-")
        select (id["anchor-".Length..], new Vector2(Get(element, "cx"), Get(element, "cy")), Get(element, "r"));

    /// <summary>Draws the whole picture into its own pixels, with a face where it has one; what sticks out of the viewBox is cut.</summary>
    public SKBitmap Render(float scale, Drawing? face = null)
    {
        var size = new SKImageInfo((int)MathF.Ceiling(Width * scale), (int)MathF.Ceiling(Height * scale), SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new SKBitmap(size);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        Paint(canvas);
        if (face != null)
            PaintFace(canvas, face);
        return pixels;
    }

    /// <summary>The anchor's radius says how large the face is.</summary>
    void PaintFace(SKCanvas canvas, Drawing face)
    {
        var (_, middle, radius) = Anchors.Single(a => a.Name == "face");
        canvas.Translate(middle.X, middle.Y);
        canvas.Scale(radius / 10);
        canvas.Translate(-face.Width / 2, -face.Height / 2);
        face.Paint(canvas);
    }

    void Paint(SKCanvas canvas)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(_file) ?? throw new BakeException($"{_file}: this is no picture");
        canvas.DrawPicture(picture);
    }

    XElement? Find(string id) => _root.Descendants().FirstOrDefault(e => e.Attribute("id")?.Value == id);

    static float Get(XElement element, string name) =>
        float.Parse(element.Attribute(name)?.Value ?? "0", CultureInfo.InvariantCulture);

    static float[] Numbers(string? text) =>
        text == null ? [] : [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture))];
}
