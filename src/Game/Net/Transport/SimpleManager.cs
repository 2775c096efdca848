namespace Orvane.Game.Net.Transport;

/// <summary>The base of all managers: what they need to ask the game server and to keep its tables.</summary>
public abstract class SimpleManager : Component;
