/*
 * Runs the countdown of a hull upgrade and keeps its sign up to date. StartShipUpgradeTimer arms
 * it and builds the sign if there is a picture to hang it on; from then on each Live call passes
 * through CountDownUpgrade. The time left is worked out anew from the record's start date, so
 * nothing drifts when calls are late. Without a sign the count still runs and still reports its
 * end to the Shipyard.
 */
using Orvane.Game.Home.Scene.Orders;
using Orvane.Game.Net.Account;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Entities.Ship.Home;

/// <summary>The way to the next hull: a countdown above the ship.</summary>
public sealed partial class ShipMainEntity
{
    private bool isUpgrading;
    private int shownSeconds = -1;

    /// <summary>What the button beside the upgrade's countdown does.</summary>
    public Action? rushUpgradeAction;

    public SceneObject? shipUpgradeTimerPanel, shipUpgradeTimerBar, shipUpgradeTimerBarFrame, shipUpgradeSpeedUpButton;
    public Text? shipUpgradeTimerText;

    /// <summary>
    /// Zero when no next hull is set, and the countdown then ends as soon as the start date is
    /// reached.
    /// </summary>
    private int UpgradeDuration =>
        OvShip is { UpgradeShipDesign: { } next, ShipDesign: { } hull } ? HullWorks.Duration(UserManager.Instance.user, hull, next) : 0;

    public void StartShipUpgradeTimer()
    {
        isUpgrading = true;
        shownSeconds = -1;
        if (!shipUpgradeTimerPanel.Exists() && Object is { } picture) AddCountdown(picture);
        ToggleShipUpgradeTimer(true);
    }

    /// <summary>
    /// Only shows or hides the sign; a running countdown goes on while it is hidden.
    /// </summary>
    public void ToggleShipUpgradeTimer(bool state)
    {
        if (shipUpgradeTimerPanel.Exists()) shipUpgradeTimerPanel.Active = state;
    }

    public void RushShipUpgrade() => rushUpgradeAction?.Invoke();

    private void CountDownUpgrade()
    {
        if (!isUpgrading || OvShip is not { } ship) return;
        int duration = UpgradeDuration;
        double elapsed = (SharedManager.Instance.CurrentTime() - ship.UpgradeStartDate).TotalSeconds;
        // Cut to whole seconds: of 90 seconds with 30.4 gone, 59.6 are left and 59 is shown. Text
        // and bar change only when this number does.
        int left = (int)(duration - elapsed);
        if (left != shownSeconds && shipUpgradeTimerText.Exists())
        {
            shipUpgradeTimerText.Value = "{0} remaining".Translate(SharedManager.Instance.ConvertTimeToString(left));
            shipUpgradeTimerBar!.Get<Image>()!.FillAmount = duration <= 0 ? 1 : (float)Math.Clamp(elapsed / duration, 0, 1);
            shownSeconds = left;
        }
        if (elapsed < duration) return;
        // Cleared before the Shipyard is told, so the end is reported once and a new countdown
        // started from that call would stay armed.
        isUpgrading = false;
        ToggleShipUpgradeTimer(false);
        Shipyard.Instance?.ShipUpgradeComplete();
    }

    private void AddCountdown(SceneObject picture)
    {
        ShipUpgradeSign sign = picture.Stage.Templates.Create("ShipUpgradeSign", picture).Get<ShipUpgradeSign>()!;
        sign.speedUpButton.Click = RushShipUpgrade;
        shipUpgradeTimerPanel = shipUpgradeTimerBarFrame = sign.Object;
        shipUpgradeTimerBar = sign.bar.Object;
        shipUpgradeTimerText = sign.text;
        shipUpgradeSpeedUpButton = sign.speedUpButton.Object;
    }
}
