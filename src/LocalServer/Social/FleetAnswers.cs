using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Players join fleets of neighbors, and give them what they can spare.</summary>
internal static class FleetAnswers
{
    private const int MostMembers = 100;

    [Serves("/AllianceService/ListUsers2")]
    private static Reply ListMembers(World world, int allianceId, int skip, int take) => new Reply(Find(world, allianceId))
        .With(People.All(world).Where(user => user.AllianceId == allianceId).OrderByDescending(static user => user.AllianceMembership).ThenByDescending(static user => user.Trophy)
            .Skip(Math.Max(skip, 0)).Take(Math.Clamp(take, 0, MostMembers)));

    [Serves("/AllianceService/JoinAlliance")]
    private static Reply Join(Player player, int allianceId)
    {
        OvUser user = player.Get<OvUser>();
        OvAlliance fleet = Find(player.World, allianceId);
        if (user.AllianceId != 0) throw new Refusal("You are in a fleet already.");
        if (!player.Ship.HasRoomOfType(RoomType.Council)) throw new Refusal("Fleets only write to ships with an Embassy.");
        if (user.Trophy < fleet.MinTrophyRequired) throw new Refusal($"This fleet takes captains with {fleet.MinTrophyRequired} trophies or more.");
        if (fleet.NumberOfMembers >= MostMembers) throw new Refusal("This fleet is full.");
        Belong(player, fleet, AllianceMembership.Candidate);
        return new(Find(player.World, allianceId));
    }

    [Serves("/AllianceService/LeaveAlliance")]
    private static Reply Leave(Player player)
    {
        int fleet = player.Get<OvUser>().AllianceId;
        if (fleet == 0) throw new Refusal("You aren't in a fleet.");
        Belong(player, new(), AllianceMembership.None);
        player.World.Hub.Close(player.Id, ChannelNames.OfFleet(fleet));
        return new();
    }

    [Serves("/AllianceService/DonateRidudiv", Checksum = "clientDateTime key")]
    private static Reply Give(Player player, int quantity)
    {
        Treasury treasury = TreasuryOf(player);
        if (quantity < 1) throw new Refusal("Please choose how many.");
        player.Pay(new(CurrencyType.Ridudiv, quantity));
        treasury.Credits += quantity;
        player.World.Save(treasury);
        return new(Find(player.World, treasury.TreasuryId));
    }

    /// <summary>They become supplies of the starbase.</summary>
    [Serves("/AllianceService/DonateItems")]
    private static Reply GiveItems(Player player, int itemId, int quantity)
    {
        Treasury treasury = TreasuryOf(player);
        OvMainItem stack = player.Get<OvMainItem>(itemId);
        if (Find(player.World, treasury.TreasuryId).AllianceShipUserId == 0) throw new Refusal("This fleet has no starbase yet.");
        if (stack.ItemDesign is not { } design || (design.Flags & (int)ItemDesignFlagType.AllowDonation) == 0) throw new Refusal("Your fleet has no use for this.");
        if (quantity < 1) throw new Refusal("Please choose how many.");
        if (stack.QuantityAvailable < quantity) throw new Refusal($"Not enough {design.ItemDesignName}.");
        stack.Quantity -= quantity;
        player.Save(stack);
        int supplies = (int)design.EnhancementValue * quantity / 100;
        Supply(player, supplies);
        TaskBook.Count(player, ObjectiveType.DonateSupplyCount, supplies);
        return new();
    }

    /// <summary>For a day somebody of the crew is away on the fleet's business.</summary>
    [Serves("/AllianceService/GiveCharacter")]
    private static Reply Lend(Player player, int characterId)
    {
        OvMainCharacter member = player.Get<OvMainCharacter>(characterId);
        OvUser user = player.Get<OvUser>();
        OvMainShip ship = player.Ship;
        int most = ship.GetRoomsByType(RoomType.Council).Sum(static council => council.RoomDesign!.ManufactureCapacity) + (user.IsVIP ? 1 : 0);
        if (user.AllianceId == 0) throw new Refusal("You aren't in a fleet.");
        if (member.IsCaptain || !member.DeploymentExpired || !member.IsAvailable) throw new Refusal("This crew cannot be donated!");
        if (ship.DonatedOwnedCrew.Count >= most) throw new Refusal("You can't donate anymore crew to your Fleet as you have reached the limit!");
        if (member.RoomId != 0 && CrewPlaces.RefuseToLeave(ship, ship.GetCharacterbyCharacterId(characterId)!) is { } reason) throw new Refusal(reason);
        member.RoomId = 0;
        member.DeploymentDate = player.Now;
        player.Save(member);
        TaskBook.Count(player, ObjectiveType.DonateCrew);
        return new();
    }

    /// <summary>Neighbors look after their starbases themselves.</summary>
    [Serves("/AllianceService/GetControllingStarbaseUser")]
    private static Reply FindHelmsman(int starbaseUserId) => throw new Refusal("The crew of the starbase lets nobody else at the helm.");

    /// <summary>What members give or win for the starbase.</summary>
    public static void Supply(Player player, int quantity)
    {
        Treasury treasury = TreasuryOf(player);
        treasury.SupplyQuantity += quantity;
        player.World.Save(treasury);
    }

    /// <summary>Nobody who knocks has to wait for long.</summary>
    public static void Approve(Player player)
    {
        if (player.Get<OvUser>() is not { AllianceMembership: AllianceMembership.Candidate } user || player.World.Tables.Find<Fleet>(user.AllianceId) == null) return;
        user.AllianceMembership = AllianceMembership.Ensign;
        player.Save(user);
        player.Push(new() { ActivityType = ActivityType.MembershipChanged, ActivityArgument = $"{user.AllianceMembership}", UserName = user.AllianceName });
    }

    /// <summary>With what its members have given.</summary>
    public static Treasury TreasuryOf(World world, int fleet) => world.Find<Treasury>(fleet) ?? new() { TreasuryId = fleet };

    /// <summary>None for players without a fleet.</summary>
    public static OvAlliance? Of(World world, OvUser user) => user.AllianceId == 0 ? null : FleetBoards.All(world).FirstOrDefault(fleet => fleet.AllianceId == user.AllianceId);

    private static Treasury TreasuryOf(Player player) => player.Get<OvUser>() is { AllianceId: not 0, AllianceMembership: >= AllianceMembership.Ensign } user
        ? TreasuryOf(player.World, user.AllianceId) : throw new Refusal("Only members can give something.");

    private static OvAlliance Find(World world, int id) => FleetBoards.All(world).FirstOrDefault(fleet => fleet.AllianceId == id) ?? throw new Refusal("This fleet has left.");

    /// <summary>The ship flies the fleet's flag.</summary>
    private static void Belong(Player player, OvAlliance fleet, AllianceMembership rank)
    {
        player.Change(user =>
        {
            user.AllianceId = fleet.AllianceId;
            user.AllianceName = fleet.AllianceName;
            user.AllianceSpriteId = fleet.AllianceSpriteId;
            user.AllianceMembership = rank;
            user.AllianceJoinDate = player.Now;
        });
        OvShip ship = player.Get<OvShip>();
        ship.AllianceId = fleet.AllianceId;
        ship.AllianceName = fleet.AllianceName;
        ship.AllianceSpriteId = fleet.AllianceSpriteId;
        player.Save(ship);
    }
}
