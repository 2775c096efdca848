using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules.Offers;

/// <summary>Captains can change their names, but neither for nothing nor for ever.</summary>
public static class RenamePrices
{
    /// <summary>What each change of name costs, in ridudiv. There are no more changes than these.</summary>
    private static readonly int[] prices = [0, 1000, 2000, 4000];

    public static int MostChanges => prices.Length;

    /// <summary>What the next change costs; null when there is none.</summary>
    public static int? Next(OvUser captain) => captain.ChangeNameTimes < prices.Length ? prices[captain.ChangeNameTimes] : null;
}
