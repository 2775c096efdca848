namespace Orvane.Game.Battle.Scene;

/// <summary>The usual one.</summary>
public sealed class VSTransitionScreen : VersusScreen;
