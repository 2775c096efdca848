/*
 * Fills a row with a crew collection's banner, texts and the count of members the player has
 * unlocked, and opens the member list on a click.
 */
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Collections;

namespace Orvane.Game.Competition.Collections;

/// <summary>A crew collection among the player's collections. A click tells who belongs to it.</summary>
public sealed class CollectionCategoryListItem : ListRow<CollectionDesign>
{
    private Image collectionIcon = null!;
    private Text collectionNameText = null!, collectionDetailText = null!, collectionCountText = null!;

    protected override void Fill(CollectionDesign record)
    {
        List<CharacterDesign> members = CharacterManager.Instance.ListCharacterDesignsInCollection(record.CollectionDesignId);
        HashSet<int> unlocked = My.User.UnlockedCharacterLines;
        collectionIcon.SetPicture(record.BannerSprite);
        collectionNameText.Value = record.CollectionName;
        // Takes over only red, green and blue, not the record's alpha.
        collectionNameText.Color = new(record.Color.R, record.Color.G, record.Color.B);
        collectionDetailText.Value = record.CollectionDescription;
        // A member counts by the root of its line, not by its own id. Two unlocked of five read
        // "2/5".
        collectionCountText.Value = $"{members.Count(member => unlocked.Contains(member.RootCharacterDesignId))}/{members.Count}";
    }

    private void ShowMembers() => CollectionDetailPanel.Open(new ShownCollection(Record, IncludesUnlocked: true));
}
