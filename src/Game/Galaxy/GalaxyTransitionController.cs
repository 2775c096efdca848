namespace Orvane.Game.Galaxy;

/// <summary>Flies from the home view to the galaxy map and back.</summary>
public sealed class GalaxyTransitionController : TempSingleton<GalaxyTransitionController>;
