namespace SlimeFarm;

/// <summary>Lets a farm in a frame be moved about by the frame's top edge. Only frame mode makes one.</summary>
public sealed class GameStageBackgroundFrameEdgeDetector(
    GameStageBackground gameStageBackground, SpriteRenderer spriteRenderer, Camera camera, SceneObject goViewPort, float edgeMargin = 0.2f)
    : SpriteRendererFrameEdgeDetector(spriteRenderer, camera, edgeMargin)
{
    Vector2 _lastLocalpos;

    public override void Start()
    {
        base.Start();
        OnEdgeDragStart += (_, _, _) => _lastLocalpos = goViewPort.Transform.LocalPosition;
        OnEdgeDragEnd += Move;
        OnEdgeDrag += Move;
    }

    void Move(EEdge edge, Vector2 screenWay, Vector2 worldWay)
    {
        goViewPort.Transform.LocalPosition = _lastLocalpos + worldWay;
        gameStageBackground.ClampFramePositionInViewport();
    }
}
