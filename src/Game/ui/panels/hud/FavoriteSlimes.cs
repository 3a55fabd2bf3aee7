namespace SlimeFarm;

/// <summary>The player's favourites, one picture each: a click finds the slime on the farm.</summary>
public sealed class FavoriteSlimes : UIWorldMenuBase, IUpdate
{
    const int MostColumns = 14;

    readonly Grid _grid;
    readonly RowPool<UIFavoriteSlimeItem> _pool;
    StageActor_Slime[] _slimes = [];

    public FavoriteSlimes()
    {
        Solid = true; // between two pictures the pointer has not left
        _grid = Add(new Grid { Cell = new Vector2(64), Spacing = new Vector2(8) });
        _pool = new RowPool<UIFavoriteSlimeItem>(_grid, static () => new UIFavoriteSlimeItem());
    }

    /// <summary>Shows those of them that are favourites; false when none is.</summary>
    public bool Setup(IEnumerable<StageActor_Slime> slimes)
    {
        _slimes = [.. slimes.Where(IsFavorite)];
        _grid.Columns = Math.Clamp(_slimes.Length, 1, MostColumns);
        _pool.ReleaseAll();
        foreach (var slime in _slimes)
            _pool.Get().Setup(slime);
        return _slimes.Length > 0;
    }

    public void Update()
    {
        if (!Array.TrueForAll(_slimes, IsFavorite) && !Setup(_slimes))
            Hide();
        else if (Input.WentDown(PointerButton.Left) && !Ui.IsPointerOver)
            OnOtherObjectClicked();
    }

    static bool IsFavorite(StageActor_Slime slime) => slime.IsAlive() && slime.Context.IsFavorite;
}
