namespace SlimeFarm;

/// <summary>The player's favourites, one picture each: a click finds the slime on the farm.</summary>
public sealed class FavoriteSlimes : Row, IClosesWithEscape
{
    readonly RowPool<UIFavoriteSlimeItem> _pool;

    public FavoriteSlimes()
    {
        Spacing = 8;
        Visible = false;
        _pool = new RowPool<UIFavoriteSlimeItem>(this, static () => new UIFavoriteSlimeItem());
    }

    public bool TryClose()
    {
        Visible = false;
        return true;
    }

    public void Setup(IEnumerable<StageActor_Slime> slimes)
    {
        _pool.ReleaseAll();
        foreach (var slime in slimes)
            _pool.Get().Setup(slime);
    }
}
