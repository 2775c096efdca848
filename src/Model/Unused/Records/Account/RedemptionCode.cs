/*
 * Describes a redeemable code with its reward text and its period, and makes new random code
 * strings. GenerateCode only returns text; the caller has to store it in RedemptionCodeString.
 */
using System.Security.Cryptography;
using Orvane.Model.Shared.Enums;
using static Orvane.Model.Shared.Wire.DateForm;

namespace Orvane.Model.Records.Account;

/// <summary>A code that a player can turn into a reward.</summary>
public sealed class RedemptionCode : OvObject
{
    public const string CodeChars = "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789";
    /// <summary>
    /// With 36 possible characters in each place, 18 places give about 10^28 codes.
    /// </summary>
    public const int CodeLength = 18;

    [Wire] public int RedemptionCodeId { get; set; }
    [Wire] public string RedemptionCodeString { get; set; } = "";
    [Wire] public RedemptionCodeType RedemptionCodeType { get; set; }
    [Wire] public bool CanRedeem { get; set; } = true;

    /// <summary>Reward entries.</summary>
    [Wire] public string RewardString { get; set; } = "";

    [Wire] public string Batch { get; set; } = "";
    [Wire(Date = Sortable)] public DateTime StartDate { get; set; } = new(2000, 1, 1);
    /// <summary>
    /// Defaults to the moment when the object is made, so a code meant to last needs a later date.
    /// </summary>
    [Wire(Date = Sortable)] public DateTime ExpiryDate { get; set; } = DateTime.UtcNow;

    /// <summary>A code nobody can guess.</summary>
    public static string GenerateCode() => RandomNumberGenerator.GetString(CodeChars, CodeLength);
}
