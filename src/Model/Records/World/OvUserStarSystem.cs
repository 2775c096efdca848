namespace Orvane.Model.Records.World;

/// <summary>How far a player has explored a star system.</summary>
[Wire("UserStarSystem")]
public sealed partial class OvUserStarSystem : OvObject
{
    [Wire] public int UserStarSystemId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int StarSystemId { get; set; }
    [Wire] public int ExplorationPercentage { get; set; }
}
