namespace SlimeFarm;

/// <summary>Whether something may stand where it is wanted. Everything is placed along one line: only the sides count.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>How far the roofs of two houses may reach over each other. With less, not every order of all buildings would fit.</summary>
    const float Eaves = 0.15f;

    /// <summary>How far a bed may reach before a house: it hides nothing there, and gives back the room that the roofs take.</summary>
    const float Forecourt = 0.1f;

    /// <summary>What <see cref="FindInTheWay"/> has found: it is asked in every frame.</summary>
    readonly List<StagePropBuilding> _inTheWay = [];

    float HalfGround => Data.Contents.Context.StageGroundSize / 2f;

    public bool IsInGround(Bounds rect) => rect.Min.X >= -HalfGround && rect.Max.X <= HalfGround;

    public bool IsInGround(Vector2 localPosition) => Math.Abs(localPosition.X) <= HalfGround;

    /// <summary>A building would stand beyond the ground or in another one, or hide a house. Side by side is fine.</summary>
    public bool IsCollidingWithOtherBuildings(BuildingData buildingData, Vector2 localPosition) =>
        !IsInGround(GetFootprint(buildingData, localPosition)) || FindInTheWay(buildingData, localPosition).Count > 0;

    /// <summary>The buildings that a new one would stand in or hide. The list is filled anew by the next question.</summary>
    List<StagePropBuilding> FindInTheWay(BuildingData kind, Vector2 localPosition)
    {
        _inTheWay.Clear();
        var buildings = Data.Props.GetPropsOfType<StagePropBuilding>();
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i] is { Object.Active: true, Data.ShouldPersist: true } other && IsInTheWay(other, kind, localPosition))
                _inTheWay.Add(other);
        }
        return _inTheWay;
    }

    /// <summary>The free place nearest to one, rather on its right than on its left.</summary>
    public Vector2? FindFreePlace(BuildingData buildingData, Vector2 near, float reach, float step)
    {
        for (var way = 0f; way <= reach; way += step)
        {
            foreach (var place in (ReadOnlySpan<Vector2>)[near.OffsetX(way), near.OffsetX(-way)])
            {
                if (!IsCollidingWithOtherBuildings(buildingData, place))
                    return place;
            }
        }
        return null;
    }

    /// <summary>A lesson may mark the place where a building has to stand. Without a mark for its kind every place is right.</summary>
    public bool IsSamePositionFromPreviewForInstall(BuildingData buildingData, Vector2 localPosition, float allowRange) =>
        FindMarker(buildingData) is not { } marker || Vector2.Distance(marker.GetLocalPosition(), localPosition) <= allowRange;

    /// <summary>Whoever points anywhere into a mark means the mark.</summary>
    Vector2 PullToMarker(BuildingData buildingData, Vector2 localPosition)
    {
        if (FindMarker(buildingData)?.GetLocalPosition() is not { } mark)
            return localPosition;
        var isInside = Math.Abs(mark.X - localPosition.X) <= GetFootprint(buildingData, default).Size.X / 2;
        return isInside ? mark : localPosition;
    }

    StagePropBuilding? FindMarker(BuildingData buildingData)
    {
        var buildings = Data.Props.GetPropsOfType<StagePropBuilding>();
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i].BuildingType == EBuildingType.PreviewForInstall
                && buildings[i].Get<StagePropBuilding_Preview>()?.PreviewBuildingType == buildingData.eBuildingType)
                return buildings[i];
        }
        return null;
    }

    /// <summary>How many of a kind the player may own; none of one that the content does not know.</summary>
    public int GetFacilityMaxAmount(EBuildingType type) =>
        type != EBuildingType.None && Data.MasterData.PropData.TryGetBuildingData(type, 1, out var data) ? GetFacilityMaxAmount(data) : 0;

    /// <summary>How many the player may own; a larger farm house allows more fields.</summary>
    public int GetFacilityMaxAmount(BuildingData buildingData) =>
        buildingData.eBuildingType == EBuildingType.FarmField && Data.Props.TryGetFirst(EBuildingType.FarmHouse, out var house)
            ? buildingData.MaxAmount + house.BuildingData.BuildingLevel
            : buildingData.MaxAmount;

    /// <summary>Gems for the next one of a kind. Every further field costs more, until there is none left.</summary>
    public int? GetFacilityPrice(BuildingData kind)
    {
        if (kind.eBuildingType != EBuildingType.FarmField)
            return kind.GetPricePurhcaseByGem();
        return FarmFields.TryGetNextFieldGemPrice(out var price) ? price : null;
    }

    static Bounds GetFootprint(StagePropBuilding building) => At(building.Viewer.Rect, building.GetLocalPosition());

    static Bounds GetFootprint(BuildingData kind, Vector2 localPosition) => At(GetLook(kind).Rect, localPosition);

    static bool IsInTheWay(StagePropBuilding other, BuildingData kind, Vector2 localPosition) =>
        GetGap(other.BuildingData, other.GetLocalPosition(), kind, localPosition) < 0;

    /// <summary>How far two buildings are apart, and below 0, how far they stand in each other's way.</summary>
    public static float GetGap(StagePropBuilding one, StagePropBuilding other) =>
        GetGap(one.BuildingData, one.GetLocalPosition(), other.BuildingData, other.GetLocalPosition());

    /// <summary>A house on the terrace is wider than its foot, which matters only to other houses.</summary>
    static float GetGap(BuildingData one, Vector2 placeOfOne, BuildingData other, Vector2 placeOfOther)
    {
        var (a, b) = (GetFootprint(one, placeOfOne), GetFootprint(other, placeOfOther));
        return (IsHouse(one), IsHouse(other)) switch
        {
            (true, true) => Math.Min(Between(a, b), Between(GetRoof(one, placeOfOne), GetRoof(other, placeOfOther))),
            (true, false) => Between(a, Narrow(b, Forecourt)),
            (false, true) => Between(Narrow(a, Forecourt), b),
            _ => Between(a, b),
        };

        static float Between(Bounds a, Bounds b) => Math.Max(a.Min.X, b.Min.X) - Math.Min(a.Max.X, b.Max.X);
    }

    static bool IsHouse(BuildingData kind) => kind.Depth >= Yard.Terrace;

    static Bounds GetRoof(BuildingData kind, Vector2 localPosition) =>
        At(Narrow(GetLook(kind).Renderer.Sprite?.OpaqueBounds ?? default, Eaves / 2), localPosition);

    static Bounds Narrow(Bounds box, float eachSide) => new(box.Min.OffsetX(eachSide), box.Max.OffsetX(-eachSide));

    static StageObjectSpriteViewer GetLook(BuildingData kind) => kind.Prefab!.Model.Get<StagePropBuilding>()!.Viewer;

    static Bounds At(Bounds footprint, Vector2 localPosition)
    {
        var side = new Vector2(localPosition.X, 0);
        return new Bounds(footprint.Min + side, footprint.Max + side);
    }
}
