namespace Orvane.LocalServer;

/// <summary>A device that has signed in. It belongs to its player.</summary>
public sealed class Session : OvObject
{
    /// <summary>Made from the token, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long SessionId { get; set; }
}
