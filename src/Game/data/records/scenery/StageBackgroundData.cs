namespace SlimeFarm;

/// <summary>A picture behind the farm: the main one or a layer in front of it.</summary>
public class StageBackgroundData : StageSceneryData
{
    /// <summary>0 is the main picture, 1 to 10 lie in front of it.</summary>
    public int Layer { get; set; }

    public Sprite? BackgroundImage { get; set; }

    /// <summary>A picture behind it in the same layer, farther away: it never drifts by itself.</summary>
    public Sprite? BehindImage { get; set; }

    /// <summary>Drifting by itself, in picture pixels a second.</summary>
    public float scrollSpeed_x { get; set; }

    public float scrollSpeed_y { get; set; }

    /// <summary>Drifting on the screen, in picture pixels a second.</summary>
    public float scrollScreenSpeed_x { get; set; }

    public float scrollScreenSpeed_y { get; set; }

    /// <summary>Effects on the picture; null for none.</summary>
    public AllInOneShaderUtil.ShaderPropertyState? ShaderPropertyState { get; set; }

    public string BackgroundName => GetObjectName();
}
