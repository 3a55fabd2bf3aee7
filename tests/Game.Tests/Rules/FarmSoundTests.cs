using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Rules;

/// <summary>What is heard on a farm, and when.</summary>
[Collection("Loop")]
public sealed class FarmSoundTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly GameStage _farm;

    public FarmSoundTests() => _farm = _game.BeginFarm();

    public void Dispose()
    {
        Mixer.HasSpeakers = false;
        _game.Dispose();
    }

    [Fact]
    public void ASlimeCriesForJoyButNotWhenItsBuffIsOnlyRenewed()
    {
        var slime = _farm.Data.Actors.Slimes[0];
        var house = _farm.Data.Props.GetPropsOfType<StagePropBuilding>().First();
        var buff = new BuffData
        {
            guid = "joy", Duration = 30, ApplyRadius = 99, ApplyEffectTypeForTarget = EEffects.BuffGeneralForReceiver,
            MoodInstantModifiers = { [EMoodType.Happy] = 0.1f },
        };

        Assert.True(Cries());
        _game.Player.Wait(10);
        Assert.False(Cries());
        _game.Player.Wait(31);
        Assert.True(Cries());

        bool Cries()
        {
            slime.EmojiController.Hide();
            _game.Player.WaitUntil(static () => !IsHeard("effect/SlimeCute/"));
            using (FrameLoop.Enter())
                _farm.Logic.ApplyBuffToNearbySlimes(house.InstanceID, buff);
            Assert.True(slime.EmojiController.EmojiRendererEnabled);
            return IsHeard("effect/SlimeCute/");
        }
    }

    [Fact]
    public void ANightTuneBeginsInFullOnceTheMelodyIsOverAndStaysUntilTheMorning()
    {
        var clock = _farm.Data.Player.Context.InGameTime;
        (Mixer.HasSpeakers, Worker.IsInline) = (true, false); // a tune takes its time to be made, as in a real game
        clock.DayProgress01 = 0.749f;
        _game.Player.WaitUntil(static () => IsHeard("effect/DayTime_Night"));
        var evening = Tune();
        OtherThreads.Await(() => Tune() is { } tune && tune != evening, () =>
        {
            clock.DayProgress01 = 0.8f; // here it would be over before the tune is made
            _game.Player.Step();
        });

        Assert.Equal((1, false), (Tune()!.Volume, IsHeard("effect/DayTime_Night")));
        Assert.True(Services.Get<ManagerSound>().MusicPlayer.CurrentBGM!.IsForNight);

        var night = Tune();
        clock.DayProgress01 = 0.919f;
        Assert.True(_game.Player.WaitUntil(() => clock.GetPhase() == EDayPhase.Dawn));
        _game.Player.Wait(3);
        Assert.Equal(night, Tune());
    }

    [Fact]
    public void ABeginnerHearsTheFirstTuneWhateverTheTitlePlayed()
    {
        var music = Services.Get<ManagerSound>().MusicPlayer;
        using (FrameLoop.Enter())
        {
            music.Next();
            music.ResetCurrentMusicIdx();
            music.Play();
        }
        _game.Player.Wait(2);
        Assert.Equal((music.Playlist[0], music.Playlist[0].title), (music.CurrentBGM, Tune()!.Clip.Kind));
    }

    [Fact]
    public void ATuneThatIsStillBeingMadeStaysAwayWhenTheMusicIsStopped()
    {
        var music = Services.Get<ManagerSound>().MusicPlayer;
        (Mixer.HasSpeakers, Worker.IsInline) = (true, false);
        Task next;
        using (FrameLoop.Enter())
        {
            next = music.Next();
            music.Stop(0);
        }
        Await(next);
        _game.Player.Wait(2); // the last one fades
        Assert.Equal((false, null), (music.IsPlaying, Tune()));
    }

    [Fact]
    public void ATuneThatIsStillBeingMadeWaitsWhenTheMusicIsPaused()
    {
        var music = Services.Get<ManagerSound>().MusicPlayer;
        (Mixer.HasSpeakers, Worker.IsInline) = (true, false);
        Task next;
        using (FrameLoop.Enter())
        {
            next = music.Next();
            music.Pause();
        }
        Await(next);
        Assert.Equal((true, true), (music.IsPaused, Tune()!.IsPaused));

        music.Resume();
        Assert.Equal((true, false), (music.IsPlaying, Tune()!.IsPaused));
    }

    [Fact]
    public void TheTitleHasMusicAlsoWhenTheFarmIsLeftWhileATuneIsBeingMade()
    {
        var music = Services.Get<ManagerSound>().MusicPlayer;
        (Mixer.HasSpeakers, Worker.IsInline) = (true, false);
        Task title;
        using (FrameLoop.Enter())
        {
            music.Next();
            music.Stop(0);
            title = music.Play();
        }
        Await(title);
        Assert.True(music.IsPlaying);
    }

    [Fact]
    public void ABuildingIsHeardWhenItIsPutDown()
    {
        var house = _farm.Data.Props.GetPropsOfType<StagePropBuilding>().First();
        using (FrameLoop.Enter())
            Assert.True(_farm.Logic.TryFacilityInstall(house, installed: true));
        Assert.True(IsHeard("ui/DecoPlaced"));
    }

    [Fact]
    public void ASoundThatIsNotThereIsNamedOnce()
    {
        var sound = Services.Get<ManagerSound>();

        Assert.Null(sound.PlaySFX("Moo"));
        Assert.Null(sound.PlaySFX("Moo"));
        Assert.Equal(["There is no sound 'effect/Moo'."], _game.Player.Errors);
        _game.Player.Errors.Clear();
    }

    void Await(Task tune) => OtherThreads.Await(() => tune.IsCompleted, () => _game.Player.Step());

    static bool IsHeard(string kind) => Mixer.Playing().Any(voice => voice.Clip.Kind == kind);

    /// <summary>The latest.</summary>
    static Voice? Tune() => Mixer.Playing().LastOrDefault(static voice => voice.Group == VolumeGroup.Music);
}
