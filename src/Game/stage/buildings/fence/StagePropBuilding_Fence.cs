namespace SlimeFarm;

/// <summary>An end of the yard. As long as there is land behind it, it says that this is for sale.</summary>
public sealed class StagePropBuilding_Fence : StageObjectComponent
{
    const float Height = 0.5f;

    /// <summary>Real seconds in which a price can be read.</summary>
    const double ReadingSeconds = 0.4;

    double _isReadAt = double.PositiveInfinity;

    public required UIWorldNote SaleText { get; init; }

    /// <summary>When it was pressed last, the player had seen what it costs. A stray click spends no gems.</summary>
    public bool IsPressMeant { get; private set; }

    /// <summary>What the land behind it costs; empty when there is none.</summary>
    public string Offer => BuildingProp.GameStageDataContents.IsAvailableGroundSizeup()
        ? string.Format(GameLocalization.GetProp_Building("FenceForSale"), NumberUtils.ToWithComma(Stage.Logic.GetGroundSizeUpCost()))
        : "";

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_Fence { SaleText = UIWorldNote.Build(thing, height: 0.55f) });

    protected override void OnAwake()
    {
        base.OnAwake();
        BuildingProp.OnSetup += FitCollider;
        OnWorld<StagePropMouseDown>(message =>
        {
            if (message.Prop == BuildingProp) // nobody reads while he clicks
                (IsPressMeant, _isReadAt) = (Offer == "" || Clocks.Real.Now >= _isReadAt, Clocks.Real.Now + ReadingSeconds);
        });
        OnHover(isHovered =>
        {
            _isReadAt = isHovered ? Clocks.Real.Now + ReadingSeconds : double.PositiveInfinity;
            SaleText.Text = Offer;
            SaleText.Show(isHovered);
        });
    }

    /// <summary>
    /// A click costs gems, so the path beside its planks sells nothing. The left post is mirrored: the box reaches to both sides.
    /// </summary>
    void FitCollider()
    {
        var body = BuildingProp.Viewer.Collider;
        body.NeedsToBeSeen = true;
        (body.Size, body.Offset) = (new Vector2(body.Size.X + 2 * Math.Abs(body.Offset.X), Height), new Vector2(0, Height / 2));
    }
}
