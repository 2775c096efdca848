using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>A wish that came true.</summary>
public sealed class StarPartyMakeWishRecordDesign : RegionalReply
{
    public int StarPartyAnimalRewardSettingId { get; set; }
    public string? RewardString { get; set; }
}
