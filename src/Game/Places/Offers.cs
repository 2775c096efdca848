using Orvane.Game.Home.Scene.Status;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Places;

/// <summary>What the player can do where they are, as far as it isn't the same everywhere.</summary>
public abstract class Offers
{
    /// <summary>What the bar at the top counts.</summary>
    public abstract ResourceEntry[] Counted { get; }

    /// <summary>Those of the counted things of which there is more to be had from their menu: bank, shop, market.</summary>
    public abstract ResourceEntry[] Obtainable { get; }

    /// <summary>Those which rooms make, and whose menu collects them.</summary>
    public abstract ResourceEntry[] Collectable { get; }

    /// <summary>Rooms are made better here, and not only looked at.</summary>
    public abstract bool Upgrades { get; }

    /// <summary>What the embassy calls it when the fleet's crew comes aboard; none when nobody would come.</summary>
    public abstract string? FleetCrew { get; }

    /// <summary>The player's own crew can be lent to the fleet.</summary>
    public abstract bool Lending { get; }

    /// <summary>The rooms in which the crew has its places.</summary>
    public abstract RoomType Quarters { get; }

    public abstract bool Stores(RoomType room);
}

internal sealed class HomeOffers : Offers
{
    public override ResourceEntry[] Counted { get; } = [ResourceEntry.Ridudiv, ResourceEntry.Crew, ResourceEntry.Minerals,
        ResourceEntry.Gas, ResourceEntry.Items, ResourceEntry.Buildings];

    public override ResourceEntry[] Obtainable => Counted;
    public override ResourceEntry[] Collectable { get; } =
        [ResourceEntry.Ridudiv, ResourceEntry.Minerals, ResourceEntry.Gas, ResourceEntry.Items];

    public override bool Upgrades => true;
    public override string? FleetCrew => My.User.AllianceId == 0 ? null : "Request";
    public override bool Lending => My.User.IsMember();
    public override RoomType Quarters => RoomType.Bedroom;
    public override bool Stores(RoomType room) => true;
}

internal sealed class StarbaseOffers : Offers
{
    public override ResourceEntry[] Counted { get; } =
        [ResourceEntry.Ridudiv, ResourceEntry.Supplies, ResourceEntry.Crew, ResourceEntry.Items, ResourceEntry.Buildings];

    public override ResourceEntry[] Obtainable { get; } = [ResourceEntry.Supplies, ResourceEntry.Buildings];
    public override ResourceEntry[] Collectable { get; } = [ResourceEntry.Supplies, ResourceEntry.Items];
    public override bool Upgrades => true;
    public override string FleetCrew => "Deploy";
    public override bool Lending => false;
    public override RoomType Quarters => RoomType.Council;

    /// <summary>The fleet's crew lives in the embassy.</summary>
    public override bool Stores(RoomType room) => room != RoomType.Council;
}

internal sealed class LeagueOffers : Offers
{
    public override ResourceEntry[] Counted { get; } = [ResourceEntry.Crew, ResourceEntry.Items, ResourceEntry.Buildings];
    public override ResourceEntry[] Obtainable => [];
    public override ResourceEntry[] Collectable => [];
    public override bool Upgrades => false;
    public override string? FleetCrew => My.User.AllianceId == 0 ? null : "Request";
    public override bool Lending => false;
    public override RoomType Quarters => RoomType.Bedroom;
    public override bool Stores(RoomType room) => true;
}
