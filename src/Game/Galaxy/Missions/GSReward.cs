using Orvane.Game.Home.Items;

namespace Orvane.Game.Galaxy.Missions;

/// <summary>One thing out of a box, on a ground in the color of its rarity.</summary>
public sealed class GSReward : Component
{
    public Image rewardIcon = null!;
    public Text txtQuantity = null!;

    public void UpdateUI(OvResourceGroup reward)
    {
        Rarity rarity = reward.resourceType == CurrencyType.Item
            ? ItemManager.Instance.GetItemDesignByID(reward.resourceId)?.Rarity ?? Rarity.Common : Rarity.Common;
        Object.Get<Image>()!.Color = rarity.RarityColor();
        rewardIcon.SetPicture(reward.GetSpriteForReward());
        txtQuantity.Value = reward.quantity.ToAmountString();
    }
}
