/*
 * Takes the answers to the request that ActivateItem sends, with a handler for each kind of item
 * that needs its own. The handlers first ask IsRefused, which shows a failure and lets them stop,
 * so the panel stays open when the use was refused. After a success they close the panel at once,
 * or through Report when its message is dismissed; a scratch card leads to another scene instead.
 */
using Orvane.Game.Social;
using Orvane.Game.Store.Crates;

namespace Orvane.Game.Home.Items.Options;

/// <summary>What becomes of an item that was used.</summary>
public partial class ItemOptionsMenuPanel
{
    /// <summary>Lists what the item has brought. Of stacks the player reads by how much they have grown.</summary>
    private void RewardsReceived(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        // An item that brought nothing closes the panel without a message. Value is read after the
        // refusal check, as it is needed for a success alone.
        if (ended.Value!.Count > 0)
            AlertController.ShowRewardsAlert("Rewards".Translate(), "You have received the following rewards:".Translate(), ended.Value);
        HandleClose();
    }

    private void ImmunityActivated(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        HandleClose();
    }

    private void ReviveCompleted(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        // The ship is at full hp now, so a pending notice about its healing would be out of date.
        NotificationController.Instance().CancelNotification(NotificationType.HealShip, 0);
        Report("Ship Repairs", "Your ship has been successfully restored to full hp!".Translate());
    }

    /// <summary>The card is scratched in a scene of its own.</summary>
    private void ScratchItemsReceived(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended))
        {
            // ActivateItem blocked the inbox alerts before the request. No card scene follows a
            // refusal, so the block has to be lifted here.
            MessageManager.Instance.BlockInboxAlertMessages = false;
            return;
        }
        LotterySceneController.BringCard((OvMainItem)Item, ended.Value!);
    }

    private void RearmCompleted(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        Report("Rearm Complete", "You have successfully completed rearming of all ammo and modules!".Translate());
    }

    private void SituationItemUsed(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        Report("Situation Created",
            "The {0} Situation event has been successfully created!".Translate(Design.SituationDesign?.SituationName));
    }

    /// <summary>
    /// The research was picked before the request, but its state is read now, after the answer. If
    /// it is still running with time left, the message names the time gained, such as 30 minutes
    /// for an EnhancementValue of 1800; otherwise it speaks of completion.
    /// </summary>
    private void SpeedUpResearchItemUsed(Outcome<List<OvResourceGroup>> ended, OvResearch? researchRushed)
    {
        if (IsRefused(ended)) return;
        string? name = researchRushed?.ResearchDesign?.ResearchName;
        Report("Research Rushed", researchRushed is { ResearchState: ResearchState.Researching, ResearchTimeRemaining: > 0 }
            ? "You have successfully sped up the research of {0} by {1}!".Translate(name,
                TimeSpan.FromSeconds(Design.EnhancementValue))
            : "You have successfully instantly completed the research of {0}!".Translate(name));
    }

    private void ActivateSkinComplete(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        Report("Skin Set Unlocked", "You have successfully unlocked this skin set!".Translate());
    }

    /// <summary>A message after which the panel closes.</summary>
    private void Report(string title, string message) => AlertController.ShowAlert(title.Translate(), message, closeAction: () =>
    {
        // The alert can outlast the panel, so this looks whether there is still something to
        // close.
        if (this.Exists()) HandleClose();
    });

    private static bool IsRefused(Outcome ended)
    {
        AlertController.ShowFailure(ended);
        return !ended.Succeeded;
    }
}
