namespace Orvane.Game.Social.Fleet;

/// <summary>Gives a part of a stack to the fleet, or ridudiv when it is about none.</summary>
public sealed class DonationMenuPanel : MenuPanel<OvItem?>
{
    /// <summary>Runs after ridudiv was given.</summary>
    public Action? donateAction;

    private Image itemIcon = null!;
    private Text descriptionText = null!, donationAmountText = null!, giveText = null!;
    private Slider donationSlider = null!;
    private Button confirmButton = null!;

    protected override OvItem? Usual => null;

    private int donationAmount => (int)donationSlider.Value;
    private Donation Gift => new(Subject);

    protected override void Start()
    {
        itemIcon.SetPicture(Subject is { } item
            ? SpriteManager.Instance.GetSpriteById(item.ItemDesign?.ImageSpriteId ?? 0) : SpriteManager.GetSpriteByKey("iconCash"));
        descriptionText.Value = "Donate {0} to your Fleet.".Translate((Subject == null ? "Ridudiv" : "Items").Translate());
        if (Subject == null && My.Fleet is { AllianceShipUserId: 0 })
            descriptionText.Value += $"\n{"This fleet has no starbase yet.".Translate()}";
        Follow(() => Gift.Available, most => donationSlider.Max = most);
        Follow(() => (Amount: donationAmount, Gift.Available), chosen =>
        {
            donationAmountText.Value =
                $"{"Quantity".Translate()}: {chosen.Amount.ToWholeString()}/{chosen.Available.ToWholeString()}";
            giveText.Value = Gift.Offer(chosen.Amount);
            confirmButton.Interactable = chosen.Amount > 0;
        });
    }

    private void AddAmount(int mod) => donationSlider.Value += mod;

    private void ConfirmDonation() => Gift.Give(donationAmount, this, () =>
    {
        if (Subject == null) donateAction?.Invoke();
        HandleClose();
    });
}
