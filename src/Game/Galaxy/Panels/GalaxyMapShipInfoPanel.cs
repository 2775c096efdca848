/*
 * Shows hull, shield and energy of the player's ship and passes a repair click on to ShipManager.
 * Start watches four ship values at an interval of 1 and lets UpdateUI write them anew.
 */
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Galaxy.Panels;

/// <summary>How the player's ship is.</summary>
public sealed class GalaxyMapShipInfoPanel : Component
{
    public SceneObject hpRepairIcon = null!, shieldPanel = null!;
    public Text hpText = null!, shieldText = null!, energyText = null!;

    public void RepairShipClicked() => ShipManager.Instance.RepairShipRequested();

    public void UpdateUI()
    {
        if (My.ShipIfAny is not { } ship) return;
        double points = ship.ShipCurrentHP;
        int shield = (int)ship.MaxShield;
        // The hull points are whole while the maximum counts hundredths: 11.5 points against a
        // MaxHp of 1200 compare as 1150 < 1200, so the repair icon shows.
        hpRepairIcon.Active = points * 100 < ship.MaxHp;
        hpText.Value = $"{Math.Round(Math.Max(0, points), 1).Written("#,0.#")}/{(ship.MaxHp / 100).Written("#,0.#")}";
        shieldPanel.Active = shield > 0;
        // Whole-number division drops the rest, so a shield of 250 reads 2.
        shieldText.Value = $"{shield / 100}";
        energyText.Value = $"{(int)ship.MaxPower}";
    }

    /// <summary>The hull mends itself all the time.</summary>
    protected override void Start() => Follow(static () => My.ShipIfAny is { } ship
        ? (ship.ShipCurrentHP, ship.MaxHp, ship.MaxShield, ship.MaxPower) : default, _ => UpdateUI(), 1);
}
