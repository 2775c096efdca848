/*
 * Shows a set of skins by its sprite and name, falling back to sprite id 0 and an empty name. Its
 * info panel opens whether or not the set is owned.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Cosmetics;

/// <summary>A set of skins among the player's collections.</summary>
public sealed class CollectionSkin : CollectibleCell<SkinSet>
{
    protected override SpriteDesign? PictureOf(SkinSet design) => SpriteManager.Instance.GetSpriteById(design.SpriteId ?? 0);
    protected override string NameOf(SkinSet design) => design.SkinSetName ?? "";
    protected override void Explain(SkinSet design) => InfoCards.ShowInfoPanel(new OvResourceGroup(CurrencyType.Skin, 1) { resourceId = design.SkinSetId });
}
