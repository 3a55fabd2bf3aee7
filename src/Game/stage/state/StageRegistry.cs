namespace SlimeFarm;

/// <summary>What the registries of the stage do alike.</summary>
static class StageRegistry
{
    /// <summary>
    /// Lets everybody live one step. Who comes meanwhile waits for the next one, who leaves is still called, and who fails does not hold up
    /// the others.
    /// </summary>
    public static void Tick<T>(List<T> all, Action<T, float> live, float deltaTime) where T : StageObjectBase
    {
        foreach (var one in all.Snapshot())
        {
            try
            {
                live(one, deltaTime);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"A step in the life of {one.ObjectName} failed");
            }
        }
    }

    public static T? Find<T>(List<T> all, int instanceId) where T : StageObjectBase
    {
        foreach (var one in all)
        {
            if (one.InstanceID == instanceId)
                return one;
        }
        return null;
    }
}
