namespace SlimeFarm;

/// <summary>One favourite in the strip of the menu bar.</summary>
public sealed class UIFavoriteSlimeItem : Card
{
    readonly Image _picture = new() { Anchors = Anchors.Fill, Margin = 8 };
    StageActor_Slime? _slime;

    public UIFavoriteSlimeItem()
    {
        Size = new Vector2(64);
        Add(_picture);
        Clicked = () =>
        {
            if (_slime.IsAlive())
                new BM_SelectFavoriteSlime(_slime).Invoke();
        };
    }

    public void Setup(StageActor_Slime slime)
    {
        _slime = slime;
        _picture.ShowSlime(slime);
        Tip = new UIToolTipTrigger(RichText.Escape(slime.ObjectName));
    }
}
