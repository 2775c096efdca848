/*
 * Joins two star systems by their ids and gives the travel time.
 */
namespace Orvane.Model.Designs.Galaxy;

/// <summary>A way between two star systems.</summary>
[Wire("StarSystemLink")]
public sealed partial class StarSystemLinkDesign : OvObject
{
    [Wire] public int StarSystemLinkId { get; set; }
    [Wire] public int FromStarSystemId { get; set; }
    [Wire] public int ToStarSystemId { get; set; }
    /// <summary>
    /// The row has a direction, so code that looks for ways out of a system must check this before
    /// using ToStarSystemId as a start.
    /// </summary>
    [Wire] public bool IsTwoWay { get; set; }
    [Wire] public int TravelTime { get; set; } // seconds
}
