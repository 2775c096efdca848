namespace Orvane.Game.Settings;

/// <summary>Links from outside that open a screen of the game.</summary>
public sealed class DeepLinkManager : SingletonManager<DeepLinkManager>;
