using System.Collections;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Galaxy.Panels;

/// <summary>How the player's ship is.</summary>
public sealed class GalaxyMapShipInfoPanel : Component
{
    public SceneObject hpRepairIcon = null!, shieldPanel = null!;
    public Text hpText = null!, shieldText = null!, energyText = null!;

    public void RepairShipClicked()
    {
        SoundManager.Click();
        ShipManager.Instance.RepairShipRequested(null);
    }

    public void UpdateUI()
    {
        if (My.ShipIfAny is not { } ship) return;
        double points = ship.ShipCurrentHP;
        int shield = (int)ship.MaxShield;
        hpRepairIcon.Active = points * 100 < ship.MaxHp;
        hpText.Value = $"{Math.Max(0, points).Written("#,0.#")}/{(ship.MaxHp / 100).Written("#,0.#")}";
        shieldPanel.Active = shield > 0;
        shieldText.Value = $"{shield / 100}";
        energyText.Value = $"{(int)ship.MaxPower}";
    }

    protected override void OnEnable() => Run(ScheduleUpdateUI());

    /// <summary>Shows the hull again and again, since it mends itself all the time.</summary>
    private IEnumerator ScheduleUpdateUI()
    {
        while (true)
        {
            UpdateUI();
            yield return Yielders.Get(1);
        }
    }
}
