namespace Orvane.Game.Engine.Core.Reserves;

/// <summary>An amount of one object; below 0 when it goes out.</summary>
public sealed class ClientReserveObjectElement(IReserveObject target, decimal value)
{
    public string ObjectId { get; } = target.ObjectId;
    public decimal ReserveValue { get; set; } = value;

    internal IReserveObject Target => target;
}
