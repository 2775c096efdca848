namespace Orvane.Game.Cosmetics;

/// <summary>A crew collection among the player's collections.</summary>
public sealed class CollectionCategoryListItem : Component
{
    public void SetCollectionDesign(CollectionDesign collectionDesign) => Pending.Note();
}
