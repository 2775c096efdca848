using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>A reward that the player has picked among those of their element.</summary>
public sealed class StarPartyAnimalRewardSelectedDesign : RewardRecord, IRegionalReply
{
    public int StarPartyAnimalRewardSettingId { get; set; }
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }
}
