namespace SlimeFarm;

/// <summary>Who has this slime? One answer for everybody who wants something of it.</summary>
public sealed partial class StageActor_Slime
{
    /// <summary>The firmest of what holds its mind, of its place, and of who expects it.</summary>
    public EHold Hold
    {
        get
        {
            var place = Context.IsInBungalow ? EHold.Away : Perch != null ? EHold.Placed : IsReserved ? EHold.Expected : EHold.None;
            return BehaviorAI.Lock > place ? BehaviorAI.Lock : place;
        }
    }

    /// <summary>Takes the whole slime: mind, legs and work rest until it is let go. Whoever had it before has it no longer.</summary>
    public void TakeOver(string lockName, EHold hold = EHold.Placed)
    {
        if (hold >= EHold.Away)
        {
            CommandRunner.Clear();
            ClearReserve();
            TryReserve(this);
        }
        BehaviorAI.LockBehavior(lockName, hold);
        CommandRunner.SetActive(false);
        BehaviorAI.StopAI();
    }

    /// <summary>Gives it back to itself; false when somebody else has taken it over meanwhile.</summary>
    public bool LetGo(string lockName)
    {
        var hold = BehaviorAI.Lock;
        if (!this.IsAlive() || !BehaviorAI.UnlockBehavior(lockName))
            return false;
        if (hold >= EHold.Away)
            ClearReserve();
        BehaviorAI.StartAI();
        CommandRunner.SetActive(true);
        return true;
    }
}
