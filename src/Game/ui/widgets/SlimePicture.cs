namespace SlimeFarm;

/// <summary>A slime's face in a list or on a card, in the odd colours that some have.</summary>
public sealed class SlimePicture : Image
{
    bool _isOdd;

    public void Show(StageActor_Slime slime)
    {
        Sprite = slime.Data.icon;
        if (!_isOdd && !slime.Context.IsColorMutation)
            return; // effects cost time, even those that change nothing
        _isOdd = true;
        var color = slime.Context.IsColorMutation ? slime.Context.CustomHSV : new ColorMutation(0, 1, 1);
        AllInOneShaderUtil.HSV(Effects, color.H, color.S, color.V);
    }
}
