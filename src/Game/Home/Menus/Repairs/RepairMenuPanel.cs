using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene.Building;

namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs as many of a stack of broken items as the player likes.</summary>
public sealed class RepairMenuPanel : MenuPanel<OvItem>
{
    public Text descriptionText = null!, sourceAmountText = null!, targetAmountText = null!, totalCostText = null!;
    public Image sourceItemIcon = null!, targetItemIcon = null!, totalCostIcon = null!;
    public Slider repairSlider = null!;
    public Button confirmButton = null!;

    private int repairAmount;

    /// <summary>Something that a battle has used up.</summary>
    protected override OvItem Sample
    {
        get
        {
            ItemDesign spent = ItemManager.Instance.GetItemDesignsList()
                .Find(static design => design is { IsDestroyed: true, ParentDesign: not null, ManufactureCost.Length: > 0 })!;
            return new OvMainItem { ItemDesignId = spent.ItemDesignId, Quantity = 5 };
        }
    }

    private ItemDesign Spent => Subject.ItemDesign!;
    private int Whole => Spent.ParentDesign is { } whole ? My.Ship.GetItemByItemDesignId(whole.ItemDesignId)?.Quantity ?? 0 : 0;

    public override void ShowMenu()
    {
        base.ShowMenu();
        OvResourceGroup? cost = RoomPrice.ToMend(Spent).Main;
        descriptionText.Value = cost == null ? "Restores item at no cost.".Translate()
            : "Restores item for {0} {1} each.".Translate($"<color=yellow>{cost.quantity.ToWholeString()}</color>", cost.GetRewardName());
        sourceItemIcon.SetPicture(Spent.ImageSprite);
        targetItemIcon.SetPicture(Spent.ParentDesign?.ImageSprite);
        totalCostIcon.ShowAny(cost?.resourceType.Sign);
        repairSlider.Max = Subject.Quantity;
        UpdateAmount();
    }

    public void UpdateAmount()
    {
        repairAmount = (int)repairSlider.Value;
        sourceAmountText.Value = $"{Subject.Quantity - repairAmount}/{Subject.Quantity}";
        targetAmountText.Value = $"{Whole + repairAmount}/{Whole + Subject.Quantity}";
        totalCostText.Value = RoomPrice.ToMend(Spent) == default ? "FREE".Translate()
            : (RoomPrice.ToMend(Spent, repairAmount).Main?.quantity ?? 0).ToWholeString();
        confirmButton.Interactable = repairAmount > 0;
    }

    public void AddAmount(int mod)
    {
        repairSlider.Value += mod;
        UpdateAmount();
    }

    /// <summary>The server takes the price; here only what is missing for it is bought.</summary>
    public void ConfirmRepair() => RoomPrice.ToMend(Spent, repairAmount).Raise(this, Repair);

    private void Repair() =>
        ItemManager.Instance.RepairItem(0, Subject.ItemId, repairAmount, AlertController.WaitThen(MenuPanelController.CloseAllMenuPanels));
}
