using Orvane.Game.Home.Items.Use;

namespace Orvane.Game.Home.Items;

public static class ItemPopups
{
    extension(AlertController)
    {
        /// <summary>What an item is and what it adds to whoever wears it.</summary>
        public static void ShowItemInfoPopup(ItemDesign? itemDesign)
        {
            if (itemDesign == null) return;
            // The rarest gear also has an enhancement of its own, which only the item itself knows.
            string own = itemDesign is { Rarity: > Rarity.Epic, IsGear: true } ? "\n<color=red>+??</color>" : "";
            AlertController.ShowAlert(new(itemDesign.ItemDesignName, ItemUses.DescribeWhole(itemDesign) + own,
                Sprite: SpriteManager.Instance.GetSpriteById(itemDesign.ImageSpriteId), TitleColor: itemDesign.Rarity.RarityColor()));
        }
    }
}
