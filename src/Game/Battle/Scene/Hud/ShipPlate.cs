using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Home.Scene.Status;

namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Whose ship it is, and how much it still bears.</summary>
public sealed class ShipPlate : Component
{
    /// <summary>A ship that still flies never shows 0.</summary>
    private const double LeastHull = 0.1;

    private const float HitSeconds = 0.5f;

    private static readonly Color hit = new(1, 0.3f, 0.25f), usual = new(31 / 255f, 219 / 255f, 54 / 255f);

    public Text shipName = null!, fleetName = null!;
    public Image fleetIcon = null!;
    public StatusBarPanel hullBar = null!, shieldBar = null!, evasionBar = null!;

    /// <summary>The part of the evasion that the ship's engines can keep up. What is beyond it wears off.</summary>
    public DivisionBarUI usualEvasion = null!;

    public void Show(ShipBattleEntity ship, string? fleet, OvUser? captain)
    {
        shipName.Value = ship.OvShip?.ShipName ?? "";
        shipName.Color = captain?.NameColor() ?? Color.White;
        fleetName.Value = fleet ?? "";
        fleetIcon.Object.Active = !string.IsNullOrEmpty(fleet);
        fleetIcon.SetPicture(ship.OvShip?.AllianceSprite);

        hullBar.InitBar(StatusBarPanel.BarType.Hull, (int)Math.Ceiling(ship.MaxHp / 100));
        shieldBar.Object.Active = ship.MaxShield > 0;
        shieldBar.InitBar(StatusBarPanel.BarType.Shield, (int)Math.Ceiling(ship.MaxShield / 100));
        evasionBar.Object.Active = ship.StartingEvasion > 0;
        evasionBar.InitBar(StatusBarPanel.BarType.Evasion, 100);
        usualEvasion.SetColor(usual);

        double hull = ship.Hp;
        Follow(() => ship.Hp, points =>
        {
            Fill(hullBar, points <= 0 ? 0 : Math.Max(LeastHull, points / 100));
            if (points < hull) Flash();
            hull = points;
        });
        Follow(() => ship.AvailableShield, points => Fill(shieldBar, points / 100));
        Follow(() => (ship.AvailableEvasion, ship.MaxEvasion), chance =>
        {
            Fill(evasionBar, chance.AvailableEvasion, "%".Translate(), (float)Math.Min(chance.MaxEvasion / 100, 1));
            usualEvasion.Point = (float)Math.Ceiling(Math.Min(chance.AvailableEvasion, chance.MaxEvasion));
        });
    }

    /// <summary>Whoever looks at one ship sees here that the other is hit.</summary>
    private void Flash()
    {
        Stage.Tweens.StopAll(Object);
        Stage.Tweens.Change(Object, HitSeconds, share => Object.Tint = Color.Mix(hit, Color.White, share));
    }

    private static void Fill(StatusBarPanel bar, double value, string unit = "", float mark = 0) =>
        bar.UpdateBar((int)Math.Ceiling(value), Math.Round(value, 1).Written("#,0.#") + unit, mark);
}
