using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Store;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Places;

/// <summary>What the player pays with where they are, and what things cost there.</summary>
public abstract class Purse
{
    /// <summary>The ridudiv that are spent here: the player's own, or the fleet's.</summary>
    public abstract int Ridudiv { get; set; }

    /// <summary>The supplies that are spent here: only the fleet's starbase has any.</summary>
    public abstract int Supplies { get; set; }

    /// <summary>The ridudiv are the fleet's: they have a sign of their own, and buy less of everything.</summary>
    public abstract bool IsOfFleet { get; }

    /// <summary>Nothing has to be paid to keep a ship going.</summary>
    public bool IsUpkeepFree => Upkeep(new(1, 1, 1, 0)) == default;

    /// <summary>What is taken here for something that has one price everywhere.</summary>
    public abstract OvResourceGroup Takes(OvResourceGroup cost);

    /// <summary>What it costs to keep a ship going: ammunition, charges, repairs.</summary>
    /// <param name="atHome">What it costs at home.</param>
    public abstract RoomPrice Upkeep(RoomPrice atHome);

    /// <summary>What lessons, levels and merges of the crew cost. Nobody gives those away.</summary>
    /// <param name="atHome">What it costs at home.</param>
    public RoomPrice Growth(RoomPrice atHome) => IsOfFleet ? Upkeep(atHome) : atHome;

    public abstract RoomPrice PriceOf(RoomDesign design);
    public abstract RoomPrice PriceOf(ResearchDesign design);
}

internal sealed class HomePurse : Purse
{
    public override int Ridudiv { get => My.User.Credits; set => My.User.Credits = value; }
    public override int Supplies { get => 0; set { } }
    public override bool IsOfFleet => false;
    public override OvResourceGroup Takes(OvResourceGroup cost) => cost;
    public override RoomPrice Upkeep(RoomPrice atHome) => atHome;
    public override RoomPrice PriceOf(RoomDesign design) => RoomPrice.Marked(design);
    public override RoomPrice PriceOf(ResearchDesign design) => RoomPrice.Marked(design);
}

/// <summary>The fleet pays the ridudiv. Everything else is paid with supplies, which the starbase's account has for credits.</summary>
internal sealed class StarbasePurse : Purse
{
    public override int Ridudiv { get => My.Fleet?.Credits ?? 0; set => My.Fleet?.Credits = value; }
    public override int Supplies { get => My.User.Credits; set => My.User.Credits = value; }
    public override bool IsOfFleet => true;

    public override OvResourceGroup Takes(OvResourceGroup cost) =>
        cost.resourceType == CurrencyType.Ridudiv ? cost : cost.quantity.ToSuppliesObject();

    public override RoomPrice Upkeep(RoomPrice atHome) => new(0, 0, atHome.Minerals + atHome.Gas + atHome.Supplies, atHome.Ridudiv);
    public override RoomPrice PriceOf(RoomDesign design) => new(0, 0, RoomWorks.SuppliesFor(design), design.RidudivCost);
    public override RoomPrice PriceOf(ResearchDesign design) => new(0, 0, design.GasCost, design.RidudivCost);
}

/// <summary>The league gives away what its ships need, and nobody waits for that there.</summary>
internal sealed class LeaguePurse : Purse
{
    public override int Ridudiv { get => My.User.Credits; set => My.User.Credits = value; }
    public override int Supplies { get => 0; set { } }
    public override bool IsOfFleet => false;
    public override OvResourceGroup Takes(OvResourceGroup cost) => cost;
    public override RoomPrice Upkeep(RoomPrice atHome) => default;
    public override RoomPrice PriceOf(RoomDesign design) => RoomPrice.Marked(design);
    public override RoomPrice PriceOf(ResearchDesign design) => RoomPrice.Marked(design);
}
