namespace SlimeFarm;

/// <summary>Fetches pictures from the player's disk, off the frame, and tells him about those that will not do.</summary>
public sealed class PictureImport(UIComponentBase asker)
{
    bool _isBusy;

    /// <summary>Nothing while the chooser is open already, when it is called off, or when the asker has gone meanwhile.</summary>
    public async Task Run(string titleKey, bool many, Action<int> chosen, Action<Texture, string> loaded)
    {
        if (_isBusy)
            return;
        _isBusy = true;
        try
        {
            var shown = asker.UntilHidden;
            var paths = await Choose(GameLocalization.GetDefault(titleKey), many);
            if (paths.Count == 0 || paths[0] == "" || shown.IsCancellationRequested)
                return;
            chosen(paths.Count);
            foreach (var path in paths.OrderBy(Path.GetFileNameWithoutExtension, NaturalStringComparer.Instance))
            {
                var texture = await Load(path);
                shown.ThrowIfCancellationRequested();
                if (texture != null)
                    loaded(texture, path);
            }
        }
        finally
        {
            _isBusy = false;
        }
    }

    public static string NameOf(string prefix, string path) =>
        prefix + Path.GetFileNameWithoutExtension(path).Replace('/', '_').Replace('\\', '_').Replace("..", "_") + ".png";

    public void Tell(string notice) => asker.CurrentStage?.UI.ShowNotiBox(notice);

    async Task<IReadOnlyList<string>> Choose(string title, bool many)
    {
        try
        {
            return many ? await NativeFileDialog.OpenImageFiles(title) : [await NativeFileDialog.OpenImageFile(title) ?? ""];
        }
        catch (IOException e)
        {
            Log.Warning(e.Message);
            Tell(PackText.Get("NoChooser"));
            return [];
        }
    }

    async Task<Texture?> Load(string path)
    {
        var (files, texture, error) = (Services.Get<IFiles>(), default(Texture), ImageFileLoader.ELoadError.None);
        await Worker.Run(() => ImageFileLoader.TryLoad(files, path, out texture, out error));
        if (texture != null)
            return texture;
        var message = GameLocalization.GetDefault($"ELoadError.{error}");
        Log.Warning($"[LoadImage] {message} ({path})");
        Tell(message);
        return null;
    }
}
