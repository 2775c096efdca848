namespace Orvane.Model.Rules.Offers;

/// <summary>
/// What resources and time cost in ridudiv: the more at once, the cheaper. At the fleet's starbase everything costs eight times as
/// much. A discount is that of the player's membership, in percent.
/// </summary>
public static class RidudivPrices
{
    /// <summary>What is left of a wait when it can be ended for nothing.</summary>
    public const double FreeSeconds = 300;

    private const double Growth = 0.73, Inverse = 1.36986301369863;
    private const int AtStarbase = 8;

    /// <summary>The price of gas, minerals or supplies. The starbase knows no discount.</summary>
    public static int OfResources(int amount, bool isAtStarbase, int discount) =>
        Math.Max(1, Discounted(PriceOf(amount / 100.0, isAtStarbase), isAtStarbase ? 0 : discount));

    /// <summary>How much gas or minerals the ridudiv are worth. On the market that is the same for members and others.</summary>
    public static int ResourcesFor(int ridudiv, bool isAtStarbase = false, int discount = 0) =>
        Discounted((long)Math.Floor(Math.Pow(isAtStarbase ? ridudiv / AtStarbase : ridudiv, Inverse)) * 100, isAtStarbase ? 0 : discount);

    public static int OfTime(double seconds, bool isAtStarbase, int discount) =>
        Math.Max(1, Discounted(PriceOf(seconds / 60, isAtStarbase), discount));

    /// <summary>What the fleet pays when a member ends the starbase's construction from afar. The discount is the member's.</summary>
    public static int OfConstruction(double seconds, int discount) =>
        seconds <= FreeSeconds ? 0 : Capped((long)AtStarbase * OfTime(seconds, isAtStarbase: false, discount));

    /// <summary>A fifth more than the price of one, times the quantity.</summary>
    public static int OfItem(int marketPrice, int ourPrice, int quantity) =>
        Capped((long)(marketPrice < 1 ? ourPrice : marketPrice) * quantity * 120 / 100);

    private static long PriceOf(double units, bool isAtStarbase) =>
        ((long)Math.Pow(Math.Max(units, 0), Growth) + 1) * (isAtStarbase ? AtStarbase : 1);

    private static int Discounted(long price, int discount) => Capped(price * (100 - discount) / 100);

    /// <summary>A price that no integer holds must not come out as one that the player can pay.</summary>
    private static int Capped(long price) => (int)Math.Min(price, int.MaxValue);
}
