/*
 * Shows one stack of pieces by picture, name and quantity; an item without a design keeps its
 * quantity but has an empty name.
 */
namespace Orvane.Game.Regional.League.Shop;

/// <summary>Some pieces of something.</summary>
public sealed class ChinaLeagueShopFragmentWarehouseItem : ListRow<OvItem>
{
    private Image iconImage = null!;
    private Text nameText = null!;

    protected override void Fill(OvItem fragment)
    {
        iconImage.SetPicture(fragment.ItemDesign?.ImageSprite);
        nameText.Value = "{0}x{1}".Translate(fragment.ItemDesign?.ItemDesignName ?? "", fragment.Quantity);
    }
}
