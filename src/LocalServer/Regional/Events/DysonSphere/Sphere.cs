namespace Orvane.LocalServer;

/// <summary>A player's sphere, as long as the activity lasts.</summary>
public sealed class Sphere : OvObject, IOfRound
{
    [Wire] public int SphereId { get; set; }
    [Wire] public DateTime Begin { get; set; }

    /// <summary>From 1; 0 before the player has chosen.</summary>
    [Wire] public int Element { get; set; }

    [Wire] public int Level { get; set; }

    /// <summary>How much the sphere has eaten since it reached its level.</summary>
    [Wire] public int Food { get; set; }

    /// <summary>The levels whose rewards the player has.</summary>
    [Wire] public List<int> GrowthIds { get; set; } = [];

    [Wire] public List<int> RipeIds { get; set; } = [];
}
