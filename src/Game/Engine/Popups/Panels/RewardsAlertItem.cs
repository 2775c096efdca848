/*
 * Shows a resource group as its reward sprite and a line with the quantity before the name, such
 * as "5x Wood".
 */
namespace Orvane.Game.Engine.Popups.Panels;

/// <summary>One thing that the player got.</summary>
public sealed class RewardsAlertItem : Component
{
    public Image icon = null!;
    public Text text = null!;

    public void UpdateUI(OvResourceGroup thisResourceGroup)
    {
        icon.SetImageSprite(thisResourceGroup.GetSpriteForReward());
        text.Value = $"{thisResourceGroup.quantity.ToWholeString()}x {thisResourceGroup.GetRewardName()}";
    }
}
