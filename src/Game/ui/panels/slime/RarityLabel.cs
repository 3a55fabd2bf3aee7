using SkiaSharp;

namespace SlimeFarm;

/// <summary>The name of a rarity on a ribbon in its colour. It enters the grander the rarer the slime is.</summary>
public sealed class RarityLabel : Row
{
    static readonly SKPaint Paint = Brush.Fill(Theme.White);

    readonly UISlimeRarityImage _badge;
    readonly Text _text;
    ERarity _rarity;
    float _light = 1;

    public RarityLabel()
    {
        (Padding, Spacing, Align, OwnAlign) = (new Edges(20, 6, 28, 6), 10, Align.Center, Align.Center);
        _badge = Add(new UISlimeRarityImage(38));
        _text = Add(new Text { Style = Theme.Name, Color = Theme.Ink });
    }

    public void SetRarity(ERarity rarity)
    {
        Tween.Kill(this);
        (_rarity, _light, Scale, Offset, Rotation, Alpha) = (rarity, 1, Vector2.One, Vector2.Zero, 0, 1);
        _badge.SetRarity(rarity);
        _text.Value = GameLocalization.GetRarity(rarity.ToString());
    }

    public void Reveal()
    {
        var reveal = Sequence.For(this);
        switch (_rarity)
        {
            case ERarity.Uncommon:
                reveal.Wait(1).Append(Swell(0.9f, 1, 0.5f, Ease.OutBack));
                break;
            case ERarity.Rare:
                reveal.Append(Swell(0.85f, 1.1f, 0.6f, Ease.OutBack)).Join(Turn(3, 0.4f)).Append(Settle(0.5f)).Join(Turn(0, 0.5f));
                break;
            case ERarity.Epic:
                reveal.Append(Swell(0.8f, 1.15f, 0.7f)).Join(Light(1.2f, 0.7f)).Append(Settle(0.6f)).Join(Light(1, 0.6f));
                break;
            case ERarity.Legend:
                reveal.Append(Swell(0.75f, 1.2f, 0.8f)).Join(Rise(10, 1)).Append(Settle(0.6f)).Join(Rise(0, 1));
                break;
            case ERarity.Mythic:
                reveal.Append(Swell(0.7f, 1.25f, 0.9f)).Join(Rise(15, 1.2f)).Join(Fade(0.7f)).Join(Light(1.3f, 0.6f))
                    .Append(Settle(0.7f)).Join(Rise(0, 1.2f)).Join(Fade(1)).Join(Light(1, 0.6f));
                break;
        }
        reveal.Real();
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (_rarity == ERarity.Common)
            return;
        Paint.ColorF = Color.Lerp(Theme.Of(_rarity), Theme.White, _light - 0.65f);
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Size.Y / 2, Size.Y / 2, Paint);
    }

    Tween Swell(float from, float to, float seconds, Ease ease = Ease.OutElastic)
    {
        Scale = new Vector2(from);
        return this.ScaleTo(new Vector2(to), seconds).Ease(ease);
    }

    Tween Settle(float seconds) => this.ScaleTo(Vector2.One, seconds).Ease(Ease.InOutSine);

    Tween Turn(float degrees, float seconds) => this.TurnTo(degrees, seconds).Ease(Ease.InOutSine);

    Tween Rise(float height, float seconds) => this.ShiftTo(new Vector2(0, -height), seconds).Ease(Ease.InOutSine);

    Tween Fade(float alpha) => this.FadeTo(alpha, 0.6f).Ease(Ease.InOutSine);

    Tween Light(float to, float seconds) =>
        Tween.To(this, static label => label._light, to, seconds, static (label, x) => label._light = x).Ease(Ease.InOutSine).Real();
}
