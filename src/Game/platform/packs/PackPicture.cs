using SkiaSharp;

namespace SlimeFarm;

/// <summary>One picture of a pack. Only its two ends have been read; the rest is when somebody needs it.</summary>
public sealed class PackPicture(IFiles files, string path, SKSizeI size)
{
    public SKSizeI Size => size;

    public LoosePicture Pixels => field ??= new LoosePicture(size, Load);

    /// <summary>None when the file is damaged, or no longer the one that was checked.</summary>
    public Texture? Load()
    {
        if (ImageFileLoader.TryLoad(files, path, out var texture, out var error, PackLimits.Side) && texture.Size == size)
            return texture;
        Log.Warning($"The picture '{path}' is not what it was when its pack was checked: {error}");
        return null;
    }
}
