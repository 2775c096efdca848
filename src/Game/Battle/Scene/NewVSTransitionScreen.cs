namespace Orvane.Game.Battle.Scene;

/// <summary>The one of the leagues.</summary>
public sealed class NewVSTransitionScreen : VersusScreen;
