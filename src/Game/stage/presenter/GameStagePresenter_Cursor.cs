using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>
/// Turns the player's click on the farm into what he is placing there. However high he clicks, it comes to the ground, and food to the spot
/// on the lawn where he has put it.
/// </summary>
public sealed class GameStagePresenter_Cursor : Component, IUpdate
{
    /// <summary>What is being placed right now: until that is done, further clicks would pay for it again.</summary>
    CursorInteraction? _inProgress;

    public CursorInteraction CursorInteraction => Cursor.CursorInteraction;

    GameStagePresenter Presenter => Get<GameStagePresenter>()!;

    ManagerCursor Cursor => Presenter.Managers.Cursor;

    public void SetCursorInteraction(
        EInteraction type, object? target = null, Action? onComplete = null, Action? onCancelled = null, Action? onUpdate = null,
        Action? onError = null) => Cursor.SetCursorInteraction(type, target, onComplete, onCancelled, onUpdate, onError);

    public void BlockGlobalClick(bool block, object? source = null) => Cursor.BlockGlobalClick(block, source);

    public void BlockGlobalClickTemporarily(float duration) => Cursor.BlockGlobalClickTemporarily(duration);

    public void Update()
    {
        if (Input.WentDown(PointerButton.Left) && Input.IsPointerInside && !Ui.IsPointerOver)
            OnEventFingerDown();
        else if (Ui.StageHearsKeys && (Input.Take(Key.Return) || Input.Take(Key.KeypadEnter)))
        {
            Presenter.Hand.GoWhereFingerPoints();
            OnEventFingerDown();
        }
    }

    void OnEventFingerDown()
    {
        if (CursorInteraction is not { IsWorking: true, Target: not null } interaction || interaction == _inProgress)
            return;
        var place = interaction.IsFood ? FindPlaceForFood() : Presenter.View.GetMouseLocalPosition(Vector2.Zero);
        CursorInteractionProcess(interaction, place).Forget("Placing something on the farm");
    }

    /// <summary>Before whoever stands at the pointer: behind him nobody would see it.</summary>
    Vector2 FindPlaceForFood()
    {
        var place = Presenter.View.GetMousePlaceOnLawn();
        foreach (var slime in Presenter.Data.Actors.Slimes)
        {
            if (!slime.Context.IsInBungalow && slime.Viewer.Collider.Bounds.Contains(Cursor.Hand.Place))
                place.Y = Math.Min(place.Y, slime.GetLocalPosition().Y);
        }
        return place;
    }

    /// <summary>A refusal leaves the interaction as it is: the player may try another place.</summary>
    async Task CursorInteractionProcess(CursorInteraction interaction, Vector2 place)
    {
        if (interaction is { Type: EInteraction.MoveStageObject, Target: not (BuildingData or StagePropDecoration) })
        {
            Presenter.Logic.TryCancelWork(); // nothing else can be moved
            return;
        }
        _inProgress = interaction;
        try
        {
            if (!await TryPlace(interaction, place) || CursorInteraction != interaction)
                return;
            interaction.OnComplete?.Invoke();
            if (CursorInteraction == interaction && !Presenter.Logic.HasAnother(interaction))
                Cursor.ClearCursorInteraction();
        }
        finally
        {
            if (_inProgress == interaction) // the player may have given it up and be placing something else by now
                _inProgress = null;
        }
    }

    Task<bool> TryPlace(CursorInteraction interaction, Vector2 place) => (interaction.Type, interaction.Target) switch
    {
        (EInteraction.PurchaseStageObject, BuildingData building) => Presenter.Logic.TryPurchaseFacility(building, place),
        (EInteraction.PurchaseStageObject, StagePropData prop) => Presenter.Logic.TryPurchaseStageObject(prop, place),
        (EInteraction.PurchaseStageObject, SlimeData slime) => Presenter.Logic.TryPurchaseStageObject(slime, place),
        (EInteraction.CookFood, FoodData dish) => Presenter.Logic.TryCook(dish, place),
        (EInteraction.MoveStageObject, BuildingData building) => Task.FromResult(Presenter.Logic.TryMoveFacility(building, place)),
        (EInteraction.MoveStageObject, StagePropDecoration) => Task.FromResult(Presenter.Logic.CheckDecorationPlace(place)),
        (EInteraction.TakeItemOutOfInventory, TakeItemOutOfInventoryContext items) =>
            Presenter.Logic.TryTakeItemOutOfInventory(items, place),
        (EInteraction.ItemPickup, StageActor_Slime slime) => LetGo(slime),
        _ => Task.FromResult(false),
    };

    /// <summary>That ends the interaction by itself.</summary>
    static Task<bool> LetGo(StageActor_Slime slime)
    {
        slime.OnDragEnd();
        return Task.FromResult(true);
    }
}
