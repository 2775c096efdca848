using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Social;

/// <summary>What neighbors say, and what is said in public, is told only to those who listen at that moment.</summary>
public sealed partial class MessageManager
{
    /// <summary>The game hears the channel from now on, so it fetches what was said there before, unless that is yet to be looked at.</summary>
    public void CatchUp(string channel)
    {
        ChatChannel? place = ChannelNames.FleetIn(channel) != null ? ChatChannel.Alliance
            : channel.StartsWith(ChannelNames.Public, StringComparison.Ordinal) ? ChatChannel.Public : null;
        if (place is { } known && loadedChannels.Contains(known)) ListMessagesInChannelFromServer(channel, null);
    }
}
