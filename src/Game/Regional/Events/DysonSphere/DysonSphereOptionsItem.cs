namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>One of the things that the sphere can bring.</summary>
public sealed class DysonSphereOptionsItem : ListRow<SphereElement>
{
    private Image m_Icon = null!;
    private Text nameText = null!;

    protected override void Fill(SphereElement element)
    {
        m_Icon.SetPicture(element.Reward?.GetSpriteForReward());
        nameText.Value = element.Reward?.GetRewardName() ?? "";
    }
}
