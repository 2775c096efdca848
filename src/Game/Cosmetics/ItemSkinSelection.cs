using Orvane.Model.Rules;

namespace Orvane.Game.Cosmetics;

/// <summary>Shows ammunition or a craft in a skin.</summary>
public sealed class ItemSkinSelection : SkinSelectionBase
{
    /// <summary>The key is the id of a set of skins, or 0. A set without anything for the item leaves it as it is.</summary>
    public void InitializeSkinSelection(ItemDesign itemDesign, int skinKey)
    {
        Skin? found = skinKey == 0
            ? null : SkinManager.Instance.GetSkinBySkinSetIdAndSpriteId(skinKey, itemDesign.ImageSpriteId, 0, 0) ?? SkinManager.Instance
            .GetAllSkinsBySkinSetId(skinKey)
            .Find(skin => SkinRules.WornByLine(itemDesign).Contains((skin.SkinType, skin.ReferenceId)));
        selectionContainer.ShowPicture(found?.Sprite ?? itemDesign.ImageSprite);
        Describe(found, itemDesign.ItemDesignName);
    }
}
