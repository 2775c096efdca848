namespace Orvane.Game.Social.Fleet;

/// <summary>Gives ridudiv or items to the fleet.</summary>
public sealed class DonationMenuPanel : MenuPanel
{
    private static readonly PerRun<Request> request = new(() => new());

    /// <summary>Ridudiv; otherwise the chosen item.</summary>
    public static bool isRidudivDonation { get => request.Value.IsRidudiv; set => request.Value.IsRidudiv = value; }

    /// <summary>The inventory's entry of the item to give.</summary>
    public static EquipmentInventoryItem? selectedEquipmentItem { get => request.Value.Item; set => request.Value.Item = value; }

    /// <summary>Runs once after ridudiv was given.</summary>
    public static Action? donateAction { get => request.Value.Done; set => request.Value.Done = value; }

    private sealed class Request
    {
        public bool IsRidudiv = true;
        public EquipmentInventoryItem? Item;
        public Action? Done;
    }
}
