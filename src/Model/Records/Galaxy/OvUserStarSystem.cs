using Orvane.Model.Designs.Galaxy;

namespace Orvane.Model.Records.Galaxy;

/// <summary>How far a player has explored a star system.</summary>
public sealed class OvUserStarSystem : OvObject
{
    private Link<StarSystemDesign> design;

    [Wire] public int UserStarSystemId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int StarSystemId { get; set; }
    [Wire] public int ExplorationPercentage { get; set; }

    public StarSystemDesign? StarSystemDesign => design.Get(StarSystemId);
}
