namespace Orvane.Model.Shared.Wire;

/// <summary>
/// Marks what the number that tells two battles apart can do without, though it may change: a picture, what players have told their ships,
/// or what follows from how the battle began and from all that is marked <see cref="SyncAttribute"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Field | AttributeTargets.Property, Inherited = false)]
public sealed class NoSyncAttribute : Attribute;
