namespace Orvane.Game.Battle.Scene;

/// <summary>The versus screen of the leagues. It shows the hulls alone.</summary>
public sealed class NewVSTransitionScreen : VersusScreen;
