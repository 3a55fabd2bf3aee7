namespace SlimeFarm;

/// <summary>
/// One of the two places in the merge panel: who is chosen for it, and below, who could be. Where there is little room the portrait gives
/// way, so that two rows of the list can be seen.
/// </summary>
public sealed class MergeSide : Control
{
    /// <summary>The room between the two.</summary>
    public const float Distance = 24;

    const float Hop = -10, HopSeconds = 0.2f;
    const float Portrait = 120, BelowPortrait = 24, SmallestShare = 0.6f;
    const float Gap = 8;

    static readonly Edges Around = new(2, 6, 2, 0);

    readonly SlimeWell _chosen = new(Portrait) { Origin = new Vector2(0.5f, 0) };
    readonly UISlimeStarGrade _stars = new(26) { Anchors = Anchors.Bottom, Position = new Vector2(0, 13) };
    readonly LongList<UISlimeMergeItem> _gridView;
    readonly ScrollPane _list;
    StageActor_Slime[] _slimes = [];
    StageActor_Slime? _selected;

    public MergeSide(string name)
    {
        _gridView = new LongList<UISlimeMergeItem>(static () => new UISlimeMergeItem(), (cell, index) =>
        {
            var slime = _slimes[index];
            cell.SetSlime(new(slime, slime == _selected));
            (cell.Name, cell.Clicked) = ($"{name}{slime.InstanceID}", () => Chosen(slime));
        })
        {
            Columns = 3, CellWidth = UISlimeMergeItem.CellSize.X, RowHeight = UISlimeMergeItem.CellSize.Y, Spacing = new Vector2(Gap),
            Padding = Around,
        };
        Grow = 1;
        _chosen.Add(_stars);
        Add(_chosen);
        _list = Add(new ScrollPane(_gridView));
    }

    public Action<StageActor_Slime> Chosen { get; set; } = _ => { };

    /// <summary>Stands between this portrait and that of the side on the left.</summary>
    public Control? Sign
    {
        get;
        init => field = Add(value!);
    }

    public void ScrollToSelected()
    {
        if (_selected != null)
            _gridView.GoTo(Array.IndexOf(_slimes, _selected), offset: 8);
    }

    public void Show(StageActor_Slime[] slimes, StageActor_Slime? selected)
    {
        if (selected == null)
            _chosen.ShowNobody();
        else
            _chosen.Show(selected);
        _stars.SetGrade(selected?.SlimeData.StarGrade ?? 0);
        if (selected != null && selected != _selected)
            _chosen.Picture.PunchOffset(new Vector2(0, Hop), HopSeconds, vibrato: 1);
        var isSameList = slimes.SequenceEqual(_slimes);
        (_slimes, _selected) = (slimes, selected);
        _gridView.SetCount(slimes.Length, toTop: !isSameList);
    }

    protected override void Arrange(Vector2 size)
    {
        var twoRows = Around.Top + 2 * UISlimeMergeItem.CellSize.Y + Gap;
        var share = Math.Clamp((size.Y - twoRows) / (Portrait + BelowPortrait), SmallestShare, 1);
        var top = share * (Portrait + BelowPortrait);
        _chosen.Scale = new Vector2(share);
        _chosen.SetPlace(new Vector2((size.X - Portrait) / 2, 0), new Vector2(Portrait));
        _list.SetPlace(new Vector2(0, top), size - new Vector2(0, top));
        Sign?.SetPlace(new Vector2(-Distance - Sign.Width, share * Portrait - Sign.Height) / 2, new Vector2(Sign.Width, Sign.Height));
    }
}
