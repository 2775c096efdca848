/*
 * Keeps each gift as a message in the fleet's news: ActivityArgument holds what is left, Argument
 * the ids of those who had a share, and MessageString their names. Give adds one for a player.
 * FleetTalk calls BringFromNeighbors whenever the fleet's lines are read, which hands out shares
 * to neighbors and then adds the gift of the week if it is missing. Shares are counted off in
 * TakeShare, and its callers must pass the message to FleetNews.Renew afterwards.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Gifts to a whole fleet, of which each member can take a share. Once a week a neighbor is in a good mood.</summary>
internal static class FleetGifts
{
    public const int DaysBetween = 7;

    private const int Shares = 10, MinutesUntilAllKnow = 3 * 24 * 60;

    [Serves("/MessageService/CollectGiftReward")]
    private static Reply Collect(Player player, int messageId)
    {
        OvUser user = player.Get<OvUser>();
        // The search covers only the news of the player's present fleet, so the id of another
        // fleet's gift, or of a message that is no gift, ends here as well.
        if (!user.IsMember()
            || FleetNews.Of(player.World, user.AllianceId)
                .Find(message => message.MessageId == messageId) is not { ActivityType: ActivityType.Gift } gift)
            throw new Refusal("This gift is gone.");
        if (gift.UserId == player.Id) throw new Refusal("This one is from you.");
        if (gift.HasThisUserCollectedGift(player.Id)) throw new Refusal("You have already collected this gift!");
        if (gift.ActivityArgumentResourceGroup is not [{ quantity: > 0 } left, ..]) throw new Refusal("All gifts collected!");
        // The share is received before it is counted off, so an exception from Receive leaves the
        // gift as it was.
        OvObject received = player.Receive(PartOf(left, 1), Rest.Comes);
        TakeShare(gift, user);
        FleetNews.Renew(player.World, user.AllianceId, gift);
        return new(gift, received);
    }

    /// <summary>What members buy in such a sale, all others get, too. Without a fleet there is nobody to have it.</summary>
    public static void Give(Player player, OvResourceGroup present)
    {
        OvUser user = player.Get<OvUser>();
        if (user.IsMember())
            FleetNews.Tell(player.World, user.AllianceId, user,
                new() { ActivityType = ActivityType.Gift, ActivityArgument = Write(present) });
    }

    /// <summary>
    /// The first one who looks in a week finds what was brought. Neighbors have taken their shares meanwhile.
    /// </summary>
    public static void BringFromNeighbors(World world, int fleet)
    {
        foreach (OvMessage gift in FleetNews.Of(world, fleet).Where(static message => message.ActivityType == ActivityType.Gift))
            ShareWithNeighbors(world, fleet, gift);
        // Whole weeks since the origin: after 20 days, 20 / 7 is cut to 2, and that week began on
        // day 14.
        int week = (int)((world.CurrentTime - Turn.Origin).TotalDays / DaysBetween);
        // Only a neighbor's gift counts here, so one from a player doesn't use up the week.
        if (FleetNews.Of(world, fleet)
            .Exists(message =>
                message.ActivityType == ActivityType.Gift && People.IsNeighbor(world, message.UserId)
                && message.MessageDate >= Turn.Origin.AddDays(week * DaysBetween))) return;
        OvUser[] givers = [.. Members.Neighbors(world, fleet)];
        ItemDesign[] materials = [.. world.Tables.All<ItemDesign>()
            .Where(static design => design is { ItemSubType: ItemSubType.Artifact, IsTradable: true, DropChance: > 0 })];
        if (givers.Length == 0 || materials.Length == 0) return;
        OvResourceGroup present = new(CurrencyType.Item, Shares, materials[Almanac.Draw(materials.Length, week, fleet)].ItemDesignId);
        FleetNews.Tell(world, fleet, givers[Almanac.Draw(givers.Length, fleet, week)],
            new() { ActivityType = ActivityType.Gift, ActivityArgument = Write(present) });
    }

    /// <summary>The message stays for each player who hasn't had their share.</summary>
    private static void ShareWithNeighbors(World world, int fleet, OvMessage gift)
    {
        // True holds the neighbors who are still without a share, false the players.
        ILookup<bool, OvUser> waiting = Members.Of(world, fleet)
            .Where(member => member.IsMember() && member.Id != gift.UserId && !gift.HasThisUserCollectedGift(member.Id))
            .ToLookup(member => People.IsNeighbor(world, member.Id));
        // Each neighbor learns of the gift at a moment of their own within three days, drawn from
        // their id and the gift's. One share stays back for each waiting player: with 10 left and
        // 3 players waiting, at most 7 neighbors take one, and with 2 left, none does. The array
        // is filled before TakeShare changes the numbers that this query reads.
        OvUser[] takers = [.. waiting[true]
            .Where(neighbor =>
                gift.MessageDate.AddMinutes(Almanac.Draw(MinutesUntilAllKnow, neighbor.Id, gift.MessageId)) <= world.CurrentTime)
            .Take(gift.GetCurrentFleetGiftQuantity() - waiting[false].Count())];
        foreach (OvUser neighbor in takers) TakeShare(gift, neighbor);
        if (takers.Length > 0) FleetNews.Renew(world, fleet, gift);
    }

    /// <summary>
    /// Needs a gift with something left, which both callers make sure of. From 10 shares it goes to
    /// 9, and the member joins both lists.
    /// </summary>
    private static void TakeShare(OvMessage gift, OvUser member)
    {
        OvResourceGroup left = gift.ActivityArgumentResourceGroup[0];
        gift.ActivityArgument = Write(PartOf(left, left.quantity - 1));
        gift.Argument = Add(gift.Argument, $"{member.Id}");
        gift.MessageString = Add(gift.MessageString, member.Name);
    }

    private static OvResourceGroup PartOf(OvResourceGroup gift, int quantity) =>
        new(gift.resourceType, quantity, gift.resourceId);
    private static string Write(OvResourceGroup gift) => gift.ConvertCurrencyTypeToStringFormat(returnTypeString: true, showQuantity: true);
    /// <summary>
    /// The first entry stands without a comma: 7, then 7,12.
    /// </summary>
    private static string Add(string list, string entry) => list.Length == 0 ? entry : $"{list},{entry}";
}
