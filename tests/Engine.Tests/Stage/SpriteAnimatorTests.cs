namespace SlimeFarm.Engine.Tests;

[Collection("Loop")]
public sealed class SpriteAnimatorTests
{
    readonly SpriteAnimator _animator;
    readonly List<string> _heard = [];

    public SpriteAnimatorTests()
    {
        FrameLoop.Reset();
        _animator = new SceneObject().Add<SpriteAnimator>();
        _animator.Clips = new Dictionary<string, AnimationClip>
        {
            ["idle"] = new() { Length = 1 },
            ["walk"] = new() { Length = 0.5f },
            ["die"] = new() { Length = 0.5f, Loops = false },
        };
        _animator.Began += state => _heard.Add(state + " begins");
        _animator.Ended += state => _heard.Add(state + " ends");
        FrameLoop.Step(0);
        FrameLoop.Step(0);
        _heard.Clear();
    }

    [Theory]
    [InlineData(0.03f, "walk")]
    [InlineData(0.06f, "die")]
    public void AStateLastsAMomentBeforeTheNextOneComes(float seconds, string expected)
    {
        _animator.Play("walk");
        FrameLoop.Step(seconds);
        _animator.Play("die", 2);
        Assert.Equal(expected, _animator.State);
        FrameLoop.Step(0.05f);
        Assert.Equal(("die", 2), (_animator.State, _animator.Speed));
    }

    [Fact]
    public void TheSameStateAgainChangesSpeedAndCallbackOnly()
    {
        _animator.Play("walk", 1, () => _heard.Add("replaced"));
        FrameLoop.Step(0.25f);
        _animator.Play("walk", 0.5f, () => _heard.Add("finished"));
        Assert.Equal(0.5f, _animator.NormalizedTime, 0.001f);

        FrameLoop.Step(0.5f);
        FrameLoop.Step(1);
        Assert.Equal(["walk begins", "finished", "walk ends", "walk begins", "walk ends", "walk begins"], _heard);
    }

    [Fact]
    public void WhatPlaysOnceStaysAtItsEnd()
    {
        _animator.Play("die", 1, () => _heard.Add("finished"));
        FrameLoop.Step(3);
        FrameLoop.Step(3);
        Assert.Equal(["die begins", "finished", "die ends"], _heard);
        Assert.Equal(1, _animator.NormalizedTime);
    }

    [Fact]
    public void ACallbackMayPlayTheNextState()
    {
        _animator.Play("walk", 1, () => _animator.Play("die"));
        FrameLoop.Step(0.6f);
        Assert.Equal("die", _animator.State);
        Assert.Equal(["walk begins", "walk ends"], _heard);
        FrameLoop.Step(0.1f);
        Assert.Equal("die begins", _heard[^1]);
    }

    [Fact]
    public void AnUnknownStateLooksIdle()
    {
        _animator.Play("dance");
        Assert.Equal("dance", _animator.State);
        Assert.Equal(1, _animator.LengthOf("dance"));
    }

    [Fact]
    public void TheBodySettlesIntoAMovementThatHasBegunAtOnce()
    {
        var flat = new AnimationTrack();
        flat.Add(0, 0.5f, Ease.Linear);
        var body = _animator.Renderer = new SceneObject().Add<SpriteRenderer>();
        _animator.Clips = new Dictionary<string, AnimationClip>
        {
            ["idle"] = new() { Length = 1 },
            ["sleep"] = new() { Length = 1, Height = flat },
        };
        FrameLoop.Step(0.2f);

        _animator.Play("sleep");
        FrameLoop.Step(0.05f);
        Assert.Equal("sleep begins", _heard[^1]);
        Assert.InRange(body.Pose.Scale.Y, 0.55f, 0.95f);
        FrameLoop.Step(0.1f);
        Assert.Equal(0.5f, body.Pose.Scale.Y);
    }
}
