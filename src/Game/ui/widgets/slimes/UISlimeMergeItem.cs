namespace SlimeFarm;

/// <summary>A slime that can go into the merge machine.</summary>
public sealed class UISlimeMergeItem : Card
{
    public static readonly Vector2 CellSize = new(87, 112);

    readonly SlimeWell _slime = new(67) { OwnAlign = Align.Center };
    readonly UISlimeStarGrade _starGrade = new(15) { OwnAlign = Align.Center };
    readonly Image _favorite = new("UI/heart") { Size = new Vector2(28), Anchors = Anchors.TopRight, Position = new Vector2(2, -2) };

    public UISlimeMergeItem()
    {
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 4, Pack = Align.Center, Align = Align.Center, Children = { _slime, _starGrade },
        });
        Children.Add(_favorite);
    }

    public void SetSelected(bool isSelected) => IsSelected = isSelected;

    public void SetSlime(UIPanelStageActorSlimeMergePresenter.ItemData itemData)
    {
        var slime = itemData.Slime;
        SetSelected(itemData.isSelected);
        _slime.Show(slime);
        _starGrade.SetGrade(slime.SlimeData.StarGrade);
        _favorite.Visible = slime.Context.IsFavorite;
        Tip = new UIToolTipTrigger("", RichText.Escape(slime.ObjectName));
    }
}
