namespace Orvane.Game.Social;

/// <summary>The player's fleet and its members, and all that the server does for fleets.</summary>
public sealed partial class AllianceManager : SingletonManager<AllianceManager>;
