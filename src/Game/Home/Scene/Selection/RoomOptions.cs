/*
 * Puts together the buttons for a selected room, their order being the order on offer. A room
 * under construction or being upgraded gets only the means to hurry or cancel the work. Any other
 * room gets its upgrade or profile, then what its type is for, then its refill, then storing. The
 * button for orders comes last in both cases, if the room hears them. Prices, refusals and enabled
 * states are worked out while the options are built, so they show the moment of asking and do not
 * follow later changes.
 */
using Orvane.Game.Ai;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Home.Scene.Carrying;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Ads;
using Orvane.Game.Tutorial;
using Orvane.Game.Tutorial.Guide;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Selection;

/// <summary>What the player can do with a room of their ship, the most useful first.</summary>
internal static class RoomOptions
{
    /// <summary>Where stored rooms are.</summary>
    private static readonly CellBlock nowhere = new(-1, -1, 1, 1);

    public static IEnumerable<SelectionOption> Of(RoomMainEntity entity)
    {
        if (entity is not { Room: { RoomDesign: { } design } room }) return [];
        // The list for a finished room is filled right here, whereas OfSite runs only when the
        // caller enumerates the result, and runs again with each enumeration.
        IEnumerable<SelectionOption> own = room.RoomStatus is RoomStatus.Building or RoomStatus.Upgrading
            ? OfSite(room) : [Upgrade(design), .. OfKind(entity, room, design), .. OfCharges(room, design), .. Store(room, design)];
        return HearsOrders(room, design)
            ? own.Append(new("roomAIButton", "ui/icon/mission", "Orders".Translate(), HomeMenus.Instance!.ShowAIMenu)) : own;
    }

    private static SelectionOption Upgrade(RoomDesign design)
    {
        // A step counts only if it is an upgrade of this design, the ship has reached it and its
        // requirements are met. Without such a step, or where the place does not improve rooms,
        // the same button opens the menu as a plain profile. With several steps the first one
        // decides whether the price is at hand; canUpgrade is tested before next[0] is read
        // because the list may be empty.
        List<RoomDesign> next = design.UpgradedRoomDesigns.FindAll(step =>
            RoomWorks.IsUpgrade(design, step) && RoomWorks.IsReached(step, My.Ship) && step.RequirementsMet);
        bool canUpgrade = My.Place.Facilities.Improves && next.Count > 0;
        return new("roomUpgradeButton", "", (canUpgrade ? "Upgrade" : "Room profile").Translate(), HomeMenus.Instance!.OpenRoomProfileMenu)
        {
            Sprite = SpriteManager.GetSpriteByKey(canUpgrade ? "buttonIcon_Upgrade" : "buttonIcon_Profile"),
            IsGuided = GuideController.Instance.IsAbout(design.RoomDesignId),
            IsTooExpensive = canUpgrade && !RoomPrice.Of(next[0]).IsAtHand,
        };
    }

    /// <summary>What the room is there for.</summary>
    private static IEnumerable<SelectionOption> OfKind(RoomMainEntity entity, OvRoom room, RoomDesign design)
    {
        // Stands outside the switch, so an ammo room can also get the buttons of its type. While
        // the room is rearming, the button stays visible but disabled.
        if (design.IsAmmoRoom)
            yield return new("roomBuildButton", "item/ammo/shells/16", "Build".Translate(), HomeMenus.Instance!.ShowAmmoCraftingMenu)
                { IsEnabled = !room.rearming };
        switch (design.RoomType)
        {
            case RoomType.Research:
                yield return new("roomResearchButton", "ui/icon/search", "Research".Translate(), HomeMenus.Instance!.ShowResearchMenu);
                // Cancelling is offered only while the current research is still in the state
                // Researching.
                if (ResearchManager.Instance.GetCurrentResearch(true) is { ResearchState: ResearchState.Researching })
                    yield return new("roomCancelResearchButton", "ui/icon/cross", "Cancel".Translate(),
                        RoomServices.Instance!.CancelResearchClicked);
                break;
            case RoomType.Council:
                yield return new("roomAllianceButton", "ui/icon/fleet", "Fleet".Translate(), HomeMenus.Instance!.ShowAllianceCouncilMenu);
                // FleetCrew is both condition and label: where it is null, crew can't be requested
                // and the button is missing.
                if (My.Place.Berths.FleetCrew is { } crew)
                    yield return new("roomRequestButton", "ui/icon/crew", crew.Translate(), HomeMenus.Instance!.OpenAllianceRequestMenu);
                if (My.Place.Berths.Lends)
                    yield return new("roomDonateButton", "ui/icon/up", "Lend".Translate(), HomeMenus.Instance!.OpenLendingMenu);
                break;
            case RoomType.Command:
                // Both order buttons are shown even if nobody follows them; then they are disabled
                // and carry the reason as their refusal.
                bool hasCrew = AIMenuPanel.HasFollowers(AIEntityType.Character), hasRooms = AIMenuPanel.HasFollowers(AIEntityType.Room);
                yield return new("crewOrdersButton", "ui/icon/crew", "Crew orders".Translate(),
                    static () => HomeMenus.Instance!.ShowOrders(AIEntityType.Character))
                    { IsEnabled = hasCrew, Refusal = hasCrew ? "" : "Nobody aboard takes orders yet.".Translate() };
                yield return new("roomOrdersButton", "ui/icon/mission", "Room orders".Translate(),
                    static () => HomeMenus.Instance!.ShowOrders(AIEntityType.Room))
                    { IsEnabled = hasRooms, Refusal = hasRooms ? "" : "No room aboard takes orders yet.".Translate() };
                break;
            // A bedroom that fails either condition matches no other case and gets no button of
            // its kind.
            case RoomType.Bedroom when ResearchManager.Instance.HasCompletedResearch(CrewGrowth.MergingResearch)
                && entity.CanPrestigeCharacters:
                yield return new("roomPrestigeButton", "ui/icon/star", "Prestige".Translate(), CrewMerging.Instance!.RequestPrestigeMerge);
                break;
            case RoomType.Recycling:
                yield return new("roomRecycleButton", "ui/icon/crew", "Blend".Translate(), RoomServices.Instance!.ShowBlenderMenu);
                break;
        }
    }

