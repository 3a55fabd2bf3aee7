namespace SlimeFarm;

/// <summary>Pinwheels that cheer up whoever is near.</summary>
public sealed class Data_BuildingPinwheelGarden : Data_BuildingAmbient;

/// <summary>Keeps the pinwheels.</summary>
public sealed class Data_BuildingPinwheelGardenController()
    : Data_BuildingAmbientControllerBase<Data_BuildingPinwheelGarden>("PinwheelGarden", EBehaviorType.UsePinwheelGarden);
