namespace SlimeFarm;

/// <summary>A slime: grows, makes gems, longs for food, evolves, and lets itself be petted and carried about.</summary>
public sealed class StageActor_Slime : StageActorBase
{
    /// <summary>The bubble over its head.</summary>
    public required EmojiController EmojiController { get; init; }

    public SlimeData SlimeData => (SlimeData)Data;

    public StageActor_SlimeContext Context { get; private set; } = new();

    public StageActor_SlimeInteraction SlimeInteraction => (StageActor_SlimeInteraction)Interaction;

    /// <summary>It has had enough and thinks of leaving.</summary>
    public bool IsWaitForLeave => throw new NotImplementedException();

    /// <summary>It is done with this form; its next one is on the way.</summary>
    public bool IsEvolved => throw new NotImplementedException();

    /// <summary>Moves into a bungalow; false for a slime that is busy or has moved in already.</summary>
    public bool ArchiveToBungalow(int bungalowInstanceId) => throw new NotImplementedException();

    public bool TakeOutFromBungalow() => throw new NotImplementedException();

    /// <summary>Lets it think of leaving; false when it can't now.</summary>
    public bool ChangeStateToLeave() => throw new NotImplementedException();

    public void ChangeStateToNormal() => throw new NotImplementedException();

    public void ResetLeaveScore() => throw new NotImplementedException();

    /// <summary>Shows the odd colours of its context, or none.</summary>
    public void UpdateColorMutation() => throw new NotImplementedException();

    public void PlaySFXSound_Cute() => throw new NotImplementedException();
}
