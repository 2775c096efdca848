using System.Collections;
using System.Globalization;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Status;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>How the ship is: its hull, shield and energy, and how long nobody may attack it.</summary>
public partial class MainSceneUIManager
{
    public StatusBarPanel hpPanel = null!, shieldPanel = null!, energyPanel = null!;

    /// <summary>Shown while the hull mends itself.</summary>
    public SceneObject hpRepairIcon = null!, shipRepairTimerIcon = null!;

    public Text shipRepairTimerText = null!;
    public SceneObject immunityPanel = null!;
    public Text immunityText = null!;

    private Routine? _scheduleImmunity;

    /// <summary>The hull's points as they are now. Asking shows or hides what tells of repairs.</summary>
    public float ShipCurrentHP
    {
        get
        {
            if (ShipManager.Instance.playerOvShip is not { ShipDesign: { } hull } ship) return 0;
            double points = ship.ShipCurrentHP, missing = ship.MaxHp - 100 * points;
            hpRepairIcon.Active = shipRepairTimerIcon.Active = missing > 0;
            if (missing > 0) shipRepairTimerText.Value = SharedManager.Instance.ConvertTimeToString((int)(missing / 100 * hull.RepairTime));
            return (float)points;
        }
    }

    /// <summary>The bars of hull, shield and energy.</summary>
    public void UpdateStatusPanel()
    {
        energyPanel.InitBar(StatusBarPanel.BarType.Energy, PlayerShip.CalculateMaxPower());
        hpPanel.InitBar(StatusBarPanel.BarType.Hull, (int)(PlayerShip.MaxHp / 100));
        int shield = (int)PlayerShip.MaxShield;
        shieldPanel.Object.Active = shield >= 1;
        if (shield >= 1) shieldPanel.InitBar(StatusBarPanel.BarType.Shield, (int)Math.Ceiling(shield / 100.0));
        UpdateStatus();
    }

    public void UpdateStatus()
    {
        float points = ShipCurrentHP;
        hpPanel.UpdateBar((int)MathF.Ceiling(points), Math.Max(0, Math.Round((double)points, 1)).ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>The player can't be attacked for a time, which has changed.</summary>
    public void StartScheduleImmunityTimer()
    {
        _scheduleImmunity?.Stop();
        _scheduleImmunity = Run(ScheduleImmunityTimer());
    }

    public void ShowImmunityInfoPopup() => AlertController.ShowAlert("Immunity".Translate(), ("You are currently under Immunity and you can't be attacked "
        + "through PvP battles. This does not prevent Revenge attacks.").Translate());

    private IEnumerator ScheduleImmunityTimer()
    {
        immunityPanel.Active = true;
        for (double left = PlayerShip.ImmunityTimeRemaining; left > 0; left = PlayerShip.ImmunityTimeRemaining)
        {
            immunityText.Value = SharedManager.Instance.ConvertTimeToString((int)left, TimeFormat.NoSuffix);
            yield return Yielders.Get(1);
        }
        immunityPanel.Active = false;
    }
}
