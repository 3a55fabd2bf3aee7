using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Reads a picture out of a file that anybody may have made. It may be used from any thread.</summary>
public static class ImageFileLoader
{
    public enum ELoadError { None, InvalidPath, FileNotFound, FileTooLarge, InvalidSignature, AccessDenied, LoadFailed }

    /// <summary>A picture that is wider or higher than <paramref name="longestSide"/> is too large, and is never decoded.</summary>
    public static bool TryLoad(
        IFiles files, string? path, [NotNullWhen(true)] out Texture? texture, out ELoadError error, int longestSide = PackLimits.ImportSide)
    {
        texture = null;
        error = Read(files, path, out var file);
        if (error != ELoadError.None)
            return false;
        if (Texture.ReadSize(file) is { } size && Math.Max(size.Width, size.Height) > longestSide)
            error = ELoadError.FileTooLarge;
        else if ((texture = Texture.Decode(file)) == null)
            error = ELoadError.LoadFailed;
        return texture != null;
    }

    static ELoadError Read(IFiles files, string? path, out byte[] file)
    {
        file = [];
        if (string.IsNullOrWhiteSpace(path))
            return ELoadError.InvalidPath;
        if (!files.Exists(path))
            return ELoadError.FileNotFound;
        try
        {
            file = files.ReadStart(path, PackLimits.ImageBytes + 1);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return ELoadError.AccessDenied;
        }
        if (file.Length > PackLimits.ImageBytes)
            return ELoadError.FileTooLarge;
        return Texture.IsPngOrJpeg(file) ? ELoadError.None : ELoadError.InvalidSignature;
    }
}
