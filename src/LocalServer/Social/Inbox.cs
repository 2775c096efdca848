using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Where gifts wait until their player takes them.</summary>
public static class Inbox
{
    private const string Sender = "Harbor Office";

    /// <summary>The gift is a text of reward entries.</summary>
    public static void Deliver(Player player, string text, string gift) => Send(player, text, ActivityType.Reward, gift);

    /// <summary>Only news, without a gift.</summary>
    public static void Tell(Player player, string text) => Send(player, text, ActivityType.None, "");

    private static void Send(Player player, string text, ActivityType activity, string gift) => player.Push(player.Save(new OvMessage
    {
        MessageType = MessageType.System,
        ActivityType = activity,
        ActivityArgument = gift,
        MessageString = text,
        UserName = Sender,
        ToUserId = player.Id,
        MessageDate = player.Now,
    }));
}
