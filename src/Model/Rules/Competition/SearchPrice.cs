using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Rules.Competition;

/// <summary>The first searches of a day for an opponent are free.</summary>
public static class SearchPrice
{
    /// <summary>Null when the next one costs nothing.</summary>
    /// <param name="made">Searches that the player has made today, where that is known better.</param>
    public static OvResourceGroup? NextSearchPrice(this OvUser captain, int? made = null) =>
        (made ?? captain.TotalBattleSearches) > (Lookups.Current.Setting?.MaxBattleSearches ?? 0)
        && captain.CurrentBattleSearchCost is { quantity: > 0 } price ? price : null;
}
