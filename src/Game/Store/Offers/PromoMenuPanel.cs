namespace Orvane.Game.Store.Offers;

/// <summary>An offer that opens by itself.</summary>
public sealed class PromoMenuPanel : MenuPanel
{
    private static readonly PerRun<bool> leadsToBank = new();

    /// <summary>The way on from the offer leads to the bank.</summary>
    public static bool goToBankMenuOnClose { get => leadsToBank.Value; set => leadsToBank.Value = value; }
}
