namespace SlimeFarm;

/// <summary>An end of the yard. As long as there is land behind it, it says that this is for sale.</summary>
public sealed class StagePropBuilding_Fence : StageObjectComponent
{
    const float Height = 0.5f;

    public required UIWorldNote SaleText { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_Fence { SaleText = UIWorldNote.Build(thing, height: 0.55f) });

    protected override void OnAwake()
    {
        base.OnAwake();
        BuildingProp.OnSetup += FitCollider;
        OnHover(isHovered =>
        {
            var price = NumberUtils.ToWithComma(Stage.Logic.GetGroundSizeUpCost());
            SaleText.Text = string.Format(GameLocalization.GetProp_Building("FenceForSale"), price);
            SaleText.Show(isHovered && BuildingProp.GameStageDataContents.IsAvailableGroundSizeup());
        });
    }

    /// <summary>It is lower than other buildings, and a click costs gems: whatever else lies under the pointer wins.</summary>
    void FitCollider()
    {
        var body = BuildingProp.Viewer.Collider;
        body.Priority = -1;
        body.Size = body.Size with { Y = Height };
        body.Offset = body.Offset with { Y = Height / 2 };
    }
}
