namespace Orvane.LocalServer;

/// <summary>A battle has been fought again on another computer.</summary>
public sealed class Verification : OvObject
{
    /// <summary>The id of the battle.</summary>
    [Wire] public int VerificationId { get; set; }

    /// <summary>The battle ended there as it does here.</summary>
    [Wire] public bool Agrees { get; set; }
}
