namespace SlimeFarm;

/// <summary>Hears a click on bare background and puts away the small display beside an object.</summary>
public sealed class GameStageBackgroundTap : Component, IUpdate
{
    readonly BoxCollider[] _hits = new BoxCollider[1];
    Vector2? _press;

    public void Update()
    {
        if (Input.WentDown(PointerButton.Left))
            _press = IsOnBackground() ? Input.Pointer : null;
        if (!Input.WentUp(PointerButton.Left) || _press is not { } press)
            return;
        _press = null;
        if (Vector2.Distance(press, Input.Pointer) <= Input.Stillness && IsOnBackground())
            WorldMessageBroker.Publish(new ShowStageObjectHud(null));
    }

    bool IsOnBackground() =>
        Input.IsPointerInside && !Ui.IsPointerOver
        && StageHits.At(Services.Get<ManagerCamera>().MainCamera.ScreenToWorld(Input.Pointer), _hits) == 0;
}
