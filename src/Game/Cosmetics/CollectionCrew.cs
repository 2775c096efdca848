namespace Orvane.Game.Cosmetics;

/// <summary>Somebody among the player's collections.</summary>
public sealed class CollectionCrew : CollectibleCell<CharacterDesign>
{
    protected override SpriteDesign? PictureOf(CharacterDesign design) => SpriteManager.Instance.GetSpriteById(design.ProfileSpriteId);
    protected override string NameOf(CharacterDesign design) => design.CharacterDesignName;
    protected override void Explain(CharacterDesign design) => SharedManager.Instance.ShowInfoPanel(new OvResourceGroup(CurrencyType.Character, 1) { resourceId = design.CharacterDesignId });
}
