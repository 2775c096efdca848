using Orvane.Model.Rules.Items;

namespace Orvane.Game.Social.Fleet;

/// <summary>Something that the player can give to their fleet; without an item, ridudiv.</summary>
public sealed record Donation(OvItem? Item)
{
    public int Available => Item?.QuantityAvailable ?? My.User.Credits;
    public string Name => Item?.ItemDesign?.ItemDesignName ?? "Ridudiv".Translate();

    /// <summary>What the fleet makes of so many.</summary>
    public int SuppliesFor(int amount) => Item?.ItemDesign is { } design ? ItemUsage.SuppliesFor(design, amount) : 0;

    /// <summary>The words of a button that gives so many.</summary>
    public string Offer(int amount) =>
        SuppliesFor(amount) is > 0 and var supplies ? "Give for {0} supplies".Translate(supplies.ToWholeString()) : "Give".Translate();

    /// <summary>Gives a part of it away. The player has so much less afterwards.</summary>
    /// <param name="given">Runs when the fleet has it, while whoever asked is still there.</param>
    public void Give(int amount, Component asker, Action given)
    {
        if (Item is { } item) AllianceManager.Instance.DonateItemsToAlliance(item.ItemId, amount, asker.WaitThen(given));
        else AllianceManager.Instance.DonateRidudivToAlliance(amount, asker.WaitThen(given));
    }
}
