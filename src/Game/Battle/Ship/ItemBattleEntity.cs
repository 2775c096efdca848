/*
 * Keeps an item's shield as a plain number and counts its invulnerable and paused frames down to
 * zero, one per call.
 */
using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Ship;

/// <summary>An item that lies in a battle.</summary>
public sealed class ItemBattleEntity : ItemEntity
{
    public double Shield;

    public override double AvailableShield => Shield;

    public override void RunTimers()
    {
        if (InvulnerableCount > 0) InvulnerableCount--;
        if (PauseCount > 0) PauseCount--;
    }
}