    /// <summary>
    /// Rooms with a refill cost are paid for by charges; only rooms without one can have a running
    /// refill time to hurry. A room therefore never shows both buttons.
    /// </summary>
    private static IEnumerable<SelectionOption> OfCharges(OvRoom room, RoomDesign design)
    {
        if (design.RefillCost.Length > 0)
        {
            RoomPrice price = RoomPrice.Here(0, RoomRefill.Price(room));
            // With a capacity of 10, a room at 10 is full and its button disabled; at 7 it shows
            // the price, or a plain word if there is no main price. Having asked already also
            // disables it, so that the request is not sent twice from here.
            bool isFull = room.CapacityUsed >= design.Capacity, hasAsked = RoomServices.Instance!.hasAskedToRefill;
            // A full room refuses; one that has just been filled up only says so.
            yield return new("roomRefillButton", "item/ammo/shells/16",
                isFull ? (hasAsked ? "Full" : "FULL").Translate() : price.Main is { } cost ? Format(cost.quantity) : "填装".Translate(),
                RoomServices.Instance!.RefillRoomChargesClicked)
            {
                CostSign = price.Main?.resourceType.Sign,
                IsEnabled = !isFull && !hasAsked,
                IsTooExpensive = !price.IsAtHand,
            };
        }
        else if (RoomRefill.SecondsLeft(room, My.Now) is > 0 and var left)
        {
            // At a price of 0 the label says so in words and the currency sign is dropped.
            int price = Prices.OfUpkeepTime(left);
            yield return new("roomRefillRushButton", "", price > 0 ? Format(price) : "免费填装".Translate(),
                RoomServices.Instance!.RushRefillRoomChargesClicked)
                { Sprite = price > 0 ? RewardExtensions.RidudivSign : null, IsTooExpensive = My.Purse.Ridudiv < price };
        }
    }

    /// <summary>Offers to store the room. The player reads beforehand why the ship can't do without it, or who misses a lift.</summary>
    private static IEnumerable<SelectionOption> Store(OvRoom room, RoomDesign design)
    {
        if (TutorialManager.Instance.HoldsShip || !My.Place.Facilities.Stores(design.RoomType)) yield break;
        // The reason why the ship can't spare the room goes first. Only if there is none does the
        // refusal come from TellCutOff, which is asked with the room placed at -1, -1, outside the
        // grid.
        yield return new("roomRemoveButton", "ui/icon/store", "Store".Translate(), RoomStore.Instance!.StoreRoomToInventory)
            { Refusal = RoomRemoval.Refuse(My.Ship, room)?.Message ?? RoomLoad.TellCutOff(room, nowhere) };
    }

    private static IEnumerable<SelectionOption> OfSite(OvRoom room)
    {
        // Showing the tip is a side effect of enumerating the options of a council room under
        // work, for players who are in a fleet.
        if (room.RoomType == RoomType.Council && My.User.AllianceId > 0) TutorialManager.Instance.ShowTip(TutorialTip.DonateTroop);
        int price = Prices.GetSpeedUpCostWithConstructionTime(room.ConstructionTimeRemaining);
        bool hasGauge = BoostGaugeUI.Ready != null;
        // A ready gauge replaces the price however high it is, and then no video is offered
        // either. Both rush buttons call the same method with false; true stands for the video.
        if (price < 1 || hasGauge)
            yield return new("roomRushFreeButton", "", "Rush".Translate(), () => RoomWorksite.Instance!.SelectionMenuRush(false))
                { Sprite = SpriteManager.GetSpriteByKey(hasGauge ? "GaugeRushIcon" : "FreeRushButton") };
        else
        {
            yield return new("roomRushButton", "", Format(price), () => RoomWorksite.Instance!.SelectionMenuRush(false))
                { Sprite = RewardExtensions.RidudivSign, IsTooExpensive = My.Purse.Ridudiv < price };
            // The time is divided in whole numbers before the unit is added, so 1800 reads as 30
            // and 90 as 1.
            if (!RoomWorksite.Instance!.adRushing && Configuration.Instance.ShouldShowAds && AdManager.Instance.AdReady)
                yield return new("roomRushAdButton", "ui/icon/play",
                    SettingsManager.Instance.settings.RewardVideoTimeReduction / 60 + "minutesSymbol".Translate(),
                    () => RoomWorksite.Instance!.SelectionMenuRush(true));
        }
        yield return new("roomCancelButton", "ui/icon/cross", "Cancel".Translate(), RoomWorksite.Instance!.SelectionMenuRoomCancel);
    }

    /// <summary>
    /// A room being upgraded still hears orders, one being built does not; the ship also needs a
    /// command room.
    /// </summary>
    private static bool HearsOrders(OvRoom room, RoomDesign design) =>
        room.RoomStatus != RoomStatus.Building && My.Ship.HasRoomOfType(RoomType.Command) && design.FollowsOrders;

    private static string Format(int value) => value.ToWholeString();
}
