/*
 * Lists the prizes for reward points as cells and keeps the point total up to date. Start shows
 * the points straight away, but the cells wait until the files of the current offers are fetched.
 * From then on the offers are followed once a second, and AssetDownloadFinished fills the grid
 * from them.
 */
using Orvane.Game.Startup.Files;
using Orvane.Game.Store;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>Prizes for reward points, in any panel that has a place for them.</summary>
public sealed class TournamentRewardShopTab : Component
{
    public DynamicStoreLayoutGroup gridContentContainer = null!;
    public SceneObject loadingText = null!;
    public Text rewardPointsText = null!;
    public Template cellTemplate = null!;

    /// <summary>Without the rewards of the seasons, which have a panel of their own.</summary>
    public bool HidesSeasons { get; set; }

    /// <summary>
    /// Builds a new array on each read, so requirements that come to be met or cease to be met
    /// change the list without any signal.
    /// </summary>
    private RewardDesign[] Offers =>
        [.. RewardManager.Instance.GetRewardDesignList()
            .Where(design => !(HidesSeasons && design.IsBattlePassReward) && design.EvaluateRequirementStringExpression())];

    protected override void Start()
    {
        Follow(static () => My.User.Points,
            points => rewardPointsText.Value = points.ToWholeString());
        CheckDownloads();
    }

    private void CheckDownloads()
    {
        // Fetches for the offers of this moment; the list is read afresh afterwards.
        this.Fetch(AssetDownloadHelper.FilesOf(Offers), () => Follow(() => Offers, AssetDownloadFinished, interval: 1));
    }

    private void AssetDownloadFinished(RewardDesign[] offers)
    {
        cellTemplate.Fill(gridContentContainer.Object, offers,
            static (TournamentRewardShopCell cell, RewardDesign design) => cell.Show(design, null));
        // The layout is worked out after the cells are filled, as their sizes depend on their
        // records.
        gridContentContainer.ForceUpdateLayout();
        loadingText.Active = false;
    }
}
