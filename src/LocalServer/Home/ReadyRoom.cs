namespace Orvane.LocalServer;

/// <summary>A room of a <see cref="ReadyShip"/>. Its texts are pairs: "150:1,151:3".</summary>
[Wire("Room")]
public sealed class ReadyRoom : OvObject
{
    [Wire] public int RoomDesignId { get; set; }
    [Wire] public int Column { get; set; }
    [Wire] public int Row { get; set; }

    /// <summary>Who stands here: crew design and level.</summary>
    [Wire] public string Crew { get; set; } = "";

    /// <summary>The room's AI lines: condition and action.</summary>
    [Wire] public string AI { get; set; } = "";

    /// <summary>Item designs.</summary>
    [Wire] public List<int> Modules { get; set; } = [];
}
