using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>The whole interface: four canvases from back to front, and its part of every frame.</summary>
public static class Ui
{
    /// <summary>Things that belong to places on the stage.</summary>
    public static readonly UiCanvas World = new("World");

    /// <summary>Panels.</summary>
    public static readonly UiCanvas Main = new("Main");

    /// <summary>Questions, notices, the cursor's picture: usable while the main canvas is locked.</summary>
    public static readonly UiCanvas Overlay = new("Overlay");

    public static readonly UiCanvas Top = new("Top");

    internal static readonly UiCanvas[] Canvases = [World, Main, Overlay, Top];

    static readonly RunList<IUpdate> Updates = new();
    static readonly List<Control> Again = [];

    /// <summary>Hears of every press of a button, toggle or slider before it acts; false refuses it. For sounds and tutorials.</summary>
    public static Func<Control, bool>? Pressing { get; set; }

    /// <summary>
    /// True while something on the stage waits for keys: then they don't begin a walk through the controls, only Tab does.
    /// </summary>
    public static Func<bool>? KeysAreForStage { get; set; }

    /// <summary>What a click on the stage would be about now, as a control's <see cref="Control.Subject"/> says it.</summary>
    public static Func<object?>? SubjectOnStage { get; set; }

    /// <summary>The stage waits for keys, and no panel that is open keeps them from it.</summary>
    public static bool StageHearsKeys => KeysAreForStage?.Invoke() == true && !IsTyping && FrontmostScope() == null;

    /// <summary>The pointer is over the interface or busy with it: the stage behind leaves it alone.</summary>
    public static bool IsPointerOver => UiPointer.IsOver;

    /// <summary>The foremost control under the pointer; none while a gesture on the stage runs.</summary>
    public static Control? Hovered => UiPointer.Hit;

    /// <summary>The control that the keyboard works on.</summary>
    public static Pressable? Focused => UiKeyboard.Focused;

    /// <summary>The player has used the keyboard since his last click, and sees where it is.</summary>
    public static bool UsesKeys => UiKeyboard.ShowsFocus;

    /// <summary>A text is being edited, or was until the key of this frame: no key is meant for the game.</summary>
    public static bool IsTyping => UiKeyboard.IsTyping;

    /// <summary>The first shown control of that name, the foremost canvas first.</summary>
    public static Control? Find(string name) => Find<Control>(name);

    /// <summary>The first one of its kind.</summary>
    public static T? Find<T>(string? name = null) where T : Control
    {
        for (var i = Canvases.Length - 1; i >= 0; i--)
        {
            if (FindBelow<T>(Canvases[i], name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Every shown control, the foremost canvas first, parents before their children.</summary>
    public static IEnumerable<Control> EnumerateVisible()
    {
        for (var i = Canvases.Length - 1; i >= 0; i--)
        {
            foreach (var control in Below(Canvases[i]))
                yield return control;
        }
    }

    public static void Draw(SKCanvas canvas)
    {
        foreach (var layer in Canvases)
        {
            CachedDrawing.Density = layer.Density;
            layer.Render(canvas);
        }
    }

    /// <summary>Lays a hidden control out and draws it where nobody sees it, so that it is there at once when it is shown.</summary>
    public static void Prepare(Control control)
    {
        if (control.Visible || control.FindParent<UiCanvas>() is not { } layer)
            return;
        control.Visible = true;
        try
        {
            Layout();
            CachedDrawing.Density = layer.Density;
            using var recorder = new SKPictureRecorder();
            var canvas = recorder.BeginRecording(new SKRect(0, 0, Screen.Size.X, Screen.Size.Y));
            canvas.Scale(layer.Density);
            control.Render(canvas);
            recorder.EndRecording().Dispose();
        }
        finally
        {
            control.Visible = false;
        }
    }

    /// <summary>The foremost control under a window pixel.</summary>
    public static Control? Hit(Vector2 pixel)
    {
        for (var i = Canvases.Length - 1; i >= 0; i--)
        {
            if (Canvases[i].Hit(pixel) is { } hit)
                return hit;
        }
        return null;
    }

    /// <summary>Hands the player's input to the controls.</summary>
    internal static void Update()
    {
        Guard(UiPointer.Update, "Answering the pointer failed");
        Guard(UiKeyboard.Update, "Answering a key failed");
    }

    /// <summary>Moves what moves by itself, then finds all places that have changed.</summary>
    internal static void Layout()
    {
        Updates.Run(static u => u.Update());
        WorldToUIFollow.Update();
        foreach (var canvas in Canvases)
            canvas.Layout();
        if (Again.Count > 0)
            LayoutRest();
    }

    /// <summary>For controls that learn only while they are laid out that they need another size.</summary>
    internal static void LayoutAgain(Control control) => Again.Add(control);

    internal static void Started(object part)
    {
        if (part is IUpdate update)
            Updates.Add(update);
    }

    internal static void Stopped(object part)
    {
        if (part is IUpdate update)
            Updates.Remove(update);
        if (part is Control control)
            UiPointer.Forget(control);
    }

    internal static void Reset()
    {
        Pressing = null;
        KeysAreForStage = null;
        SubjectOnStage = null;
        foreach (var canvas in Canvases)
        {
            canvas.Children.Clear();
            (canvas.Visible, canvas.Touchable, canvas.Enabled, canvas.Alpha, canvas.SizeFactor) = (true, true, true, 1, 1);
        }
        Again.Clear();
        CachedDrawing.Reset();
        WorldToUIFollow.Reset();
        UiPointer.Reset();
        UiKeyboard.Reset();
    }

    /// <summary>The foremost shown control that keeps the keyboard to itself. What lies in a locked canvas has stepped back.</summary>
    internal static Control? FrontmostScope()
    {
        for (var i = Canvases.Length - 1; i >= 0; i--)
        {
            if (Canvases[i].Touchable && LastScopeIn(Canvases[i]) is { } scope)
                return scope;
        }
        return null;
    }

    static Control? LastScopeIn(Control control)
    {
        if (!control.Visible)
            return null;
        for (var i = control.HasChildren ? control.Children.Count - 1 : -1; i >= 0; i--)
        {
            if (LastScopeIn(control.Children[i]) is { } scope)
                return scope;
        }
        return control.IsFocusScope ? control : null;
    }

    /// <summary>What a button does may fail; the game goes on.</summary>
    static void Guard(Action answer, string failure)
    {
        try
        {
            answer();
        }
        catch (Exception e)
        {
            Log.Exception(e, failure);
        }
    }

    static void LayoutRest()
    {
        foreach (var control in Again)
            control.InvalidateLayout();
        Again.Clear();
        foreach (var canvas in Canvases)
            canvas.Layout();
    }

    static T? FindBelow<T>(Control control, string? name) where T : Control
    {
        if (!control.Visible)
            return null;
        var found = name == null || control.Name == name ? control as T : null;
        for (var i = 0; found == null && control.HasChildren && i < control.Children.Count; i++)
            found = FindBelow<T>(control.Children[i], name);
        return found;
    }

    static IEnumerable<Control> Below(Control control)
    {
        if (!control.Visible)
            yield break;
        yield return control;
        for (var i = 0; control.HasChildren && i < control.Children.Count; i++)
        {
            foreach (var child in Below(control.Children[i]))
                yield return child;
        }
    }
}
