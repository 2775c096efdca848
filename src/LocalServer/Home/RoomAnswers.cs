using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Building and upgrading rooms. The game has shown it already, by the same rules.</summary>
internal static class RoomAnswers
{
    [Serves("/RoomService/BuyRoom2")]
    private static Reply Buy(Player player, int roomDesignId, int column, int row, DateTime constructionStartDate)
    {
        RoomDesign design = player.World.Get<RoomDesign>(roomDesignId);
        OvMainShip ship = player.Ship;
        UserType account = player.Get<OvUser>().UserType;
        OvRoomDesignPurchase step = PurchaseLimits.StepOf(player.World.Tables.All<OvRoomDesignPurchase>(), roomDesignId,
            ship.ShipDesign!.ShipLevel, account, player.Meets)
            ?? throw new Refusal("Your ship isn't ready for this room yet.");
        if (account != UserType.Mission && !PurchaseLimits.AllowRoom(ship, design, step.TotalQuantity))
            throw new Refusal("Your ship has enough of these rooms.");
        RoomPlacement place = RoomPlacement.Test(ship, design, column, row, null);
        if (place.IsInvalid) throw new Refusal(place.Reason == "" ? "There is no room for it here." : place.Reason);
        Charge(player, design);

        OvMainRoom room = player.Save(new OvMainRoom
        {
            RoomDesignId = roomDesignId,
            ShipId = ship.ShipId,
            Column = column,
            Row = row,
            ServerRoomStatus = design.IsSingleGrid || account == UserType.Mission ? RoomStatus.Normal : RoomStatus.Building,
            ConstructionStartDate = constructionStartDate,
            ManufactureStartDate = constructionStartDate,
        });
        Shipyard.Order(player, room, FirstOrders.Of(design));
        return new Reply(room);
    }

    [Serves("/RoomService/UpgradeRoom2")]
    private static Reply Upgrade(Player player, int roomId, int upgradeRoomDesignId)
    {
        OvMainRoom room = Ready(player, roomId);
        RoomDesign now = room.RoomDesign!;
        RoomDesign goal = player.World.Get<RoomDesign>(upgradeRoomDesignId);
        bool isSwitch = RoomWorks.IsSwitch(now, goal);
        if (!isSwitch && !RoomWorks.IsUpgrade(now, goal)) throw new Refusal("This room can't become that.");
        if (!RoomWorks.IsReached(goal, player.Ship)) throw new Refusal("Your ship needs level {0} for this.", goal.MinShipLevel);
        Collecting.Empty(player, room);
        Charge(player, goal, isSwitch);
        RoomWorks.Begin(room, goal, player.Now);
        if (!isSwitch) TaskBook.Count(player, ObjectiveType.UpgradeRooms);
        return new Reply(player.Save(room));
    }

    /// <summary>A skin of 0 is the room's own look.</summary>
    [Serves("/RoomService/SetRoomSkin")]
    private static Reply SetSkin(Player player, int roomId, int skinKey)
    {
        OvMainRoom room = Ready(player, roomId);
        Skin? skin = skinKey == 0 ? null : player.World.Get<Skin>(skinKey);
        if (skin != null
            && (skin.SkinType != SkinType.RoomSkin || !player.All<UserSkin>().Exists(owned => owned.SkinSetId == skin.SkinSetId)))
            throw new Refusal("You don't have this skin.");
        Works.Refit(player, room, skinKey);
        return new(room);
    }

    [Serves("/RoomService/CancelRoomUpgrade", Aboard = "roomId")]
    private static Reply Cancel(Player player, int roomId)
    {
        OvMainRoom room = UnderConstruction(player, roomId);
        OvResourceGroup[] refund = RoomWorks.Refund(room, player.IsStarbase);
        bool isThere = Works.CallOff(player, room);
        player.ReceiveAll(refund, Rest.Lost);
        return isThere ? new(room) : new();
    }

    [Serves("/RoomService/SpeedUpRoomConstructionUsingCredits", Aboard = "roomId")]
    private static Reply SpeedUp(Player player, int roomId)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        if (!IsUnderConstruction(room)) return new(room);
        player.AtHome.PayForSite(Works.Remaining(player, room));
        RoomDesign goal = room.UpgradeToRoomDesign!;
        room.ConstructionStartDate = player.Now.AddSeconds(-goal.ConstructionTime);
        RoomWorks.Finish(room, goal, player.Now);
        return new(player.Save(room));
    }

    [Serves("/RoomService/SpeedUpRoomConstructionUsingBoostGauge", Aboard = "roomId")]
    private static Reply Boost(Player player, int roomId)
    {
        OvMainRoom room = player.Get<OvMainRoom>(roomId);
        if (IsUnderConstruction(room))
        {
            room.ConstructionStartDate = room.ConstructionStartDate.AddSeconds(-player.Boost(room.ConstructionTimeRemaining));
            player.Save(room);
        }
        return new(player.Get<OvUser>(), room);
    }

    /// <summary>Refuses what the player can't have, and takes the price. Those who make missions pay nothing.</summary>
    private static void Charge(Player player, RoomDesign design, bool isFree = false)
    {
        if (player.Get<OvUser>().UserType == UserType.Mission) return;
        if (!player.Meets(design.RequirementString)) throw new Refusal("You don't meet the requirements of this room yet.");
        if (!RoomWorks.HasFreeBuilder(player.Ship))
            throw new Refusal("You have reached the maximum number of concurrent constructions allowed.");
        foreach (OvResourceGroup price in isFree ? [] : design.Price) player.Pay(price);
    }

    /// <summary>The player's room, as long as it stands on the ship and nobody works on it.</summary>
    private static OvMainRoom Ready(Player player, int roomId) => player.Get<OvMainRoom>(roomId) is { RoomStatus: RoomStatus.Normal } room
        ? room : throw new Refusal("This room isn't ready for that.");

    private static OvMainRoom UnderConstruction(Player player, int roomId) =>
        player.Get<OvMainRoom>(roomId) is var room && IsUnderConstruction(room)
            ? room : throw new Refusal("This room is finished already.");

    private static bool IsUnderConstruction(OvMainRoom room) => room.ServerRoomStatus is RoomStatus.Building or RoomStatus.Upgrading;
}
