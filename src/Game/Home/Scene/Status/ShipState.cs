using Orvane.Game.Home.Scene.Hud;

namespace Orvane.Game.Home.Scene.Status;

/// <summary>How the ship is: its hull, shield and energy, and how long nobody may attack it.</summary>
public sealed class ShipState : HomePart<ShipState>
{
    /// <summary>Stands in place of seconds when nothing is to be waited for.</summary>
    private const int None = -1;

    /// <summary>These values go by rooms, crew, modules and research: too much to add up for each frame.</summary>
    private const float Interval = 0.1f;

    public StatusBarPanel hpPanel = null!, shieldPanel = null!, energyPanel = null!;

    /// <summary>Shown while the hull mends itself.</summary>
    public SceneObject hpRepairIcon = null!, shipRepairTimerIcon = null!;

    public Text shipRepairTimerText = null!;
    public SceneObject immunityPanel = null!;
    public Text immunityText = null!;

    private static int SecondsToRepair => My.Ship.MaxHp - 100 * My.Ship.ShipCurrentHP is > 0 and var missing
        ? (int)(missing / 100 * (My.Ship.ShipDesign?.RepairTime ?? 0)) : None;

    public void ShowImmunityInfoPopup() =>
        AlertController.ShowAlert("Immunity".Translate(),
            "You are currently under Immunity and you can't be attacked through PvP battles. This does not prevent Revenge attacks."
                .Translate() + $" {"It ends when you attack a captain yourself.".Translate()}");

    protected override void Start()
    {
        Follow(static () => My.Ship.CalculateMaxPower(), power => energyPanel.InitBar(StatusBarPanel.BarType.Energy, power), Interval);
        Follow(static () => (int)Math.Ceiling((int)My.Ship.MaxShield / 100.0), ShowShield, Interval);
        Follow(static () =>
            ((int)(My.Ship.MaxHp / 100), Math.Ceiling(My.Ship.ShipCurrentHP), Math.Round(My.Ship.ShipCurrentHP, 1)), ShowHull,
            Interval);
        Follow(static () => SecondsToRepair, ShowRepairs, Interval);
        Follow(static () => My.Ship.ImmunityTimeRemaining is > 0 and var left ? (int)left : None, ShowImmunity, Interval);
    }

    private void ShowShield(int points)
    {
        shieldPanel.Object.Active = points > 0;
        if (points > 0) shieldPanel.InitBar(StatusBarPanel.BarType.Shield, points);
    }

    private void ShowHull((int Most, double Full, double Exact) points)
    {
        hpPanel.InitBar(StatusBarPanel.BarType.Hull, points.Most);
        hpPanel.UpdateBar((int)points.Full, Math.Max(0, points.Exact).Written("#,0.##"));
    }

    private void ShowRepairs(int seconds)
    {
        hpRepairIcon.Active = shipRepairTimerIcon.Active = seconds != None;
        if (seconds != None) shipRepairTimerText.Value = SharedManager.Instance.ConvertTimeToString(seconds);
    }

    private void ShowImmunity(int seconds)
    {
        immunityPanel.Active = seconds != None;
        if (seconds != None) immunityText.Value = SharedManager.Instance.ConvertTimeToString(seconds, TimeFormat.NoSuffix);
    }
}
