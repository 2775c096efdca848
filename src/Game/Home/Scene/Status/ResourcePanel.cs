namespace Orvane.Game.Home.Scene.Status;

/// <summary>The bar with all that the player owns.</summary>
public sealed class ResourcePanel : Component;
