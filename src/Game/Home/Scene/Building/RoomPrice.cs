using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>
/// What a room costs, or what is made in one, where the player is.
/// </summary>
public readonly record struct RoomPrice(int Minerals, int Gas, int Supplies, int Ridudiv)
{
    public static RoomPrice Of(RoomDesign design) => My.Purse.PriceOf(design);
    public static RoomPrice Of(ResearchDesign design) => My.Purse.PriceOf(design);

    /// <summary>The price here of something for the ship's upkeep that costs so much at home.</summary>
    public static RoomPrice Here(int minerals, int gas) => My.Purse.Upkeep(new(minerals, gas, 0, 0));

    /// <summary>The price here of a step for somebody of the crew.</summary>
    public static RoomPrice OfGrowth(int minerals, int gas) => My.Purse.Growth(new(minerals, gas, 0, 0));

    /// <summary>The same as upkeep for a single cost of the tables, which is either in gas or in minerals.</summary>
    public static RoomPrice Here(OvResourceGroup cost) =>
        cost.resourceType == CurrencyType.Gas ? Here(0, cost.quantity) : Here(cost.quantity, 0);

    /// <summary>The price here of one such item.</summary>
    public static RoomPrice Of(ItemDesign design) => Here(design.MineralCost, design.GasCost);

    /// <summary>The price here of mending so many broken items.</summary>
    public static RoomPrice ToMend(ItemDesign broken, int quantity = 1) => broken.ManufactureCost is [var cost, ..]
        ? Here(new OvResourceGroup(cost) { quantity = cost.quantity * quantity }) : default;

    /// <summary>The price in the tables.</summary>
    internal static RoomPrice Marked(RoomDesign design) => new(design.MineralCost, design.GasCost, design.SupplyCost, design.RidudivCost);

    internal static RoomPrice Marked(ResearchDesign design) => new(0, design.GasCost, 0, design.RidudivCost);

    /// <summary>What the shop writes on its button; null for a gift.</summary>
    public OvResourceGroup? Main => Ridudiv > 0 ? Ridudiv.ToRidudivObject() : Resources.FirstOrDefault();

    public bool IsAtHand => Ridudiv <= My.Purse.Ridudiv && Resources.All(static entry => Missing(entry) == 0);

    /// <summary>What the price asks for, in that order.</summary>
    public IEnumerable<OvResourceGroup> Resources =>
        new[] { Supplies.ToSuppliesObject(), Minerals.ToMineralObject(), Gas.ToGasObject() }
            .Where(static entry => entry.quantity > 0);

    /// <summary>The price as it stands in a sentence; empty for a gift.</summary>
    public string Words => string.Join(", ", Resources.Append(Ridudiv.ToRidudivObject()).Where(static entry => entry.quantity > 0)
        .Select(static entry => entry.GetCountedName()));

    public static RoomPrice operator +(RoomPrice one, RoomPrice other) =>
        new(one.Minerals + other.Minerals, one.Gas + other.Gas, one.Supplies + other.Supplies, one.Ridudiv + other.Ridudiv);

    public static int Missing(OvResourceGroup entry) => PaymentHelper.Instance.CurrencyLackAmount(entry);

    /// <summary>Runs the action once the player has all that is to be paid. What they lack is offered to them first.</summary>
    public void Raise(Component asker, Action begin) =>
        PaymentHelper.Instance.Raise(asker, [Ridudiv.ToRidudivObject(), .. Resources], begin);

    /// <summary>Takes the price from what the game knows of the player's stores; the server does the same by itself.</summary>
    public void Take()
    {
        OvMainShip ship = My.Ship;
        My.Purse.Supplies -= Supplies;
        ship.TotalMinerals -= Minerals;
        ship.TotalGas -= Gas;
        My.Purse.Ridudiv -= Ridudiv;
    }

    /// <summary>Gives the price back when the server has refused what it was for.</summary>
    public void Return() => new RoomPrice(-Minerals, -Gas, -Supplies, -Ridudiv).Take();
}
