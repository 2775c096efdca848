using Orvane.Game.Entities;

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

    /// <summary>Adds somebody's id, or -1 for nobody.</summary>
    public void Add(GameEntity? entity) => Add(entity?.Id ?? -1);

    public readonly override string ToString() => Value.ToString("x16");
}
