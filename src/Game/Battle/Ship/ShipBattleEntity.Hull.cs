namespace Orvane.Game.Battle.Ship;

/// <summary>Damage to the hull, flight and defeat.</summary>
public sealed partial class ShipBattleEntity
{
    /// <summary>In hundredths.</summary>
    public void TakeDamage(int damage) => Pending.Note();

    public void ShipShake(int shakeRatePercent) => Pending.Note();

    /// <summary>With so little left of its reactors a ship cannot flee.</summary>
    public static bool CheckReactorsCritical(ShipBattleEntity entity) => Pending.Noted(false);

    /// <summary>In percent.</summary>
    public int GetEscapeProbability(ShipBattleEntity enemyShip) => Pending.Noted(0);

    public void EscapeShake(bool success) => Pending.Note();
    public void Defeated() => Pending.Note();
    public void ToggleShipInteriorDisplay(bool show) => Pending.Note();
    public void CreateStationMissileExplosion(StationMissileEntity missileEntity) => Pending.Note();
}
