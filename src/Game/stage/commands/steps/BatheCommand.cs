namespace SlimeFarm;

/// <summary>A sleep in warm water, with a happy face and without snoring.</summary>
public sealed class BatheCommand(float duration) : SleepCommandForDuration(duration)
{
    protected override void Settle()
    {
        base.Settle();
        Actor.Interaction.HideEmoji();
        Actor.Animator.Play(AnimNamesHash.Bathe);
    }
}
