namespace Orvane.LocalServer;

/// <summary>
/// Marks a method that answers for many alike things, each under a path of its own; a parameter tells which is asked for.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal abstract class ServesEachAttribute : Attribute
{
    public abstract IEnumerable<ServesAttribute> Marks { get; }
}
