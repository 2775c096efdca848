namespace Orvane.Game.Store.Offers;

/// <summary>One thing that members have and others don't.</summary>
/// <param name="IconKey">The key of its sprite.</param>
/// <param name="Example">What a member can write.</param>
public sealed record MemberBenefit(string IconKey, string Title, string Description, string Example = "")
{
    public static readonly IReadOnlyList<MemberBenefit> All =
    [
        new("BoostItemsIcon_small", "+{MemberPercent}% <color=lime>Minerals and Gas</color>",
            "Missions and battles bring you {MemberPercent}% more minerals and gas."),
        new("Training_XP_icon", "+{MemberPercent}% <color=lime>XP</color>",
            "Missions and battles bring you {MemberPercent}% more XP."),
        new("ItemPIcon_ScratchTicket", "1x <color=lime>Daily Maybe Card</color>",
            "Each daily drop has a Maybe Card for you."),
        new("newsNotificationExclamationMark", "<color=lime>Expanded Storyline</color>",
            "You will gain access to additional mission content on the Galaxy Map."),
        new("ConstellationBadge", "<color=lime>Text Color Support</color>",
            "You will gain the ability to use color codes for most text input, including chat and crew names.", "<color=red>ABC</color>"),
        new("Icon_ShipRepair", "1x <color=lime>Daily Free Ship Repair</color>",
            "You can restore your ship to full HP for free once per day."),
        new("Icon_Tax", "<color=lime>Lower Market Tax</color>", "The market keeps {MemberTax}% of what you sell for instead of {MarketTax}%."),
        new("Icon_MarketSlot", "1x <color=lime>Extra Market Sale Slot</color>",
            "You can offer one thing more on the market."),
        new("donatedIcon", "1x <color=lime>Extra Fleet Crew Donation Slot</color>",
            "You will be able to donate an additional crew to your Fleet."),
        new("MiningDrone_Item", "1x <color=lime>Extra Rock</color>",
            "One more rock on the galaxy map is reserved for you."),
        new("Icon_SpiceTradeSlot", "1x <color=lime>Extra Barter Barge Offer</color>",
            "Each Barter Barge on the map has one more offer for you."),
        new("Icon_DailyTask", "1x <color=lime>Extra Daily Objective</color>",
            "You will gain access to an additional Daily Objective to earn rewards from."),
    ];
}
