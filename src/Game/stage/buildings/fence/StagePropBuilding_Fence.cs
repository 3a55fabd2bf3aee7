namespace SlimeFarm;

/// <summary>An end of the yard. As long as there is land behind it, it says that this is for sale.</summary>
public sealed class StagePropBuilding_Fence : StageObjectComponent
{
    const float Height = 0.32f;

    public required UIWorldNote SaleText { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_Fence { SaleText = UIWorldNote.Build(thing, height: 0.5f) });

    protected override void OnAwake()
    {
        base.OnAwake();
        BuildingProp.OnSetup += FitCollider;
        OnHover(isHovered =>
        {
            SaleText.Text = GameLocalization.GetProp_Building("FenceForSale");
            SaleText.Show(isHovered && BuildingProp.GameStageDataContents.IsAvailableGroundSizeup());
        });
    }

    /// <summary>It is lower than other buildings.</summary>
    void FitCollider()
    {
        var body = BuildingProp.Viewer.Collider;
        body.Size = body.Size with { Y = Height };
        body.Offset = body.Offset with { Y = Height / 2 };
    }
}
