using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Bank;

public sealed partial class BankMenuPanel
{
    /// <summary>Empty when no pack has exactly that much ridudiv.</summary>
    public static string GetProductIdByAmount(int amount) => RidudivPacks.All.LastOrDefault(pack => pack.Ridudiv == amount).ProductId ?? "";

    /// <summary>The day's sale covers that pack.</summary>
    public static bool IsSaleWithPackageAmount(int amount) =>
        SettingsManager.Instance.liveOps.Covers(GetProductIdByAmount(amount), My.User, My.Now);
}
