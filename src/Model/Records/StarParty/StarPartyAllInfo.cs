using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.StarParty;

/// <summary>The star party and the player in it. They choose an element and wish for its rewards, one after the other, for stars.</summary>
public sealed class StarPartyAllInfo : RegionalReply
{
    /// <summary>1 while it is on.</summary>
    public int IsOpen { get; set; }

    public int StarCount { get; set; }
    public StarPartySettingDesign? StarPartySetting { get; set; }

    /// <summary>The elements.</summary>
    public StarPartyAnimalDetailDesign[] AnimalSettingList { get; set; } = [];

    /// <summary>The one that the player has chosen; null before that.</summary>
    public StarPartyAnimalDesign? SelectedAnimal { get; set; }

    /// <summary>What the player has picked where there is a choice, in the order in which they did.</summary>
    public List<StarPartyAnimalRewardSelectedDesign> SelectedStarPartyAnimalReward { get; set; } = [];

    public List<int> WishedStarPartyAnimalRewardSettingIdList { get; set; } = [];
    public StarPartyTaskDetailDesign[] StarPartyTaskList { get; set; } = [];
    public StarPartyShopInfoDetailDesign[] ShopInfoDetailList { get; set; } = [];
    public StarPartyMeteorShowerSettingDesign? MeteorShowerInfo { get; set; }

    /// <summary>How many players take part in the draw, and 1 when this one does.</summary>
    public int MeteorShowerJoinCount { get; set; }

    public int MeteorShowerJoinState { get; set; }

    /// <summary>Empty before the draw.</summary>
    public LuckyUserListDesign[] LuckyUserList { get; set; } = [];

    public WeeklySupplyDesign? WeeklySupplyDesign { get; set; }

    /// <summary>Null without a card.</summary>
    public WeeklySupplyRewardedDesign? WeekCard { get; set; }
}
