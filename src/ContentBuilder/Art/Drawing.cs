using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace SlimeFarm.ContentBuilder;

/// <summary>One SVG source: its picture and the invisible elements that mark places in it.</summary>
sealed class Drawing
{
    static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    /// <summary>Of an anchor whose part keeps its own size.</summary>
    const float UsualRadius = 10;

    readonly List<(Drawing Part, Vector2 At, float Scale)> _parts = [];
    readonly XElement _root;
    readonly string _file;

    /// <summary>The viewBox, and whatever parts reach beyond it.</summary>
    SKRect _box;

    public Drawing(string file)
    {
        _file = file;
        _root = XDocument.Load(file).Root!;
        var box = Numbers(_root.Attribute("viewBox")?.Value);
        if (box.Length != 4 || box[0] != 0 || box[1] != 0)
            throw new BakeException($"{file}: the viewBox must begin at 0 0");
        _box = new SKRect(0, 0, box[2], box[3]);
    }

    /// <summary>Parts that keep their size when stretched (left, top, right, bottom), from the root's data-border.</summary>
    public float[] Border => Numbers(_root.Attribute("data-border")?.Value);

    public bool Has(string id) => Find(id) != null;

    /// <summary>Both ends of the line on the ground, or null.</summary>
    public (Vector2 From, Vector2 To)? Footprint =>
        Find("footprint") is { } line ? (PlaceOf(line, "x1", "y1"), PlaceOf(line, "x2", "y2")) : null;

    public IEnumerable<(string Name, Vector2 Point, float Radius)> Anchors =>
        from element in _root.Descendants(Svg + "circle")
        let id = element.Attribute("id")?.Value
        where id != null && id.StartsWith("anchor-")
        select (id["anchor-".Length..], PlaceOf(element, "cx", "cy"), Get(element, "r"));

    /// <summary>
    /// Hangs a part onto every anchor of a kind. It stands there on its footprint, else on its middle, and the anchor's radius sizes it.
    /// </summary>
    public void Add(string anchor, Drawing part)
    {
        var stand = part.Footprint is { } line ? (line.From + line.To) / 2 : new Vector2(part._box.Width, part._box.Height) / 2;
        var corner = new Vector2(_box.Left, _box.Top);
        foreach (var (name, point, radius) in Anchors.ToArray())
        {
            if (name.Split('-')[0] != anchor)
                continue;
            var scale = radius / UsualRadius;
            var at = corner + point - stand * scale;
            _parts.Add((part, at, scale));
            _box.Union(SKRect.Create(at.X, at.Y, part._box.Width * scale, part._box.Height * scale));
        }
    }

    /// <summary>Leaves only one element, in white with a grey line that is wide enough to cover the old one's edge.</summary>
    public void Isolate(string id)
    {
        var kept = Find(id)!;
        var others = kept.AncestorsAndSelf().SelectMany(static e => e.ElementsBeforeSelf().Concat(e.ElementsAfterSelf()));
        foreach (var other in others.Where(static e => e.Name != Svg + "defs" && e.Attribute("id")?.Value != "footprint").ToArray())
            other.Remove();
        kept.SetAttributeValue("fill", "#ffffff");
        kept.SetAttributeValue("stroke", "#a9a9b4");
        kept.SetAttributeValue("stroke-width", Get(kept, "stroke-width") + 1.5f);
    }

    /// <summary>Draws the whole picture into its own pixels; what sticks out of the viewBox is cut.</summary>
    public SKBitmap Render(float scale)
    {
        var (width, height) = ((int)MathF.Ceiling(_box.Width * scale), (int)MathF.Ceiling(_box.Height * scale));
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(pixels);
        canvas.Clear();
        canvas.Scale(scale);
        canvas.Translate(-_box.Left, -_box.Top);
        Paint(canvas);
        foreach (var (part, at, partScale) in _parts)
        {
            canvas.Save();
            canvas.Translate(at.X, at.Y);
            canvas.Scale(partScale);
            part.Paint(canvas);
            canvas.Restore();
        }
        return pixels;
    }

    void Paint(SKCanvas canvas)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(_root.ToString()) ?? throw new BakeException($"{_file}: this is no picture");
        canvas.DrawPicture(picture);
    }

    XElement? Find(string id) => _root.Descendants().FirstOrDefault(e => e.Attribute("id")?.Value == id);

    Vector2 PlaceOf(XElement element, string x, string y) => new(Get(element, x) - _box.Left, Get(element, y) - _box.Top);

    static float Get(XElement element, string name) =>
        float.Parse(element.Attribute(name)?.Value ?? "0", CultureInfo.InvariantCulture);

    static float[] Numbers(string? text) =>
        [.. (text ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries)
            .Select(n => float.Parse(n, CultureInfo.InvariantCulture))];
}
