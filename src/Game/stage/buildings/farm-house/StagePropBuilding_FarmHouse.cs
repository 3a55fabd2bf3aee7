namespace SlimeFarm;

/// <summary>The player's house: its door stands open while he is inside, and it never goes into the store.</summary>
public sealed class StagePropBuilding_FarmHouse : StageObjectComponent, IStorageValidatable
{
    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add<StagePropBuilding_FarmHouse>();

    /// <summary>While the door is open, the chimney rests.</summary>
    public void SetDoorOpen(bool isOpen)
    {
        if (!BuildingProp.IsInstalled)
            return;
        BuildingProp.Viewer.SetSprite("Building", BuildingTemplate.GetLabel(BuildingProp.BuildingData) + (isOpen ? "_DoorOpened" : ""));
        foreach (var chimney in BuildingProp.Viewer.FindAnchors("smoke"))
            chimney.Object.SetActive(!isOpen);
    }

    public bool CanBeStored(out string reason)
    {
        reason = "";
        return false;
    }
}
