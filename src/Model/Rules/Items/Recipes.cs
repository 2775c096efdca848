using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Items;

/// <summary>Making better things out of others: what a ship has of a recipe, and how often that is enough.</summary>
public static class Recipes
{
    /// <summary>The most that can be made at once.</summary>
    public const int Most = 999_999;

    /// <summary>Each piece has a bonus of its own, so it matters which ones are given up.</summary>
    public static bool IsOneOfAKind(ItemDesign? design) => design is { IsGear: true, Rarity: >= Rarity.Hero };

    /// <summary>Fine gear that somebody wears counts as well: it comes off them.</summary>
    public static int AmountHeld(OvShip ship, int itemDesignId)
    {
        List<OvItem> stacks = ship.GetAllItemsByItemDesignId(itemDesignId);
        return IsOneOfAKind(stacks.FirstOrDefault()?.ItemDesign)
            ? stacks.Sum(stack => stack.Quantity) : stacks.Sum(stack => stack.QuantityAvailable);
    }

    public static bool IsEnough(OvShip ship, OvResourceGroup ingredient, int quantity) =>
        AmountHeld(ship, ingredient.resourceId) >= Needed(ingredient, quantity);

    public static bool IsEnough(OvShip ship, ItemDesign product, int quantity) =>
        product.Ingredients.TrueForAll(entry => IsEnough(ship, entry, quantity));

    public static long Needed(OvResourceGroup ingredient, int quantity) => (long)ingredient.quantity * quantity;

    /// <summary>How many can be made, but at least one: a menu shows what that one still lacks.</summary>
    public static int Possible(OvShip ship, ItemDesign product) => product.Ingredients
        .Select(entry => entry.quantity > 0 ? Math.Max(1, AmountHeld(ship, entry.resourceId) / entry.quantity) : 1).DefaultIfEmpty(Most)
        .Min();

    /// <summary>True when there are several pieces of fine gear, and the player says which ones go.</summary>
    public static bool AsksForPieces(OvShip ship, ItemDesign product) =>
        product.Ingredients.Exists(entry =>
            IsOneOfAKind(Lookups.Current.Find<ItemDesign>(entry.resourceId)) && AmountHeld(ship, entry.resourceId) > 1);
}
