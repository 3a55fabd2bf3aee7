namespace SlimeFarm;

/// <summary>What the player's next click on the stage means, and whom to tell how it went.</summary>
public sealed class CursorInteraction
{
    /// <summary>The kinds of cursor interaction; the names are also the names of the pointer's pictures.</summary>
    public enum EInteraction
    {
        None = 0,
        PurchaseStageObject = 1,
        CookFood = 2,
        DropStageObject = 3,
        DragBackground = 4,
        ScrollToLeft = 5,
        ScrollToRight = 6,
        PickNormal = 7,
        PickDown = 8,
        MoveStageObject = 9,
        TakeItemOutOfInventory = 10,
        DecorationChange = 11,
        FarmPlanting = 12,
        FarmWatering = 13,
        FarmHarvesting = 14,
        BuildingGoIn = 15,
        Petting = 16,
        ItemPickup = 17,
        LookAt = 18,
        WakeUp = 19,
    }

    public EInteraction Type { get; init; }

    public object? Target { get; init; }

    public Action? OnComplete { get; init; }

    public Action? OnCancelled { get; init; }

    public Action? OnUpdate { get; init; }

    public Action? OnError { get; init; }

    public bool IsClear => Type == EInteraction.None && Target == null;

    public bool IsFood => Target is FoodData or TakeItemOutOfInventoryContext;

    /// <summary>Food and slimes are put down anywhere on the lawn; everything else has its line.</summary>
    public bool GoesAnywhereOnLawn => IsFood || Type == EInteraction.ItemPickup;

    /// <summary>More than a plain pointer.</summary>
    public bool IsWorking => Type is not (EInteraction.None or EInteraction.PickNormal or EInteraction.PickDown);
}
