namespace SlimeFarm;

/// <summary>
/// Turns packs into records like any others. A pack that has changed keeps its record, which things on the farm hold on to.
/// </summary>
public sealed class PackRecords(GameDatabase database)
{
    const float PixelsPerUnit = 100, GroundHeight = 0.8f;

    static readonly Vector2 Foot = new(0.5f, 1);

    /// <summary>The front edge of every ground reaches a little above the line on which it is hung.</summary>
    static readonly Vector2 GroundFoot = new(0.5f, 0.3f);

    public ISharedRecord? Find(ulong id) => database.TryGetDataByGuid<Record>(PackGuid.Of(id), out var found) ? (ISharedRecord)found : null;

    public void Remove(ulong id) => database.Remove(PackGuid.Of(id));

    /// <summary>A pack of decorations only names other records, and has none of its own.</summary>
    public void Put(Pack pack)
    {
        switch (pack.Data)
        {
            case DecorationDataUGC decoration:
                PutDecoration(pack, decoration);
                break;
            case BackgroundDataUGC layer:
                PutLayer(pack, layer).GemPrice = PackLimits.BackgroundPrice;
                break;
            case BackgroundSetDataUGC set:
                PutSet(pack, set.GetLayers());
                break;
            default:
                Remove(pack.Id);
                break;
        }
    }

    void PutDecoration(Pack pack, DecorationDataUGC data)
    {
        var record = Take<DecorationDataSteamUGC>(pack);
        record.Frames = data.CustomSpritesName.ConvertAll(name => pack.Pictures[name].Pixels.ToSprite(Foot, PixelsPerUnit));
        record.FrameRate = data.FrameRate;
        record.PricePurchase[EItemType.Gem] = PackLimits.DecorationPrice;
        (record.Depth, record.LawnShare) = (-0.1f, 1); // at the front of the lawn, like most small things
        Templates.Forget(record);
    }

    StageSceneryData PutLayer(Pack pack, BackgroundDataUGC layer)
    {
        var (sprite, speed) = (SpriteOf(pack, layer), SpeedOf(pack, layer));
        if (layer.Layer == PackSlots.Frame)
        {
            var frame = Take<StageBackgroundFrameDataSteamUGC>(pack);
            frame.BackgroundFrameImage = sprite;
            return frame;
        }
        if (layer.Layer == PackSlots.Ground)
        {
            var ground = Take<StageBackgroundGroundDataSteamUGC>(pack);
            (ground.BackgroundGroundImage, ground.scrollSpeed) = (sprite, new Vector2(speed, 0));
            ground.LawnImage = database.GetDataList<StageBackgroundGroundData>()[0].LawnImage; // a pack brings the edge only
            return ground;
        }
        var background = Take<StageBackgroundDataSteamUGC>(pack);
        (background.Layer, background.BackgroundImage, background.scrollSpeed_x) = (layer.Layer, sprite, speed);
        return background;
    }

    void PutSet(Pack pack, List<BackgroundDataUGC> layers)
    {
        var set = Take<StageBackgroundSetDataSteamUGC>(pack);
        set.CachedSprite = layers.ToDictionary(static layer => layer.Layer, layer => SpriteOf(pack, layer));
        set.CachedScrollSpeed = layers.ToDictionary(static layer => layer.Layer, layer => SpeedOf(pack, layer));
        set.CachedAnimationFrame = layers.ToDictionary(static layer => layer.Layer, static _ => 1);
    }

    T Take<T>(Pack pack) where T : Record, ISharedRecord, new()
    {
        if (Find(pack.Id) is not T record)
        {
            var guid = PackGuid.Of(pack.Id);
            Remove(pack.Id);
            database.Add(record = new T { guid = guid, name = guid, title = guid });
        }
        (record.Meta, record.icon) = (pack.Meta, pack.Cover);
        return record;
    }

    static Sprite SpriteOf(Pack pack, BackgroundDataUGC layer)
    {
        var pixels = pack.Pictures[layer.CustomSpritesName[0]].Pixels;
        return layer.Layer switch
        {
            PackSlots.Ground => pixels.ToSprite(GroundFoot, pixels.Size.Height / GroundHeight),
            PackSlots.Frame => pixels.ToSprite(new Vector2(0.5f), PixelsPerUnit, layer.CustomSpriteBorder.ToSlices()),
            _ => pixels.ToSprite(Foot, PixelsPerUnit),
        };
    }

    /// <summary>A pack counts in widths of the picture, the farm in its pixels.</summary>
    static float SpeedOf(Pack pack, BackgroundDataUGC layer) => layer.ScrollSpeed * pack.Pictures[layer.CustomSpritesName[0]].Size.Width;
}
