using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What lies in the locker: seen, given away, and put in order.</summary>
internal static class LockerAnswers
{
    /// <summary>The very piece changes hands, with a letter.</summary>
    [Serves("/ItemService/GiftItem")]
    private static Reply Gift(Player player, int itemId, int toUserId, int quantity = 1)
    {
        OvMainItem stack = Stock.Free(player, itemId, quantity);
        ItemDesign design = stack.ItemDesign!;
        if (!ItemUsage.CanBeGiven(stack)) throw new Refusal("This can't be given away.");
        if (toUserId == player.Id) throw new Refusal("You have it already.");
        OvUser receiver = People.Get(player.World, toUserId);
        // Else one captain could live on the first days of others.
        if (!People.IsNeighbor(player.World, toUserId) && MarketRules.IsNewcomer(player.Get<OvUser>(), player.World.Setting))
            throw new Refusal("New captains need their things themselves. You can send presents once you have {0} trophies.",
                player.World.Setting.MinTrophiesForRidudivTrading);
        // Whoever was blocked doesn't learn it.
        if (FriendAnswers.HasBlocked(player.World.Player(toUserId), player.Id))
            throw new Refusal("{0} didn't take your present. You still have it.", receiver.Name);
        Stock.Take(player, stack, quantity);
        // Neighbors say thank you. What they do with all the boots is their affair.
        if (People.IsNeighbor(player.World, toUserId)) Inbox.Tell(player, $"{receiver.Name} says thank you: {design.ItemDesignName}.");
        else HandOver(player.World.Player(toUserId), stack, quantity,
            $"{player.Get<OvUser>().Name} has sent you a present: {quantity} {design.ItemDesignName}.");
        return new();
    }

    [Serves("/ItemService/MarkItemsNotNew", Checksum = "clientDateTime accessToken key")]
    private static Reply MarkSeen(Player player)
    {
        foreach (Player aboard in player.Everywhere)
            foreach (OvMainItem item in aboard.All<OvMainItem>().Where(static item => item.IsNew))
            {
                item.IsNew = false;
                aboard.Save(item);
            }
        return new();
    }

    /// <summary>Leaves one stack of each line of ammunition, as good as the player's research. Tells what was changed.</summary>
    [Serves("/ItemService/FixUnsynchronizedItems")]
    [Serves("/WebApi/ItemService/FixUnsynchronizedItems", League = true)]
    private static Reply MergeStacks(Player player)
    {
        List<OvObject> changed = [];
        IEnumerable<IGrouping<int, OvMainItem>> lines = player.All<OvMainItem>()
            .Where(item => item.ItemDesign is { ItemType: ItemType.Missile or ItemType.Craft or ItemType.Android } design
                && player.All<OvResearch>().Fulfill(design.RequiredResearchDesignId))
            .GroupBy(item => item.ItemDesign!.RootItemDesignId).ToArray();
        foreach (IGrouping<int, OvMainItem> line in lines)
        {
            OvMainItem[] stacks = [.. line];
            int best = player.World.Tables.All<ItemDesign>().HighestResearched(line.Key)?.ItemDesignId ?? stacks[0].ItemDesignId;
            if (stacks.Length == 1 && stacks[0].ItemDesignId == best) continue;
            stacks[0].Quantity = stacks.Sum(stack => stack.Quantity);
            stacks[0].ItemDesignId = best;
            foreach (OvMainItem other in stacks[1..]) player.Delete(other);
            changed.Add(player.Save(stacks[0]));
        }
        return new(changed);
    }

    /// <summary>Somebody else's goods come aboard, also while their game is running. A piece with a bonus keeps it.</summary>
    public static OvMainItem HandOver(Player to, OvMainItem from, int quantity, FormattableString letter, bool isKept = true)
    {
        OvMainItem received = from.BonusEnhancementType == EnhancementType.None && !Recipes.IsOneOfAKind(from.ItemDesign)
            ? Stock.Make(to, from.ItemDesign!, quantity).Last()
            : to.Save(new OvMainItem
            {
                ItemDesignId = from.ItemDesignId,
                ShipId = to.Ship.ShipId,
                Quantity = quantity,
                BonusEnhancementType = from.BonusEnhancementType,
                BonusEnhancementValue = from.BonusEnhancementValue,
                IsNew = true,
            });
        Inbox.TellOfIncome(to, letter, new(CurrencyType.Item, quantity, from.ItemDesignId), isKept: isKept);
        return received;
    }
}
