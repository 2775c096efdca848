namespace Orvane.LocalServer;

/// <summary>What the sphere brings at a level. Of each list the player gets the entry of the element that they have chosen.</summary>
public sealed class SphereLevel : OvObject
{
    /// <summary>1 for a sphere that hasn't grown yet.</summary>
    [Wire] public int SphereLevelId { get; set; }

    /// <summary>What it eats to grow so far from the level below.</summary>
    [Wire] public int Food { get; set; }

    /// <summary>What reaching the level brings.</summary>
    [Wire] public string GrowthRewards { get; set; } = "";

    /// <summary>What a ripe sphere brings.</summary>
    [Wire] public string RipeRewards { get; set; } = "";

    public int Level => SphereLevelId - 1;
}
