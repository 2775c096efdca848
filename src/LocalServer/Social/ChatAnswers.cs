using Orvane.Model.Records.Account;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Apis.Messages;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players say where others listen. So far that is in battle alone.</summary>
internal static class ChatAnswers
{
    private const int LongestMessage = 200;

    /// <summary>Only who fights in a battle can be heard there.</summary>
    [Serves("/MessageService/SendMessage3")]
    private static Reply Say(Player player, SendMessageRequestApi wish)
    {
        string text = wish.Message.Trim();
        if (text == "") throw new Refusal("There is nothing to say yet.");
        if (ChannelNames.BattleIn(wish.ChannelKey) is not { } id || player.World.Find<OvBattle>(id) is not { } battle
            || battle.AttackingUserId != player.Id && battle.DefendingUserId != player.Id) throw new Refusal("Nobody would hear you there.");
        OvUser user = player.Get<OvUser>();
        OvMessage message = new()
        {
            MessageId = player.World.NextId(),
            MessageType = MessageType.Battle,
            MessageString = text[..Math.Min(text.Length, LongestMessage)],
            UserId = player.Id,
            UserName = user.Name,
        };
        player.World.Push(wish.ChannelKey, message);
        return new(message);
    }
}
