using Orvane.Game.Home.Scene.Status;

namespace Orvane.Game.Places;

/// <summary>What there is to be had where the player is, and who comes by.</summary>
public abstract class Offers
{
    /// <summary>What the bar at the top counts.</summary>
    public abstract ResourceEntry[] Counted { get; }

    /// <summary>Drills, gas collectors and mining lasers bring something.</summary>
    public bool Mines => Counted.Contains(ResourceEntry.Minerals);

    /// <summary>Where nobody mines, a mining laser only shoots, and there is nothing in it to collect.</summary>
    public bool HasUseOf(RoomDesign room) =>
        Mines || room.RoomType == RoomType.Storage || room.ManufactureType is not (ItemType.Mineral or ItemType.Gas);

    /// <summary>Those of the counted things of which there is more to be had: from the bank, the shop, the market.</summary>
    public abstract ResourceEntry[] Obtainable { get; }

    /// <summary>Those which rooms make, and which can be collected all at once.</summary>
    public abstract ResourceEntry[] Collectable { get; }

    /// <summary>Somebody wants to sell the player something: the bank, the offers of the day, events.</summary>
    public abstract bool Advertises { get; }

    /// <summary>Films bring something to those who watch them.</summary>
    public abstract bool Films { get; }

    /// <summary>Traders come by, and ways lead to the league and to the fleet's starbase.</summary>
    public abstract bool Neighbours { get; }
}

internal sealed class HomeOffers : Offers
{
    public override ResourceEntry[] Counted { get; } = [ResourceEntry.Ridudiv, ResourceEntry.Crew, ResourceEntry.Minerals,
        ResourceEntry.Gas, ResourceEntry.Items, ResourceEntry.Buildings];

    public override ResourceEntry[] Obtainable => Counted;
    public override ResourceEntry[] Collectable { get; } =
        [ResourceEntry.Ridudiv, ResourceEntry.Minerals, ResourceEntry.Gas, ResourceEntry.Items];

    public override bool Advertises => true;
    public override bool Films => true;
    public override bool Neighbours => true;
}

internal sealed class StarbaseOffers : Offers
{
    public override ResourceEntry[] Counted { get; } =
        [ResourceEntry.Ridudiv, ResourceEntry.Supplies, ResourceEntry.Crew, ResourceEntry.Items, ResourceEntry.Buildings];

    public override ResourceEntry[] Obtainable { get; } = [ResourceEntry.Supplies, ResourceEntry.Buildings];
    public override ResourceEntry[] Collectable { get; } = [ResourceEntry.Supplies, ResourceEntry.Items];
    public override bool Advertises => false;
    public override bool Films => false;
    public override bool Neighbours => false;
}

internal sealed class LeagueOffers : Offers
{
    public override ResourceEntry[] Counted { get; } = [ResourceEntry.Crew, ResourceEntry.Items, ResourceEntry.Buildings];
    public override ResourceEntry[] Obtainable => [];
    public override ResourceEntry[] Collectable => [];
    public override bool Advertises => true;
    public override bool Films => true;
    public override bool Neighbours => true;
}
