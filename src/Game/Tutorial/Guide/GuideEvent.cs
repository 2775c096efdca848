namespace Orvane.Game.Tutorial.Guide;

/// <summary>What the player does on the way to an achievement.</summary>
public enum GuideEvent
{
    None = 0,
    ShopButtonClicked = 1,
    ShopRoomCategoryClicked = 2,
    ShopCrewCategoryClicked = 3,
    ShopShipCategoryClicked = 4,
    ShopItemClicked = 5,
    ShopItemBuyButtonClicked = 6,
    LadderButtonClicked = 7,
    AchievementGuideButtonClicked = 8,
    RoomSelected = 9,
    CrewSelected = 10,
    ProfileButtonClicked = 11,
    ProfileUpgradeButtonClicked = 12,
    ShopUpgradeButtonClicked = 13,
    End = 14,
    MissionButtonClicked = 15,
    PVPButtonClicked = 16,
    LadderAchievementButtonClicked = 17,
}
