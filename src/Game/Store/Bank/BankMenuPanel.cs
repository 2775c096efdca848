namespace Orvane.Game.Store.Bank;

/// <summary>Sells ridudiv, offers and memberships.</summary>
public sealed partial class BankMenuPanel : MenuPanel
{
    /// <summary>The names of the packs of ridudiv, by their products.</summary>
    public static IReadOnlyDictionary<string, string> ridudivPackNamesDict { get; } = new Dictionary<string, string>
    {
        ["500ridudiv"] = "Clip of Ridudiv",
        ["1200ridudiv"] = "Roll of Ridudiv",
        ["2500ridudiv"] = "Stash of Ridudiv",
        ["6500ridudiv"] = "Case of Ridudiv",
        ["14000ridudiv"] = "Vault of Ridudiv",
    };

    /// <summary>How much ridudiv is in them.</summary>
    public static IReadOnlyDictionary<string, int> ridudivPackAmountsDict { get; } = new Dictionary<string, int>
    {
        ["500ridudiv"] = 500,
        ["1200ridudiv"] = 1200,
        ["2500ridudiv"] = 2500,
        ["6500ridudiv"] = 6500,
        ["14000ridudiv"] = 14000,
    };

    /// <summary>The pack with so much ridudiv is on sale.</summary>
    public static bool IsSaleWithPackageAmount(int amount) => Pending.Noted(false);

    /// <summary>Whoever handles a purchase tells its end, whether the bank is open or not.</summary>
    public static void PurchaseCompleted(Product? product) => Pending.Note();

    public static void PurchaseFailed(OvServerMessage error) => Pending.Note();

    /// <summary>The regional edition's offers to those who enter.</summary>
    public void ShowGift() => Pending.Note();
}
