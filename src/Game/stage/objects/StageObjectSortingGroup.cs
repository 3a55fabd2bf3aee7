namespace SlimeFarm;

/// <summary>The stage's drawing layers by name.</summary>
public static class StageObjectSortingGroup
{
    public const string None = "";
    public const string Background = "Background";
    public const string Default = "Default";
    public const string Prop_Decoration_Back = "Prop_Decoration_Back";
    public const string Prop_Building_Back = "Prop_Building_Back";
    public const string Prop_Building = "Prop_Building";
    public const string Prop_Building_Front = "Prop_Building_Front";
    public const string Prop_Building_Farmhouse = "Prop_Building_Farmhouse";
    public const string Prop_Crop = "Prop_Crop";
    public const string ActorBack = "ActorBack";
    public const string Actor = "Actor";
    public const string ActorFront0 = "ActorFront0";
    public const string ActorFront1 = "ActorFront1";
    public const string ActorFront2 = "ActorFront2";
    public const string PreviewStageObject = "PreviewStageObject";
    public const string Prop_Decoration_Front = "Prop_Decoration_Front";
    public const string Prop_Food = "Prop_Food";
    public const string Prop_Gem = "Prop_Gem";
    public const string WorldCanvasUI = "WorldCanvasUI";

    /// <summary>Orders of what shares a layer with the actors, who have 0: they walk in front of it, however old it is.</summary>
    public const int BuildingOrder = -2, DecorationOrder = -1;

    /// <summary>The layers that a prop's record may choose from.</summary>
    public static readonly string[] SortingLayerOrder =
    [
        None, Default, Background, Prop_Decoration_Back, Prop_Building, Prop_Building_Farmhouse, Prop_Crop, ActorBack, Actor,
        PreviewStageObject, Prop_Decoration_Front, Prop_Food, Prop_Gem, WorldCanvasUI,
    ];

    /// <summary>The orders that <see cref="NextLayerOrder"/> has handed out on each layer.</summary>
    public static readonly Dictionary<string, HashSet<int>> SortingLayerToSortingOrders = SortingLayerOrder
        .Concat([Prop_Building_Back, Prop_Building_Front, ActorFront0, ActorFront1, ActorFront2])
        .ToDictionary(static layer => layer, static _ => new HashSet<int>());

    /// <summary>Tells the engine the layers, back to front. Once, before anything is created.</summary>
    public static void Define() => SortingLayers.Define(
        scenery: [Background],
        onGround:
        [
            Default, Prop_Decoration_Back, Prop_Building_Back, Prop_Building, Prop_Building_Front, Prop_Building_Farmhouse, Prop_Crop,
            ActorBack, Actor, Prop_Decoration_Front, Prop_Food, Prop_Gem,
        ],
        inFront: [ActorFront0, ActorFront1, ActorFront2],
        unlit: [PreviewStageObject, WorldCanvasUI]);

    /// <summary>0 for a layer that records cannot choose.</summary>
    public static int GetSortingLayerIndex(string sortingLayerName) => Math.Max(0, Array.IndexOf(SortingLayerOrder, sortingLayerName));

    /// <summary>An order above all that were handed out on a layer; when none is left, and on an unknown layer, 0.</summary>
    public static int NextLayerOrder(string propBuilding)
    {
        if (!SortingLayerToSortingOrders.TryGetValue(propBuilding, out var taken))
            return 0;
        var order = taken.Count > 0 && taken.Max() < short.MaxValue ? taken.Max() + 1 : 0;
        taken.Add(order);
        return order;
    }

    public static void Clear()
    {
        foreach (var taken in SortingLayerToSortingOrders.Values)
            taken.Clear();
    }
}
