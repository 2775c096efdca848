using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A fleet with enough members can have a starbase, which its admiral buys.</summary>
internal static class StarbaseAnswers
{
    [Serves("/AllianceService/CreateStarbase")]
    private static Reply Buy(Player player, int shipDesignId, string shipName, CurrencyType currencyType)
    {
        World world = player.World;
        OvUser admiral = player.Get<OvUser>();
        if (admiral.AllianceMembership != AllianceMembership.FleetAdmiral || world.Find<OvAlliance>(admiral.AllianceId) is not { } fleet)
            throw new Refusal("Only the admiral can buy a starbase.");
        if (fleet.AllianceShipUserId != 0) throw new Refusal("Your fleet has a starbase already.");
        if (Members.Of(world, fleet.AllianceId).Count(static member => member.IsMember()) < FleetSizes.ForStarbase)
            throw new Refusal("You need at least 10 approved members in your Fleet to build a Starbase.");
        if (shipDesignId != StarbaseHulls.Sold) throw new Refusal("Nobody builds such a starbase.");
        string name = CaptainNames.Check(shipName);
        foreach (OvResourceGroup price in world.Get<ShipDesign>(shipDesignId).UnlockCost)
            player.Pay(price, inRidudiv: currencyType == CurrencyType.Ridudiv);
        Open(world, fleet, name);
        FleetNews.Say(world, fleet.AllianceId, admiral, ActivityType.AllianceSettingsUpdated,
            $"{admiral.Name} has bought the fleet a starbase: {name}.");
        return new();
    }

    /// <summary>Nobody at the helm is no error.</summary>
    [Serves("/AllianceService/GetControllingStarbaseUser")]
    private static Reply FindHelmsman(Player player, int starbaseUserId)
    {
        if (starbaseUserId == 0 || KeptFleets.StarbaseOf(player.World, player.Get<OvUser>().AllianceId) != starbaseUserId)
            throw new Refusal("The crew of the starbase lets nobody else at the helm.");
        return Helm.HelmsmanOf(player.World, starbaseUserId) is { } member && member.Id != player.Id ? new(member) : new();
    }

    /// <summary>The fleet has a starbase from now on, and a place for supplies.</summary>
    public static void Open(World world, OvAlliance fleet, string name)
    {
        ReadyShip plan = world.Tables.All<ReadyShip>()
            .First(static plan => plan is { ShipUse: "Starbase", ShipDesignId: StarbaseHulls.Sold });
        Player starbase = Build(world, fleet, plan, name);
        OvShip site = starbase.Get<OvShip>();
        site.ShipDesignId = StarbaseHulls.Sold;
        site.UpgradeShipDesignId = StarbaseHulls.Lived;
        site.UpgradeStartDate = world.CurrentTime;
        starbase.Save(site);
        fleet.AllianceShipUserId = starbase.Id;
        world.Save(fleet);
        Treasury stores = FleetStores.Of(world, fleet.AllianceId);
        stores.OpeningDate = stores.GiftDate = world.CurrentTime;
        world.Save(stores);
    }

    /// <summary>A starbase has an account of its own: a new one, unless there is a number for it.</summary>
    public static Player Build(World world, OvAlliance fleet, ReadyShip plan, string name, int id = 0)
    {
        OvUser account = new()
        {
            Id = id,
            Name = name,
            UserType = UserType.UserTypeAlliance,
            ShipDesignId = StarbaseHulls.Lived,
            AllianceMembership = AllianceMembership.Starbase,
            CreationDate = world.CurrentTime,
        };
        Player starbase = id == 0 ? world.Welcome(account) : world.Player(id);
        if (id != 0) starbase.Save(account);
        OvShip ship = Shipyard.HandOver(plan, 0, starbase);
        ship.ShipName = name;
        ship.ShipDesignId = StarbaseHulls.Lived;
        starbase.Save(ship);
        LearnToMake(starbase, plan);
        Members.Fly(starbase, fleet);
        return starbase;
    }

    /// <summary>A fleet has researched what lay in its racks from the beginning: it could neither fire nor make it otherwise.</summary>
    public static void LearnToMake(Player starbase, ReadyShip plan)
    {
        foreach ((int design, _) in ReadyShip.Pairs(plan.Items))
            for (int research = starbase.World.Get<ItemDesign>(design).RequiredResearchDesignId;
                !starbase.All<OvResearch>().Fulfill(research);
                research = starbase.World.Get<ResearchDesign>(research).RequiredResearchDesignId)
            {
                // The laboratory may be at it.
                OvResearch known = starbase.All<OvResearch>().Of(research)
                    ?? new() { ResearchDesignId = research, ShipId = starbase.Get<OvShip>().ShipId };
                known.ResearchState = ResearchState.Completed;
                starbase.Save(known);
            }
    }
}
