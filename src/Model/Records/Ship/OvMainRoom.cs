namespace Orvane.Model.Records.Ship;

/// <summary>A room of the player's own ship, with what it manufactures.</summary>
[Wire("Room")]
public sealed partial class OvMainRoom : OvRoom;
