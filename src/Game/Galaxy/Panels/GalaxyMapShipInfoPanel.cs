using System.Globalization;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Galaxy.Panels;

/// <summary>How the player's ship is.</summary>
public sealed class GalaxyMapShipInfoPanel : Component
{
    public SceneObject hpRepairIcon = null!, shieldPanel = null!;
    public Text hpText = null!, shieldText = null!, energyText = null!;

    private static OvShip? Ship => ShipManager.Instance.playerOvShip;

    public void RepairShipClicked()
    {
        SoundManager.Instance.PlaySound("Click.ogg");
        SharedManager.Instance.RepairShipRequested(null);
    }

    protected override void Awake() =>
        Follow(static () => Ship is { } ship ? (Math.Round(Math.Max(0, ship.ShipCurrentHP), 1), ship.MaxHp, (int)ship.MaxShield, (int)ship.MaxPower) : default, Show);

    private void Show((double Points, double Whole, int Shield, int Power) ship)
    {
        hpRepairIcon.Active = ship.Points * 100 < ship.Whole;
        hpText.Value = string.Create(CultureInfo.InvariantCulture, $"{ship.Points}/{ship.Whole / 100}");
        shieldPanel.Active = ship.Shield > 0;
        shieldText.Value = $"{ship.Shield / 100}";
        energyText.Value = $"{ship.Power}";
    }
}
