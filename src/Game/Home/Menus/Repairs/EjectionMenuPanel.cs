using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Research;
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
        ILookup<int, int> before = My.Ship.ItemsBelongingToShip.ToLookup(static item => item.ItemDesignId, static item => item.Quantity);
        Discard(Math.Max(0, Subject.Quantity - discardAmount),
            AlertController.WaitForAnswer<List<OvItem>>(ended => DiscardComplete(ended, before)));
    }

    /// <summary>Takes over what is left, and tells what the player got for the rest.</summary>
    /// <param name="before">How many of each item there were when it was asked for: the ship may have the new ones already.</param>
    public void DiscardComplete(Outcome<List<OvItem>> discarded, ILookup<int, int> before)
    {
        if (!discarded.Succeeded)
        {
            AlertController.ShowFailure(discarded);
            return;
        }
        string received = "";
        foreach (OvItem told in discarded.Value)
        {
            My.Ship.AddItemToShip(told);
            int more = My.Ship.GetItemCountByItemDesignId(told.ItemDesignId) - before[told.ItemDesignId].Sum();
            if (more > 0) received += $"{more}x {told.ItemDesign?.ItemDesignName}\n";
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
