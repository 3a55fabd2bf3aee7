namespace SlimeFarm;

/// <summary>Anything that stands on the stage, as the rest of the game holds it.</summary>
public interface IStageObject
{
    /// <summary>Never 0 and never that of another object; saves hold it.</summary>
    int InstanceID { get; }

    /// <summary>Still on the stage.</summary>
    bool IsValid { get; }

    Transform Transform { get; }

    /// <summary>The frame of <see cref="GetLocalPosition"/>.</summary>
    Transform RootTransform { get; }

    /// <summary>Place on the farm: the ground line is at y 0.</summary>
    Vector2 GetLocalPosition();

    void SetLocalPosition(Vector2 position);

    Vector2 GetWorldPosition();

    void SetWorldPosition(Vector2 position);

    void Despawn();

    void GetDataForRestore(StageObjectRestoreDataBase? data);

    void Restore(StageObjectRestoreDataBase? data);
}

/// <summary>Can be held by one object at a time, so that two slimes don't run for the same carrot.</summary>
public interface IReservableObject
{
    StageObjectBase? ReservedBy { get; }

    bool IsReserved { get; }

    /// <summary>False while somebody else holds it.</summary>
    bool TryReserve(StageObjectBase reserver);

    void ClearReserve();

    /// <summary>Frees it only when <paramref name="reservedBy"/> holds it.</summary>
    void ClearReserveSafe(StageObjectBase reservedBy);
}

/// <summary>Remembers to whom it belongs; an owner survives the reservation and the save.</summary>
public interface IOwnableObject
{
    /// <summary>0 for nobody.</summary>
    int OwnerInstanceId { get; }

    /// <summary>Only who holds the reservation can become the owner.</summary>
    bool SetOwner(StageObjectBase? owner);

    bool SetOwner(int ownerInstanceId);

    void ClearOwner();
}

/// <summary>Can be used by an actor, step by step.</summary>
public interface IInteractableObject
{
    /// <summary>One step. False ends it without success, a progress of 1 with success.</summary>
    bool Interact(StageActorBase actor, float deltaTime, out float progress);
}
