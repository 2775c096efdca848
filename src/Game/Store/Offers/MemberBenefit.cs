/*
 * Holds the fixed list of membership advantages as plain data: an icon key, a title, a description
 * and sometimes a sample text. The strings are not interpolated, so names in braces such as
 * {MemberPercent} stay in them literally, and a reader of the list has to put the numbers in.
 * Color tags are part of the texts too. A new advantage needs just another entry, with Example
 * left out unless there is something to demonstrate.
 */
namespace Orvane.Game.Store.Offers;

/// <summary>One thing that members have and others don't.</summary>
/// <param name="IconKey">The key of its sprite.</param>
/// <param name="Example">What a member can write.</param>
public sealed record MemberBenefit(string IconKey, string Title, string Description, string Example = "")
{
    /// <summary>
    /// Title and description are separate strings that often repeat a placeholder, as the first two
    /// entries do with {MemberPercent}, so a change to one usually concerns the other. The market
    /// tax entry uses three: {TaxCut} in its title, {MarketTax} and {MemberTax} in its description.
    /// Only the text color entry sets Example.
    /// </summary>
    public static readonly IReadOnlyList<MemberBenefit> All =
    [
        new("BoostItemsIcon_small", "+{MemberPercent}% <color=lime>Mission Rewards</color>",
            "You will gain an additional {MemberPercent}% bonus to all mission and battle rewards."),
        new("Training_XP_icon", "+{MemberPercent}% <color=lime>XP</color>",
            "You will gain an additional {MemberPercent}% bonus to exp gains from all missions and battles."),
        new("ItemPIcon_ScratchTicket", "<color=lime>1x Daily Scratchies</color>",
            "You will gain 1 free Scratchy from the merchant dropship daily."),
        new("newsNotificationExclamationMark", "<color=lime>Expanded Storyline</color>",
            "You will gain access to additional mission content on the Galaxy Map."),
        new("ConstellationBadge", "<color=lime>Text Color Support</color>",
            "You will gain the ability to use color codes for most text input, including chat and crew names.", "<color=red>ABC</color>"),
        new("Icon_ShipRepair", "1x <color=lime>Daily Free Ship Repair</color>",
            "You can restore your ship to full HP for free once per day."),
        new("Icon_Tax", "{TaxCut}% <color=lime>dOdo Market Tax Reduction</color>", "Market Tax for all item sales will be reduced {MarketTax}% to {MemberTax}%."),
        new("Icon_MarketSlot", "1x <color=lime>Extra Market Sale Slot</color>",
            "You will be able to sell an additional item on the dOdo Marketplace."),
        new("donatedIcon", "1x <color=lime>Extra Fleet Crew Donation Slot</color>",
            "You will be able to donate an additional crew to your Fleet."),
        new("MiningDrone_Item", "1x <color=lime>Extra Mining Drone</color>",
            "You will be able to gain an additional Mining Drone to obtain rewards from the Galaxy Map."),
        new("Icon_SpiceTradeSlot", "1x <color=lime>Extra Spice Trader Heroic Slot</color>",
            "You will gain access to an additional Heroic tier item sale from all Spice Traders."),
        new("Icon_DailyTask", "1x <color=lime>Extra Daily Objective</color>",
            "You will gain access to an additional Daily Objective to earn rewards from."),
    ];
}
