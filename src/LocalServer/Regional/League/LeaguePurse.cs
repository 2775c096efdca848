/*
 * Reads and changes a player's arcs and diamonds. Setting names the item design that serves as
 * each currency, AmountHeld counts such items, and Some wraps an amount as the resource group that
 * Pay and Receive take.
 */
using Orvane.Model.Records.Items;
using Orvane.Model.Records.League;
using Orvane.Model.Records.League.Shop;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The league's two currencies. They are items aboard the player's ship at home, so any reward can bring them.</summary>
internal static class LeaguePurse
{
    public static int Diamonds(Player player) => AmountHeld(player, Setting(player).StarDiamondItemDesignId);

    public static int Arcs(Player player) => AmountHeld(player, Setting(player).ElectricArcItemDesignId);

    /// <summary>
    /// Adds up all stacks of the item, so 30 and 12 give 42, and none gives 0.
    /// </summary>
    public static int AmountHeld(Player player, int itemDesignId) =>
        player.All<OvMainItem>().Where(item => item.ItemDesignId == itemDesignId).Sum(static item => item.Quantity);

    public static void PayArcs(Player player, int quantity) => player.Pay(Some(Setting(player).ElectricArcItemDesignId, quantity));

    public static void PayDiamonds(Player player, int quantity) => player.Pay(Some(Setting(player).StarDiamondItemDesignId, quantity));

    public static void ReceiveArcs(Player player, int quantity) =>
        player.Receive(Some(Setting(player).ElectricArcItemDesignId, quantity), Rest.Comes);

    /// <summary>
    /// Reads both balances anew, so it has to be called after a payment to show what is left.
    /// </summary>
    public static ChinaLeagueBuyElectricArc Show(Player player) => new() { ElectricArc = Arcs(player), StarDiamond = Diamonds(player) };

    public static OvResourceGroup Some(int itemDesignId, int quantity) => new(CurrencyType.Item, quantity, itemDesignId);

    /// <summary>
    /// Both currencies are set in the row for LeagueGame, which must exist; brawls pay with the
    /// same arcs.
    /// </summary>
    private static ChinaLeagueData Setting(Player player) =>
        player.World.Tables.Find<ChinaLeagueData>((int)ChinaLeagueGameType.LeagueGame)!;
}
