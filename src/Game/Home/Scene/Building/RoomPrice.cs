using Orvane.Game.Net.Account;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Scene.Building;

/// <summary>
/// What a room costs, or what is made in one, where the player is: the fleet's starbase takes supplies for minerals and gas.
/// </summary>
public readonly record struct RoomPrice(int Minerals, int Gas, int Supplies, int Ridudiv)
{
    public static RoomPrice Of(RoomDesign design) => !UserManager.stationLogin
        ? new(design.MineralCost, design.GasCost, design.SupplyCost, design.RidudivCost)
        : new(0, 0, RoomWorks.SuppliesFor(design), design.RidudivCost);

    public static RoomPrice Of(ResearchDesign design) => UserManager.stationLogin
        ? new(0, 0, design.GasCost, design.RidudivCost) : new(0, design.GasCost, 0, design.RidudivCost);

    /// <summary>The price here of something that costs so much at home. The league gives it away.</summary>
    public static RoomPrice Here(int minerals, int gas) =>
        UserManager.leagueLogin ? default : UserManager.stationLogin ? new(0, 0, minerals + gas, 0) : new(minerals, gas, 0, 0);

    /// <summary>What the shop writes on its button; null for a gift.</summary>
    public OvResourceGroup? Main => Ridudiv > 0 ? Ridudiv.ToRidudivObject() : Resources.FirstOrDefault();

    public bool IsAtHand => Ridudiv <= UserManager.Ridudiv && Resources.All(static entry => Missing(entry) == 0);

    /// <summary>In the order in which they are asked for.</summary>
    public IEnumerable<OvResourceGroup> Resources =>
        new[] { Supplies.ToSuppliesObject(), Minerals.ToMineralObject(), Gas.ToGasObject() }
            .Where(static entry => entry.quantity > 0);

    /// <summary>As it stands in a sentence; empty for a gift.</summary>
    public string Words => string.Join(", ", Resources.Append(Ridudiv.ToRidudivObject()).Where(static entry => entry.quantity > 0)
        .Select(static entry => $"{entry.quantity.ToAmountString()} {entry.GetRewardName()}"));

    public static int Missing(OvResourceGroup entry) => PaymentHelper.Instance.CurrencyLackAmount(entry);

    /// <summary>Begins once the player has all that is to be paid, as the payment helper does.</summary>
    public void Raise(Component asker, Action begin) =>
        PaymentHelper.Instance.Raise(asker, [Ridudiv.ToRidudivObject(), .. Resources], begin);

    /// <summary>Takes it from what the game knows; the server does the same by itself.</summary>
    public void Take()
    {
        OvMainShip ship = My.Ship;
        UserManager.Supplies -= Supplies;
        ship.TotalMinerals -= Minerals;
        ship.TotalGas -= Gas;
        UserManager.Ridudiv -= Ridudiv;
    }

    /// <summary>Gives the price back when the server has refused what it was for.</summary>
    public void Return() => new RoomPrice(-Minerals, -Gas, -Supplies, -Ridudiv).Take();
}
