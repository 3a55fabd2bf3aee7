namespace SlimeFarm;

/// <summary>Flowers that lighten the step of whoever is near.</summary>
public sealed class Data_BuildingFloweryPath : Data_BuildingAmbient;

/// <summary>Keeps the flowery paths.</summary>
public sealed class Data_BuildingFloweryPathController()
    : Data_BuildingAmbientControllerBase<Data_BuildingFloweryPath>("FloweryPath", EBehaviorType.UseFloweryPath);
