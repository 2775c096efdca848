namespace Orvane.LocalServer;

/// <summary>A device that has signed in. It belongs to its player.</summary>
public sealed class Session : OvObject
{
    /// <summary>Made from the token, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long SessionId { get; set; }

    /// <summary>0 for a session without a <see cref="Device"/>.</summary>
    [Wire] public long DeviceId { get; set; }

    /// <summary>See <see cref="Helm"/>; 0 for everybody's own ship.</summary>
    [Wire] public int HelmsmanId { get; set; }

    [Wire] public DateTime BeginDate { get; set; }

    /// <summary>
    /// The player has begun another one. What was sent before that still comes under way, but no game goes on in this one.
    /// </summary>
    [Wire] public bool IsOver { get; set; }
}
