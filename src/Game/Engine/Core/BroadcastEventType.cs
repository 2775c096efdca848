namespace Orvane.Game.Engine.Core;

/// <summary>What panels tell each other through the <see cref="EventManager"/>. Comments name the argument sent along.</summary>
public enum BroadcastEventType
{
    UpdateElectricArcAndStarDiamond = 0,
    ChinaGuideNextStep = 1,
    UseResearchAccelerationItem = 2,
    StarPartySelectElement = 3,
    StarPartySelectElementReward = 4, // the element's index plus 7
    StarPartySelectElementRewardCallBack = 5,
    UpdateStarPartyStarCount = 6,
    ChangeStarPartyShopPage = 7, // the page
}
