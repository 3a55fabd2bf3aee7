namespace SlimeFarm;

public sealed partial class StageActor_Slime
{
    const float WarningWidth = 0.008f;
    const float TwinGlow = 0.6f;

    static readonly Color Calm = new(0.7f, 0.7f, 0.7f);
    static readonly Color Upset = new(0.8627452f, 0.1921569f, 0.1960784f);
    static readonly Color Gems = new(0, 1, 1);

    Tween? _outline;
    Tween? _gemGlow;
    Tween? _twinGlow;
    bool _hasToldOfGems;

    /// <summary>Shows the odd colours of its context, or none.</summary>
    public void UpdateColorMutation()
    {
        if (Context.OddColor is { } color)
            Viewer.SetColorMutation(color);
        else
            Viewer.ClearColorMutation();
    }

    /// <summary>
    /// A slime that thinks of leaving glows red, whoever points at it. The line around a Mythic one wanders through all colours.
    /// </summary>
    public override void ApplyOutlineEffect(bool show)
    {
        if (IsWaitForLeave && _outline is { IsActive: true })
            return;
        _outline?.Kill();
        if (IsWaitForLeave)
            _outline = Pulse(Viewer.Renderer, 1, DrawWarning).Ease(Ease.InOutSine);
        else if (show && Context.Rarity == ERarity.Mythic)
            _outline = Pulse(Viewer.Renderer, 1, _ => DrawOutline(GameColors.GetMythicOutlineColor()));
        else
            base.ApplyOutlineEffect(show);
    }

    /// <summary>It could become one with the slime in the player's hand.</summary>
    public void ShowAsTwin(bool isTwin)
    {
        _twinGlow?.Kill();
        _twinGlow = isTwin ? Pulse(Viewer.Renderer, TwinGlow, Glow) : null;
        if (isTwin)
            return;
        Viewer.UpdateShader_Glow(Color.White, 0);
        ApplyOutlineEffect(false);

        void Glow(float strength)
        {
            Viewer.UpdateShader_Glow(Color.White, strength);
            DrawOutline(Color.White);
        }
    }

    /// <summary>A light that swells and fades as long as its renderer lives, whatever moves the slime meanwhile.</summary>
    static Tween Pulse(SpriteRenderer on, float to, Action<float> show) =>
        Tween.Value(on, 0, to, 1, (_, value) => show(value)).BackAndForth();

    void DrawWarning(float part)
    {
        OutlineOption.Width = WarningWidth * part;
        DrawOutline(Color.Lerp(Calm, Upset, part));
    }

    void DrawOutline(Color color)
    {
        OutlineOption.Color = color;
        base.ApplyOutlineEffect(true);
    }

    /// <summary>Legend and Mythic slimes shine from behind.</summary>
    void DisplayRariryOutline()
    {
        if (Context.Rarity < ERarity.Legend || Viewer.RendererBack is not { Object.ActiveSelf: false } back)
            return;
        back.Object.SetActive(true);
        Pulse(back, 0.75f, DrawGlow);
    }

    void DrawGlow(float alpha)
    {
        var color = Context.Rarity == ERarity.Mythic ? GameColors.GetMythicOutlineColor() : GameColors.GetRarityColor(Context.Rarity);
        Viewer.UpdateShaderBack_Outline(color, alpha, glow: 2, width: 1);
    }

    /// <summary>A slime that is full of gems says so once, as soon as it has nothing else to say.</summary>
    void TellOfGems()
    {
        if (!this.IsGemMax())
        {
            _hasToldOfGems = false;
        }
        else if (!_hasToldOfGems && IsAtLeisure)
        {
            _hasToldOfGems = true;
            EmojiController.ShowGemIcon();
        }
    }

    void UpdateGemMaxEffect(bool isFull)
    {
        if (isFull)
            ShowGemMaxEffect();
        else
            HideGemMaxEffect();
    }

    void ShowGemMaxEffect()
    {
        if (_gemGlow is not { IsActive: true })
            _gemGlow = Pulse(Viewer.Renderer, 0.05f, alpha => Viewer.UpdateShader_InnerOutline(Gems, 1, alpha, 5)).Ease(Ease.InOutCubic);
    }

    void HideGemMaxEffect()
    {
        if (_gemGlow == null)
            return;
        _gemGlow.Kill();
        _gemGlow = null;
        Viewer.UpdateShader_InnerOutline(Gems, 0, 0, 0);
    }
}
