namespace SlimeFarm;

/// <summary>Draws what lies behind and below the farm, and lifts the farm onto its ground.</summary>
public sealed class GameStageBackground : Component
{
    public void SetBackgroundImage(Sprite? bgImage, AllInOneShaderUtil.ShaderPropertyState? shaderState = null) { }

    public void SetBackgroundFrameImage(Sprite? sprite) { }

    public void SetBackgroundGroundImage(Sprite? sprite, Vector2 scrollspeed) { }

    public void SetBackgroundGround(StageBackgroundGroundData? data) { }

    public void ChangeBackgroundGround(StageBackgroundGroundData? data) { }

    public void ChangeBackgroundFrame(StageBackgroundFrameData data) { }

    /// <summary>Lays everything out and lifts the stage root onto the ground.</summary>
    public void UpdateBackground(SceneObject stageRoot, GameStageDataPlayer_Background background) { }

    public void RefreshBackground() { }
}
