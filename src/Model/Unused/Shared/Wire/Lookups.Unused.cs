namespace Orvane.Model.Shared.Wire;

public abstract partial class Lookups
{
    private int creations;

    /// <summary>A new number each time, for records that are told apart by the order of their creation.</summary>
    public int NextCreationId() => ++creations;
}
