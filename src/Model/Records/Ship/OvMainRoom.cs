using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>
/// A room of the player's own ship, with what it makes. Its lists are
/// read from the room's texts each time and written back when set.
/// </summary>
[Wire("Room")]
public sealed partial class OvMainRoom : OvRoom
{
    /// <summary>More kinds than this a room doesn't offer.</summary>
    public const int MostManufactureItems = 6;

    /// <summary>What is being made, the next item first.</summary>
    public List<OvResourceGroup> ManufactureItemQueue
    {
        get => RoomType == RoomType.Recycling ? [] : Read(ManufactureString);
        set => ManufactureString = Write(value);
    }

    /// <summary>What shall always be in stock.</summary>
    public List<OvResourceGroup> TargetManufactureItemQueue
    {
        get => Read(TargetManufactureString);
        set => TargetManufactureString = Write(value.Where(entry => entry.quantity > 0));
    }

    /// <summary>What has fallen off at the room, and can be picked up.</summary>
    public List<OvResourceGroup> SalvageItems
    {
        get => Read(SalvageString);
        set => SalvageString = Write(value);
    }

    /// <summary>The crew members in a recycling room, by their ids.</summary>
    public List<int> BlendedCrews
    {
        get => RoomType == RoomType.Recycling ? IdList.Parse(ManufactureString) : [];
        set => ManufactureString = IdList.Format(value);
    }

    /// <summary>The stack that grows next.</summary>
    public OvItem? ManufactureOvItem =>
        Lookups.Current.Of(this).PlayerShip is { } ship && ship.ShipId == ShipId && ManufactureItemQueue is [var first, ..]
        ? ship.GetItemByItemDesignId(first.resourceId)
        : null;

    /// <summary>Seconds until that stack grows; 0 when nothing is made.</summary>
    public double ManufactureTimeRemaining => ManufactureOvItem?.ItemDesign is { } item ? item.BuildTime - ManufactureTimeElapsed : 0;

    public int ManufactureSpaceUsed => ManufactureString == "" ? 0 : SpaceOf(ManufactureItemQueue);

    /// <summary>The stacks that the room may add to: of each line the best that the player has researched.</summary>
    public List<OvItem> ValidManufactureItems =>
        [.. ManufactureCandidates.GroupBy(item => item.ItemDesign!.RootItemDesignId)
            .Select(line => line.MaxBy(item => item.ItemDesignId)!)];

    /// <summary>False when the stacks on the ship don't agree with the player's research: then the server has to set them right.</summary>
    public bool AreManufactureItemsInStep
    {
        get
        {
            List<OvItem> items = ManufactureCandidates;
            return items.Count <= MostManufactureItems
                && items.DistinctBy(item => item.ItemDesign!.RootItemDesignId).Count() == items.Count
                && items.TrueForAll(item => HighestResearched(item.ItemDesign!.RootItemDesignId) == item.ItemDesign);
        }
    }

    private double ManufactureTimeElapsed => (Lookups.Current.CurrentTime - ManufactureStartDate).TotalSeconds;

    private List<OvItem> ManufactureCandidates
    {
        get
        {
            Lookups own = Lookups.Current.Of(this);
            if (own.PlayerShip is not { } ship || RoomDesign is not { IsAmmoRoom: true } room) return [];
            IReadOnlyList<OvResearch> researches = own.ListOf<OvResearch>();
            return ship.ItemsBelongingToShip.FindAll(item => item.ItemDesign is { } design
                && design.ItemType == room.ManufactureType && design.Rank == room.ItemRank
                && researches.Fulfill(design.RequiredResearchDesignId));
        }
    }

    /// <summary>Takes all that is done by now into the stacks.</summary>
    public void UpdateManufactureQueue() => UpdateManufactureQueue(Lookups.Current.CurrentTime);

    /// <param name="grows">Which stacks don't count that yet; none given: all.</param>
    public void UpdateManufactureQueue(DateTime now, Predicate<OvItem>? grows = null)
    {
        // A building site makes nothing. Its queue begins anew when the room is done.
        if (ServerRoomStatus != RoomStatus.Normal || ManufactureString == "") return;
        while (ManufactureOvItem is { ItemDesign: { } item } stack)
        {
            double elapsed = (now - ManufactureStartDate).TotalSeconds;
            if (elapsed < item.BuildTime) return;
            List<OvResourceGroup> queue = ManufactureItemQueue;
            int done = Math.Max(0, item.BuildTime <= 0 ? queue[0].quantity : (int)Math.Min(queue[0].quantity, elapsed / item.BuildTime));
            if (grows?.Invoke(stack) != false) stack.Quantity += done;
            queue[0].quantity -= done;
            ManufactureItemQueue = queue.FindAll(entry => entry.quantity > 0);
            ManufactureStartDate = ManufactureStartDate.AddSeconds(done * (double)item.BuildTime);
        }
    }

    public int GetManufactureQueueItemCountById(int itemDesignId) => CountOf(ManufactureItemQueue, itemDesignId);
    public int GetTargetManufactureQueueItemCountById(int itemId) => CountOf(TargetManufactureItemQueue, itemId);
    public int GetTotalTargetManufactureQueueSpaceUsed() => SpaceOf(TargetManufactureItemQueue);

    /// <summary>
    /// Moves the targets on to what the player has researched since, and
    /// drops those that the room can't make. True when something changed.
    /// </summary>
    public bool VerifyTargetManufactureQueue()
    {
        List<OvResourceGroup> targets = TargetManufactureItemQueue;
        HashSet<int> lines = [.. ValidManufactureItems.Select(item => item.ItemDesign!.RootItemDesignId)];
        bool hasChanged = targets.RemoveAll(entry => !lines.Contains(LineOf(entry))) > 0;
        foreach (OvResourceGroup entry in targets)
        {
            if (HighestResearched(LineOf(entry)) is not { } best || best.ItemDesignId == entry.resourceId) continue;
            entry.resourceId = best.ItemDesignId;
            hasChanged = true;
        }
        if (hasChanged) TargetManufactureItemQueue = targets;
        return hasChanged;

        static int LineOf(OvResourceGroup entry) => Lookups.Current.Find<ItemDesign>(entry.resourceId)?.RootItemDesignId ?? -1;
    }

    private static ItemDesign? HighestResearched(int rootItemDesignId) =>
        Lookups.Current.ListOf<ItemDesign>().HighestResearched(rootItemDesignId);

    private static List<OvResourceGroup> Read(string text) => [.. OvResourceGroup.ParseRewardStrings(text)];

    /// <summary>Things need no word for what they are.</summary>
    private static string Write(IEnumerable<OvResourceGroup> entries) => string.Join('|', entries.Select(entry =>
        entry.ConvertCurrencyTypeToStringFormat(returnTypeString: entry.resourceType != CurrencyType.Item, showQuantity: true)));

    private static int CountOf(List<OvResourceGroup> entries, int itemDesignId) =>
        entries.Find(entry => entry.resourceId == itemDesignId)?.quantity ?? 0;

    public static int SpaceOf(IEnumerable<OvResourceGroup> entries) =>
        entries.Sum(entry => entry.quantity * (Lookups.Current.Find<ItemDesign>(entry.resourceId)?.ItemSpace ?? 0));
}
