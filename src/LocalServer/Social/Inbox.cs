using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Where gifts wait until their player takes them. Letters are in the
/// player's language, as far as it knows their sentence and what it names.
/// </summary>
public static class Inbox
{
    public const string Sender = "Harbor Office";

    /// <summary>The gift is a text of reward entries.</summary>
    public static void Deliver(Player player, FormattableString text, string gift) =>
        player.Push(player.Save(Write(player, text, ActivityType.Reward, gift)));

    /// <summary>
    /// Goods for which there is no place. What comes again for the same reason comes in one letter with the rest, above all others.
    /// </summary>
    public static void Pile(Player player, FormattableString text, IEnumerable<OvResourceGroup> goods)
    {
        string words = player.Say(text.Format, text.GetArguments());
        OvMessage[] same = [.. player.All<OvMessage>().Where(letter =>
            letter is { MessageType: MessageType.System, ActivityType: ActivityType.Reward } && letter.MessageString == words)];
        foreach (OvMessage old in same) player.Delete(old);
        Deliver(player, text, same.Length == 0 ? OvResourceGroup.Write(goods)
            : OvResourceGroup.Sum([.. same.Select(static letter => letter.ActivityArgument), OvResourceGroup.Write(goods)]));
    }

    /// <summary>Sends news without a gift.</summary>
    /// <param name="since">When it happened, if that was before anybody looked. So in all letters here.</param>
    public static void Tell(Player player, FormattableString text, DateTime? since = null) =>
        player.Push(player.Save(Write(player, text, ActivityType.None, "", since)));

    /// <summary>
    /// News of money or goods that the player has already, or has lost. A running game shows a note, and learns what is in the purse now.
    /// </summary>
    /// <param name="isKept">Nobody needs a letter about what they have just done themselves.</param>
    public static void TellOfIncome(Player player, FormattableString text, OvResourceGroup income, OvResourceGroup? more = null,
        bool isKept = true, DateTime? since = null)
    {
        OvMessage letter = Write(player, text, ActivityType.None, "", since);
        letter.Argument = OvResourceGroup.Write(more == null ? [income] : [income, more]);
        letter = (isKept ? player.Save(letter) : letter).Copy();
        letter.Credits = player.Get<OvUser>().Credits;
        letter.TotalMinerals = player.Ship.TotalMinerals;
        letter.TotalGas = player.Ship.TotalGas;
        player.Push(letter);
    }

    /// <summary>News that the player has to read, and what it has brought. Each start tells it again until a game has shown it.</summary>
    public static void TellAtOnce(Player player, FormattableString text, params IEnumerable<OvResourceGroup> income) =>
        TellAtOnce(player, text, player.Now, income);

    public static void TellAtOnce(Player player, FormattableString text, DateTime since, params IEnumerable<OvResourceGroup> income)
    {
        OvMessage letter = Write(player, text, ActivityType.None, "", since);
        letter.Argument = OvResourceGroup.Write([.. income.DefaultIfEmpty(new(CurrencyType.Ridudiv, 0))]);
        letter.IsUnread = true;
        player.Push(player.Save(letter));
    }

    private static OvMessage Write(Player player, FormattableString text, ActivityType activity, string gift,
        DateTime? since = null) => new()
    {
        MessageType = MessageType.System,
        ActivityType = activity,
        ActivityArgument = gift,
        MessageString = player.Say(text.Format, text.GetArguments()),
        UserId = OvMessage.SystemUserId,
        UserName = player.Say(Sender),
        ToUserId = player.Id,
        // What is older than letters are kept would be gone before anybody has read it.
        MessageDate = since is { } date && date > player.Now.AddMonths(-OvMessage.MonthsKept) ? date : player.Now,
    };
}
