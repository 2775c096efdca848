using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store;

/// <summary>
/// Offers to end a wait for ridudiv. The wait goes on while the player reads: the question tells what is left to pay, whoever says yes
/// pays no more than that, and with the wait the question ends.
/// </summary>
/// <param name="Left">How many seconds are left.</param>
/// <param name="Question">What the player reads about the price.</param>
public sealed record RushOffer(Func<double> Left, Func<OvResourceGroup, string> Question)
{
    /// <summary>It is about ammunition or charges. Only those have a price to the last minute.</summary>
    public bool IsUpkeep { get; init; }

    /// <summary>The price stands on the button, in place of a yes.</summary>
    public bool IsPriced { get; init; }

    /// <summary>The price where other waits end with the longest.</summary>
    public Func<int>? OfAll { get; init; }

    private OvResourceGroup Price => (OfAll?.Invoke()
        ?? (IsUpkeep ? Prices.OfUpkeepTime(Left()) : Prices.GetSpeedUpCostWithConstructionTime(Left()))).ToRidudivObject();

    /// <summary>Asks, unless the last minutes are free. Charges are asked about also where nobody pays for them.</summary>
    /// <param name="rush">Hears the price that the player has agreed to and can pay.</param>
    public void Ask(string title, Action<OvResourceGroup> rush, Action? declined = null)
    {
        OvResourceGroup first = Price;
        if (first.quantity < 1 && !IsUpkeep)
        {
            rush(first);
            return;
        }
        if (IsPriced) AlertController.ShowMissingResourceOptionPanel(title, Question(first), first, first, Agree, declined);
        else AlertController.ShowOptionPanel(title, Question(first), Agree, declined);
        Keep(Left, () =>
        {
            OvResourceGroup price = Price;
            return (Question(price), price.quantity.ToWholeString());
        }, !IsUpkeep);

        void Agree()
        {
            OvResourceGroup price = Price;
            if (RidudivExchange.CanPay(price)) rush(price);
            else declined?.Invoke();
        }
    }

    /// <summary>Keeps the open question about a wait true until that ends.</summary>
    public static void Keep(Func<double> left, Func<(string Words, string Price)> now, bool hasFreeTime = true) =>
        AlertController.KeepOptionPanel(() => left() switch
        {
            <= 0 => null,
            <= RidudivPrices.FreeSeconds when hasFreeTime =>
                ("The last {FreeTime} are free. Do you want to end the wait now?".Translate(), "FREE".Translate()),
            _ => now(),
        });
}
