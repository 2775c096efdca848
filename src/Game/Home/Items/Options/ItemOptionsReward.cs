using Orvane.Game.Store;

namespace Orvane.Game.Home.Items.Options;

/// <summary>One entry of a list of rewards. A click tells what it is.</summary>
public sealed class ItemOptionsReward : Component
{
    public Image icon = null!;
    public Text text = null!;
    public OvResourceGroup? reward;

    public void UpdateUI(OvResourceGroup thisResourceGroup)
    {
        reward = thisResourceGroup;
        icon.SetPicture(reward.GetSpriteForReward());
        text.Value = $"x{reward.quantity.ToWholeString()}";
    }

    public void RewardClicked() => InfoCards.ShowInfoPanel(reward);
}
