using System.Globalization;

namespace SlimeFarm;

public sealed partial class StageActor_Slime
{
    const string PettingLock = "Petting";

    /// <summary>Seconds between two pats that count.</summary>
    const float Pause = 3;

    /// <summary>Up to so many pats, the special answers come at fixed ones.</summary>
    const int Acquaintance = 10;

    /// <summary>How much of its wish to leave a pat takes away.</summary>
    const float Comfort = 5;

    /// <summary>The number of pats after which it may answer in its special way again; 0 after a load.</summary>
    int _nextSpecialPettingTime;

    /// <summary>It is being petted; who takes the slime over meanwhile locks its mind under another name.</summary>
    bool IsPetted => BehaviorAI.IsBehaviorLocked && BehaviorAI.IsLockName(PettingLock);

    bool EnjoysAnotherPat => Clocks.Scaled.Now >= Context.LastTouchTime + Pause;

    /// <summary>Lets it answer with a show of its kind, enjoy itself if it was not petted just now, and drop its gems.</summary>
    void BePetted()
    {
        var givesGems = MayGiveGems();
        _voice.PlaySFXSound_Petting();
        TakeOver(PettingLock);
        Animator.Play(AnimNamesHash.Idle);
        PettingAnimation(() => Petting(() => EndPetting(givesGems)));
    }

    void PettingAnimation(Action finishCallback)
    {
        var isSpecial = IsNextPatSpecial();
        if (isSpecial)
        {
            var wait = Rng.Shared.Range(0, SlimeData.StarGrade);
            _nextSpecialPettingTime = Context.TouchCount + Rng.Shared.Range(1, wait + 1);
            Interaction.HideEmoji();
        }
        else if (EnjoysAnotherPat)
            AnswerAtOnce();
        new PettingShow(this).Play(isSpecial ? SlimeData.PettingAnimationType : EPettingAnimationType.Default, finishCallback);
    }

    /// <summary>The heart comes with the press, or that would seem to have missed; the voice follows when the pat is counted.</summary>
    void AnswerAtOnce()
    {
        EmojiController.Hide();
        EmojiController.ShowEmoji(EBehaviorType.Pet);
    }

    bool IsNextPatSpecial()
    {
        var pats = Context.TouchCount;
        if (pats <= Acquaintance)
            return pats is 2 or 5 or Acquaintance;
        return _nextSpecialPettingTime == 0 ? pats % 3 == 0 : pats >= _nextSpecialPettingTime;
    }

    /// <summary>A pat that follows too soon on the last one is over here.</summary>
    void Petting(Action onComplete)
    {
        if (IsPetted && EnjoysAnotherPat)
            Tween.Delay(this, 0.2f, () => Enjoy(onComplete)).OnKill(onComplete);
        else
            onComplete();
    }

    void Enjoy(Action onComplete)
    {
        CountPat();
        CommandRunner.Clear();
        var movement = Context.TouchCount % 4 == 3 ? AnimNamesHash.Play : AnimNamesHash.Pet;
        Tween.Delay(this, Animator.GetAnimationClipLength(movement) + 0.05f, onComplete).OnKill(onComplete);
        Animator.Play(movement);
        Interaction.ShowEmote(EBehaviorType.Pet);
        var id = InstanceID.ToString(CultureInfo.InvariantCulture);
        TutorialBusRouter.Current?.Publish(new TutorialEvent(TutorialEventType.SlimeCommand_Pet, id));
        WorldMessageBroker.Publish(new StatisticsUpdated(EStatisticsType.SlimesPetted, 1));
    }

    void CountPat()
    {
        var life = Context.Statistics;
        life.AddBehaviorHistory(EBehaviorType.Pet, true, this.IsGemMax() ? 50 : 1);
        life.TotalPettingCountForClick++;
        Context.LeaveScore = Math.Max(0, Context.LeaveScore - Comfort);
        Context.LastTouchTime = Clocks.Scaled.Now;
        Context.TouchCount++;
    }

    /// <summary>Gives the slime back to itself, unless somebody has taken it over.</summary>
    void EndPetting(bool givesGems)
    {
        if (!this.IsAlive() || !IsPetted)
            return;
        Animator.Play(AnimNamesHash.Idle);
        LetGo(PettingLock);
        if (givesGems)
            DropGems();
    }

    /// <summary>A lesson may keep the player from collecting.</summary>
    bool MayGiveGems() => CheckTutorialInputGate(out _, TutorialEventType.WorldClicked);

    /// <summary>Empties its pockets onto the farm.</summary>
    internal void DropGems()
    {
        WorldMessageBroker.Publish(new StageDropItem(this, Inventory.Items, GetGroundBelow()));
        foreach (var (type, count) in Inventory.Items.ToArray())
        {
            if (count < 1)
                continue;
            Context.Statistics.TotalItemDropCount.Increment(type, count);
            Inventory.SetItemCount(type, 0);
        }
    }
}
