/*
 * Keeps the room's target queue and makes what is missing from it. New targets go to the server
 * through SendTargets: clearing waits for success before it empties the local string, while a new
 * quantity applies at once and is put back on failure. RearmRoom gets its plan from ShoppingList,
 * asks with the price, and then changes the manufacture queue and sends it.
 * UpdateTargetManufactureQueue draws the slots and decides which buttons can be pressed.
 */
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Building;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>What the ship shall always have, and the button that makes what is missing of it.</summary>
public sealed partial class AmmoCraftingMenuPanel
{
    public SceneObject targetQueuePanel = null!;
    public List<AmmoCraftingTargetQueueItem> targetSlots = [];
    public Button clearTargetButton = null!, rearmButton = null!;

    public void TargetQueueInfoClicked()
    {
        AlertController.ShowAlert("Rearm Target Queue".Translate(),
            "The Target Queue lists the maximum quantities of each available ammo type that will be rebuilt when Rearm is triggered.".Translate());
    }

    public void ClearTargetManufactureQueue()
    {
        SendTargets("", AlertController.WaitForAnswer(ended =>
        {
            if (ended.Succeeded) Room.TargetManufactureString = "";
        }));
    }

    /// <summary>Asks before it makes what is missing. Until the answer the room goes on with its work.</summary>
    public void RearmRoom()
    {
        List<(ItemDesign Design, int Change)> asked = PlanRearm();
        // Only additions are priced. A plan without any gives the default price, and so the
        // question without a sum.
        RoomPrice price = PriceOf(asked);
        AlertController.ShowOptionPanel("Rearm".Translate(), price == default ? "Are you sure you want to rearm this room?".Translate()
            : "Are you sure you want to rearm this room for {0}?".Translate(price.Words), () =>
        {
            if (!price.IsAtHand)
            {
                AlertController.ShowAlert("资源不足".Translate(), "资源不够重新武装".Translate());
                return;
            }
            // What is done by now has left its place in the queue. More than the question named would cost more, too.
            List<(ItemDesign Design, int Change)> changes = [.. PlanRearm().Select(now =>
                (now.Design, Math.Min(now.Change, Math.Max(0, asked.Find(then => then.Design == now.Design).Change))))];
            // With 5 asked, a plan of 7 by now is cut to 5 and one of 3 stays 3. A kind that
            // wasn't in the question isn't found, reads as 0 and isn't made. Negative changes pass
            // through uncut.
            PriceOf(changes).Take();
            foreach ((ItemDesign design, int change) in changes)
            {
                if (change > 0) ManufactureQueue.Make(Room, design, change);
                else if (change < 0) TakeOut(design, -change);
            }
            // Sent once after the whole loop, so that the server gets the finished queue and no
            // state in between.
            UpdateMissileQueueToServer();
        });
    }

    private List<(ItemDesign Design, int Change)> PlanRearm()
    {
        // RearmRoom plans twice, for the question and again on the answer, and time passes in
        // between. The queue must be brought up to date before each plan.
        Room.UpdateManufactureQueue();
        return new ShoppingList(My.Ship, Room).Plan(FreeSpace);
    }

    /// <summary>The price of what is to be made. What is called off is refunded by itself.</summary>
    private static RoomPrice PriceOf(List<(ItemDesign Design, int Change)> changes) =>
        changes.Where(static entry => entry.Change > 0).Select(static entry => PriceOf(entry.Design, entry.Change))
        .Aggregate(default(RoomPrice), static (sum, price) => sum + price);

    /// <summary>
    /// Kinds without a target sort last and keep their order among themselves, as OrderBy is
    /// stable: targets B, A and offered A, B, C give B, A, C. Items beyond the number of slots
    /// aren't shown.
    /// </summary>
    private void UpdateTargetManufactureQueue()
    {
        List<OvResourceGroup> targets = Room.TargetManufactureItemQueue;
        // What is wanted comes first.
        OvItem[] listed = [.. OfferedItems.OrderBy(item =>
            targets.FindIndex(target => target.resourceId == item.ItemDesignId) is >= 0 and var place ? place : int.MaxValue)];
        for (int i = 0; i < targetSlots.Count; i++)
        {
            targetSlots[i].Object.Active = i < listed.Length;
            if (i >= listed.Length) continue;
            // Declared inside the loop, so that each click action keeps its own item.
            OvItem item = listed[i];
            targetSlots[i].icon.SetPicture(item.Skin?.Sprite ?? item.ItemDesign!.ImageSprite);
            targetSlots[i].quantityText.Value = $"x{Room.GetTargetManufactureQueueItemCountById(item.ItemDesignId)}";
            targetSlots[i].clickAction = () => ShowTargetRearmQueuePanel(item);
        }
        clearTargetButton.Interactable = targets.Count > 0;
        // A plan that only calls things off doesn't enable the button.
        rearmButton.Interactable = new ShoppingList(My.Ship, Room).Plan(FreeSpace).Exists(static entry => entry.Change > 0);
    }

    private void ConfirmTargetRearmQuantity(OvItem item, int quantity)
    {
        // Held in a local, because the player may have turned to another room when the answer
        // comes, and the old string must go back to the room that was changed.
        OvMainRoom room = Room;
        string before = room.TargetManufactureString;
        List<OvResourceGroup> targets = room.TargetManufactureItemQueue;
        // Add takes a difference: 5 wanted with 3 targeted adds 2, and 1 wanted adds -2.
        ManufactureQueue.Add(targets, item.ItemDesignId, quantity - room.GetTargetManufactureQueueItemCountById(item.ItemDesignId));
        room.TargetManufactureItemQueue = targets;
        room.VerifyTargetManufactureQueue();
        SendTargets(room.TargetManufactureString, ended =>
        {
            if (!ended.Succeeded) room.TargetManufactureString = before;
        });
    }

    private void SendTargets(string targets, Action<Outcome>? applied)
    {
        void Answer(Outcome ended)
        {
            // The local string is settled first, before a failure is shown.
            applied?.Invoke(ended);
            AlertController.ShowFailure(ended);
        }

        RoomManager.Instance.SetTargetManufactureString(Room.RoomId, targets, Answer);
    }
}
