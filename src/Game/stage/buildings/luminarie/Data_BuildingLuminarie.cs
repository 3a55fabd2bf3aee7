namespace SlimeFarm;

/// <summary>A show of lights: its lamps cool, it waits for the player to start it, it waits for its guests, and it plays.</summary>
public sealed class Data_BuildingLuminarie : Data_BuildingAmbient
{
    /// <summary>Game seconds in which the guests come.</summary>
    public const float GuestSeconds = 30;

    /// <summary>Game seconds in which it grows dark before the show, and light again after it.</summary>
    public const float DuskSeconds = 4;

    public enum EEventType { Waiting, Ready, WaitingForSlimes, InProgress }

    public EEventType EventType { get; set; }

    /// <summary>Game seconds that the lamps take to cool.</summary>
    public float ElapsedTimeMax { get; set; }

    /// <summary>Game seconds that the guests still have to come.</summary>
    public float WaitForSlimeRemainTime { get; set; } = GuestSeconds;

    /// <summary>Game seconds that the show still plays, or will play.</summary>
    public float EventPlayRemainTime { get; set; }

    public float WaitForSlimeRemainTimeMax { get; set; } = GuestSeconds;

    /// <summary>Game seconds of a whole show.</summary>
    public float EventPlayRemainTimeMax { get; set; }

    public List<int> EventParticipatingSlimeInstanceIds { get; set; } = [];

    public float EventPlayPassedTime => EventPlayRemainTimeMax - EventPlayRemainTime;

    public float ElapsedTimeRemains => ElapsedTimeMax - ElapsedTime;

    /// <summary>Guests are expected, or watching.</summary>
    public bool IsOpen => EventType is EEventType.WaitingForSlimes or EEventType.InProgress;

    /// <summary>The first rocket rises into a dark sky.</summary>
    public bool IsDarkWanted =>
        EventType == EEventType.InProgress || (EventType == EEventType.WaitingForSlimes && WaitForSlimeRemainTime <= DuskSeconds);
}
