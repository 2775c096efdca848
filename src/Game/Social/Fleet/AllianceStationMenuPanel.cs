using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Social.Fleet;

/// <summary>The admiral buys a starbase for the fleet.</summary>
public sealed class AllianceStationMenuPanel : MenuPanel
{
    /// <summary>One for each entry of the price.</summary>
    public SceneObject[] costLines = [];

    public Image[] costIcon = [];
    public Text[] costText = [];

    private TextField nameTextField = null!;

    private static ShipDesign starbaseShipDesign => ShipManager.Instance.GetShipDesignById(StarbaseHulls.Sold)!;

    public override void ShowMenu()
    {
        base.ShowMenu();
        OvResourceGroup[] price = starbaseShipDesign.UnlockCost;
        for (int i = 0; i < costLines.Length; i++)
        {
            costLines[i].Active = i < price.Length;
            if (i >= price.Length) continue;
            costIcon[i].SetPicture(price[i].GetSpriteForReward());
            costText[i].Value = price[i].quantity.ToAmountString();
        }
    }

    private static int Needed(CurrencyType type) => starbaseShipDesign.UnlockCost.GetResourceGroupByType(type);

    /// <summary>Buys the starbase. What is missing of minerals and gas can be had for ridudiv.</summary>
    private void BuyStation()
    {
        string name = nameTextField.Value.Trim();
        if (name.Length == 0)
        {
            AlertController.ShowAlert("Starbase".Translate(), "Please input a name for this Starbase.".Translate(), isError: true);
            return;
        }
        if (Names.Refuse(name) is { } refusal)
        {
            AlertController.ShowAlert("Oops".Translate(), refusal, isError: true);
            return;
        }
        int ridudiv = Needed(CurrencyType.Ridudiv);
        int minerals = Math.Max(0, Needed(CurrencyType.Mineral) - My.Ship.TotalMinerals);
        int gas = Math.Max(0, Needed(CurrencyType.Gas) - My.Ship.TotalGas);
        if (My.Purse.Ridudiv < ridudiv) RidudivExchange.ShowInsufficientRidudivDialogue(ridudiv.ToRidudivObject());
        else if (minerals + gas == 0) Purchase(CurrencyType.Mineral);
        else
        {
            int conversion = Prices.GetRidudivRequiredToPurchaseResources(minerals.ToMineralObject())
                + Prices.GetRidudivRequiredToPurchaseResources(gas.ToGasObject());
            AlertController.ShowOptionPanel("Not enough resources".Translate(),
                Toll.Pay(starbaseShipDesign.UnlockCost).Below("Acquire {0} {1} using {2} {3}?".Translate(minerals + gas,
                    "Resources".Translate(), conversion, "Ridudiv".Translate())
                    + PaymentHelper.TellOfWaiting(minerals.ToMineralObject()) + PaymentHelper.TellOfWaiting(gas.ToGasObject())),
                () =>
                {
                    if (RidudivExchange.CanPay(ridudiv + conversion)) Purchase(CurrencyType.Ridudiv);
                });
        }
    }

    private void Purchase(CurrencyType currency)
    {
        AllianceManager.Instance.PurchaseAllianceStation(StarbaseHulls.Sold, nameTextField.Value.Trim(), currency, this.WaitThen(() =>
        {
            HandleClose();
            AlertController.ShowAlert("Starbase".Translate(), "You have successfully purchased a Starbase for your Fleet!".Translate(),
                closeAction: static () => MatchmakingController.InspectStarbase(My.Fleet!));
        }));
    }
}
