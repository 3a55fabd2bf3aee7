namespace SlimeFarm;

/// <summary>
/// What the four editors have in common: a preview beside the tools, title and description below, and the way from a check to a pack.
/// </summary>
public abstract class UICommonShareEditor : UIComponentBase
{
    protected const float PreviewWidth = 520;

    const string CounterKey = "SteamUGCContentUploadCounter";

    protected static readonly Vector2 PreviewSize = new(PreviewWidth, 360);

    readonly InputField _title = new() { Name = "PackTitle", MaxLength = PackLimits.LongestTitle };
    readonly InputField _description = new() { Name = "PackDescription", MaxLength = PackLimits.LongestDescription };
    readonly Text _status = new() { Name = "PackStatus", Style = Theme.Body, Grow = 1, MaxLines = 2 };
    readonly PackButton _detail = PackButton.Small("ShowFolder", "UI/glyph-folder");
    readonly PackButton _review = new("Review", "UI/glyph-check");
    readonly PackButton _update = new("Update") { Color = JellyColor.Leaf };
    readonly PackButton _publish = new("Publish");

    protected UICommonShareEditor()
    {
        Import = new PictureImport(this);
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 16, Align = Align.Stretch,
            Children =
            {
                new Control { Grow = 1, Height = 0, Children = { Preview, Tools } },
                new Row { Spacing = 24, Children = { Labelled("Title", _title, 1), Labelled("Description", _description, 2) } },
                new Row
                {
                    Height = 66, Spacing = Theme.ButtonGap, Align = Align.Center,
                    Children = { _status, _detail, _review, _publish, _update },
                },
            },
        });
        _review.Clicked = Review;
        _publish.Clicked = Publish;
        _update.Clicked = () => TryHandOver(Params.OnUpdateUGC);
        _detail.Clicked = () => Params.OnOpenSteamDetail?.Invoke(Params.Origin);
    }

    public SteamUGCContent Contents { get; } = new();

    public int SteamUGCContentUploadCounter { get; private set; } = Services.Get<Preferences>().GetInt(CounterKey, 1);

    /// <summary>The last check was passed, and nothing has been made since.</summary>
    public bool IsReviewed
    {
        get => _publish.Enabled;
        private set => (_publish.Enabled, _update.Enabled, _review.Color) = (value, value, value ? JellyColor.Milk : JellyColor.Leaf);
    }

    protected UICommonSteamShareParams Params { get; private set; } = new();

    protected PictureImport Import { get; }

    protected Control Preview { get; } = new() { Anchors = Anchors.LeftEdge, Width = PreviewWidth };

    protected Control Tools { get; } = new() { Anchors = Anchors.Fill, Margin = new Edges(PreviewWidth + 28, 0, 0, 0) };

    /// <summary>For a new pack everything stays as it was left; for one that is changed, the editor shows that one.</summary>
    public void Setup(UICommonSteamShareParams parameters)
    {
        Params = parameters;
        IsReviewed = false;
        Say(PackText.Get("ReviewFirst"), Theme.SoftInk);
        _update.Visible = _detail.Visible = parameters.Origin != null;
        _publish.Color = parameters.Origin == null ? JellyColor.Leaf : JellyColor.Milk;
        OnSetup();
        if (parameters.Origin is not { } origin || !SteamControllerUtil.TryGetMetaAndDataJson(origin, out var meta, out var dataJson))
            return;
        (_title.Value, _description.Value) = (meta.Title, meta.Description);
        LoadOrigin(origin, dataJson).Forget("Opening a pack");
    }

    /// <summary>Gathers what the editor shows into <see cref="Contents"/>.</summary>
    public void BuildContent()
    {
        Contents.Clear();
        (Contents.Title, Contents.Description) = (_title.Value, _description.Value);
        try
        {
            BuildPictures();
        }
        catch (Exception e)
        {
            Log.Exception(e, "Building a pack failed");
        }
    }

    /// <summary>What is wrong stays in sight beside the buttons, with or without a message.</summary>
    public bool IsValidContent(bool showMessage)
    {
        if ((CheckPictures() ?? CheckWords()) is not { } refusal)
        {
            Say("", Theme.SoftInk);
            if (showMessage)
                Import.Tell(GameLocalization.GetDefault("SteamUGC.ValidationPassed"));
            return true;
        }
        var message = refusal.Where + GameLocalization.GetDefault(refusal.Key);
        Log.Warning(refusal.LogLine);
        Say(message, Theme.Alert);
        if (showMessage)
            ShowRefusal(message);
        return false;
    }

    protected virtual void OnSetup() { }

    protected abstract Task LoadTextureAsync(SteamSubscribedItemInfo info, string dataJson);

    protected abstract void BuildPictures();

    protected abstract Refusal? CheckPictures();

    protected virtual void ShowRefusal(string message) => Import.Tell(message);

    static Column Labelled(string key, InputField field, float grow)
    {
        var name = new PanelText("Packs." + key, Theme.Notice);
        var label = new Row { Spacing = 12, Align = Align.Center, Children = { name, PackText.Hint(key + "Rule") } };
        return new Column { Grow = grow, Spacing = 4, Align = Align.Stretch, Children = { label, field } };
    }

    /// <summary>Half a pack must not be made into a whole one.</summary>
    async Task LoadOrigin(SteamSubscribedItemInfo origin, string dataJson)
    {
        await Wait.Until(() => Enabled); // a pack that was opened before must not lay its pictures over this one's
        Enabled = false;
        try
        {
            await LoadTextureAsync(origin, dataJson);
        }
        finally
        {
            Enabled = true;
        }
    }

    Refusal? CheckWords()
    {
        if (IsShort(Contents.Title, PackLimits.ShortestTitle))
            return new Refusal("SteamUGC.RequireTitleMinLength", "Title must be at least 3 characters long.");
        if (IsShort(Contents.Description, PackLimits.ShortestDescription))
            return new Refusal("SteamUGC.RequireDescriptionMinLength", "Description must be at least 10 characters long.");
        return null;

        static bool IsShort(string? text, int least) => string.IsNullOrWhiteSpace(text) || text.Length < least;
    }

    void Review()
    {
        BuildContent();
        IsReviewed = IsValidContent(showMessage: true);
    }

    void Publish()
    {
        if (!TryHandOver(Params.OnPublishUGC))
            return;
        var preferences = Services.Get<Preferences>();
        preferences.Set(CounterKey, ++SteamUGCContentUploadCounter);
        preferences.Save();
    }

    bool TryHandOver(Action<SteamUGCContent>? receiver)
    {
        IsReviewed = false;
        BuildContent();
        if (!IsValidContent(showMessage: false))
            return false;
        Say(PackText.Get("ReviewFirst"), Theme.SoftInk);
        receiver?.Invoke(Contents);
        return true;
    }

    void Say(string status, Color color) => (_status.Value, _status.Color) = (status, color);

    /// <summary>Why there can be no pack yet: the key of what the player is told, a line for the log, and where to look.</summary>
    protected readonly record struct Refusal(string Key, string LogLine, string Where = "")
    {
        public static readonly Refusal NoPreview = new("Failed to convert preview texture.", "텍스처 변환에 실패했습니다.");
        public static readonly Refusal TooMany = new("SteamUGC.TooManyImages", "Too many images.");
    }
}
