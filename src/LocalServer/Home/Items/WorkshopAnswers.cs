using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Makes one thing out of others, mends what is spent, and takes apart what nobody wants.</summary>
internal static class WorkshopAnswers
{
    /// <summary>The pieces that are named go first. The product comes last in the reply.</summary>
    [Serves("/ItemService/CombineItem4", Checksum = "clientDateTime key")]
    private static Reply Combine(Player player, int itemDesignId, int quantity, int[]? itemIds = null)
    {
        if (quantity < 1) throw new Refusal("Please choose how many.");
        ItemDesign product = player.World.Get<ItemDesign>(itemDesignId);
        if (product.Ingredients.Count == 0) throw new Refusal("Nobody knows how to make this: {0}.", product.ItemDesignName);
        if (!Recipes.IsEnough(player.Ship, product, quantity)) throw new Refusal("You don't have all that this is made of.");
        int[] chosen = [.. (itemIds ?? []).Distinct()];
        if (chosen.Any(id => !product.Ingredients.Exists(entry => entry.resourceId == player.Get<OvMainItem>(id).ItemDesignId)))
            throw new Refusal("This isn't made of that.");
        List<OvObject> changed = [];
        foreach (OvResourceGroup entry in product.Ingredients) Spend(player, entry.resourceId, entry.quantity * quantity, chosen, changed);
        return new([.. changed, .. Stock.Make(player, product, quantity)]);
    }

    [Serves("/WebApi/CompositeService/ItemComposite", Root = "CombineItem", Checksum = "clientDateTime key")]
    private static Reply Compose(Player player, int argument, int quantity) => Combine(player, argument, quantity);

    /// <summary>What is gone was thrown out. Gear leaves a little stardust where somebody knows how to find it.</summary>
    [Serves("/ItemService/DeleteItem3")]
    private static Reply Discard(Player player, int itemId, int remainingQuantity)
    {
        OvMainItem stack = Reduce(player, itemId, remainingQuantity, out int removed);
        if (stack.ItemDesign is not { IsRecyclable: true } design
            || !player.All<OvResearch>().Fulfill(ItemUsage.RecyclingResearch)) return new(stack);
        TaskBook.Count(player, ObjectiveType.RecycleItemCount, removed);
        int dust = ItemUsage.StardustOf(design.FairPrice) * removed;
        return new(stack, player.Receive(new(CurrencyType.Item, dust, ItemUsage.Stardust), Rest.Comes));
    }

    /// <summary>The room no longer makes them anew.</summary>
    [Serves("/ItemService/DeleteAmmo")]
    [Serves("/WebApi/ItemService/DeleteAmmo", League = true)]
    private static Reply DiscardAmmunition(Player player, int itemId, int remainingQuantity, int roomId, Goods targetItemDesignString)
    {
        OvMainItem stack = Reduce(player, itemId, remainingQuantity, out _);
        return new(stack, AmmunitionAnswers.Aim(player, roomId, targetItemDesignString));
    }

    /// <summary>
    /// Repairs items in a room. 0 stands for the whole ship, the locker
    /// first. The game has only looked whether the player can pay.
    /// </summary>
    [Serves("/ItemService/RepairBrokenModules", Aboard = "itemid", Checksum = "clientDateTime roomId itemid quantity key")]
    private static Reply Repair(Player player, int roomId, int itemid, int quantity)
    {
        if (quantity < 1) throw new Refusal("Please choose how many.");
        OvMainItem spent = player.Get<OvMainItem>(itemid);
        if (spent.ItemDesign is not { IsDestroyed: true, ParentDesign: { } whole } design) throw new Refusal("This isn't broken.");
        OvMainRoom[] rooms = roomId == 0 ? [.. player.All<OvMainRoom>()] : [player.Get<OvMainRoom>(roomId)];
        int inRooms = quantity - (roomId == 0 ? spent.QuantityAvailable : 0);
        if (inRooms > rooms.Sum(room => room.ModuleItemIds.Count(id => id == itemid)))
            throw new Refusal("You don't have so many that are broken.");
        OvObject[] paid =
            [.. design.ManufactureCost.Select(cost => player.Pay(new(cost) { quantity = checked(cost.quantity * quantity) }))];
        Stock.Take(player, spent, quantity);
        OvMainItem mended = Stock.Make(player, whole, quantity).Last();
        Reply reply = new Reply([spent, mended]).With(paid.OfType<OvMainItem>());
        List<OvMainRoom> changed = [];
        foreach (OvMainRoom room in rooms)
        {
            int[] places = [.. room.ModuleItemIds.Index().Where(module => module.Item == itemid)
                .Select(module => module.Index).Take(Math.Max(0, inRooms))];
            foreach (int place in places) room.ModuleItemIds[place] = mended.ItemId;
            inRooms -= places.Length;
            if (places.Length > 0) changed.Add(player.Save(room));
        }
        return changed.Count > 0 ? reply.With("Rooms", changed) : reply;
    }

    private static OvMainItem Reduce(Player player, int itemId, int remaining, out int removed)
    {
        OvMainItem stack = player.Get<OvMainItem>(itemId);
        removed = remaining < 0 ? 0 : stack.Quantity - remaining;
        return Stock.Take(player, Stock.Free(player, itemId, removed), removed);
    }

    /// <summary>Plain pieces before those with a better bonus, and what lies in the locker before what somebody wears.</summary>
    private static void Spend(Player player, int itemDesignId, int quantity, int[] chosen, List<OvObject> changed)
    {
        IEnumerable<OvMainItem> stacks = player.Ship.OvMainItems.Where(item => item.ItemDesignId == itemDesignId && item.Quantity > 0)
            .ToArray()
            .OrderByDescending(item => chosen.Contains(item.ItemId)).ThenByDescending(item => item.QuantityAvailable > 0)
            .ThenBy(item => item.BonusEnhancementValue);
        foreach (OvMainItem stack in stacks)
        {
            bool isFine = Recipes.IsOneOfAKind(stack.ItemDesign);
            int taken = Math.Min(quantity, isFine ? stack.Quantity : stack.QuantityAvailable);
            if (taken < 1) continue;
            if (isFine) Stock.Undress(player, stack);
            changed.Add(Stock.Take(player, stack, taken));
            quantity -= taken;
        }
    }
}
