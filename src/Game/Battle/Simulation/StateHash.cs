using System.Collections;
using System.Globalization;
using System.Runtime.CompilerServices;
using Orvane.Game.Battle.Crafts;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Simulation;

/// <summary>A number that differs as soon as one value of a battle does.</summary>
public struct StateHash()
{
    public ulong Value { get; private set; } = 14695981039346656037;

    public void Add(long value)
    {
        unchecked
        {
            Value = (Value ^ (ulong)value) * 1099511628211;
            Value ^= Value >> 29;
        }
    }

    public void Add(bool value) => Add(value ? 1 : 0);
    public void Add(double value) => Add(BitConverter.DoubleToInt64Bits(value));

    public void Add(decimal value)
    {
        Span<int> bits = stackalloc int[4];
        decimal.GetBits(value, bits);
        foreach (int part in bits) Add(part);
    }

    public void Add(Vector2Double value)
    {
        Add(value.x);
        Add(value.y);
    }

    /// <summary>Adds the id of an entity, each of many, or what is marked in a record.</summary>
    public void Add(object? value)
    {
        switch (value)
        {
            case null: Add(-1); break;
            case ShipEntity ship: Add(ship.OvShip?.ShipId ?? 0); break;
            case CraftPartEntity part:
                Add(part.HostEntity?.Id ?? 0);
                Add(part.Id);
                break;
            case GameEntity entity: Add(entity.Id); break;
            case IConvertible number: Add(number.ToDouble(CultureInfo.InvariantCulture)); break;
            case Vector2Double place: Add(place); break;
            case ITuple values:
                for (int i = 0; i < values.Length; i++) Add(values[i]);
                break;
            case ICollection all:
                Add(all.Count);
                foreach (object? each in all) Add(each);
                break;
            default: SyncPlan.Add(value, ref this); break;
        }
    }

    public readonly override string ToString() => Value.ToString("x16");
}
