/*
 * Shows the picture and amount of one reward and opens its info card on a click; InitializeReward
 * must come first, as it keeps the reward that ShowRewardInfo hands on.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Galaxy.Panels;

/// <summary>Something that a ship on the map carries.</summary>
public sealed class MarkerInfoReward : Component
{
    public Image icon = null!;
    public Text quantityText = null!;

    private OvResourceGroup reward = null!;

    public void InitializeReward(OvResourceGroup resourceGroup)
    {
        reward = resourceGroup;
        icon.SetPicture(reward.GetSpriteForReward());
        quantityText.Value = reward.quantity.ToWholeString();
    }

    public void ShowRewardInfo() => InfoCards.ShowInfoPanel(reward);
}
