namespace Orvane.LocalServer;

/// <summary>What makes an offer open by itself.</summary>
public enum GiftOccasion
{
    /// <summary>Somebody comes home, or into the bank.</summary>
    Visit,

    FirstDefeat,
    Defeats,
    MonthCard,
}
