/*
 * Marks who belongs to a company with a flag hung on the slime's renderer. The component holds no
 * data of its own: it is the mark by which `Lower` finds the flag again.
 */
namespace SlimeFarm;

/// <summary>The little flag that every slime of a company carries, in one colour; the leader's is larger.</summary>
public sealed class CompanyPennant : Component
{
    const float LeaderSize = 1.4f, PopSeconds = 0.3f;

    /// <summary>
    /// Company 6 gets 6 % 4 = 2, the third colour; ids that are four apart look alike.
    /// </summary>
    static readonly Color[] Colors = [Color.Hex("#ff6b81"), Color.Hex("#ffd23f"), Color.Hex("#5fb8ff"), Color.Hex("#c58bff")];

    public static void Raise(StageActor_Slime slime, Data_ContentSlimeCompany company)
    {
        var (body, flag) = (slime.Viewer, new SceneObject("Pennant", slime.Viewer.Renderer.Object));
        flag.Add<CompanyPennant>();
        flag.Add(new SpriteRenderer
        {
            Sprite = EffectParts.Picture("Pennant"), Tint = Colors[company.CompanyId % Colors.Length], SortingOrder = -2,
        });
        flag.Transform.LocalPosition = new Vector2(0.25f * body.BodyWidth, 0.55f * body.BodyHeight);
        flag.Transform.LocalRotation = -12;
        // From nothing, so that the tween makes it pop up.
        flag.Transform.LocalScale = Vector2.Zero;
        Tween.Scale(flag.Transform, slime.InstanceID == company.LeaderId ? LeaderSize : 1, PopSeconds).Ease(Ease.OutBack);
    }

    /// <summary>
    /// Does nothing for a slime without a flag.
    /// </summary>
    public static void Lower(StageActor_Slime slime) => slime.Object.GetInChildren<CompanyPennant>(includeInactive: true)?.Object.Destroy();
}
