namespace SlimeFarm;

/// <summary>A piece of scenery, or a set: a click hangs it up, after paying for it once.</summary>
public sealed class UIBackgroundItem : Card
{
    public static readonly Vector2 CellSize = new(179, 184);

    readonly SceneryPicture _picture = new() { Size = new Vector2(155, 92) };
    readonly Text _textName = new()
    {
        Style = Theme.Caption with { Line = 23 }, Align = Align.Center, OwnAlign = Align.Center, MaxLines = 1,
    };
    readonly Price _price = new(22) { OwnAlign = Align.Center };
    readonly Text _textState = new() { Style = Theme.Caption, Color = Theme.SoftInk, OwnAlign = Align.Center };
    readonly Row _needs;
    readonly Text _textNeeds = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };

    public UIBackgroundItem()
    {
        _needs = new Row
        {
            Spacing = 6, Align = Align.Center, OwnAlign = Align.Center,
            Children = { new Image("UI/home") { Size = new Vector2(26) }, _textNeeds },
        };
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = Theme.CardPadding, Spacing = 6, Align = Align.Stretch,
            Children = { _picture, _textName, _price, _textState, _needs },
        });
    }

    /// <param name="data">The piece or the set.</param>
    /// <param name="isOurs">It is free, or paid.</param>
    /// <param name="isInUse">It hangs behind the farm.</param>
    /// <param name="isLocked">It needs a larger farm house.</param>
    /// <param name="ownedGems">For the colour of the price.</param>
    public void Refresh(StageSceneryData data, bool isOurs, bool isInUse, bool isLocked, int ownedGems)
    {
        Name = "Scenery" + data.name;
        IsSelected = isInUse;
        IsLocked = isLocked && !isOurs;
        _picture.Show(data);
        _textName.Value = data.GetObjectName();
        _textName.Color = IsLocked ? Theme.FlatText : Theme.Ink;
        _price.Visible = !isOurs && !IsLocked;
        _price.Set(data.GemPrice, ownedGems);
        _textState.Visible = isOurs;
        _textState.Value = isInUse ? GameLocalization.Get("Panel", "Decorations.InUse") : GameLocalization.GetDefault("Owned");
        _needs.Visible = IsLocked;
        _textNeeds.Value = $"Lv.{data.LimitFarmLevel}";
    }
}
