using static SlimeFarm.Data_BuildingSlimeMerge;

namespace SlimeFarm;

/// <summary>Shows what a merge machine is doing: it waits for its slimes, it works, and it has something for the player.</summary>
public sealed partial class StagePropBuilding_SlimeMerge : StagePropBuilding_WithRecord<Data_BuildingSlimeMerge>, IStorageValidatable
{
    const float OrbSize = 2, ProgressVolume = 0.5f;

    Voice? _progressSound;
    Voice? _readySound;

    /// <summary>Its slimes have set out for it, or float before it.</summary>
    public bool CanBeMoved => InstanceData is not { State: ESlimeMergeState.Ready or ESlimeMergeState.InMergeProgress };

    Transform Body => BuildingProp.Viewer.Renderer.Transform;

    public bool CanBeStored(out string reason)
    {
        var isFree = InstanceData is { State: ESlimeMergeState.None };
        reason = isFree ? "" : InstanceData == null ? "no has instance data. something wrong" : GameLocalization.GetNpcNoti("WaitAMonent0");
        return isFree;
    }

    protected override void OnDisabled() => StopSounds();

    protected override void Bind(Data_BuildingSlimeMerge data)
    {
        ((Data_BuildingSlimeMergeController)Controller).OnStageChanged += OnStageChanged;
        OnStageChanged(data);
    }

    protected override void Unbind(Data_BuildingSlimeMerge data) =>
        ((Data_BuildingSlimeMergeController)Controller).OnStageChanged -= OnStageChanged;

    void OnStageChanged(Data_BuildingSlimeMerge data)
    {
        if (data != InstanceData)
            return;
        Tween.Kill(Body);
        switch (data.State)
        {
            case ESlimeMergeState.None:
                ShowNothing();
                break;
            case ESlimeMergeState.Ready:
                ParticleMergeReady.Play();
                _readySound = PlaySFX("SlimeMerge/MergeReady0", 0.12f);
                break;
            case ESlimeMergeState.InMergeProgress:
                ShowProgress(data.RemainTimeToMerge);
                break;
            case ESlimeMergeState.MergeCompleted:
                ShowResult();
                break;
        }
    }

    void ShowNothing()
    {
        StopSounds();
        FeelIcon.HideAll();
        Orb.SetActive(false);
        foreach (var particles in (ReadOnlySpan<ParticleEmitter>)[ParticleMergeReady, ParticleInMergeProgress, ParticleMergeCompleted])
            particles.Stop();
        Tween.Scale(Body, 1, 1);
    }

    /// <summary>The light between the tubes grows in the second half, until the slimes cannot be seen any more.</summary>
    void ShowProgress(float seconds)
    {
        StopSounds();
        _progressSound = PlaySFX("SlimeMerge/MergeProgress2", 0, loop: true);
        if (_progressSound != null)
            Tween.Value(_progressSound, 0, ProgressVolume, 3, static (voice, volume) => voice.Volume = volume);
        FeelIcon.ShowMelody(0);
        ParticleMergeReady.Stop();
        ParticleInMergeProgress.Play();
        Orb.SetActive(true);
        Orb.Transform.LocalScale = Vector2.Zero;
        Tween.Scale(Orb.Transform, OrbSize, seconds / 2).Ease(Ease.OutBack).After(seconds / 2);
        Tween.Scale(Body, 1.2f, 0.33f).Ease(Ease.InOutQuad).After(1).BackAndForth();
    }

    void ShowResult()
    {
        StopSounds();
        PlaySFX("SlimeMerge/MergeComplete0", 0.5f);
        FeelIcon.ShowBang(0);
        Tween.Scale(Orb.Transform, 0, 0.25f).Ease(Ease.InQuad);
        ParticleInMergeProgress.Stop();
        ParticleMergeReady.Play();
        ParticleOrbBreak.Play();
        ParticleMergeCompleted.Play();
        Tween.Scale(Body, 1.1f, 1);
    }

    void StopSounds()
    {
        _readySound?.Stop();
        _progressSound?.Stop();
        _readySound = _progressSound = null;
    }
}
