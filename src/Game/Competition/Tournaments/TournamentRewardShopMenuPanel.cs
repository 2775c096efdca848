using System.Globalization;
using Orvane.Game.Net.Account;
using Orvane.Game.Store;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>Prizes for reward points.</summary>
public sealed class TournamentRewardShopMenuPanel : MenuPanel
{
    private ScrollList gridContentContainer = null!;
    private Text rewardPointsText = null!;

    protected override void Start()
    {
        Follow(static () => UserManager.Instance.user.Points, points => rewardPointsText.Value = points.ToString("N0", CultureInfo.InvariantCulture));
        Follow(static () => RewardManager.Instance.GetRewardDesignList().Where(static design => !design.IsBattlePassReward && design.EvaluateRequirementStringExpression()).ToArray(),
            designs => gridContentContainer.Show(designs));
    }
}
