using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>All hulls, and the ship that the player owns.</summary>
public sealed partial class ShipManager : DesignManager<ShipManager>
{
    /// <summary>The hull in which a fleet lives.</summary>
    public const int StarbaseDesignId = StarbaseHulls.Lived;

    private readonly DesignTable<ShipDesign> designs;

    /// <summary>The player's own ship; null until it is downloaded. In the regional league it is the league's.</summary>
    public OvMainShip? playerOvShip;

    public ShipManager() =>
        designs = Table("ShipDesigns", ShipDesignContainer.LoadFromText, all => all.ShipDesignContainer, design => design.ShipDesignId);

    /// <summary>The player's ship, for code that runs only once there is one.</summary>
    public OvMainShip PlayerShip => playerOvShip!;

    /// <summary>The ship of an adventure, while one runs.</summary>
    public OvShip? TestPlayerShip { get; set; }

    /// <summary>What is given to a player who isn't home may wait there.</summary>
    public static bool IsHere(int shipId) => My.Place.TakesDeliveries || shipId == Instance.PlayerShip.ShipId;

    /// <summary>The purse is everywhere the same.</summary>
    public static bool IsHere(OvItem item) => IsHere(item.ShipId) || item.ItemDesign is { IsOfPurse: true };

    public void ResetPlayerShip(OvMainShip? ship) => playerOvShip = ship;

    public List<ShipDesign> GetShipDesignList() => [.. designs.Rows];
    public ShipDesign? GetShipDesignById(int shipDesignId) => designs.Find(shipDesignId);

    public int GetHighestShipDesignMineralCapacity() => Highest(design => design.MineralCapacity);
    public int GetHighestShipDesignGasCapacity() => Highest(design => design.GasCapacity);
    public int GetHighestShipDesignType1Grids() => Highest(design => design.TotalType1Grids);
    public int GetHighestShipDesignType2Grids() => Highest(design => design.TotalType2Grids);

    /// <summary>The most hit points that a hull has, in hundredths.</summary>
    public double GetHighestShipDesignHp() => designs.Rows.Select(design => design.Hp).Append(0).Max();

    /// <summary>The next hull on the way up.</summary>
    public ShipDesign? GetUpgradeShipDesignFromShipDesignId(int shipDesignId) =>
        designs.Rows.Find(design => design.RequiredShipDesignId == shipDesignId);

    public ShipDesign? GetUnlockFromShipDesignFromShipDesignId(int shipDesignId) =>
        designs.Rows.Find(design => design.UnlockFromShipDesignId == shipDesignId);

    private int Highest(Func<ShipDesign, int> value) => designs.Rows.Select(value).DefaultIfEmpty().Max();
}
