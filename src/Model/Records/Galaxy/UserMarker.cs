namespace Orvane.Model.Records.Galaxy;

/// <summary>What a player has done at a marker of the galaxy map.</summary>
public sealed partial class UserMarker : OvObject
{
    [Wire] public int UserMarkerId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int StarSystemMarkerId { get; set; }

    /// <summary>One bit for each of the merchant's sales.</summary>
    [Wire] public int PurchaseFlags { get; set; }

    [Wire] public int MarkerProgressValue { get; set; }
    [Wire] public bool IsCollected { get; set; }
    [Wire(Date = DateForm.Sortable)] public DateTime LastUpdateDate { get; set; } = DateTime.UtcNow;
}
