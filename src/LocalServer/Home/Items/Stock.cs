using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The stacks aboard a player's ship, as requests name them.</summary>
internal static class Stock
{
    /// <summary>The player's stack of that id, of which so many are there and not in use.</summary>
    public static OvMainItem Free(Player player, int itemId, int quantity = 1)
    {
        if (quantity < 1) throw new Refusal("Please choose how many.");
        if (player.Find<OvMainItem>(itemId) is not { ItemDesign: { } design } stack) throw new Refusal("You don't have this any more.");
        if (stack.QuantityAvailable < quantity)
            throw new Refusal(stack.Quantity < quantity ? "You don't have so many: {0}." : "This is in use: {0}.", design.ItemDesignName);
        return stack;
    }

    public static OvMainItem Take(Player player, OvMainItem stack, int quantity = 1)
    {
        stack.Quantity -= quantity;
        return player.Save(stack);
    }

    /// <summary>The things do what they are for, and count for tasks that ask for it. Only books can be read again.</summary>
    public static void Use(Player player, OvMainItem stack, int quantity = 1)
    {
        if (stack.ItemDesign!.ItemSubType != ItemSubType.AIBook) Take(player, stack, quantity);
        TaskBook.Count(player, ObjectiveType.UseItemCount, quantity);
    }

    /// <summary>Takes it off whoever wears it.</summary>
    public static void Undress(Player player, OvMainItem piece)
    {
        foreach (OvMainCharacter member in player.All<OvMainCharacter>().Where(member => member.EquippedItemIds.Contains(piece.ItemId)))
        {
            member.EquippedItemIds.Remove(piece.ItemId);
            player.Save(member);
        }
    }

    /// <summary>New things come aboard. Each piece of fine gear gets a bonus of its own.</summary>
    public static IEnumerable<OvMainItem> Make(Player player, ItemDesign design, int quantity)
    {
        if (!Recipes.IsOneOfAKind(design))
            return [(OvMainItem)player.Receive(new(CurrencyType.Item, quantity, design.ItemDesignId), Rest.Comes)];
        return [.. Enumerable.Range(0, quantity).Select(_ => Forge(player, design))];
    }

    /// <summary>The bonus is what some lesser piece of the tables does, or most of it.</summary>
    private static OvMainItem Forge(Player player, ItemDesign design)
    {
        ItemDesign[] models = [.. player.World.Tables.All<ItemDesign>()
            .Where(model => model is { IsGear: true, Rarity: Rarity.Unique, EnhancementValue: > 0 }
                && model.EnhancementType != design.EnhancementType)];
        ItemDesign model = models[Random.Shared.Next(models.Length)];
        return player.Save(new OvMainItem
        {
            ItemDesignId = design.ItemDesignId,
            ShipId = player.Ship.ShipId,
            Quantity = 1,
            IsNew = true,
            BonusEnhancementType = model.EnhancementType,
            BonusEnhancementValue = Math.Round(model.EnhancementValue * (0.5 + Random.Shared.NextDouble() / 2), 2),
        });
    }
}
