namespace Orvane.Game.Store.Offers;

/// <summary>One thing that members have and others don't.</summary>
/// <param name="IconKey">The key of its sprite.</param>
/// <param name="Amount">How much of it, before the title.</param>
/// <param name="Example">What a member can write.</param>
public sealed record MemberBenefit(string IconKey, string Amount, string Title, string Description, string Example = "")
{
    public static readonly IReadOnlyList<MemberBenefit> All =
    [
        new("BoostItemsIcon_small", "+50% ", "Mission Rewards", "You will gain an additional 50% bonus to all mission and battle rewards."),
        new("Training_XP_icon", "+50% ", "Xp", "You will gain an additional 50% bonus to exp gains from all missions and battles."),
        new("ItemPIcon_ScratchTicket", "1x ", "Daily Maybe Card", "Each daily drop has a Maybe Card for you."),
        new("newsNotificationExclamationMark", "", "Expanded Storyline",
            "You will gain access to additional mission content on the Galaxy Map."),
        new("ConstellationBadge", "", "Text Color Support",
            "You will gain the ability to use color codes for most text input, including chat and crew names.", "<color=red>ABC</color>"),
        new("Icon_ShipRepair", "1x ", "Daily Free Ship Repair", "You can restore your ship to full HP for free once per day."),
        new("Icon_Tax", "5% ", "Market Tax Reduction", "Market Tax for all item sales will be reduced 20% to 15%."),
        new("Icon_MarketSlot", "1x ", "Extra Market Sale Slot", "You can offer one thing more on the market."),
        new("donatedIcon", "1x ", "Extra Fleet Crew Donation Slot", "You will be able to donate an additional crew to your Fleet."),
        new("MiningDrone_Item", "1x ", "Extra Mining Drone",
            "You will be able to gain an additional Mining Drone to obtain rewards from the Galaxy Map."),
        new("Icon_SpiceTradeSlot", "1x ", "Extra Barter Barge Offer", "Each Barter Barge on the map has one more heroic thing for you."),
        new("Icon_DailyTask", "1x ", "Extra Daily Objective",
            "You will gain access to an additional Daily Objective to earn rewards from."),
    ];
}
