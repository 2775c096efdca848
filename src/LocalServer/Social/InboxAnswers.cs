using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The player's letters, a page at a time, and the gifts in them.</summary>
internal static class InboxAnswers
{
    /// <summary>
    /// The newest first; from a letter on, those before it. None grows old while something waits in it, or before a game has told its news.
    /// </summary>
    [Serves("/MessageService/ListSystemMessagesForUser3")]
    private static Reply List(Player player, int fromMessageId, int take)
    {
        IEnumerable<OvMessage> outdated = player.All<OvMessage>()
            .Where(letter => letter is { MessageType: MessageType.System, ActivityType: not ActivityType.Reward, IsUnread: false }
                && letter.MessageDate < player.Now.AddMonths(-OvMessage.MonthsKept));
        foreach (OvMessage old in outdated)
            player.Delete(old);
        return new Reply().With("Messages", player.All<OvMessage>()
            .Where(letter =>
                letter is { MessageType: MessageType.System, ActivityType: not (ActivityType.Actioned or ActivityType.RewardCollected) }
                && (fromMessageId < 1 || letter.MessageId < fromMessageId))
            .OrderByDescending(static letter => letter.MessageId).Take(Math.Max(0, take)));
    }

    /// <summary>The game has shown it. The letter stays in the inbox.</summary>
    [Serves("/MessageService/MarkAsRead")]
    private static Reply MarkAsRead(Player player, int messageId)
    {
        if (player.Find<OvMessage>(messageId) is not { IsUnread: true } letter) return new();
        letter.IsUnread = false;
        return new(player.Save(letter));
    }

    /// <summary>What finds no place stays in the letter.</summary>
    [Serves("/MessageService/CollectReward2")]
    private static Reply Collect(Player player, int messageId)
    {
        OvMessage letter = player.Get<OvMessage>(messageId);
        if (letter.ActivityType != ActivityType.Reward || letter.ActivityArgumentResourceGroup.Length == 0)
            throw new Refusal("There is nothing in this letter any more.");
        OvResourceGroup[] gifts = [.. letter.ActivityArgumentResourceGroup];
        List<OvResourceGroup> left = [];
        // A month's prizes come in any case, as where its result is shown.
        bool isResult = letter.MessageType == MessageType.Tournament;
        List<OvObject> received = player.ReceiveAll(gifts, isResult ? Rest.Comes : new Rest((_, rest) => left = rest));
        if (!gifts.Any(player.CanStore)) throw new Refusal("There is no place for this yet. Supplies need a fleet with a starbase.");
        if (received.Count == 0) throw new Refusal("Your ship has no place for this. Please make some first.");
        if (!isResult) letter.ActivityArgument = OvResourceGroup.Write(left);
        if (!isResult) letter.Argument = OvResourceGroup.Sum([letter.Argument, OvResourceGroup.Write(gifts.Except(left))]);
        if (left.Count == 0) letter.ActivityType = ActivityType.RewardCollected;
        player.Save(letter);
        return Reply.Of(player, [letter, .. received]);
    }
}
