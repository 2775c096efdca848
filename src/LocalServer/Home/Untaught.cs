namespace Orvane.LocalServer;

/// <summary>Somebody of the crew, or a room, without orders: they get those of their kind at the next look.</summary>
public sealed class Untaught : OvObject
{
    /// <summary>The id of the crew member or the room.</summary>
    [Wire] public int UntaughtId { get; set; }
}
