namespace SlimeFarm;

/// <summary>A kind that may come out of a merge.</summary>
public sealed class UISlimeMergeResultItem : UIComponentBase
{
    readonly UISlimeItem _slime;

    public UISlimeMergeResultItem() => _slime = Add(new UISlimeItem(68, 14));

    public void Setup(SlimeData slime)
    {
        if (CurrentStage is { } stage)
            _slime.Setup(slime, isUnknown: !stage.Data.Player.Context.SlimeBook.HasWithoutRarity(slime.guid));
    }
}
