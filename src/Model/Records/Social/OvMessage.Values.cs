using System.Globalization;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Social;

/// <summary>What a message brings. A fleet's gift holds the ids and the names of those who have taken their share.</summary>
public sealed partial class OvMessage
{
    private Parsed<OvResourceGroup[]> activityArgument = new(""), argument = new("");

    /// <summary>For rewards, reward entries.</summary>
    [Wire] public string ActivityArgument { get => activityArgument.Text ?? ""; set => activityArgument.Text = value; }

    /// <summary>Reward entries, or the ids of those who collected a fleet's gift.</summary>
    [Wire] public string Argument { get => argument.Text ?? ""; set => argument.Text = value; }

    public OvResourceGroup[] ActivityArgumentResourceGroup => activityArgument.Get(OvResourceGroup.ParseAll);
    public OvResourceGroup[] ArgumentResourceGroup => argument.Get(OvResourceGroup.ParseAll);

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
