namespace SlimeFarm;

/// <summary>The stage's drawing layers by name.</summary>
public static class StageObjectSortingGroup
{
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

    /// <summary>Tells the engine the layers, back to front. Once, before anything is created.</summary>
    public static void Define() => SortingLayers.Define(
        Background, Default, Prop_Decoration_Back,
        Prop_Building_Back, Prop_Building, Prop_Building_Front, Prop_Building_Farmhouse, Prop_Crop,
        ActorBack, Actor, ActorFront0, ActorFront1, ActorFront2, PreviewStageObject,
        Prop_Decoration_Front, Prop_Food, Prop_Gem, WorldCanvasUI);
}
