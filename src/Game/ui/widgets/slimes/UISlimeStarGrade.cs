namespace SlimeFarm;

/// <summary>Up to five stars in a row; those that are missing may be left out or shown empty.</summary>
public sealed class UISlimeStarGrade : Row
{
    const int Most = 5;

    readonly bool _showsMissing;

    public UISlimeStarGrade(float size = 32, bool showsMissing = false)
    {
        _showsMissing = showsMissing;
        Spacing = 2;
        for (var i = 0; i < Most; i++)
            Children.Add(new Image("UI/star") { Size = new Vector2(size) });
    }

    public void SetGrade(int grade)
    {
        for (var i = 0; i < Most; i++)
        {
            var star = (Image)Children[i];
            star.Visible = i < grade || _showsMissing;
            star.Sprite = Assets.Sprite(i < grade ? "UI/star" : "UI/star-empty");
        }
    }
}
