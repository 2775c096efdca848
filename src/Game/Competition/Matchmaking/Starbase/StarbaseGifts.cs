using Orvane.Game.Social.Fleet;

namespace Orvane.Game.Competition.Matchmaking.Starbase;

/// <summary>A list of what a member can give to the fleet, and how much of it.</summary>
public sealed class StarbaseGifts : Component
{
    /// <summary>Told how many supplies the fleet has got out of a gift.</summary>
    public Action<int>? Given;

    private Button donateItemConfirmButton = null!;
    private Text donateItemNameText = null!, donateItemQuantityText = null!, giveText = null!;
    private Slider donateQuantitySlider = null!;
    private ScrollList donateItemsList = null!;
    private Donation chosen = new(null);

    private int Amount => (int)donateQuantitySlider.Value;

    protected override void Start()
    {
        // Collecting what the starbase has made changes what there is to give.
        Follow(() => Donations().Select(static offer => (offer.Item?.ItemId, offer.Available)).ToArray(),
            _ =>
            {
                donateItemsList.Show(Donations(), Choose);
                donateItemsList.Chosen = chosen;
            });
        Choose(chosen);
    }

    /// <summary>What is in use, or all given, is still there in gray.</summary>
    private static IEnumerable<Donation> Donations() => (My.Place.Facilities.PartsWithThings ? My.Ship.ItemsBelongingToShip : [])
        .Where(static item => item.ItemDesign?.HasFlag(ItemDesignFlagType.AllowDonation) == true)
        .Select(static item => new Donation(item)).Prepend(new(null));

    private void Choose(Donation offer)
    {
        chosen = offer;
        donateQuantitySlider.Value = 0;
        donateQuantitySlider.Max = offer.Available;
        ShowAmount();
    }

    private void ShowAmount()
    {
        donateItemNameText.Value = chosen.Name;
        donateItemQuantityText.Value = $"{Amount.ToWholeString()}/{chosen.Available.ToWholeString()}";
        giveText.Value = chosen.Offer(Amount);
        donateItemConfirmButton.Interactable = chosen.Available > 0 && Amount > 0;
    }

    private void AddAmount(int mod) => donateQuantitySlider.Value += mod;

    private void Give()
    {
        if (Amount < 1) return;
        int supplies = chosen.SuppliesFor(Amount);
        chosen.Give(Amount, this, () =>
        {
            Given?.Invoke(supplies);
            donateQuantitySlider.Value = 0;
            // It still reaches as far as before: the server refuses what isn't there.
            ShowAmount();
        });
    }
}
