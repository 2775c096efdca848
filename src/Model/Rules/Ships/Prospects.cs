namespace Orvane.Model.Rules.Ships;

/// <summary>What the next ship level is good for. The captain's log says it each day, and a letter after the first refit.</summary>
public static class Prospects
{
    private static readonly string[] byShipLevel =
    [
        "The next ship level brings a second laser, a lab, and a drill that digs while you sleep.",
        "The next ship level brings a larger hull, a gym, and fleets to join.",
        "The next ship level brings cannons, a teleporter and a second reactor.",
        "The next ship level brings a larger hull, a second shield and a hangar.",
        "The next ship level brings androids and a second rocket rack.",
        "The next ship level brings a larger hull, and a cloak to hide it.",
        "The next ship level brings a third reactor, a Sticky Floor, and somebody who insults enemy guns.",
        "The next ship level brings the largest hull of your line, and the Sunlance for it.",
        "The next ship level brings a third rocket rack, and crew that learn up to level {HighestLevel}.",
    ];

    /// <summary>Null for the largest ships.</summary>
    public static string? After(int shipLevel) => byShipLevel.ElementAtOrDefault(shipLevel - 1);
}
