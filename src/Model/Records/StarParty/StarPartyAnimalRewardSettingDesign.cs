using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

public sealed class StarPartyAnimalRewardSettingDesign : RewardRecord
{
    public int StarPartyAnimalRewardSettingId { get; set; }
    public int StarPartyAnimalId { get; set; }

    /// <summary>What the wish costs.</summary>
    public int Star { get; set; }

    /// <summary>Its place, from 1.</summary>
    public int Index { get; set; }
}
