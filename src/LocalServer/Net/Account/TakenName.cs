namespace Orvane.LocalServer;

/// <summary>No two captains have the same name. This one belongs to its captain.</summary>
public sealed class TakenName : OvObject
{
    /// <summary>Made from the name, see <see cref="World.IdOf"/>.</summary>
    [Wire] public long TakenNameId { get; set; }
}
