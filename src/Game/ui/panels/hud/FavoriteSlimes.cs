namespace SlimeFarm;

/// <summary>The player's favourites in a row, one picture each: a click finds the slime on the farm. Many of them scroll.</summary>
public sealed class FavoriteSlimes : UIWorldMenuBase, IUpdate
{
    const float Side = 64, Spacing = 8;

    /// <summary>For the frame of a picture that is chosen.</summary>
    const float Room = 8;

    /// <summary>The half one shows that there are more.</summary>
    const float MostSeen = 12.5f;

    readonly ScrollArea _area;
    readonly RowPool<UIFavoriteSlimeItem> _pool;
    StageActor_Slime[] _slimes = [];

    public FavoriteSlimes()
    {
        Solid = true; // between two pictures the pointer has not left
        var row = new Row { Spacing = Spacing, Padding = new Edges(Room) };
        _area = Add(new ScrollArea(row)
        {
            Horizontal = true, Vertical = false, SideRoom = 0, Height = Side + 2 * Room, Position = new Vector2(-Room),
        });
        _pool = new RowPool<UIFavoriteSlimeItem>(row, static () => new UIFavoriteSlimeItem());
    }

    /// <summary>Shows those of them that are favourites; false when none is.</summary>
    public bool Setup(IEnumerable<StageActor_Slime> slimes)
    {
        _slimes = [.. slimes.Where(IsFavorite)];
        _area.Width = Math.Min(_slimes.Length, MostSeen) * (Side + Spacing) - Spacing + 2 * Room;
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
