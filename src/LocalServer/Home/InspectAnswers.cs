using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Battle;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Ships as others see them.</summary>
internal static class InspectAnswers
{
    /// <summary>What neighbors have aboard is numbered from here on, above all that is kept.</summary>
    private const int FirstOfNeighbors = 1_000_000_000, MostAboard = 1000;

    /// <summary>
    /// The ship of any player, with all that is aboard. A player without a ship gets an empty one that has no number. Research is the
    /// player's own: the game forgets what it knew of it.
    /// </summary>
    [Serves("/ShipService/GetShipByUserId")]
    [Serves("/WebApi/ShipService/GetShipByUserId", League = true)]
    private static Reply GetShip(Player player, int userId)
    {
        SupplyAnswers.Arrive(player);
        return new Reply(userId == player.Id && player.All<OvShip>().Count == 0 ? new OvMainShip() : ShipOf(player, userId))
            .With("Researches", player.All<OvResearch>());
    }

    [Serves("/ShipService/InspectShip2")]
    private static Reply Inspect(Player player, int userId) => InspectShip(player, userId);

    /// <summary>A starbase is the ship of an account that belongs to its fleet.</summary>
    [Serves("/ShipService/InspectStarbase")]
    private static Reply InspectStarbase(Player player, int userId) =>
        OwnerOf(player.World, userId) != null || player.World.Find<OvUser>(userId) is { UserType: UserType.UserTypeAlliance }
        ? InspectShip(player, userId) : throw new Refusal("This fleet has no starbase yet.");

    /// <summary>An opponent who was offered is as they were at that time: that is whom the player would fight.</summary>
    [Serves("/ShipService/ScanShip4")]
    private static Reply Scan(Player player, int inspectedUserId, int battleId = 0)
    {
        player.Pay(new(CurrencyType.Ridudiv, Scanning.Price));
        if (battleId == 0) return InspectShip(player, inspectedUserId);
        OvBattle offer = player.Get<OvBattle>(battleId);
        return offer is { OutcomeType: OutcomeType.Waiting, DefendingOvUser: { } captain } && captain.Id == inspectedUserId
            ? new(captain, OvObject.Deserialize<OvMainShip>(player.Get<Recording>(battleId).DefendingShipXml)!)
            : throw new Refusal("This captain has left.");
    }

    private static Reply InspectShip(Player player, int userId)
    {
        int ownFleet = player.Get<OvUser>().AllianceId;
        if (OwnerOf(player.World, userId) is { } fleet)
            return new Reply(KeeperOf(player.World, fleet), StarbaseOf(player.World, fleet))
                .With("UserFleetCollections", ownFleet == fleet.FleetId ? Prints.Of(player) : []);
        if (userId != 0 && player.World.Find<OvAlliance>(ownFleet)?.AllianceShipUserId == userId) return LookAtOwnStarbase(player, userId);
        OvUser captain = People.Get(player.World, userId);
        OvMainShip ship = ShipOf(player, userId);
        return new(captain, Fighter.Ready(ship, ship.ShipCurrentHP));
    }

    /// <summary>Members see what it has in store, and what it has printed for them.</summary>
    private static Reply LookAtOwnStarbase(Player player, int userId)
    {
        OvUser keeper = People.Find(player.World, userId)!;
        keeper.Credits = player.World.Get<OvUser>(userId).Credits;
        return new Reply(keeper, Prints.KeepRunning(player.World.Player(userId))).With("UserFleetCollections", Prints.Of(player));
    }

    /// <summary>The neighbors whose starbase it is; null for a captain's ship, and for a starbase that players have changed.</summary>
    private static Fleet? OwnerOf(World world, int userId) =>
        userId == 0 ? null
        : world.Tables.All<Fleet>().FirstOrDefault(fleet => fleet.StarbaseId == userId && KeptFleets.Find(world, fleet.FleetId) == null);

    private static OvUser KeeperOf(World world, Fleet fleet) => new()
    {
        Id = fleet.StarbaseId,
        Name = fleet.AllianceName,
        UserType = UserType.UserTypeAlliance,
        AllianceId = fleet.FleetId,
        AllianceName = fleet.AllianceName,
        AllianceSpriteId = fleet.AllianceSpriteId,
        AllianceMembership = AllianceMembership.Starbase,
        Credits = FleetStores.Of(world, fleet.FleetId).SupplyQuantity,
    };

    /// <summary>Anybody's ship as the asker meets it: neighbors train in each player's game by themselves.</summary>
    public static OvMainShip ShipOf(Player asker, int userId)
    {
        if (userId == asker.Id) return asker.Ship;
        if (People.CaptainOf(asker.World, userId) is not { } captain) return asker.World.Player(userId).SeenIn(asker.League).Ship;
        int training = Encounters.TrainingFor(asker);
        return ShipOf(asker.World, userId, NeighborShips.Of(asker.World, captain, training), captain, training);
    }

    public static OvMainShip StarbaseOf(World world, Fleet fleet)
    {
        ShipOf(world, fleet.StarbaseId, world.Tables.Find<ReadyShip>(fleet.ShipId)!, null);
        return Prints.KeepRunning(world.Player(fleet.StarbaseId), areOld: true);
    }

    /// <summary>Neighbors' ships are all in the tables, so nobody keeps them.</summary>
    /// <param name="captain">Null for a starbase.</param>
    /// <param name="training">By how many levels it has grown.</param>
    private static OvMainShip ShipOf(World world, int userId, ReadyShip plan, Captain? captain, int training = 0)
    {
        if (!world.IsOnStage(userId))
        {
            Player stage = world.Stage(userId, FirstOfNeighbors + MostAboard * userId);
            OvShip ship = Shipyard.HandOver(plan, captain?.CharacterDesignId ?? 0, stage);
            if (captain != null)
            {
                NeighborShips.Train(stage, captain, training);
                NeighborLooks.Paint(world, userId, ship, [.. stage.All<OvMainRoom>()]);
            }
            // They are seen as they fight.
            Fighter.Promote(stage.Ship);
            ship.Hp = stage.Ship.MaxHp / 100;
            stage.Save(ship);
        }
        OvMainShip shown = world.Player(userId).Ship;
        // Captains give their own name to their ship and their figure, as players do. Whoever looked before may speak another language.
        shown.ShipName = captain?.CaptainName ?? world.Say(plan.ShipName);
        foreach (OvMainCharacter member in shown.OvMainCharacters)
            member.CharacterName = world.Say(member.IsCaptain && captain != null ? captain.CaptainName
                : world.Get<CharacterDesign>(member.CharacterDesignId).CharacterDesignName);
        return shown;
    }
}
