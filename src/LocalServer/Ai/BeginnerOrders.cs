namespace Orvane.LocalServer;

/// <summary>Which ready-made orders a player has given, and to whom.</summary>
public sealed class BeginnerOrders : OvObject
{
    [Wire] public int BeginnerOrdersId { get; set; }

    /// <summary>0 for a room, 1 for a crew member.</summary>
    [Wire] public int TargetType { get; set; }

    [Wire] public int TargetId { get; set; }
    [Wire] public int BeginnerAIId { get; set; }
    [Wire] public DateTime UpdateDate { get; set; }
}
