namespace Orvane.Model.Shared.Wire;

/// <summary>
/// Marks what later frames of a battle read: the number that tells two battles apart is made from it. A record that is marked adds what is
/// marked in it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property, Inherited = false)]
public sealed class SyncAttribute : Attribute;
