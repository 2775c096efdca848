using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A captain and their ship as they go into a battle. Nothing that happens to them afterwards changes it.</summary>
internal sealed record Fighter(OvUser Captain, OvMainShip Ship)
{
    public int Level => Ship.ShipDesign!.ShipLevel;

    /// <summary>By this number the same opponent is known again. A captain who exists for one battle has another id each time.</summary>
    public int Number { get; private init; } = Captain.Id;

    /// <summary>The hull of the station that stands behind the ship; 0 for none.</summary>
    public int StationShipDesignId { get; init; }

    public string? StationRoomDesignIds { get; init; }

    /// <summary>The player and their ship, with the hull as it is now, or whole, as in friendly battles.</summary>
    public static Fighter Of(Player player, bool isWhole = false)
    {
        Arm(player);
        OvMainShip ship = player.Ship;
        return new(CaptainOf(player), Ready(ship, isWhole ? ship.MaxHp / 100 : ship.ShipCurrentHP));
    }

    /// <summary>Somebody who is attacked at home. Their hull is whole: they had time.</summary>
    public static Fighter AtHome(Player asker, int userId)
    {
        Arm(asker.World.Player(userId).SeenIn(asker.League));
        OvMainShip ship = InspectAnswers.ShipOf(asker, userId);
        return new(CaptainOf(asker.World.Player(userId)), Ready(ship, ship.MaxHp / 100));
    }

    /// <summary>
    /// A ship of the tables. Its captain exists for this battle alone,
    /// so that everything aboard has numbers that nobody else has.
    /// </summary>
    public static Fighter Of(World world, ReadyShip plan)
    {
        Player stage = world.Player(world.NextId());
        Shipyard.HandOver(plan, plan.CaptainDesignId, stage);
        OvMainShip ship = Ready(stage.Ship, stage.Ship.MaxHp / 100);
        world.Forget(stage);
        Promote(ship);
        return new(new()
        {
            Id = stage.Id,
            Name = world.Say(plan.CaptainName),
            UserType = UserType.Mission,
            ShipDesignId = plan.ShipDesignId,
            CaptainCharacterDesignId = plan.CaptainDesignId,
            IconSpriteId = world.Find<CharacterDesign>(plan.CaptainDesignId)?.ProfileSpriteId ?? 0,
        }, ship)
        {
            Number = plan.ShipId,
            StationShipDesignId = plan.StationShipDesignId,
            StationRoomDesignIds = string.Join(',', plan.StationRoomDesignIds),
        };
    }

    /// <summary>
    /// The long batteries of a fleet shoot for each player who is attacked, and where players have a say, for all members. Other
    /// neighbors fight alone.
    /// </summary>
    public Fighter WithBatteries(World world)
    {
        if (!Captain.IsMember() || (People.IsNeighbor(world, Captain.Id) && KeptFleets.Find(world, Captain.AllianceId) == null)
            || KeptFleets.ShipOf(world, Captain.AllianceId) is not { } starbase) return this;
        int[] batteries =
        [
            .. starbase.Rooms.Where(static room => room is { RoomStatus: RoomStatus.Normal, RoomDesign.RoomType: RoomType.StationMissile })
                .Select(static room => room.RoomDesignId),
        ];
        return batteries.Length == 0 ? this
            : this with { StationShipDesignId = starbase.ShipDesignId, StationRoomDesignIds = string.Join(',', batteries) };
    }

    /// <summary>The league's ships go into each fight full: nothing that they fight with costs anything there.</summary>
    private static void Arm(Player player)
    {
        if (player.League > 0) RearmAnswers.FillUp(player);
    }

    private static OvUser CaptainOf(Player player)
    {
        OvUser captain = People.Get(player.World, player.Id);
        // Members get more of what they win, in a replay too.
        captain.VipExpiryDate = player.World.Find<OvUser>(player.Id)?.VipExpiryDate ?? default;
        return captain;
    }

    /// <summary>Made-up captains are as good as their ships.</summary>
    public static void Promote(OvMainShip ship)
    {
        foreach (OvMainCharacter member in ship.OvMainCharacters)
            if (member.CharacterDesign?.HasFlag(CharacterDesignFlagType.IsCaptain) == true)
                member.Level = CrewLevels.ForShipLevel * ship.ShipDesign!.ShipLevel;
    }

    /// <summary>The ship as it is now, with so many points of its hull.</summary>
    public static OvMainShip Ready(OvMainShip ship, double hp)
    {
        OvMainShip copy = ship.Copy();
        copy.Hp = Math.Floor(hp * 100) / 100;
        copy.UpdateDate = Lookups.Current.CurrentTime;
        return copy;
    }
}
