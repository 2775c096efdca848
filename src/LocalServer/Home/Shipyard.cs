using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Hands ships over to players.</summary>
public static class Shipyard
{
    /// <summary>How opaque the skin of a new ship is. Whoever wants it to hide the plates turns it up in the paint shop.</summary>
    private const float PlatesShowThrough = 0.7f;

    /// <summary>The player owns the ship from now on, with its rooms, crew and goods, and the captain on the bridge.</summary>
    public static OvShip HandOver(ReadyShip plan, int captainDesignId, Player player)
    {
        World world = player.World;
        ShipDesign hull = world.Get<ShipDesign>(plan.ShipDesignId);
        OvShip ship = player.Save(new OvShip
        {
            ShipDesignId = plan.ShipDesignId,
            ShipName = player.World.Say(plan.ShipName),
            UserId = player.Id,
            OriginalRaceId = hull.RaceId,
            SkinOpacityValue = PlatesShowThrough,
            Hp = hull.ServerHp,
            UpdateDate = player.Now,
            StatusStartDate = player.Now,
        });
        Voyages.Arrive(player, ship);
        foreach ((int design, int quantity) in ReadyShip.Pairs(plan.Items)) Stow(player, ship, design, quantity);
        foreach (ReadyRoom place in plan.Rooms)
        {
            OvMainRoom room = Build(player, ship, place);
            if (captainDesignId != 0 && world.Get<RoomDesign>(room.RoomDesignId).RoomType == RoomType.Bridge)
                Hire(player, ship, captainDesignId, 1, room.RoomId);
        }
        return ship;
    }

    /// <summary>Builds a room with its modules, its orders and its crew.</summary>
    private static OvMainRoom Build(Player player, OvShip ship, ReadyRoom place)
    {
        OvMainRoom room = player.Save(new OvMainRoom
        {
            RoomDesignId = place.RoomDesignId,
            ShipId = ship.ShipId,
            Row = place.Row,
            Column = place.Column,
            ServerRoomStatus = RoomStatus.Normal,
            CapacityUsed = player.World.Get<RoomDesign>(place.RoomDesignId).FirstCharges,
            ConstructionStartDate = player.Now,
            ManufactureStartDate = player.Now,
            ModuleItemIds = [.. place.Modules.Select(design => Stow(player, ship, design, 1).ItemId)],
        });
        if (place.AI.Length > 0) Order(player, room, ReadyShip.Pairs(place.AI));
        foreach ((int design, int level) in ReadyShip.Pairs(place.Crew))
        {
            OvMainCharacter member = Hire(player, ship, design, level, room.RoomId);
            member.EquippedItemIds = [.. place.PetsOf(design).Select(pet => Stow(player, ship, pet, 1).ItemId)];
            player.Save(member);
        }
        return room;
    }

    private static OvMainItem Stow(Player player, OvShip ship, int design, int quantity) =>
        player.Save(new OvMainItem { ItemDesignId = design, Quantity = quantity, ShipId = ship.ShipId });

    /// <summary>
    /// Rooms make what there is a stack of, if only an empty one.
    /// Ammunition that needs no research can be made from the first day.
    /// </summary>
    public static void StockAmmunition(Player player)
    {
        if (player.ShipIfAny is not { } ship) return;
        HashSet<int> lines = [.. ship.Items.Select(item => item.ItemDesign?.RootItemDesignId ?? 0)];
        foreach (ItemDesign design in player.World.Tables.All<ItemDesign>())
            if (design is { ItemType: ItemType.Missile or ItemType.Craft or ItemType.Android, RequiredResearchDesignId: 0, BuildTime: > 0 }
                && lines.Add(design.RootItemDesignId))
                player.Save(new OvMainItem { ItemDesignId = design.ItemDesignId, ShipId = ship.ShipId });
    }

    /// <summary>
    /// Somebody new comes aboard, and does in battle what their kind does until the player writes other orders. Without a room they wait in
    /// the lounge.
    /// </summary>
    public static OvMainCharacter Hire(Player player, OvShip ship, int design, int level = 1, int roomId = 0)
    {
        // Neighbors have no account, and crews of the league don't get into the album.
        if (player is { League: 0 } && player.All<OvUser>() is [var user] && !user.UnlockedCharacterDesignIds.Contains(design))
        {
            user.UnlockedCharacterDesignIds.Add(design);
            player.Save(user);
        }
        CharacterDesign person = player.World.Get<CharacterDesign>(design);
        OvMainCharacter member = player.Save(new OvMainCharacter
        {
            CharacterDesignId = design,
            CharacterName = player.World.Say(person.CharacterDesignName),
            Level = level,
            Xp = CrewLevels.ExperienceFor(level, person.Rarity),
            ShipId = ship.ShipId,
            OwnerShipId = ship.ShipId,
            RoomId = roomId,
        });
        return Teach(player, member);
    }

    /// <summary>Gives somebody the orders of their kind.</summary>
    public static OvMainCharacter Teach(Player player, OvMainCharacter member)
    {
        IEnumerable<CharacterDesignAction> habits = player.World.Tables.All<CharacterDesignAction>()
            .Where(line => line.CharacterDesignId == member.CharacterDesignId).OrderBy(static line => line.CharacterDesignActionIndex);
        foreach (CharacterDesignAction line in habits)
            member.CharacterActions.Add(new()
            {
                CharacterActionId = player.World.NextId(player.Id),
                CharacterId = member.CharacterId,
                CharacterActionIndex = member.CharacterActions.Count,
                ConditionTypeId = line.ConditionTypeId,
                ActionTypeId = line.ActionTypeId,
            });
        return player.Save(member);
    }

    /// <summary>The player has chosen another language. Whom they have named themselves keeps that name.</summary>
    public static void Rename(Player player, string formerLanguage)
    {
        foreach (Player aboard in player.OnAllShips)
            foreach (OvMainCharacter member in aboard.All<OvMainCharacter>())
            {
                string name = player.World.Get<CharacterDesign>(member.CharacterDesignId).CharacterDesignName;
                if (member.CharacterName != player.World.Tables.Say(name, formerLanguage)) continue;
                member.CharacterName = player.Say(name);
                aboard.Save(member);
            }
    }

    /// <summary>Somebody joins the player. Whoever finds a free bunk takes it; the others wait in the player's list.</summary>
    public static OvMainCharacter TakeAboard(Player player, int design, int level = 1)
    {
        OvMainCharacter newcomer = Hire(player, player.Get<OvShip>(), design, level);
        newcomer.RoomId = CrewPlaces.BunkFor(player.Ship, newcomer)?.RoomId ?? 0;
        newcomer.IsNew = true;
        return player.Save(newcomer);
    }

    /// <summary>Gives the room orders: conditions and actions.</summary>
    internal static void Order(Player player, OvMainRoom room, IEnumerable<(int Condition, int Action)> lines)
    {
        foreach ((int condition, int action) in lines)
        {
            room.RoomActions.Add(new()
            {
                RoomActionId = player.World.NextId(player.Id),
                RoomId = room.RoomId,
                RoomActionIndex = room.RoomActions.Count,
                ConditionTypeId = condition,
                ActionTypeId = action,
            });
        }
        player.Save(room);
    }
}
