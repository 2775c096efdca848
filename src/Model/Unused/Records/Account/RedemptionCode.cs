using System.Security.Cryptography;

namespace Orvane.Model.Records.Account;

public sealed partial class RedemptionCode
{
    /// <summary>A code nobody can guess.</summary>
    public static string GenerateCode() => RandomNumberGenerator.GetString(CodeChars, CodeLength);
}
