using System.Globalization;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Social;

/// <summary>
/// A chat line, an entry of the inbox, an event of the fleet, a notice of
/// the market or a push. A push carries it as JSON under the same names.
/// </summary>
public sealed class OvMessage : OvObject
{
    /// <summary>After so many months, letters that hold nothing are deleted.</summary>
    public const int MonthsKept = 4;

    /// <summary>The account that sends the game's own letters.</summary>
    public const int SystemUserId = 591;

    private Parsed<OvResourceGroup[]> activityArgument = new(""), argument = new("");

    [Wire] public int MessageId { get; set; }
    [Wire] public MessageType MessageType { get; set; }
    [Wire] public ActivityType ActivityType { get; set; }

    [Wire("Message")] public string MessageString { get; set => field = LineBreaks.Parse(value); } = "";

    /// <summary>The player has to hear of it, and no game has said yet that it has shown it.</summary>
    [Wire] public bool IsUnread { get; set; }

    [Wire] public DateTime MessageDate { get; set; }
    [Wire] public int ChannelId { get; set; }

    /// <summary>Whom a private message is for.</summary>
    [Wire] public int ToUserId { get; set; }

    /// <summary>The sender, as all that follows.</summary>
    [Wire] public int UserId { get; set; }

    [Wire] public string UserName { get; set; } = "";
    [Wire] public int UserSpriteId { get; set; }
    [Wire] public int Trophy { get; set; }
    [Wire] public int ShipDesignId { get; set; }
    [Wire] public int AllianceId { get; set; }
    [Wire] public string AllianceName { get; set; } = "";
    [Wire] public int AllianceSpriteId { get; set; }

    /// <summary>The sale on the market that the message is about.</summary>
    [Wire] public int SaleId { get; set; }

    /// <summary>The reader's new balance; −1 when it wasn't sent, as in the next two.</summary>
    [Wire] public int Credits { get; set; } = -1;

    [Wire] public int TotalMinerals { get; set; } = -1;
    [Wire] public int TotalGas { get; set; } = -1;

    /// <summary>A line that the chat puts between messages.</summary>
    public bool isTimeStamp { get; set; }

    /// <summary>For rewards, reward entries.</summary>
    [Wire] public string ActivityArgument { get => activityArgument.Text ?? ""; set => activityArgument.Text = value; }

    /// <summary>Reward entries, or the ids of those who collected a fleet's gift.</summary>
    [Wire] public string Argument { get => argument.Text ?? ""; set => argument.Text = value; }

    public OvResourceGroup[] ActivityArgumentResourceGroup => activityArgument.Get(OvResourceGroup.ParseAll);
    public OvResourceGroup[] ArgumentResourceGroup => argument.Get(OvResourceGroup.ParseAll);

    /// <summary>A letter that only tells something. Whoever has read it can put it away.</summary>
    public bool IsNews => this is { MessageType: MessageType.System, ActivityType: ActivityType.None };

    public bool IsReward => MessageType == MessageType.System
        && (ActivityType == ActivityType.Reward || (ActivityType == ActivityType.None && !string.IsNullOrWhiteSpace(Argument)));

    public List<int> GetCollectedGiftUserIds() => ActivityType != ActivityType.Gift ? []
        : [.. Argument.Split(',')
            .Select(piece => int.TryParse(piece, CultureInfo.InvariantCulture, out int id) ? id : (int?)null).OfType<int>().Distinct()];

    public List<OvUser> GetCollectedGiftUserNames() => ActivityType != ActivityType.Gift || MessageString.Length == 0 ? []
        : [.. MessageString.Split(',').Select(name => new OvUser { Name = name })];

    public bool HasThisUserCollectedGift(int userId) => userId != UserId && GetCollectedGiftUserIds().Contains(userId);

    /// <summary>How many shares are left, and how many there were.</summary>
    public int GetCurrentFleetGiftQuantity() => ActivityArgumentResourceGroup.FirstOrDefault()?.quantity ?? 0;

    public int GetMaxFleetGiftQuantity() => GetCollectedGiftUserNames().Count + GetCurrentFleetGiftQuantity();
}
