/*
 * Keeps whether the player has collected a badge, as Initialize was last told.
 */
namespace Orvane.Game.Cosmetics;

/// <summary>A badge among the player's collections.</summary>
public sealed class CollectionBadge : Component
{
    public bool isCollected { get; private set; }

    public void Initialize(AchievementDesign achievementDesign, bool collected)
    {
        Pending.Note();
        isCollected = collected;
    }
}
