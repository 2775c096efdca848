/*
 * Gives CollectibleCell a badge's picture, title and description; the base class draws the cell
 * and answers the click.
 */
namespace Orvane.Game.Competition.Collections;

/// <summary>A badge among the player's collections.</summary>
public sealed class CollectionBadge : CollectibleCell<AchievementDesign>
{
    protected override SpriteDesign? PictureOf(AchievementDesign design) => design.Sprite;
    protected override string NameOf(AchievementDesign design) => design.AchievementTitle;
    protected override string StoryOf(AchievementDesign design) => design.AchievementDescription;
}
