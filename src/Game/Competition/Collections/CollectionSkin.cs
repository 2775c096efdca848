namespace Orvane.Game.Competition.Collections;

/// <summary>A set of skins among the player's collections.</summary>
public sealed class CollectionSkin : CollectibleCell<SkinSet>
{
    protected override SpriteDesign? PictureOf(SkinSet design) => design.Sprite;
    protected override string NameOf(SkinSet design) => design.SkinSetName ?? "";
    protected override string StoryOf(SkinSet design) => design.SkinSetDescription ?? "";
}
