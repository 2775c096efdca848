using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>An element and what can be wished for with it, in this order.</summary>
public sealed class StarPartyAnimalDetailDesign
{
    public int StarPartyAnimalId { get; set; }
    public string? Name { get; set; }
    public int IconSpriteID { get; set; }
    public StarPartyAnimalRewardSettingDesign[] AnimalRewardSettingList { get; set; } = [];
}

/// <summary>The reply to a choice: the element that is the player's now.</summary>
public sealed class StarPartyAnimalDesign : RegionalReply
{
    public int StarPartyAnimalId { get; set; }
    public string? Name { get; set; }
    public int IconSpriteID { get; set; }
}

public sealed class StarPartyAnimalRewardSettingDesign : RewardRecord
{
    /// <summary>From this place on the player picks one of the rewards.</summary>
    public const int FirstChoice = 8;

    public int StarPartyAnimalRewardSettingId { get; set; }
    public int StarPartyAnimalId { get; set; }

    /// <summary>What the wish costs.</summary>
    public int Star { get; set; }

    /// <summary>Its place, from 1.</summary>
    public int Index { get; set; }
}

/// <summary>What the player has picked there.</summary>
public sealed class StarPartyAnimalRewardSelectedDesign : RewardRecord, IRegionalReply
{
    public int StarPartyAnimalRewardSettingId { get; set; }
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }
}

/// <summary>A wish that came true.</summary>
public sealed class StarPartyMakeWishRecordDesign : RegionalReply
{
    public int StarPartyAnimalRewardSettingId { get; set; }
    public string? RewardString { get; set; }
}
