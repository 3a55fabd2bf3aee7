namespace SlimeFarm;

/// <summary>A slime that has left the farm: it can be called back, or forgotten.</summary>
public sealed class UIBungalowSlimeRestoreItem : ListCard
{
    readonly SlimeWell _slime;
    readonly UISlimeStarGrade _starGrade = new(28);
    readonly Price _textItemPrice = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonItem = new() { Height = 58 };
    readonly IconButton _buttonDelete = new("UI/glyph-delete", 58, 0.5f);
    int _instanceId;

    public UIBungalowSlimeRestoreItem() : this(new SlimeWell(102)) { }

    UIBungalowSlimeRestoreItem(SlimeWell slime) : base(rightWidth: 280, slime)
    {
        _slime = slime;
        Fact.Children.Clear();
        Fact.Children.Add(_starGrade);
        ItemName.Rich = false;
        Right.Add(new Row
        {
            Spacing = Theme.ButtonGap, Align = Align.End, Children = { _buttonDelete, Priced(_textItemPrice, _buttonItem) },
        });
        _buttonItem.Clicked = () => new BM_SlimeLeavedRestore(_instanceId).Invoke();
        _buttonDelete.Clicked = () => new BM_SlimeLeavedDelete(_instanceId).Invoke();
    }

    public void Refresh(UICommonSlimeLeavedContainer.ItemData itemData, int ownedGems)
    {
        var (left, kind) = itemData;
        _instanceId = left.RestoreData.InstanceId;
        _slime.Show(kind, left.RestoreData.Payload as StageActor_SlimeContext);
        ItemName.Value = kind == null
            ? left.RestoreData.ObjectName
            : kind.FindGivenName(left.RestoreData.ObjectName) ?? kind.GetObjectName();
        ItemDesc.Value = kind?.ActorDescriptionLocalized ?? "";
        _starGrade.SetGrade(kind?.StarGrade ?? 0);
        _textItemPrice.Visible = left.Price > 0;
        _textItemPrice.Set(left.Price, ownedGems);
        _buttonItem.Name = $"CallBack{_instanceId}";
        _buttonItem.Label = GameLocalization.Get("Panel", "Bungalow.CallBack");
        _buttonItem.Color = ownedGems >= left.Price ? JellyColor.Leaf : JellyColor.Milk;
        _buttonDelete.Name = $"Forget{_instanceId}";
        _buttonDelete.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "Bungalow.Forget"));
    }
}
