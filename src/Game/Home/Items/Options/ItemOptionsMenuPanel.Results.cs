using Orvane.Game.Store.Crates;

namespace Orvane.Game.Home.Items.Options;

/// <summary>What becomes of an item that was used.</summary>
public partial class ItemOptionsMenuPanel
{
    /// <summary>Takes everything aboard and lists it. Of stacks the player reads by how much they have grown.</summary>
    private void RewardsReceived(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        UseUp();
        List<OvResourceGroup> shown = ended.Value!.ConvertAll(static gain =>
            new OvResourceGroup(gain) { quantity = ItemGains.TakeAboard(gain) });
        if (shown.Count > 0)
            AlertController.ShowRewardsAlert("Rewards".Translate(), "You have received the following rewards:".Translate(), shown);
        HandleClose();
    }

    private void ImmunityActivated(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        DateTime now = My.Now;
        My.Ship.ImmunityDate = now.AddSeconds(Design.EnhancementValue);
        My.User.CooldownExpiryDate = now.AddSeconds(Design.BuildTime);
        UseUp();
        HandleClose();
    }

    private void ReviveCompleted(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        My.Ship.UpdateDate = My.Now;
        My.Ship.InitialHP = My.Ship.ConvertedHp = My.Ship.MaxHp;
        My.Ship.Hp = My.Ship.MaxHp / 100;
        NotificationController.Instance().CancelNotification(NotificationType.HealShip, 0);
        UseUp();
        Report("Ship Repairs", "Your ship has been successfully restored to full hp!".Translate());
    }

    /// <summary>The card is scratched in a scene of its own.</summary>
    private void ScratchItemsReceived(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        UseUp();
        LotterySceneController.BringCard((OvMainItem)Item, ended.Value!);
    }

    private void RearmCompleted(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        TakeItems(ended.Value!);
        My.Ship.InitializeRoomModules();
        UseUp();
        Report("Rearm Complete", "You have successfully completed rearming of all ammo and modules!".Translate());
    }

    private void SituationItemUsed(Outcome<List<OvResourceGroup>> ended)
    {
        if (IsRefused(ended)) return;
        TakeItems(ended.Value!);
        UseUp();
        Report("Situation Created",
            "The {0} Situation event has been successfully created!".Translate(Design.SituationDesign?.SituationName));
    }

    private void SpeedUpResearchItemUsed(Outcome<List<OvResourceGroup>> ended, OvResearch? researchRushed)
    {
        if (!CheckOutcome(ended)) return;
        TakeItems(ended.Value!);
        UseUp();
        string? name = researchRushed?.ResearchDesign?.ResearchName;
        Report("Research Rushed", researchRushed is { ResearchState: ResearchState.Researching, ResearchTimeRemaining: > 0 }
            ? "You have successfully sped up the research of {0} by {1}!".Translate(name,
                SharedManager.Instance.ConvertTimeToString((int)Design.EnhancementValue))
            : "You have successfully instantly completed the research of {0}!".Translate(name));
    }

    private void ActivateSkinComplete(Outcome<List<OvResourceGroup>> ended)
    {
        if (!CheckOutcome(ended)) return;
        UseUp();
        Report("Skin Set Unlocked", "You have successfully unlocked this skin set!".Translate());
    }

    /// <summary>A message after which the panel closes.</summary>
    private void Report(string title, string message) => AlertController.ShowAlert(title.Translate(), message, closeAction: () =>
    {
        if (this.Exists()) HandleClose();
    });

    private static bool IsRefused(Outcome ended)
    {
        SimpleManager.ReloadUnlessRefused(ended);
        return !ended.Succeeded;
    }

    /// <summary>True when there is nothing to tell.</summary>
    private static bool CheckOutcome(Outcome ended)
    {
        AlertController.ShowFailure(ended);
        return ended.Succeeded;
    }

    private static void TakeItems(List<OvResourceGroup> gains)
    {
        foreach (OvResourceGroup gain in gains.Where(static gain => gain.resourceType == CurrencyType.Item)) ItemGains.TakeAboard(gain);
    }
}
