using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The player's letters, a page at a time, and the gifts in them.</summary>
internal static class InboxAnswers
{
    private const int MonthsKept = 4;

    /// <summary>The newest first; from a letter on, those before it.</summary>
    [Serves("/MessageService/ListSystemMessagesForUser3")]
    private static Reply List(Player player, int fromMessageId, int take)
    {
        IEnumerable<OvMessage> outdated = player.All<OvMessage>()
            .Where(letter => letter.MessageType == MessageType.System && letter.MessageDate < player.Now.AddMonths(-MonthsKept));
        foreach (OvMessage old in outdated)
            player.Delete(old);
        return new Reply().With("Messages", player.All<OvMessage>()
            .Where(letter =>
                letter is { MessageType: MessageType.System, ActivityType: not (ActivityType.Actioned or ActivityType.RewardCollected) }
                && (fromMessageId < 1 || letter.MessageId < fromMessageId))
            .OrderByDescending(static letter => letter.MessageId).Take(Math.Max(0, take)));
    }

    /// <summary>What finds no place stays in the letter.</summary>
    [Serves("/MessageService/CollectReward2")]
    private static Reply Collect(Player player, int messageId)
    {
        OvMessage letter = player.Get<OvMessage>(messageId);
        if (letter.ActivityType != ActivityType.Reward || letter.ActivityArgumentResourceGroup.Length == 0)
            throw new Refusal("There is nothing in this letter any more.");
        List<OvResourceGroup> left = [];
        List<OvResourceGroup> taken = [.. letter.ArgumentResourceGroup];
        List<OvObject> received = [];
        foreach (OvResourceGroup gift in letter.ActivityArgumentResourceGroup)
        {
            if (player.HasPlaceFor(gift))
            {
                received.Add(player.Receive(gift, isPaid: true));
                taken.Add(gift);
            }
            else left.Add(gift);
        }
        if (received.Count == 0) throw new Refusal("Your ship has no place for this. Please make some first.");
        letter.ActivityArgument = OvResourceGroup.Write(left);
        letter.Argument = OvResourceGroup.Write(taken);
        if (left.Count == 0) letter.ActivityType = ActivityType.RewardCollected;
        player.Save(letter);
        return Reply.Of(player, [letter, .. received]);
    }
}
