using Orvane.Game.Net.Account;

namespace Orvane.Game.Social.Fleet;

/// <summary>Gives a part of a stack to the fleet, or ridudiv when it is about none.</summary>
public sealed class DonationMenuPanel : MenuPanel<OvItem?>
{
    /// <summary>Runs after ridudiv was given.</summary>
    public Action? donateAction;

    private Image itemIcon = null!;
    private Text descriptionText = null!, donationAmountText = null!;
    private Slider donationSlider = null!;
    private Button confirmButton = null!;

    protected override OvItem? Usual => null;

    private int donationAmount => (int)donationSlider.Value;
    private int Available => Subject?.QuantityAvailable ?? UserManager.Ridudiv;

    public override void ShowMenu()
    {
        base.ShowMenu();
        itemIcon.SetPicture(Subject is { } item ? SpriteManager.Instance.GetSpriteById(item.ItemDesign?.ImageSpriteId ?? 0) : SpriteManager.GetSpriteByKey("iconCash"));
        descriptionText.Value = "Donate {0} to your Fleet.".Translate((Subject == null ? "Ridudiv" : "Items").Translate());
        donationSlider.Max = Available;
        UpdateAmount();
    }

    private void UpdateAmount()
    {
        donationAmountText.Value = $"{"Quantity".Translate()}: {donationAmount.ToWholeString()}/{Available.ToWholeString()}";
        confirmButton.Interactable = donationAmount > 0;
    }

    private void AddAmount(int mod) => donationSlider.Value += mod;

    private void ConfirmDonation()
    {
        int amount = donationAmount;
        if (Subject is { } item) AllianceManager.Instance.DonateItemsToAlliance(item.ItemId, amount, Then(() => item.Quantity = Math.Max(0, item.Quantity - amount)));
        else AllianceManager.Instance.DonateRidudivToAlliance(amount, Then(() =>
        {
            UserManager.Instance.user.Credits -= amount;
            donateAction?.Invoke();
        }));
    }

    /// <summary>Whoever is refused can try another amount.</summary>
    private Action<Outcome> Then(Action given) => this.WaitThen(() =>
    {
        given();
        HandleClose();
    });
}
