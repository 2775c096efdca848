using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Home.Menus.Research;

/// <summary>Begins a research, and ends the wait for it. There is only one at a time.</summary>
public sealed partial class ResearchMenuPanel
{
    /// <summary>What was under way a moment ago.</summary>
    private OvResearch? awaited;

    /// <summary>Whose end was heard last.</summary>
    private OvResearch? heard;

    /// <summary>The weakest that the player has at hand. Research goes on at home, and so do the things that hurry it.</summary>
    private static OvItem? SpeedUpItem => !My.Place.TakesDeliveries ? null : My.Ship.ItemsBelongingToShip
        .Where(static item => item is { Quantity: > 0, ItemDesign.ItemSubType: ItemSubType.ResearchSpeedUp })
        .MinBy(static item => item.ItemDesign!.EnhancementValue);

    /// <summary>Begins the chosen research, or rushes it when it is under way.</summary>
    public void BuyResearch()
    {
        SoundManager.Click();
        if (currentResearchDesignSelection is not { } design) return;
        if (Researches.GetCurrentResearch(false) is not { } running)
        {
            Buy(design);
            return;
        }
        if (!FleetRights.Allow(HelmDeed.RushResearch)) return;
        if (running.ResearchDesign == design) OfferRush(running);
        else AlertController.ShowAlert("Research In Progress".Translate(),
            "There is currently a research in progress. Try again later once the research is completed.".Translate() + "\n"
            + "Your laboratory works on {0} for another {1}.".Translate(running.ResearchDesign?.ResearchName,
                TimeSpan.FromSeconds(running.ResearchTimeRemaining)), isError: true);
    }

    public void PropAccelerationResearch()
    {
        if (SpeedUpItem is not { } item) return;
        item.IsNewThisSession = false;
        ItemOptionsMenuPanel.Open(item);
    }

    public void UseResearchAccelerationItem() => Bubble();

    private void Buy(ResearchDesign design)
    {
        if (!FleetRights.Allow(HelmDeed.Research)) return;
        RoomPrice price = RoomPrice.Of(design);
        price.Raise(this, () => BeginResearch(design));
    }

    private void BeginResearch(ResearchDesign design)
    {
        Bubble();
        Researches.StartResearch(design.ResearchDesignId, My.Now, AlertController.WaitThen<OvResearch>(_ => Subject.StartResearchCheck()));
    }

    /// <summary>The gauge goes first, also when the player has ridudiv enough. The last minutes need neither.</summary>
    private void OfferRush(OvResearch running)
    {
        if (BoostGaugeUI.ReadyFor(running.ResearchTimeRemaining) is { } gauge)
            gauge.Offer("Rush Research", "Speed up research by {0}?", () => running.ResearchTimeRemaining,
                () => RushResearchBoostGauge(running));
        else if (RidudivExchange.CanPay(RushPriceOf(running))) new RushOffer(() => running.ResearchTimeRemaining, static price =>
            "Speed up research for {0} {1}?".Translate(price.quantity, price.GetRewardName()))
            .Ask("Rush Research".Translate(), _ => RushResearch(running));
    }

    /// <summary>What the player has paid for is theirs, even if they have closed the menu meanwhile.</summary>
    private void RushResearch(OvResearch running)
    {
        running.rushedResearch = true;
        Researches.RushResearch(running.ResearchId, ended =>
        {
            if (!ended.Succeeded)
            {
                running.rushedResearch = false;
                AlertController.ShowFailure(ended);
                return;
            }
            Researches.CompleteResearch(running, restartIfNew: false);
            Bubble();
        });
    }

    /// <summary>When the gauge wasn't enough, the research goes on from where it is now.</summary>
    private void RushResearchBoostGauge(OvResearch running)
    {
        running.rushedResearch = true;
        Researches.RushResearchBoostGauge(running.ResearchId, ended =>
        {
            if (!ended.Succeeded)
            {
                running.rushedResearch = false;
                AlertController.ShowFailure(ended);
                return;
            }
            if (running.ResearchState == ResearchState.Completed) Researches.CompleteResearch(running, restartIfNew: false);
            else running.rushedResearch = false;
            Bubble();
        });
    }

    /// <summary>Its end is heard here, also when the laboratory has noticed it first.</summary>
    private void FollowResearch(OvResearch? running)
    {
        OvResearch? before = awaited;
        awaited = running;
        if (before is not { rushedResearch: false, ResearchTimeRemaining: <= 0 }) return;
        // With a clock that is put right in that moment it ends a second time.
        if (before != heard) Bubble();
        heard = before;
        if (before.ResearchState == ResearchState.Researching) Researches.CompleteResearch(before, restartIfNew: true);
    }

    private static void Bubble() => SoundManager.Instance.PlaySound("chemistry.ogg");
}
