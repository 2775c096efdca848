using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What everybody can hear, in the channel of a language or in that for all. The last lines are kept, each as its speaker's.
/// </summary>
internal static class PublicTalk
{
    private const int Kept = 100;

    public static bool IsChannel(string key) =>
        key.StartsWith(ChannelNames.Public, StringComparison.Ordinal) && ProfileAnswers.IsLanguage(key[ChannelNames.Public.Length..]);

    public static MessageType TypeIn(string channel) => channel == ChannelNames.Global ? MessageType.Global : MessageType.Public;

    public static OvMessage Say(Player player, string channel, string text)
    {
        World world = player.World;
        OvMessage line = player.Save(new OvMessage
        {
            MessageType = TypeIn(channel),
            ChannelId = NameIds.Of(channel),
            MessageString = text,
            MessageDate = player.Now,
        }.Sign(player.Get<OvUser>()));
        foreach (Player listener in world.Hub.PlayersOn(channel).Select(world.Player))
        {
            world.Show(line, listener);
            OvMessage heard = line.Copy();
            // The neighbors' fleets are called otherwise in other languages.
            heard.AllianceName = listener.Say("{0}", line.AllianceName);
            world.Push(ChannelNames.OfUser(listener.Id), heard);
        }
        foreach (OvMessage old in world.All<OvMessage>(line.ChannelId).SkipLast(Kept)) world.Outdate(old);
        return line;
    }

    /// <summary>The oldest first, with what the neighbors have said meanwhile.</summary>
    public static IEnumerable<OvMessage> In(World world, string channel) =>
        world.All<OvMessage>(NameIds.Of(channel)).Concat(Smalltalk.In(world, channel))
            .OrderBy(static line => line.MessageDate).TakeLast(Kept);
}
