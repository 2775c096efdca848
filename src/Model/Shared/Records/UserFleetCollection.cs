using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Shared.Records;

/// <summary>What a room of the fleet's starbase holds ready for a player.</summary>
public sealed partial class UserFleetCollection : OvObject
{
    [Wire] public int UserFleetCollectionId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int RoomId { get; set; }

    /// <summary>Reward entries.</summary>
    [Wire] public string RewardsString { get; set; } = "";

    [Wire(Date = Sortable)] public DateTime StartDate { get; set; } = DateTime.UtcNow;
    [Wire(Date = Sortable)] public DateTime CollectionDate { get; set; } = DateTime.UtcNow;
}
