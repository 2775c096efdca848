using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social.Friends;
using Orvane.Model.Rules.Requests;

namespace Orvane.Game.Social.Chat.Battle;

/// <summary>
/// Both captains of a challenge that is fought live talk to each other. What was said in a battle can't be read afterwards.
/// </summary>
public sealed class BattleChatPanel : ChatTab
{
    private const int MostMessages = 20;

    /// <summary>What the player has said comes back twice, from the server and from the channel.</summary>
    private static readonly PerRun<HashSet<int>> messageIds = new(() => []);

    private readonly List<OvMessage> messages = [];

    /// <summary>Empty in any other battle.</summary>
    private string currentPusherBattleChannel = "";

    protected override int Listener => BattleManager.Instance.currentBattle?.BattleId ?? 0;
    protected override bool LeadsToNewest => true;

    protected override void OnEnable()
    {
        if (BattleManager.Instance.currentBattle is not { ChallengeDesign.IsRealTime: true } battle) return;
        currentPusherBattleChannel = ChannelNames.OfBattle(battle.BattleId);
        PusherManager.Instance.SubscribeToChannel(currentPusherBattleChannel);
        MessageManager.Instance.SafeRegisterNewMessageDelegate(NewPusherMessage);
    }

    protected override void OnDisable() => MessageManager.newMessageDelegate -= NewPusherMessage;

    protected override void OnDestroy()
    {
        if (currentPusherBattleChannel.Length > 0 && PusherManager.HasInstance)
            PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Battle);
    }

    protected override void Send(string text, Action<Outcome> endAction) =>
        MessageManager.Instance.sendMessageToChannel(currentPusherBattleChannel, text, endAction);

    private void NewPusherMessage(OvMessage message, bool isPusher)
    {
        if (message is not { MessageType: MessageType.Battle, ActivityType: ActivityType.None }
            || FriendManager.Instance.IsUserBlocked(message.UserId) || !messageIds.Value.Add(message.MessageId)) return;
        if (messages.Count == MostMessages) messages.RemoveAt(0);
        messages.Add(message);
        Show(messages);
    }
}
