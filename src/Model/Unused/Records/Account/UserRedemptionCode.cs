/*
 * Links a player to a redemption code by their ids and keeps the count and date of redeeming.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Account;

/// <summary>How often a player has redeemed a code.</summary>
public sealed class UserRedemptionCode : OvObject
{
    [Wire] public int UserRedemptionCodeId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int RedemptionCodeId { get; set; }
    [Wire] public RedemptionCodeType RedemptionCodeType { get; set; }
    [Wire] public string Batch { get; set; } = "";
    [Wire] public int RedemptionCount { get; set; }
    /// <summary>
    /// Stays at the start of 2000 until a real date is set, so check RedemptionCount first.
    /// </summary>
    [Wire(Date = DateForm.Sortable)] public DateTime RedemptionDate { get; set; } = new(2000, 1, 1);
}
