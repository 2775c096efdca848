namespace Orvane.Game.Adventure;

/// <summary>Events that hold for the whole galaxy for a while.</summary>
public sealed class SituationManager : DesignManager<SituationManager>;
