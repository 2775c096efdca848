using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;

namespace Orvane.Model.Records.Items;

/// <summary>What using an item changed: the orders that a book wrote.</summary>
public sealed class OvActivateItem : OvObject
{
    [Wire] public string result { get; set; } = "";
    [Wire] public string success { get; set; } = "";
    [WireList("RoomActions", "RoomAction")] public List<OvRoomAction> RoomActions { get; } = [];
    [WireList("CharacterActions", "CharacterAction")] public List<OvCharacterAction> CharacterActions { get; } = [];
}
