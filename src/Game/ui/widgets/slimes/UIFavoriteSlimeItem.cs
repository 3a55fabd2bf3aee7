namespace SlimeFarm;

/// <summary>One favourite in the strip of the menu bar: a click finds it on the farm, a right click shows it in detail.</summary>
public sealed class UIFavoriteSlimeItem : Card
{
    readonly Image _picture = new() { Anchors = Anchors.Fill, Margin = 8 };
    readonly UISlimeRarityImage _rarityImage = new(28) { Position = new Vector2(-6), Touchable = false };

    public UIFavoriteSlimeItem()
    {
        Size = new Vector2(64);
        Add(_picture);
        Add(_rarityImage);
        Clicked = () =>
        {
            if (Slime.IsAlive())
                new BM_SelectFavoriteSlime(Slime).Invoke();
        };
        RightClicked = () =>
        {
            if (Slime.IsAlive())
                WorldMessageBroker.Publish(new ShowStageActorStat(Slime, UseAnotherWindow: false));
        };
    }

    public StageActor_Slime? Slime { get; private set; }

    public void Setup(StageActor_Slime slime)
    {
        Slime = slime;
        _picture.ShowSlime(slime);
        _rarityImage.SetRarity(slime.Context.Rarity);
        Tip = new UIToolTipTrigger($"{RichText.Escape(slime.ObjectName)} {NumberUtils.ToLevel(slime.GetLevel())}");
    }
}
