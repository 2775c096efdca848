using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Items;

/// <summary>An item that knows its ship.</summary>
public interface ItemInterface
{
    OvShip? OvShip { get; }
}
