/*
 * Loads and parses the challenge designs, and tells whether the player has won an AI or ship
 * challenge whose root achievement is the given one. Without such a design the answer is false.
 */
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Battle.Service;

public sealed partial class ChallengeManager
{
    /// <summary>The player has won often enough for the achievement.</summary>
    public bool AchievementSync(int achievementId) => designs.Rows.Exists(design => design.RootAchievementDesignId == achievementId
        && design.ChallengeType is ChallengeType.AI or ChallengeType.ShipChallenge
        && My.User.HasWon(design));

    public void LoadChallengeDesigns(Action<Outcome>? handler) => designs.Load(handler);
    public void ParseChallengeDesigns(string xml) => designs.Parse(xml);
}
