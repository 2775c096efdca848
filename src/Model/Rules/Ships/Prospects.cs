namespace Orvane.Model.Rules.Ships;

/// <summary>What the next ship level is good for. The captain's log says it each day, and a letter after the first refit.</summary>
public static class Prospects
{
    private static readonly string[] byShipLevel =
    [
        "Ship level 2 brings a second laser, a lab, and a drill that digs while you sleep.",
        "Ship level 3 brings a larger hull, a gym, and fleets to join.",
        "Ship level 4 brings cannons, a teleporter and a second reactor.",
        "Ship level 5 brings a larger hull, a second shield and a hangar.",
        "Ship level 6 brings androids and a second rocket rack.",
        "Ship level 7 brings a larger hull, and a cloak to hide it.",
        "Ship level 8 brings a third reactor, a Sticky Floor, and somebody who insults enemy guns.",
        "Ship level 9 brings the largest hull of your line, and the Sunlance for it.",
        "Ship level 10 brings a third rocket rack, and crew that learn up to level 40.",
    ];

    /// <summary>Null for the largest ships.</summary>
    public static string? After(int shipLevel) => byShipLevel.ElementAtOrDefault(shipLevel - 1);
}
