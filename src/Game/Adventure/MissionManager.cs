namespace Orvane.Game.Adventure;

/// <summary>All missions, which of them the player may play, and how far they have come in them.</summary>
public sealed partial class MissionManager : DesignManager<MissionManager>;
