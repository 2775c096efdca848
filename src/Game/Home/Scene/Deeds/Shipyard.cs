using Orvane.Game.Galaxy;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Account;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Social.Fleet;
using Orvane.Game.Store;
using Orvane.Game.Store.Visitors;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>The hull becomes what the player has bought, and is mended.</summary>
public sealed class Shipyard : HomePart<Shipyard>
{
    private SceneObject? upgradeSign;

    /// <summary>Changes to another hull.</summary>
    public void PurchaseShip(ShipDesign shipDesign)
    {
        Action<Outcome> complete = AlertController.WaitForAnswer(ended => PurchaseShipComplete(ended, shipDesign));
        if (My.ShipLevel == shipDesign.ShipLevel) ShipManager.Instance.TransformShip(shipDesign.ShipDesignId, complete);
        else ShipManager.Instance.UpgradeShip(shipDesign.ShipDesignId, complete);
    }

    /// <summary>Ends the wait for the next hull, for ridudiv or from the boost gauge.</summary>
    public void RushShipUpgradeClicked()
    {
        SoundManager.Click();
        if (!FleetRights.Allow(HelmDeed.RushShip)) return;
        if (My.Ship is not { ShipDesign: { } hull, UpgradeShipDesign: { } goal }) return;
        if (BoostGaugeUI.ReadyFor(TimeToPay()) is { } gauge)
            gauge.Offer("Rush Ship Upgrade", "Speed up ship upgrade by {0}?", static () => HullWorks.TimeLeft(My.User, My.Ship),
                RushShipBoostGaugeUpgrade, hasFreeTime: !HullWorks.IsSwitch(My.User, hull, goal));
        else if (RidudivExchange.CanPay(Prices.GetSpeedUpCostWithConstructionTime(TimeToPay()))) new RushOffer(TimeToPay, static price =>
            "Speed up ship upgrade for {0} {1}?".Translate(price.quantity, price.GetRewardName()))
            .Ask("Rush Ship Upgrade".Translate(), _ => RushShipUpgrade());

        static double TimeToPay() => HullWorks.TimeToPay(My.User, My.Ship);
    }

    /// <summary>The new hull is ready: the player begins anew with it.</summary>
    public void ShipUpgradeComplete()
    {
        TutorialManager.Instance.FadeOutTutorial();
        NotificationController.Instance().CancelNotification(NotificationType.UpgradeShip, 0);
        GameHooks.Current.StartAfresh();
    }

    public void RepairShipClicked() => ShipManager.Instance.RepairShipRequested();

    /// <summary>Shows the sign of a new hull, whoever has it built, and wherever.</summary>
    protected override void Start() =>
        Follow(static () => My.Ship.UpgradeShipDesignId != 0, isAtWork =>
        {
            upgradeSign?.Destroy();
            upgradeSign = isAtWork ? Stage.Templates.Create(nameof(ShipUpgradeSign), Display.uiLayer) : null;
            // What opens in the display lies over it, and what points at visitors below it.
            upgradeSign?.Index = Display.uiLayer.Children.TakeWhile(static part => part.Get<EdgeSign>() != null).Count();
            Display.PlaceYardClock(upgradeSign?.Box);
        });

    private void PurchaseShipComplete(Outcome ended, ShipDesign design)
    {
        const float FromAfar = 1.5f, Seconds = 0.5f;
        if (!ended.Succeeded)
        {
            AlertController.ShowFailure(ended);
            return;
        }
        SoundManager.Instance.PlaySound("interface/buy");
        GalaxyTransitionController.AtHome(static () => Home!.EnvelopCanvasOverShip(FromAfar, Seconds));
        EndTutorial();
        RemindOfShip(design, HullWorks.Duration(My.User, My.Ship.ShipDesign!, design));
    }

    /// <summary>Whoever buys the third hull has learned everything.</summary>
    private static void EndTutorial()
    {
        TutorialManager tutorial = TutorialManager.Instance;
        if (!TutorialManager.tutorialing || My.ShipLevel <= 2
            || tutorial.CurrentStep is not (TutorialStep.ExpGoodLuck or TutorialStep.TapOption)) return;
        tutorial.CurrentStep = TutorialStep.EndPhase;
        UserManager.Instance.UpdateTutorialStep(TutorialStep.EndPhase);
        tutorial.SwitchOffTutorial();
    }

    private void RushShipUpgrade()
    {
        Display.selectionBlocker.Active = false;
        ShipManager.Instance.RushShipUpgrade(My.Ship.ShipId, AlertController.WaitForAnswer(static ended =>
        {
            if (!ended.Succeeded)
            {
                AlertController.ShowFailure(ended);
                return;
            }
            NotificationController.Instance().CancelNotification(NotificationType.UpgradeShip, 0);
            // Elsewhere the game runs on, and its next start has another reason.
            if (My.Place.WayHome == null) BaseChannelSDK.Instance.SetRestartType(RestartType.LevelUp);
            GameHooks.Current.StartAfresh();
        }));
    }

    /// <summary>When the gauge was enough, the countdown on the ship ends by itself.</summary>
    private void RushShipBoostGaugeUpgrade()
    {
        Display.selectionBlocker.Active = false;
        ShipManager.Instance.RushShipBoostGaugeUpgrade(My.Ship.ShipId, AlertController.WaitForAnswer<bool>(static isOver =>
        {
            if (!isOver.Succeeded) AlertController.ShowFailure(isOver);
            else if (!isOver.Value) RemindOfShip(My.Ship.UpgradeShipDesign!, HullWorks.TimeLeft(My.User, My.Ship));
        }));
    }

    private static void RemindOfShip(ShipDesign design, double seconds) =>
        Remind(NotificationType.UpgradeShip, 0, "Ship Upgrade Complete",
            "Your {0}'s upgrade has been completed!".Translate(design.ShipDesignName), seconds);
}
