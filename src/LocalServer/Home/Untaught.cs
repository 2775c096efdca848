namespace Orvane.LocalServer;

/// <summary>Somebody of the crew who has no orders, and gets those of their kind at the next look.</summary>
public sealed class Untaught : OvObject
{
    /// <summary>The id of the crew member.</summary>
    [Wire] public int UntaughtId { get; set; }
}
