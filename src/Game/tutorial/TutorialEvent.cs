namespace SlimeFarm;

/// <summary>Something that a lesson may wait for; <paramref name="Id"/> names what it happened to.</summary>
public readonly record struct TutorialEvent(TutorialEventType Type, string Id, object? Payload = null);
