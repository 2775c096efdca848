using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Research;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Rules.Items;

namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Throws part of a stack of items out of the airlock, or makes stardust of it.</summary>
public class EjectionMenuPanel : MenuPanel<OvMainItem>
{
    public Text descriptionText = null!, discardButtonText = null!, discardAmountText = null!;
    public Image itemIcon = null!;
    public Slider discardSlider = null!;
    public Button confirmButton = null!;

    /// <summary>Runs when something has been thrown away.</summary>
    public Action? ejectAction;

    protected int discardAmount;

    private bool isRecycled;

    protected override OvMainItem Sample =>
        new()
        {
            ItemDesignId = ItemManager.Instance.GetItemDesignsList()
                .Find(static design => design.ItemType == ItemType.Missile)!.ItemDesignId,
            Quantity = 12,
        };

    public override void ShowMenu()
    {
        base.ShowMenu();
        ItemDesign design = Subject.ItemDesign!;
        isRecycled = design.IsRecyclable && ResearchManager.Instance.HasCompletedResearch(ItemUsage.RecyclingResearch);
        titleText!.Value = (isRecycled ? "Item Recycling" : "Airlock").Translate();
        discardButtonText.Value = (isRecycled ? "Recycle" : "Discard").Translate();
        itemIcon.SetPicture(Subject.Skin?.Sprite ?? design.ImageSprite);
        discardSlider.Max = Subject.QuantityAvailable;
        UpdateAmount();
    }

    public void UpdateAmount()
    {
        discardAmount = (int)discardSlider.Value;
        discardAmountText.Value = $"{"Quantity".Translate()}: {discardAmount}/{(int)discardSlider.Max}";
        string words = (isRecycled ? "Recycle items for Stardust" : "Eject items via Airlock.").Translate();
        descriptionText.Value = isRecycled && discardAmount > 0
            ? $"{words}: <color=yellow>{ItemUsage.StardustOf(Subject.ItemDesign!.FairPrice) * discardAmount}</color>" : words;
        confirmButton.Interactable = discardAmount > 0;
    }

    public void AddAmount(int mod)
    {
        discardSlider.Value += mod;
        UpdateAmount();
    }

    public void ConfirmDiscard()
    {
        if (Subject.ItemId == 0)
        {
            GameRun.Current.Log.Error("Selected item is null or item id = 0");
            AlertController.ShowAlert("Error".Translate(),
                "An error has occurred.".Translate() + "Please try again.".Translate(), isError: true,
                static () => GameHooks.Current.StartAfresh());
            return;
        }
        ItemDesign design = Subject.ItemDesign!;
        AlertController.Ask(ItemTolls.Discard(design), design.ItemDesignName, "Do you want to be rid of it for good?".Translate(),
            () => Discard(Math.Max(0, Subject.Quantity - discardAmount), AlertController.WaitForAnswer<List<OvItem>>(DiscardComplete)));
    }

    /// <summary>Takes over what is left, and tells what the player got for the rest.</summary>
    public void DiscardComplete(Outcome<List<OvItem>> discarded)
    {
        if (!discarded.Succeeded)
        {
            AlertController.ShowFailure(discarded);
            return;
        }
        string received = "";
        foreach (OvItem told in discarded.Value)
        {
            int before = My.Ship.GetItemByItemDesignId(told.ItemDesignId)?.Quantity ?? 0;
            if (My.Ship.AddItemToShip(told) is not OvMainItem item) continue;
            if (item.Quantity > before) received += $"{item.Quantity - before}x {item.ItemDesign?.ItemDesignName}\n";
        }
        if (received != "")
            AlertController.ShowAlert("Item Recycling".Translate(),
                $"<b><color=yellow>{"You have received:".Translate()}</color></b>\n{received}");
        Action? ejected = ejectAction;
        ejectAction = null;
        ejected?.Invoke();
        if (this.Exists()) HandleClose();
    }

    public override void CloseMenu()
    {
        ejectAction = null;
        base.CloseMenu();
    }

    protected virtual void Discard(int remaining, Action<Outcome<List<OvItem>>> ended) =>
        ItemManager.Instance.DeleteItem(Subject.ItemId, remaining, ended);
}
