namespace SlimeFarm;

/// <summary>Lets the player choose pictures with the system's chooser. Where there is none, the task fails with an I/O error.</summary>
public static class NativeFileDialog
{
    /// <summary>None when he calls it off.</summary>
    public static async Task<string?> OpenImageFile(string title) => (await Open(title, many: false)).FirstOrDefault();

    /// <summary>Empty when he calls it off.</summary>
    public static Task<IReadOnlyList<string>> OpenImageFiles(string title) => Open(title, many: true);

    static Task<IReadOnlyList<string>> Open(string title, bool many) =>
        Services.Get<IWindow>().ChooseFiles(title, "Image Files", ["jpg", "jpeg", "png"], many);
}
