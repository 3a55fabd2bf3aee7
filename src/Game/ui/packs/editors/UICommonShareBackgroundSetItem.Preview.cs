using SkiaSharp;

namespace SlimeFarm;

/// <summary>One picture of the whole scenery: layers and ground over the base, the frame around them, and black behind it all.</summary>
public sealed partial class UICommonShareBackgroundSetItem
{
    /// <summary>None without a base. Two rows of one slot are an error.</summary>
    public static Texture? BuildPreviewTexture2D(IReadOnlyList<UIShareBackgroundLayerRow> rows)
    {
        var baseRow = rows.FirstOrDefault(static row => row.BGLayer == PackSlots.Base) ?? rows.FirstOrDefault();
        if (baseRow?.BGTextures is not [var first, ..])
            return null;
        if (rows.Count == 1)
            return first.FlattenAlpha(SKColors.Black);
        var picture = new Texture(Math.Min(first.Width, PackLimits.Side), Math.Min(first.Height, PackLimits.Side));
        for (var slot = 0; slot <= PackSlots.Ground; slot++)
        {
            if (rows.SingleOrDefault(row => row.BGLayer == slot)?.BGTextures is [var layer, ..])
                Lay(picture, layer, repeats: slot == PackSlots.Ground);
        }
        if (rows.FirstOrDefault(static row => row.BGLayer == PackSlots.Frame) is { BGTextures: [var frame, ..] } frameRow)
            picture = Enframe(picture, frame, frameRow.GetSpriteBorder());
        return picture.CropTo(PackLimits.Side).FlattenAlpha(SKColors.Black);
    }

    static void Lay(Texture picture, Texture layer, bool repeats)
    {
        var width = repeats ? picture.Width : Math.Min(picture.Width, layer.Width);
        for (var y = 0; y < Math.Min(picture.Height, layer.Height); y++)
        {
            for (var x = 0; x < width; x++)
                picture[x, y] = layer[x % layer.Width, y].Over(picture[x, y]);
        }
    }

    static Texture Enframe(Texture picture, Texture frame, Vector4 border)
    {
        border = Vector4.Max(Vector4.Round(border), Vector4.Zero);
        var (left, bottom, right, top) = ((int)border.X, (int)border.Y, (int)border.Z, (int)border.W);
        var framed = new Texture(picture.Width + left + right, picture.Height + bottom + top);
        for (var y = 0; y < framed.Height; y++)
        {
            var row = Slice(y, bottom, top, picture.Height, frame.Height);
            for (var x = 0; x < framed.Width; x++)
            {
                if (x >= left && x < left + picture.Width && y >= bottom && y < bottom + picture.Height)
                    framed[x, y] = picture[x - left, y - bottom];
                if (row != null && Slice(x, left, right, picture.Width, frame.Width) is { } column)
                    framed[x, y] = frame[column, row.Value].OverStraight(framed[x, y]);
            }
        }
        return framed;
    }

    /// <summary>Which column or row of the frame lies at a place: its ends keep their size, and its middle repeats if it has one.</summary>
    static int? Slice(int at, int start, int end, int inside, int length)
    {
        if (at < start)
            return Math.Min(at, length - 1);
        if (at >= start + inside)
            return Math.Clamp(length - end + at - start - inside, 0, length - 1);
        var middle = length - start - end;
        return middle < 1 ? null : start + (at - start) % middle;
    }
}
