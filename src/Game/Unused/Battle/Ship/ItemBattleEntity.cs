using Orvane.Game.Entities;

namespace Orvane.Game.Battle.Ship;

/// <summary>An item that lies in a battle.</summary>
public sealed class ItemBattleEntity : ItemEntity
{
    public double Shield;

    public override double AvailableShield => Shield;
}
