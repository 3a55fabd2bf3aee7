using System.Text;

namespace SlimeFarm;

/// <summary>
/// Fills a folder with a pack. Pictures are numbered and encoded anew: no name and no note of the player's files goes along.
/// </summary>
public sealed class PackWriter(IFiles files, string folder)
{
    int _pictures;

    /// <param name="meta">What the pack says about itself.</param>
    /// <param name="content">Out of an editor.</param>
    /// <param name="farm">What a pack of decorations holds; the other kinds have none.</param>
    public void Write(DataSteamUGCMeta meta, SteamUGCContent content, DataSteamUGCDecorationPack? farm)
    {
        WriteJson(Pack.DataFile, meta.Kind switch
        {
            EPackKind.DecorationItem => new DecorationDataUGC
            {
                CustomSpritesName = WritePictures(content.DecorationItemTexture2D!), FrameRate = content.DecorationFrame,
            },
            EPackKind.BackgroundItem => WriteLayers(content).Single(),
            EPackKind.BackgroundSet => BackgroundSetDataUGC.Of(WriteLayers(content)),
            _ => farm!,
        });
        WritePicture(Pack.PreviewFile, content.PreviewTexture2D!.ShrinkTo(PackLimits.Side));
        WriteJson(Pack.MetaFile, meta);
    }

    /// <summary>A row that was left empty is no layer.</summary>
    List<BackgroundDataUGC> WriteLayers(SteamUGCContent content) =>
    [
        .. content.BackgroundItemTexture2D!.Where(static slot => slot.Value.Count > 0).Select(slot => new BackgroundDataUGC
        {
            Layer = slot.Key,
            CustomSpritesName = WritePictures(slot.Value),
            CustomSpriteBorder = content.BackgroundItemTexture2DBorder![slot.Key],
            ScrollSpeed = content.BackgroundItemScrollSpeed![slot.Key],
        }),
    ];

    List<string> WritePictures(List<Texture> pictures) => pictures.ConvertAll(picture => WritePicture($"{++_pictures}.png", picture));

    string WritePicture(string name, Texture picture)
    {
        files.Write(Path.Combine(folder, name), picture.EncodeToPng());
        return name;
    }

    void WriteJson(string name, object record) => files.Write(Path.Combine(folder, name), Encoding.UTF8.GetBytes(PackJson.Write(record)));
}
