using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Crew;

/// <summary>A crew member that knows its ship.</summary>
public interface CharacterInterface
{
    OvShip? OvShip { get; }
    bool CanLevelUp { get; }
    List<OvItem> EquippedItems { get; }
}
