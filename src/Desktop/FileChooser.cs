using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace SlimeFarm.Desktop;

/// <summary>
/// One question to the system's file chooser. It answers later, perhaps on another thread, and needs its filter until then.
/// </summary>
sealed unsafe class FileChooser
{
    readonly TaskCompletionSource<IReadOnlyList<string>> _answer = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly SDL_DialogFileFilter* _filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));

    public static Task<IReadOnlyList<string>> Show(SDL_Window* window, string title, string kind, string[] endings, bool many)
    {
        var chooser = new FileChooser();
        chooser._filter->name = (byte*)Marshal.StringToCoTaskMemUTF8(kind);
        chooser._filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8(string.Join(';', endings));
        var wishes = SDL_CreateProperties();
        SDL_SetPointerProperty(wishes, SDL_PROP_FILE_DIALOG_WINDOW_POINTER, (nint)window);
        SDL_SetPointerProperty(wishes, SDL_PROP_FILE_DIALOG_FILTERS_POINTER, (nint)chooser._filter);
        SDL_SetNumberProperty(wishes, SDL_PROP_FILE_DIALOG_NFILTERS_NUMBER, 1);
        SDL_SetBooleanProperty(wishes, SDL_PROP_FILE_DIALOG_MANY_BOOLEAN, many);
        SDL_SetStringProperty(wishes, SDL_PROP_FILE_DIALOG_TITLE_STRING, title);
        SDL_ShowFileDialogWithProperties(SDL_FileDialogType.SDL_FILEDIALOG_OPENFILE, &Hear, (nint)GCHandle.Alloc(chooser), wishes);
        SDL_DestroyProperties(wishes);
        return chooser._answer.Task;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(nint asker, byte** paths, int filter)
    {
        var handle = GCHandle.FromIntPtr(asker);
        ((FileChooser)handle.Target!).Answer(paths);
        handle.Free();
    }

    void Answer(byte** paths)
    {
        Marshal.FreeCoTaskMem((nint)_filter->name);
        Marshal.FreeCoTaskMem((nint)_filter->pattern);
        NativeMemory.Free(_filter);
        if (paths == null)
        {
            _answer.SetException(new IOException("The system has no file chooser: " + SDL_GetError()));
            return;
        }
        var chosen = new List<string>();
        for (; *paths != null; paths++)
            chosen.Add(Marshal.PtrToStringUTF8((nint)(*paths))!);
        _answer.SetResult(chosen.FindAll(static path => path != ""));
    }
}
