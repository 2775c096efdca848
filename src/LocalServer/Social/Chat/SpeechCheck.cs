using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What somebody says to others, and who they are.</summary>
internal static class SpeechCheck
{
    /// <summary>Checks a message: one line of words, which members may color.</summary>
    public static string Check(Player player, string message)
    {
        OvUser user = player.Get<OvUser>();
        CheckVoice(user);
        string text = string.Join(' ', message.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries));
        if (string.IsNullOrWhiteSpace(ColorCodes.Remove(text))) throw new Refusal("There is nothing to say yet.");
        if (text.Length > (int)TextLimit.Message) throw new Refusal("Please use no more than {0} letters.", (int)TextLimit.Message);
        return ColorCodes.Allow(text, user);
    }

    /// <summary>Refuses players who mustn't write to others.</summary>
    public static void CheckVoice(OvUser user)
    {
        if (user.Name.Length == 0) throw new Refusal("Nobody knows your name yet.");
        if ((user.UserStatus & (int)UserStatus.ManuallyBannedFromChat) != 0)
            throw new Refusal("You can't write to others at present. The support can tell you why.");
    }

    /// <summary>Adds the name, the face and the fleet that others see beside the message.</summary>
    public static OvMessage Sign(this OvMessage message, OvUser speaker)
    {
        message.UserId = speaker.Id;
        message.UserName = speaker.Name;
        message.UserSpriteId = speaker.IconSpriteId;
        message.Trophy = speaker.Trophy;
        message.ShipDesignId = speaker.ShipDesignId;
        message.AllianceId = speaker.AllianceId;
        message.AllianceName = speaker.AllianceName;
        message.AllianceSpriteId = speaker.AllianceSpriteId;
        return message;
    }
}
