using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Building;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Fills up the ammunition of the whole ship, one kind or all at once. The ship shows it before the server has answered.</summary>
public sealed partial class RearmMenuPanel : MenuPanel
{
    /// <summary>What has been asked for and not answered yet: it counts as full.</summary>
    private readonly HashSet<AmmoCategory> awaited = [];

    /// <summary>Takes the price, after offering what the player lacks for it. "None" stands for everything.</summary>
    public void Rearm(AmmoCategory ammoCategory)
    {
        RearmObject? chosen = rearmObjects.GetValueOrDefault(ammoCategory);
        RoomPrice price = PriceOf(ammoCategory);
        if (chosen is { rearmCost: < 1, Unlisted: { } unlisted }) ChooseStock(unlisted);
        // A price of nothing doesn't say that: in the league all is free.
        else if (!rearmObjects.Values.Any(static category => category.rearmCost > 0)) HandleClose();
        else if (price.Supplies > 0) RearmForSupplies(ammoCategory, price);
        else RearmForResources(ammoCategory, price);
    }

    /// <summary>Asks the server and takes the price. Of a failure the player hears even if the menu has been closed.</summary>
    public void ConfirmRearm(Outcome paid, AmmoCategory ammoCategory, RoomPrice price)
    {
        if (!paid.Succeeded)
        {
            AlertController.ShowFailure(paid);
            return;
        }
        SoundManager.Instance.PlaySound("Arm.ogg");
        awaited.Add(ammoCategory);
        RoomManager.Instance.RebuildAmmo(ammoCategory, Answer);
        price.Take();
        InitialRearm(ammoCategory);
        UpdateCosts();
        if (!My.Ship.IsRearmAvailable()) HandleClose();

        void Answer(Outcome ended)
        {
            awaited.Remove(ammoCategory);
            foreach (OvMainRoom room in My.Ship.OvMainRooms)
                if (ammoCategory.Includes(AmmoCategories.Of(room.RoomDesign!.ManufactureType))) room.rearming = false;
            SimpleManager.ReloadAfter(ended);
        }
    }

    /// <summary>
    /// Shows what that brings. Rooms that have to make something
    /// first can't be given anything else to make until the server has answered.
    /// </summary>
    public void InitialRearm(AmmoCategory ammoCategory)
    {
        foreach (OvMainRoom room in My.Ship.OvMainRooms)
        {
            if (room is not { RoomStatus: RoomStatus.Normal, RoomDesign: { } design }) continue;
            AmmoCategory category = AmmoCategories.Of(design.ManufactureType);
            if (!ammoCategory.Includes(category)) continue;
            if (category != AmmoCategory.Charge) room.rearming = room.TargetManufactureString != "";
            else if (design.RefillCost.Length > 0 && room.CapacityUsed < design.Capacity) room.CapacityUsed = design.Capacity;
        }
        if (ammoCategory.Includes(AmmoCategory.Module)) My.Ship.RenewModules();
    }

    /// <summary>A room that is finished meanwhile wants its share, too.</summary>
    protected override void Start() =>
        Follow(() => (awaited.Count, My.Purse.Supplies, My.Ship.TotalMinerals, My.Ship.TotalGas,
            My.Ship.OvMainRooms.Count(static room => room.RoomStatus == RoomStatus.Normal)), _ => UpdateCosts());

    private void ChooseStock(OvMainRoom room)
    {
        if (MainSceneController.Instance?.playerShipEntity?.GetRoomEntityOnShipByID(room.RoomId) is not { } maker) return;
        HandleClose();
        AmmoCraftingMenuPanel.Open(maker);
    }

    private void RearmForSupplies(AmmoCategory ammoCategory, RoomPrice price)
    {
        OvResourceGroup supplies = price.Supplies.ToSuppliesObject();
        OvResourceGroup ridudiv = Prices.GetRidudivRequiredToPurchaseResources(supplies).ToRidudivObject();
        if (price.IsAtHand) ConfirmRearm(default, ammoCategory, price);
        else
        {
            AlertController.ShowMissingResourceOptionPanel("Not enough resources".Translate(), supplies, ridudiv,
                () => RidudivExchange.ConvertRidudivToSupplies(price.Supplies, ridudiv,
                    this.WhileHere(bought => ConfirmRearm(bought, ammoCategory, price))));
            KeepQuestion(ammoCategory, price, RewardExtensions.GetRewardRidudivCostString(supplies, ridudiv),
                ridudiv.quantity.ToWholeString());
        }
    }

    private void RearmForResources(AmmoCategory ammoCategory, RoomPrice price)
    {
        if (price.IsAtHand)
        {
            ConfirmRearm(default, ammoCategory, price);
            return;
        }
        int mineralsShort = Math.Max(0, price.Minerals - My.Ship.TotalMinerals);
        int gasShort = Math.Max(0, price.Gas - My.Ship.TotalGas);
        OvResourceGroup ridudiv = (Prices.GetRidudivRequiredToPurchaseResources(mineralsShort)
            + Prices.GetRidudivRequiredToPurchaseResources(gasShort)).ToRidudivObject();
        string question = "Acquire {0} {1} using {2} {3}?".Translate((mineralsShort + gasShort).ToWholeString(), "Resources".Translate(),
            ridudiv.quantity.ToWholeString(), ridudiv.GetRewardName())
            + PaymentHelper.TellOfWaiting(mineralsShort.ToMineralObject()) + PaymentHelper.TellOfWaiting(gasShort.ToGasObject());
        AlertController.ShowOptionPanel("Not enough resources".Translate(), question,
            () => RidudivExchange.ConvertRidudivToResources(My.Ship.MineralOvItem!, mineralsShort, My.Ship.GasOvItem!, gasShort, ridudiv,
                this.WhileHere(bought => ConfirmRearm(bought, ammoCategory, price))));
        KeepQuestion(ammoCategory, price, question);
    }

    /// <summary>The server takes what it costs by then: the question ends when that is another price.</summary>
    private void KeepQuestion(AmmoCategory ammoCategory, RoomPrice price, string words, string label = "") =>
        AlertController.KeepOptionPanel(() => PriceOf(ammoCategory) == price ? (words, label) : null);
}
