using System.Collections;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Items;
using Orvane.Game.Net.Transport;
using Orvane.Game.SeasonPass.Premium;
using Orvane.Game.Store;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.SeasonPass.Track;

/// <summary>What a click on a card does: it gives its reward, or tells of it.</summary>
public sealed partial class BPCardScrollViewController
{
    private const float RushSeconds = 1.5f;

    private BPPanelController? Panel => Object.GetAbove<BPPanelController>();

    /// <summary>Buys the points that are missing to the next card.</summary>
    public void RushToNextTier()
    {
        if (!SeasonManager.Instance.HasPremiumPass)
        {
            SoundManager.Click();
            BPPremiumRushPanel.Open();
            return;
        }
        if (SeasonManager.Instance.GetNextUnlockSeasonReward(out int missing) == null) return;
        SoundManager.Click();
        if (!RidudivExchange.CanPay(SettingsManager.Instance.settings.PriceOfRush(missing))) return;
        Panel?.BlockTouchUIContainer(true);
        SeasonManager.Instance.RushToNextTier(this.WhileHere(ended =>
        {
            if (ended.Succeeded)
            {
                Run(ShowRush());
                return;
            }
            Panel?.BlockTouchUIContainer(false);
            AlertController.ShowAlert("Oops".Translate(), ended.Message);
        }));
    }

    /// <summary>The line goes on to the card. Only then can the next one be bought.</summary>
    private IEnumerator ShowRush()
    {
        isRushed = true;
        yield return Yielders.Get(RushSeconds);
        isRushed = false;
        Panel?.StartBloomEffect();
        Panel?.BlockTouchUIContainer(false);
    }

    private void CardClicked(BPCardData card)
    {
        RewardDesign reward = card.RewardDesign;
        bool isForPlayer = reward.RewardType != RewardType.BattlePassPremium || SeasonManager.Instance.HasPremiumPass;
        if (StateOf(card) == BPCardStateEnum.Unlock && isForPlayer) CollectReward(reward);
        else ShowRewardInfo(reward, offersPass: !isForPlayer);
    }

    private void CollectReward(RewardDesign reward)
    {
        if (Errand.IsAbout(reward)) return;
        Panel?.BlockTouchUIContainer(true);
        RewardManager.Instance.PurchaseRewardDesign(reward, ended =>
        {
            BPPanelController? panel = BPPanelController.Shown;
            panel?.BlockTouchUIContainer(false);
            if (ended.Error is { } error) AlertController.ShowAlert("Oops".Translate() + ":", error.Message, isError: true);
            else if (panel != null) panel.EnableRewardPanelUI(reward);
            else BPPanelController.WelcomeCrew(reward);
        });
    }

    /// <summary>Players who can't have the reward yet learn how they could.</summary>
    internal static void ShowRewardInfo(RewardDesign reward, bool offersPass)
    {
        OvResourceGroup? gain = OvResourceGroup.ParseRewardStrings(reward.ArgumentString).FirstOrDefault();
        BPInfoPanel? info = gain?.resourceType switch
        {
            CurrencyType.Character when CharacterManager.Instance.GetCharacterDesignByID(gain.resourceId) is { } design =>
                BPCrewInfoPanel.Open(design),
            CurrencyType.Item when ItemManager.Instance.GetItemDesignByID(gain.resourceId) is { } design => BPItemInfoPanel.Open(design),
            _ => null,
        };
        info?.SetActionButton(offersPass ? static () => BPVIPInfoPanel.Open() : null, "Get Premium".Translate(),
            "Get Premium Pass to unlock this reward!".Translate());
    }
}
