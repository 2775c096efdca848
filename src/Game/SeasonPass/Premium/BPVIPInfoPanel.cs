using Orvane.Game.SeasonPass.Track;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.SeasonPass.Premium;

/// <summary>Sells the premium pass of the season, and shows what it opens.</summary>
public sealed class BPVIPInfoPanel : MenuPanel
{
    private Text descriptionText = null!, purchaseButtonText = null!, seasonTimeLeftText = null!;
    private Button purchaseButton = null!;
    private ScrollList rewardList = null!;

    /// <summary>Hears whether the pass was bought.</summary>
    public Action<bool>? purchaseAction;

    public void PurchaseButtonClicked()
    {
        purchaseButton.Interactable = false;
        Till.Buy(Purchases.SeasonPass, ended: this.WhileHere(ended =>
        {
            purchaseButton.Interactable = !SeasonManager.Instance.HasPremiumPass;
            if (!ended.Succeeded && Till.IsFree) return;
            purchaseAction?.Invoke(ended.Succeeded);
            CloseMenu();
        }));
    }

    protected override void Start()
    {
        Follow(static () => SeasonManager.Instance.CurrentActiveSeasonDesign, ShowSeason);
        Follow(static () => (int?)(SeasonManager.Instance.CurrentActiveSeasonDesign?.EndDate - My.Now)?.TotalDays,
            days => seasonTimeLeftText.Value = days == null ? "" : "Season Time Left: {0:# Day|# Days}".Translate(days));
        Follow(static () => SeasonManager.Instance.HasPremiumPass, isMember =>
        {
            purchaseButton.Interactable = !isMember;
            purchaseButtonText.Value = isMember ? "Purchased".Translate() : Till.PriceOf(Purchases.SeasonPass);
        });
    }

    private void ShowSeason(SeasonDesign? season)
    {
        string invitation = "Get this season's Premium Pass and unlock the exclusive rewards!".Translate();
        descriptionText.Value = season == null ? invitation
            : $"<color=white>{invitation}\n{"This season's duration:".Translate()}</color> "
                + season.FromDate.DaysUntil(season.EndDate);
        rewardList.Show(RewardManager.Instance.GetAllRewardDesignsForSeason(season?.SeasonDesignId ?? 0)
            .Where(static reward => reward.RewardType == RewardType.BattlePassPremium).OrderBy(static reward => reward.RewardName)
            .Select(static (reward, place) => new BPCardData(reward, place)),
            static card => BPCardScrollViewController.ShowRewardInfo(card.RewardDesign, offersPass: false));
    }
}
