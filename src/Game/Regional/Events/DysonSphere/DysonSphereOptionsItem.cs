using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>One of the things that the sphere can bring.</summary>
public sealed class DysonSphereOptionsItem : ListRow<SphereElement>
{
    private Image m_Icon = null!;
    private Text nameText = null!;

    /// <summary>Tells what the picture stands for.</summary>
    public void OnClickItem()
    {
        if (Record.Reward is not { } reward) return;
        if (reward.resourceType == CurrencyType.Item) ItemDeeds.Instance?.OpenItemOptionsMenu(reward);
        else InfoCards.ShowInfoPanel(reward);
    }

    protected override void Fill(SphereElement element)
    {
        m_Icon.SetPicture(element.Reward?.GetSpriteForReward());
        nameText.Value = element.Reward?.GetRewardName() ?? "";
    }
}
