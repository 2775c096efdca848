using Orvane.Model.Records.Rewards;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Crew;

/// <summary>What a room of the fleet's starbase holds ready for a player.</summary>
public sealed class UserFleetCollection : OvObject
{
    private Parsed<List<OvResourceGroup>> rewards = new("");

    [Wire] public int UserFleetCollectionId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int RoomId { get; set; }

    /// <summary>Reward entries.</summary>
    [Wire] public string RewardsString { get => rewards.Text ?? ""; set => rewards.Text = value; }

    /// <summary>From then on it waits for the player.</summary>
    [Wire(Date = Sortable)] public DateTime ReadyDate { get; set; } = DateTime.MaxValue;

    public List<OvResourceGroup> Rewards { get => rewards.Get(OvResourceGroup.ParseList); set => rewards.Set(value); }

    [Wire(Date = Sortable)] public DateTime StartDate { get; set; } = DateTime.UtcNow;
    [Wire(Date = Sortable)] public DateTime CollectionDate { get; set; } = DateTime.UtcNow;
}
