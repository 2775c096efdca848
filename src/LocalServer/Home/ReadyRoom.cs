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

    /// <summary>Who of them has a pet, and the pet's item design.</summary>
    [Wire] public string Pets { get; set; } = "";

    /// <summary>The room's orders: condition and action.</summary>
    [Wire] public string AI { get; set; } = "";

    /// <summary>Item designs.</summary>
    [Wire] public List<int> Modules { get; set; } = [];

    public IEnumerable<int> PetsOf(int crewDesign) =>
        ReadyShip.Pairs(Pets).Where(pair => pair.Item1 == crewDesign).Select(static pair => pair.Item2);
}
