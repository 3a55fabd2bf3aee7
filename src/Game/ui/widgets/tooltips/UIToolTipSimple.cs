namespace SlimeFarm;

/// <summary>The one tooltip box: a title, a description and the sections that a <see cref="UIToolTipTrigger"/> asks for.</summary>
public sealed class UIToolTipSimple : TipHost
{
    /// <summary>So wide a box still fits beside a large panel.</summary>
    const float WidestDesc = 312;

    const float WidestLonelyDesc = 260;

    /// <summary>What a player has written about his pack may be longer than the screen is high.</summary>
    const int MostLines = 14;

    readonly Text _textTitle = new() { Style = Theme.Button with { Line = 34 }, Color = Theme.White };
    readonly Text _textDesc = new() { Style = Theme.Caption, Color = Theme.InkGlassText, MaxLines = MostLines };

    public UIToolTipSimple() : base(new Tooltip())
    {
        foreach (var row in (Control[])[_textTitle, _textDesc, PreferCrops, PreferFoods, PreferSlime, CustomRawImage])
            Box.Add(row);
    }

    public UIToolTipSimplePreferCrops PreferCrops { get; } = new();

    public UIToolTipSimplePreferFood PreferFoods { get; } = new();

    public UIToolTipSimplePreferSlime PreferSlime { get; } = new();

    public Image CustomRawImage { get; } = new() { OwnAlign = Align.Center, Visible = false };

    /// <summary>A description alone makes a narrow box.</summary>
    public void Refresh(string desc)
    {
        Refresh("", desc);
        SetLayoutElementDescMaxWidth(WidestLonelyDesc);
    }

    /// <summary>An empty text takes no room.</summary>
    public void Refresh(string title, string desc)
    {
        (_textTitle.Value, _textTitle.Visible) = (title, title != "");
        (_textDesc.Value, _textDesc.Visible) = (desc, desc != "");
    }

    public void Refresh(SlimeData data) => Refresh(data.GetObjectName(), data.ActorDescriptionLocalized);

    public void SetLayoutElementDescMaxWidth(float width) => Box.MaxWidth = width + ((Tooltip)Box).Padding.Sum.X;

    public override void Show(bool show)
    {
        if (show) // a box that fades keeps its shape
            PreferCrops.Visible = PreferFoods.Visible = PreferSlime.Visible = CustomRawImage.Visible = false;
        base.Show(show);
    }

    public void ShowCustomData(UIToolTipCustomData? customData)
    {
        try
        {
            if (customData?.Crop is { } crop)
                PreferCrops.Setup(crop);
            if (customData?.Food is { } food)
                PreferFoods.Setup(food);
            if (customData?.Slime is { } slime)
                PreferSlime.Setup(slime);
            if (customData?.Picture is { } picture)
                ShowPicture(picture);
        }
        catch (Exception e)
        {
            Log.Exception(e, "Filling a tooltip failed");
        }
    }

    protected override bool TryShow(object tip)
    {
        if (tip is not UIToolTipTrigger trigger || trigger is { Title: "", Description: "" })
            return false;
        SetLayoutElementDescMaxWidth(WidestDesc);
        if (trigger is { Title: "", CustomData: null })
            Refresh(trigger.Description);
        else
            Refresh(trigger.Title, trigger.Description);
        Show(true);
        ShowCustomData(trigger.CustomData);
        return true;
    }

    protected override Control SubjectOf(Control owner) => owner.FindParent<Card>() ?? owner;

    void ShowPicture(Sprite picture)
    {
        (CustomRawImage.Sprite, CustomRawImage.Visible) = (picture, true);
        CustomRawImage.FitWidth(picture.Size.Width switch { < 64 => 64, < 128 => 128, _ => 230 });
    }
}
