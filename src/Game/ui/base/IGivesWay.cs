namespace SlimeFarm;

/// <summary>Lies over the farm at an edge of the screen. When something newer of another kind would lie on it, it goes.</summary>
public interface IGivesWay
{
    void GiveWay();
}
